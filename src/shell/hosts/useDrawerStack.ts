import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getDrawerStack, type DrawerState } from '~/state/navigation/drawerSlice';

/** The open drawers. While the last one slides away, what it showed stays. */
export function useDrawerStack(): DrawerState & { readonly isOpen: boolean } {
  const stack = useSelector(getDrawerStack);
  const [shown, setShown] = useState(stack);
  const isOpen = stack.history.length > 0;
  if (isOpen && stack !== shown) setShown(stack);
  return { ...(isOpen ? stack : shown), isOpen };
}
