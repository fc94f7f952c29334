/*
 * Draws a button, or an anchor when there is an address and it isn't disabled. A press on the
 * anchor goes through `follow`, which runs `onClick` in place of the browser's own navigation,
 * except where opensElsewhere leaves the press to the browser. pressBySpace makes the anchor
 * answer to the space bar as a button does. Aria and data attributes are picked from the remaining
 * props and passed on.
 */
import { memo } from 'react';
import type {
  AriaAttributes,
  HTMLAttributes,
  KeyboardEvent,
  MouseEvent,
  MouseEventHandler,
  ReactNode,
  Ref,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { opensElsewhere } from '~/kit/base/keys';
import { kitTestId } from '~/kit/base/testIds';
import './TransparentButton.css';

export interface TransparentButtonProps extends AriaAttributes {
  id?: string;
  role?: HTMLAttributes<HTMLButtonElement>['role'];
  htmlType?: 'button' | 'submit';
  tabIndex?: number;
  /** Leaves the button out of the tab order, unless `tabIndex` says otherwise. */
  skipTab?: boolean;
  inline?: boolean;
  fillAvailableSpace?: boolean;
  disabled?: boolean;
  /** Where `onClick` leads. It makes the button a link, which can be opened in another tab. */
  href?: string | undefined;
  onClick?: MouseEventHandler<HTMLButtonElement>;
  className?: string;
  testId?: string;
  /** Set by kit containers that render the button in their own place. */
  $$internalProps?: HTMLAttributes<HTMLButtonElement>;
  children?: ReactNode;
  ref?: Ref<HTMLButtonElement>;
  [name: `data-${string}`]: string | number | boolean | undefined;
}

/**
 * Drops null and undefined but keeps false and 0: `data-open={false}` is written out as "false".
 */
function pickDataProps(props: object): object {
  return Object.fromEntries(
    Object.entries(props).filter(([name, value]) => name.startsWith('data-') && value != null),
  );
}

/**
 * An anchor answers to Enter by itself, but not to the space bar, which would scroll the page.
 * `click()` sends an ordinary click, so this takes the same way through `follow` as a press by
 * mouse.
 */
function pressBySpace(event: KeyboardEvent<HTMLElement>): void {
  if (event.key !== ' ') return;
  event.preventDefault();
  event.currentTarget.click();
}

export const TransparentButton = memo(function TransparentButton({
  id,
  role,
  htmlType = 'button',
  tabIndex,
  skipTab = false,
  inline = false,
  fillAvailableSpace = false,
  disabled = false,
  href,
  onClick,
  className,
  testId,
  $$internalProps,
  children,
  ref,
  ...others
}: TransparentButtonProps) {
  const ownTestId = kitTestId('TransparentButton', testId);
  // While disabled the address is set aside and a button is drawn. It has `aria-disabled` and no
  // `onClick` instead of the `disabled` attribute, so it can still hold the focus.
  const isLink = href !== undefined && !disabled;
  // All that is given to a button here holds for a link too.
  const Tag = (isLink ? 'a' : 'button') as 'button';
  const follow = (event: MouseEvent<HTMLButtonElement>) => {
    if (opensElsewhere(event)) return;
    event.preventDefault();
    onClick?.(event);
  };

  // What stands later wins: `id`, `role`, `tabIndex` and the class name replace those in
  // `$$internalProps`, even when they are undefined. The own test id is spread only when there is
  // one; otherwise it would wipe out a `data-testid` given from outside.
  return (
    <Tag
      {...pickAriaProps(others)}
      {...pickDataProps(others)}
      {...$$internalProps}
      ref={ref}
      id={id}
      role={role}
      tabIndex={tabIndex ?? (skipTab ? -1 : undefined)}
      className={kitClassNames(
        className,
        'rck-transparent-button',
        disabled && 'rck-transparent-button--disabled',
        fillAvailableSpace && 'rck-transparent-button--fill',
        inline && 'rck-transparent-button--inline',
      )}
      {...(ownTestId && { 'data-testid': ownTestId })}
      {...(isLink
        ? { href, draggable: false, onClick: follow, onKeyDown: pressBySpace }
        : { type: htmlType, onClick: disabled ? undefined : onClick })}
      aria-disabled={disabled}
    >
      {children}
    </Tag>
  );
});
