/*
 * Draws a span around one of three things: an anchor without an address while disabled, the
 * router's component if there is one, or else a plain anchor. The disabled case is asked first, so
 * that it holds for router links too. The class name goes to the span, the label and the test id
 * to the link inside it.
 */
import { memo } from 'react';
import type {
  AnchorHTMLAttributes,
  AriaAttributes,
  ComponentType,
  MouseEvent,
  MouseEventHandler,
  ReactNode,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import './Link.css';

/** What a router's link component is given. */
export interface RouterLinkProps {
  to: string;
  className?: string;
  'aria-label'?: string;
  'data-testid'?: string;
  onClick?: MouseEventHandler<HTMLAnchorElement>;
  children?: ReactNode;
}

type AnchorProps = Pick<
  AnchorHTMLAttributes<HTMLAnchorElement>,
  'id' | 'role' | 'tabIndex' | 'hrefLang' | 'rel' | 'target' | 'referrerPolicy'
>;

export interface LinkProps extends AnchorProps, AriaAttributes {
  href?: string;
  /** The router's link, for addresses inside the app. */
  useAsLink?: ComponentType<RouterLinkProps>;
  icon?: ReactNode;
  iconPosition?: 'left' | 'right';
  disabled?: boolean;
  onClick?: MouseEventHandler<HTMLAnchorElement>;
  ariaLabel?: string;
  testId?: string;
  className?: string;
  children?: ReactNode;
}

export const Link = memo(function Link({
  href = '#',
  useAsLink: RouterLink,
  icon,
  iconPosition = 'right',
  disabled = false,
  onClick,
  ariaLabel,
  testId,
  className,
  children,
  id,
  role,
  tabIndex,
  hrefLang,
  rel,
  target,
  referrerPolicy,
  ...others
}: LinkProps) {
  // Spread after the picked aria props, so `ariaLabel` wins over an `aria-label`. The test id gets
  // no prefix here; who wants one adds it before.
  const shared = { 'aria-label': ariaLabel ?? others['aria-label'], 'data-testid': testId };
  const content = (
    <>
      {icon && iconPosition === 'left' && <span className="rck-link__icon--left">{icon}</span>}
      {children}
      {icon && iconPosition === 'right' && <span className="rck-link__icon--right">{icon}</span>}
    </>
  );

  const click = (event: MouseEvent<HTMLAnchorElement>) => {
    // '#' is also what a missing `href` becomes. Following it would jump to the top of the page,
    // so that is held back, and the link only runs its `onClick`.
    if (href === '#') event.preventDefault();
    onClick?.(event);
  };

  const renderLink = () => {
    // Without an address there is nothing that the keyboard could still follow. A link that was just
    // followed keeps the focus until it can be followed again.
    if (disabled) {
      // The role has to be set, as an anchor without an address doesn't count as a link by itself.
      // `onClick` is left off, so a press calls nothing.
      return (
        <a
          {...pickAriaProps(others)}
          {...shared}
          id={id}
          role={role ?? 'link'}
          tabIndex={-1}
          aria-disabled
        >
          {content}
        </a>
      );
    }
    // The router's component is given only what RouterLinkProps names. It gets `onClick` directly,
    // not through `click`, so what happens with the address is left to the router.
    if (RouterLink) {
      return (
        <RouterLink {...shared} to={href} className="" onClick={onClick}>
          {content}
        </RouterLink>
      );
    }
    // With `target="_blank"` and no `rel` this sets 'noopener', which keeps the opened page from
    // reaching this one through `window.opener`. A `rel` from outside is taken whole, without
    // adding to it.
    return (
      <a
        {...pickAriaProps(others)}
        {...shared}
        {...{ id, role, tabIndex, hrefLang, target, referrerPolicy }}
        rel={rel ?? (target === '_blank' ? 'noopener' : undefined)}
        href={href}
        onClick={click}
      >
        {content}
      </a>
    );
  };

  return (
    <span className={kitClassNames('rck-link', disabled && 'rck-link--disabled', className)}>
      {renderLink()}
    </span>
  );
});
