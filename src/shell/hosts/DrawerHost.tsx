import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { closeDrawer, getDrawerHistory } from '~/state/navigation/drawerSlice';
import type { DrawerRegistry } from './drawerRegistry';
import { useCloseOnRouteChange } from './useCloseOnRouteChange';
import { useLoaded } from './useLoaded';

const loadStack = async () => (await import('./DrawerStack')).DrawerStack;

function isAnyDrawerOpen(state: RootState): boolean {
  return getDrawerHistory(state).length > 0;
}

/** Shows the open drawers beside the page. The first one brings along what draws them. */
export function DrawerHost({ drawers }: { readonly drawers: DrawerRegistry }) {
  const dispatch = useAppDispatch();
  const isOpen = useSelector(isAnyDrawerOpen);
  const [isNeeded, setIsNeeded] = useState(isOpen);
  if (isOpen && !isNeeded) setIsNeeded(true);
  useCloseOnRouteChange(isOpen);

  const { value: DrawerStack } = useLoaded(isNeeded ? loadStack : undefined, (error) => {
    dispatch(showApiErrorToast(error));
    dispatch(closeDrawer());
  });
  return DrawerStack && <DrawerStack drawers={drawers} />;
}
