/*
 * Renders a real anchor with a hash address and turns ordinary clicks on it into a dispatched
 * navigation inside the app.
 */
import type { CSSProperties, MouseEvent } from 'react';
import { opensElsewhere } from '~/kit/base/keys';
import type { RouterLinkProps } from '~/kit/buttons/Link';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';

/** A link to a page of the app. Its click handler may keep it from leading there. */
export function RouterLink({
  to,
  className,
  style,
  onClick,
  children,
  ...names
}: RouterLinkProps & { style?: CSSProperties }) {
  const dispatch = useAppDispatch();
  // The caller's handler has to run first, because its `preventDefault` is what stops the
  // navigation. Clicks that `opensElsewhere` recognises are left to the browser, which uses the
  // `href`.
  const follow = (event: MouseEvent<HTMLAnchorElement>) => {
    onClick?.(event);
    if (event.defaultPrevented || opensElsewhere(event)) return;
    dispatch(navigate(event)({ type: 'inner', src: to }));
  };
  return (
    <a
      href={`#${to}`}
      className={className}
      style={style}
      aria-label={names['aria-label']}
      data-testid={names['data-testid']}
      onClick={follow}
    >
      {children}
    </a>
  );
}
