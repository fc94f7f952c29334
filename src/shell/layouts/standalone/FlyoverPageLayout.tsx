import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text, type TextProps } from '~/kit/text/Text';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LazyImage } from '~/shell/pictures/LazyImage';
import type { LayoutAction } from './LayoutPageTitle';
import { PageLayout } from './PageLayout';
import { configureCardPage } from './pageLayoutConfiguration';
import './FlyoverPageLayout.css';

interface FlyoverPageLayoutProps {
  readonly title?: string;
  readonly actions?: readonly LayoutAction[];
  readonly description?: ReactNode;
  readonly descriptionAlignement?: TextProps['align'];
  readonly illustrationSrc?: string;
  readonly button?: ReactNode;
  readonly bottomContent?: ReactNode;
  readonly canClose?: boolean;
  readonly onClickClose?: () => void;
}

/** A page that presents one thing and offers one step. */
export function FlyoverPageLayout({
  title,
  actions,
  description,
  descriptionAlignement = 'center',
  illustrationSrc,
  button,
  bottomContent,
  canClose = true,
  onClickClose,
}: FlyoverPageLayoutProps) {
  const { isDesktop } = useScreenSize();

  return (
    <PageLayout actions={actions} configuration={configureCardPage({ title })}>
      <div className="par-flyover-page">
        {canClose && !isDesktop && (
          <TransparentButton
            className="par-flyover-page__close"
            aria-label={translate('Close')}
            testId="close"
            onClick={onClickClose}
          >
            <Icon type={IconType.times} size={IconSize.lg} color={IconColor.black} />
          </TransparentButton>
        )}
        <div className="par-flyover-page__container" data-testid="Flyover__container">
          <div className="par-flyover-page__message">
            {illustrationSrc && (
              <LazyImage className="par-flyover-page__illustration" src={illustrationSrc} alt="" />
            )}
            {title && (
              <Text
                variant="title-2-semibold"
                color="neutral-500"
                renderAs="h2"
                align="center"
                marginBottom="16"
              >
                {title}
              </Text>
            )}
            {description && (
              <Text align={descriptionAlignement} className="par-flyover-page__description">
                {description}
              </Text>
            )}
          </div>
          <div className="par-flyover-page__actions">
            {button}
            {bottomContent}
          </div>
        </div>
      </div>
    </PageLayout>
  );
}
