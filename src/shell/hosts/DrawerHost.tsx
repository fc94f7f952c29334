/*
 * Loads the code for drawing drawers and the registry of drawers when the first drawer opens, then
 * renders the stack. Both loads start together, and nothing is drawn until both have arrived.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import {
  closeDrawer,
  type DrawerStackEntry,
  getDrawerHistory,
} from '~/state/navigation/drawerSlice';
import type { DrawerRegistry } from './drawerRegistry';
import { useAwaitedLayer } from './useAwaitedLayer';
import { useCloseOnRouteChange } from './useCloseOnRouteChange';
import { useLoaded } from './useLoaded';

const loadStack = async () => (await import('./DrawerStack')).DrawerStack;

function getFirstDrawer(state: RootState): DrawerStackEntry | undefined {
  return getDrawerHistory(state)[0];
}

interface DrawerHostProps {
  readonly loadDrawers: () => Promise<DrawerRegistry>;
}

/** Shows the open drawers beside the page. The first one brings along what draws them. */
export function DrawerHost({ loadDrawers }: DrawerHostProps) {
  const dispatch = useAppDispatch();
  const firstDrawer = useSelector(getFirstDrawer);
  const isOpen = firstDrawer !== undefined;
  const [isNeeded, setIsNeeded] = useState(isOpen);
  // Set while rendering, so React renders again at once with the loads begun. It stays true after
  // closing, which keeps the stack mounted while its last drawer slides away; a failed load resets
  // it.
  if (isOpen && !isNeeded) setIsNeeded(true);
  useCloseOnRouteChange(firstDrawer);

  const giveUp = (error: unknown) => {
    dispatch(showApiErrorToast(error));
    dispatch(closeDrawer());
    // The next drawer asks for it again.
    setIsNeeded(false);
  };
  const { value: DrawerStack } = useLoaded(isNeeded ? loadStack : undefined, giveUp);
  const { value: drawers } = useLoaded(isNeeded ? loadDrawers : undefined, giveUp);
  // Waiting ends once both parts are there. Until then, a click on a link or button closes the
  // drawer instead.
  useAwaitedLayer(isOpen && !(DrawerStack && drawers), () => dispatch(closeDrawer()));
  return DrawerStack && drawers && <DrawerStack drawers={drawers} />;
}
