/*
 * Sets a feature's explanation into an internal page, with a way back and an optional hint above
 * it. The page title, the hint and the closing go to InternalPagesLayout; the rest goes on to
 * FeatureFlyoverLayout. FeatureContent is the part that describes the feature itself, as
 * getLocationFeature returns it, and the caller adds the hint, the buttons and onClickClose.
 */
import { AlertBox, type AlertBoxProps } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import { InternalPagesLayout } from '~/shell/layouts/InternalPagesLayout';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import type { FlyoverButton } from './FeatureFlyoverButtons';
import type { FlyoverInfo } from './FeatureFlyoverInfoItem';
import { FeatureFlyoverLayout } from './FeatureFlyoverLayout';
import './FullPageFeatureFlyover.css';

/** What a feature is, in whichever situation it is presented. */
export interface FeatureContent {
  /**
   * Titles the page, while the title below heads the explanation. Left out, the page title is an
   * empty string.
   */
  readonly pageLayoutProps?: { readonly title: string };
  /** Its path, as in "/illustrations/rocket.svg". */
  readonly imageSrc: string;
  readonly title: string;
  readonly infoItems: readonly FlyoverInfo[];
}

interface FullPageFeatureFlyoverProps extends FeatureContent {
  readonly testId?: string;
  /** Why the feature itself can't be shown yet. */
  readonly topbarText?: string;
  /**
   * Each part has its own default, so giving only a type keeps the rocket. Without topbarText
   * neither is used.
   */
  readonly alertBoxProps?: { readonly type?: AlertBoxType; readonly icon?: AlertBoxProps['icon'] };
  readonly actionButton?: FlyoverButton | readonly FlyoverButton[];
  readonly footNote?: string;
  readonly onClickClose: () => void;
}

const ROCKET = <Icon type={IconType.rocket} family={IconFamily.solid} />;

/** Takes the place of a page whose feature can't work yet, and says what it would bring. */
export function FullPageFeatureFlyover({
  pageLayoutProps: { title: pageTitle } = { title: '' },
  topbarText,
  alertBoxProps: { type = AlertBoxType.booster, icon = ROCKET } = {},
  onClickClose,
  ...feature
}: FullPageFeatureFlyoverProps) {
  // Decides alone between the compact and the wide form.
  const { isMobile } = useScreenSize();
  return (
    <InternalPagesLayout
      title={pageTitle}
      onArrowBackClick={onClickClose}
      topBarSlot={
        topbarText && (
          <div className="par-feature-page__hint">
            <AlertBox type={type} icon={icon} fullWidth>
              {topbarText}
            </AlertBox>
          </div>
        )
      }
    >
      <div className="par-feature-page">
        <FeatureFlyoverLayout {...feature} isCompact={isMobile} />
      </div>
    </InternalPagesLayout>
  );
}
