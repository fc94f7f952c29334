/*
 * Draws a box with a text or a placeholder and room for an icon on each side. With an address or a
 * router's link the box is a Link, otherwise a real button; both are filled with the same content
 * and get the same classes and test id. The component settles which icon stands on which side,
 * IconSlot draws them, and rootClassNames turns the remaining looks into classes. It keeps no
 * state, so what it shows changes only with its props.
 */
import { cloneElement, memo } from 'react';
import type { KeyboardEventHandler, MouseEventHandler, ReactElement } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import type { ColorType } from '~/kit/base/colorType';
import { kitTestId } from '~/kit/base/testIds';
import { ActionInputButtonType, ActionInputIconPosition } from './actionInputType';
import { Link, type LinkProps } from './Link';
import './ActionInput.css';

type IconElement = ReactElement<{ className?: string }>;

export interface ActionInputProps {
  text?: string;
  /** Shown while `text` is empty. */
  placeholder?: string;
  icon?: IconElement;
  /** The side of `icon`; a link always shows it at the left. */
  iconPosition?: ActionInputIconPosition;
  iconLeft?: IconElement;
  iconRight?: IconElement;
  iconWithColor?: boolean;
  block?: boolean;
  compact?: boolean;
  disabled?: boolean;
  error?: boolean;
  /**
   * Goes into the class name as it stands, so it shows only where the styles have a rule for that
   * class.
   */
  color?: string;
  textColor?: ColorType;
  backgroundColor?: ColorType;
  /** An address makes it a link. */
  href?: string;
  useAsLink?: LinkProps['useAsLink'];
  buttonType?: ActionInputButtonType;
  ariaLabel?: string;
  /**
   * Reaches the button only: the link form passes on neither this nor `onKeyDown`.
   */
  onClick?: MouseEventHandler<HTMLButtonElement>;
  onKeyDown?: KeyboardEventHandler<HTMLButtonElement>;
  className?: string;
  testId?: string;
}

function rootClassNames(props: ActionInputProps): string {
  const { error, disabled, block, compact, color, textColor, backgroundColor } = props;
  // In these two states the colour classes are left out, so they can't compete with the look of
  // the state: `error` with `color: 'primary'` gives no `--color-primary`.
  const hasOwnColors = !error && !disabled;
  return kitClassNames(
    'rck-action-input',
    error && 'rck-action-input--error',
    props.className,
    block && 'rck-action-input--block',
    disabled && 'rck-action-input--disabled',
    compact && 'rck-action-input--compact',
    hasOwnColors && color && `rck-action-input--color-${color}`,
    hasOwnColors && textColor && `rck-action-input--text-color-${textColor}`,
    hasOwnColors && backgroundColor && `rck-action-input--background-color-${backgroundColor}`,
  );
}

interface IconSlotProps {
  side: ActionInputIconPosition;
  icon?: IconElement;
  withColor: boolean;
}

function IconSlot({ side, icon, withColor }: IconSlotProps) {
  if (!icon) return null;
  const className = kitClassNames(
    'rck-action-input__icon',
    withColor && 'rck-action-input__icon--with-color',
  );
  // cloneElement replaces the icon's own `className` instead of adding to it. The icon's component
  // has to put the class on what it draws, or the styles won't reach it.
  return (
    <div className={`rck-action-input__container-icon rck-action-input__container-icon--${side}`}>
      {cloneElement(icon, { className })}
    </div>
  );
}

/** Looks like a field and opens something: the trigger of drop-downs and pickers. */
export const ActionInput = memo(function ActionInput(props: ActionInputProps) {
  const { text = '', placeholder = '', icon, iconPosition = 'left', iconWithColor = true } = props;
  const { href = '', useAsLink, disabled = false, ariaLabel, testId } = props;

  // Either one is enough: `useAsLink` without an address still gives a Link.
  const isLink = Boolean(href || useAsLink);
  const isIconLeft = isLink || iconPosition === ActionInputIconPosition.left;
  // `iconLeft` and `iconRight` win over `icon` on their side, and an `icon` that loses is dropped,
  // not moved across. With `icon` and `iconLeft` at the default position only `iconLeft` shows;
  // with `iconPosition: 'right'` both do, one a side.
  const iconLeft = props.iconLeft ?? (isIconLeft ? icon : undefined);
  const iconRight = props.iconRight ?? (isIconLeft ? undefined : icon);
  const className = rootClassNames(props);
  const ownTestId = kitTestId('ActionInput', testId);

  const content = (
    <>
      <IconSlot side="left" icon={iconLeft} withColor={iconWithColor} />
      {(text || placeholder) && (
        <label
          className={kitClassNames(
            'rck-action-input__text',
            !text && 'rck-action-input__text__placeholder',
          )}
          data-testid={kitTestId('ActionInput__label', testId)}
        >
          {text || placeholder}
        </label>
      )}
      <IconSlot side="right" icon={iconRight} withColor={iconWithColor} />
    </>
  );

  if (isLink) {
    // Link uses its `testId` as given, so it needs the one that already has the prefix. The class
    // name lands on the span that Link draws around the anchor, not on the anchor itself.
    return (
      <Link
        useAsLink={useAsLink}
        href={href}
        className={`${className} rck-action-input__anchor`}
        ariaLabel={ariaLabel}
        disabled={disabled}
        testId={ownTestId}
      >
        {content}
      </Link>
    );
  }
  return (
    <button
      type={props.buttonType ?? ActionInputButtonType.button}
      className={className}
      onClick={props.onClick}
      onKeyDown={props.onKeyDown}
      aria-label={ariaLabel}
      disabled={disabled}
      data-testid={ownTestId}
    >
      {content}
    </button>
  );
});
