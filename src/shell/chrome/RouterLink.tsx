import type { AnchorHTMLAttributes, MouseEvent } from 'react';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';

interface RouterLinkProps extends Omit<AnchorHTMLAttributes<HTMLAnchorElement>, 'href'> {
  /** A path of the app. */
  readonly to: string;
}

function opensElsewhere({ button, metaKey, ctrlKey, shiftKey, altKey }: MouseEvent): boolean {
  return button !== 0 || metaKey || ctrlKey || shiftKey || altKey;
}

/** A link to a page of the app. Its click handler may keep it from leading there. */
export function RouterLink({ to, onClick, children, ...anchor }: RouterLinkProps) {
  const dispatch = useAppDispatch();
  const follow = (event: MouseEvent<HTMLAnchorElement>) => {
    onClick?.(event);
    if (event.defaultPrevented || opensElsewhere(event)) return;
    dispatch(navigate(event)({ type: 'inner', src: to }));
  };
  return (
    <a {...anchor} href={`#${to}`} onClick={follow}>
      {children}
    </a>
  );
}
