/*
 * Portals the open menu into the host element from usePortal, handing its props on unchanged.
 * ScrollLock wraps the menu unless enableRemoveScroll is false.
 */
import { createPortal } from 'react-dom';
import { DropdownMenu, type DropdownMenuProps } from './DropdownMenu';
import { ScrollLock } from '~/kit/overlay/ScrollLock';
import { usePortal } from '~/kit/overlay/usePortal';

const DEFAULT_HOST = 'portal-dropdown';

/** Mounted while the dropdown is open. */
export function DropdownList(props: DropdownMenuProps) {
  const { portalId, useSinglePortalHook, enableRemoveScroll = true } = props;
  // An empty portalId counts as none, so the default host is used.
  const container = usePortal(portalId || DEFAULT_HOST, useSinglePortalHook);
  const menu = <DropdownMenu {...props} />;

  return createPortal(enableRemoveScroll ? <ScrollLock>{menu}</ScrollLock> : menu, container);
}
