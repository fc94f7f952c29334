/*
 * Renders an icon from the font or from the kit's own set inside a span that carries colour,
 * shape, accessibility attributes and events. `type` is a class name for the font and a glyph name
 * for the custom set. The icon is decoration by default, hidden from screen readers and without a
 * tab stop; callers who want more must ask for it.
 */
import { memo, type FocusEventHandler, type KeyboardEvent, type MouseEvent } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { onPressKeys } from '~/kit/base/keys';
import { CustomGlyph } from './CustomGlyph';
import { IconColor, IconFamily, IconSize, type IconType } from './iconType';
import './icons.generated.css';
import './Icon.css';

export type IconEvent = MouseEvent<HTMLSpanElement> | KeyboardEvent<HTMLSpanElement>;

export interface IconProps {
  type: IconType;
  /** "custom" draws from the kit's own set instead of the icon font. */
  source?: 'font' | 'custom';
  family?: IconFamily;
  size?: IconSize;
  color?: IconColor;
  square?: boolean;
  circle?: boolean;
  /**
   * True unless turned off, so an `ariaLabel` alone isn't read out: pass `false` with it, and the
   * role becomes `img` if none is given.
   */
  ariaHidden?: boolean;
  ariaLabel?: string;
  title?: string;
  role?: string;
  tabIndex?: number;
  /** Also called by Enter and Space, so that an icon with a role and a tab stop is a whole control. */
  onClick?: (event: IconEvent) => void;
  onFocus?: FocusEventHandler<HTMLSpanElement>;
  onBlur?: FocusEventHandler<HTMLSpanElement>;
  /**
   * Replaces the whole test id as it stands, without the prefix that `testId` gets.
   */
  parentTestId?: string;
  testId?: string;
  className?: string;
}

const FONT_SIZE_CLASS: Record<IconSize, string> = {
  regular: 'regular',
  xs: 'fa-xs',
  sm: 'fa-sm',
  lg: 'fa-lg',
  x2: 'fa-2x',
  x3: 'fa-3x',
  x4: 'fa-4x',
  x5: 'fa-5x',
  x7: 'fa-7x',
  x10: 'fa-10x',
};

/**
 * `onClick` adds mouse and key handling but neither role nor tab stop, which the caller has to
 * pass. The memo compares shallowly, so a handler created on each render defeats it.
 */
export const Icon = memo(function Icon({
  type,
  source = 'font',
  family = IconFamily.regular,
  size = IconSize.regular,
  color = IconColor.notSet,
  square = false,
  circle = false,
  ariaHidden = true,
  ariaLabel,
  title,
  role,
  tabIndex,
  onClick,
  onFocus,
  onBlur,
  parentTestId,
  testId,
  className = '',
}: IconProps) {
  return (
    <span
      className={kitClassNames(
        'rck-icon',
        `rck-icon--${color}`,
        square && `rck-icon--square rck-icon--square-${size}`,
        circle && 'rck-icon--circle',
        className,
      )}
      aria-hidden={ariaHidden}
      aria-label={ariaLabel}
      title={title}
      role={role ?? (ariaLabel && !ariaHidden ? 'img' : undefined)}
      tabIndex={tabIndex}
      {...(onClick && { onClick, onKeyDown: onPressKeys(onClick) })}
      onFocus={onFocus}
      onBlur={onBlur}
      data-testid={parentTestId || kitTestId('Icon', testId)}
    >
      {source === 'custom' ? (
        <CustomGlyph name={type} size={size} />
      ) : (
        <i className={kitClassNames(family, type, FONT_SIZE_CLASS[size])} />
      )}
    </span>
  );
});
