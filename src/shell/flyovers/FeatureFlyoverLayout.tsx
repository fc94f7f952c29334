/*
 * Sets out a feature from its picture down to an optional footnote, with the benefits and the
 * buttons in between. The compact flag turns the whole layout: it makes the list a column, its
 * items vertical, and reaches the buttons as isMobile.
 */
import { Text } from '~/kit/text/Text';
import { LazyImage } from '~/shell/pictures/LazyImage';
import { FeatureFlyoverButtons, type FlyoverButton } from './FeatureFlyoverButtons';
import { FeatureFlyoverInfoItem, type FlyoverInfo } from './FeatureFlyoverInfoItem';
import './FeatureFlyoverLayout.css';

interface FeatureFlyoverLayoutProps {
  readonly testId?: string;
  readonly imageSrc: string;
  readonly title: string;
  /**
   * Titles serve as keys, so no two items may share one.
   */
  readonly infoItems: readonly FlyoverInfo[];
  /**
   * When it is left out, the default in FeatureFlyoverButtons applies and no buttons are drawn.
   */
  readonly actionButton?: FlyoverButton | readonly FlyoverButton[];
  readonly footNote?: string;
  /** For phones and drawers: one thing under the other. */
  readonly isCompact?: boolean;
}

/**
 * Looked up by position: the items at 0, 1 and 2 get 1, 2 and 3, and a fourth finds nothing and
 * shares 3. The const assertion keeps the literal types that animDelay asks for.
 */
const DELAYS = [1, 2, 3] as const;

/** Explains a feature: what it is, what it brings, and the step that leads to it. */
export function FeatureFlyoverLayout({
  testId,
  imageSrc,
  title,
  infoItems,
  actionButton,
  footNote,
  isCompact = false,
}: FeatureFlyoverLayoutProps) {
  return (
    <div className="par-feature-flyover" data-testid={testId}>
      <LazyImage className="par-feature-flyover__illustration" src={imageSrc} alt="" />
      <Text variant="title-2-semibold" color="neutral-500" align="center" renderAs="h2">
        {title}
      </Text>
      <ul
        className={`par-feature-flyover__infos par-feature-flyover__infos--${isCompact ? 'column' : 'row'}`}
      >
        {infoItems.map((item, index) => (
          <FeatureFlyoverInfoItem
            key={item.title}
            {...item}
            orientation={isCompact ? 'vertical' : 'horizontal'}
            animDelay={DELAYS[index] ?? 3}
          />
        ))}
      </ul>
      <FeatureFlyoverButtons isMobile={isCompact} buttons={actionButton} />
      {footNote && (
        <Text variant="body-2-regular" color="neutral-300" align="center" renderAs="p">
          {footNote}
        </Text>
      )}
    </div>
  );
}
