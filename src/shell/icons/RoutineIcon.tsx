/*
 * Draws the icon of a routine as nested spans whose look comes from modifier classes, and wraps
 * them in a button when a click handler is given. The same picture serves both cases, so size,
 * colour, ring and badge do not depend on whether it can be clicked.
 */
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import type { RoutineColorName } from '~/state/routines/colours';
import './RoutineIcon.css';

export type RoutineIconSize = 'xsmall' | 'small' | 'medium' | 'large' | 'xlarge';
export type RoutineIconColor = RoutineColorName | 'error';

export interface RoutineIconProps {
  /**
   * Without one the coloured body is still drawn, but empty.
   */
  readonly icon?: IconType;
  readonly size?: RoutineIconSize;
  readonly color?: RoutineIconColor;
  readonly family?: IconFamily;
  /** Draws a ring around it. */
  readonly selected?: boolean;
  /** On the full colour in place of its tint. */
  readonly inverted?: boolean;
  readonly circular?: boolean;
  /** An hourglass: time in the routine counts towards the daily limit. */
  readonly showBadge?: boolean;
  /** Makes it a button, which then needs a name. */
  readonly onClick?: () => void;
  /**
   * Read only together with onClick; the plain picture drops it.
   */
  readonly ariaLabel?: string;
  readonly testId?: string;
  readonly className?: string;
}

/**
 * Ties the size of the glyph to that of the box: 'medium' gives the class
 * par-routine-icon--size-medium and a glyph of IconSize.regular. A new RoutineIconSize needs an
 * entry here, or the Record does not compile.
 */
const GLYPH_SIZES: Readonly<Record<RoutineIconSize, IconSize>> = {
  xsmall: IconSize.xs,
  small: IconSize.sm,
  medium: IconSize.regular,
  large: IconSize.lg,
  xlarge: IconSize.x2,
};

export function RoutineIcon({
  icon,
  size = 'large',
  color = 'yellow',
  family = IconFamily.regular,
  selected = false,
  inverted = false,
  circular = false,
  showBadge = false,
  onClick,
  ariaLabel,
  testId,
  className,
}: RoutineIconProps) {
  const picture = (
    <span
      className={kitClassNames(
        'par-routine-icon',
        `par-routine-icon--size-${size}`,
        `par-routine-icon--color-${color}`,
        selected && 'par-routine-icon--selected',
        inverted && 'par-routine-icon--inverted',
        circular && 'par-routine-icon--circle',
        className,
      )}
      data-testid={testId}
    >
      <span className="par-routine-icon__body">
        {icon && <Icon type={icon} family={family} size={GLYPH_SIZES[size]} />}
      </span>
      {showBadge && (
        <span className="par-routine-icon__badge">
          <Icon type={IconType.hourglassHalf} className="par-routine-icon__hourglass" />
        </span>
      )}
    </span>
  );
  // Without a handler there is no button, so the picture takes no focus. In the button, selected
  // is also told through aria-pressed, since the ring alone says nothing to a screen reader.
  if (!onClick) return picture;
  return (
    <TransparentButton
      className="par-routine-icon-clickable"
      aria-label={ariaLabel}
      aria-pressed={selected}
      onClick={onClick}
      testId={testId}
    >
      {picture}
    </TransparentButton>
  );
}
