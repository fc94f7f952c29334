/*
 * Draws a chip, a button that can be switched on and off, with an optional icon, count and remove
 * button. The state belongs to the owner: a click asks for the opposite of active, and the look
 * changes only when the new prop arrives. ChipLabel reserves the width of the text, and
 * RemoveControl is placed beside the chip in a common frame.
 */
import { cloneElement, memo } from 'react';
import type { AriaAttributes, ReactElement, ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { CircleBadge } from '~/kit/icons/CircleBadge';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import type { TextVariant } from '~/kit/text/textVariant';
import './Chip.css';

export type ChipSize = 'large' | 'medium' | 'small';

export interface ChipProps extends AriaAttributes {
  /** Tells the chips of a group apart. */
  id?: string;
  label: ReactNode;
  active?: boolean;
  disabled?: boolean;
  size?: ChipSize;
  variant?: 'single' | 'multi';
  /**
   * Its own className is replaced by rck-chip__icon__svg when it is cloned.
   */
  icon?: ReactElement<{ className?: string }>;
  /**
   * Zero is shown as a count; only undefined leaves the badge out. Its upper limit is 99.
   */
  badgeCount?: number;
  /** Told the state that is asked for; the chip does not change by itself. */
  onClick?: (active: boolean) => void;
  /**
   * Without it, or while the chip is disabled, there is no remove button.
   */
  onRemove?: () => void;
  removeAriaLabel?: string;
  testId?: string;
  className?: string;
}

/**
 * In medium and small, widest equals active, so the unseen copy is the same in both states. A
 * large chip uses body-1-semibold for the copy while inactive and title-3-semibold once active.
 */
const LABEL_TEXT: Record<ChipSize, Record<'active' | 'inactive' | 'widest', TextVariant>> = {
  large: { active: 'title-3-semibold', inactive: 'body-1-regular', widest: 'body-1-semibold' },
  medium: { active: 'body-1-semibold', inactive: 'body-1-regular', widest: 'body-1-semibold' },
  small: { active: 'body-2-semibold', inactive: 'body-2-regular', widest: 'body-2-semibold' },
};

/** An unseen semibold copy holds the width, so that the chip keeps it when its text turns bold. */
function ChipLabel({ label, size, active }: { label: ReactNode; size: ChipSize; active: boolean }) {
  const texts = LABEL_TEXT[size];
  // The label is in the markup twice; aria-hidden keeps the copy from being read out.
  return (
    <span className="rck-chip__label">
      <span className="rck-chip__label-sizer" aria-hidden="true">
        <Text renderAs="span" noWrap variant={active ? texts.active : texts.widest}>
          {label}
        </Text>
      </span>
      <Text
        renderAs="span"
        noWrap
        variant={active ? texts.active : texts.inactive}
        className="rck-chip__label-text"
      >
        {label}
      </Text>
    </span>
  );
}

/** Stands over the end of the chip and not in it: a button inside a button is out of reach for many. */
function RemoveControl({ size = 'large', onRemove, removeAriaLabel, testId }: ChipProps) {
  // Gets the chip's props as they were given, before the defaults of Chip, which is why size has
  // its own default here. The button is not inside the chip's, so a click on it does not reach
  // onClick and does not switch the chip.
  return (
    <span className="rck-chip__remove">
      <button
        type="button"
        className="rck-chip__remove--action-area"
        aria-label={removeAriaLabel || kitLabels().remove}
        data-testid={kitTestId('Chip', testId, 'remove')}
        onClick={() => onRemove?.()}
      >
        <Icon
          type={IconType.times}
          size={size === 'small' ? IconSize.xs : IconSize.regular}
          className="rck-chip__remove__icon"
        />
      </button>
    </span>
  );
}

export const Chip = memo(function Chip(props: ChipProps) {
  const { label, active = false, disabled = false, size = 'large', variant = 'single' } = props;
  const { icon, badgeCount, onClick, onRemove, testId, className = '' } = props;
  // Decides on the class, the frame and the remove button together, so that the three agree.
  const isRemovable = onRemove && !disabled;

  // The given aria props come first, so aria-pressed follows active whatever was passed. An
  // inactive chip calls onClick with true, an active one with false. For the badge's colour,
  // disabled counts before active.
  const chip = (
    <button
      {...pickAriaProps(props)}
      type="button"
      disabled={disabled}
      aria-pressed={active}
      className={kitClassNames(
        'rck-chip',
        `rck-chip--${size}`,
        active ? 'rck-chip--active' : 'rck-chip--inactive',
        disabled && 'rck-chip--disabled',
        variant === 'multi' ? 'rck-chip--multi' : 'rck-chip--single',
        isRemovable && 'rck-chip--removable',
        className,
      )}
      data-testid={kitTestId('Chip', testId)}
      onClick={() => onClick?.(!active)}
    >
      {icon && (
        <div className="rck-chip__icon">
          {cloneElement(icon, { className: 'rck-chip__icon__svg' })}
        </div>
      )}
      <ChipLabel label={label} size={size} active={active} />
      {badgeCount !== undefined && (
        <CircleBadge
          variant="number"
          value={badgeCount}
          max={99}
          hasBorder={false}
          size={size === 'large' ? 24 : 16}
          color={disabled ? 'grey' : active ? 'brand' : 'dark-grey'}
        />
      )}
    </button>
  );

  // With the frame the outermost element changes from button to span, so a chip that becomes
  // removable, or stops being so, is mounted anew. The className and test id stay on the inner
  // button in both cases.
  if (!isRemovable) return chip;
  return (
    <span className="rck-chip__frame">
      {chip}
      <RemoveControl {...props} />
    </span>
  );
});
