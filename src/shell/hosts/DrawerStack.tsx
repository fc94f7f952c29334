/*
 * Renders the last entry of the drawer history inside one lasting root, and gives that drawer its
 * parameters, the shared state and its handlers. The registry supplies a loader by name, and a
 * placeholder drawer stands in until the component has come. Failures in loading or rendering end
 * in the same way: an error toast, then the drawers close.
 */
import { useEffect, useMemo, useState, type ComponentType } from 'react';
import { useStore } from 'react-redux';
import { FocusTrap } from '~/kit/overlay/FocusTrap';
import { DrawerRoot } from '~/kit/overlay/drawer/DrawerRoot';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { focusStart } from '~/shell/router/pageFocus';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import {
  canDrawerGoBack,
  closeDrawer,
  drawerGoBack,
  getDrawerSharedState,
  openDrawer,
  setDrawerSharedState,
  type DrawerStackEntry,
} from '~/state/navigation/drawerSlice';
import { DrawerPlace } from './DrawerPlace';
import type { DrawerProps, DrawerRegistry } from './drawerRegistry';
import { LoadingDrawer } from './LoadingDrawer';
import { useDrawerStack } from './useDrawerStack';
import { useLoaded } from './useLoaded';
import './DrawerStack.css';

type DrawerHandlers = Omit<DrawerProps, 'params' | 'drawerState' | 'showBackButton'>;

function useDrawerHandlers(showBackButton: boolean): DrawerHandlers {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();

  // The handlers keep their identity until showBackButton changes, so a drawer may list them as
  // effect dependencies. They read the store when called, not when rendered.
  return useMemo(
    () => ({
      onDrawerOpen: (descriptor) => dispatch(openDrawer(descriptor)),
      onDrawerClose: () => dispatch(closeDrawer()),
      onDrawerGoBack: () => {
        // Going back needs both a visible back button and a drawer to go back to; otherwise this
        // closes.
        const isStacked = showBackButton && canDrawerGoBack(store.getState());
        dispatch(isStacked ? drawerGoBack() : closeDrawer());
      },
      onDrawerUpdateState: (update) => {
        // A function gets the latest shared state, or an empty object when there is none yet, so
        // two updates in a row build on each other. An object is dispatched as it is.
        const shared = getDrawerSharedState(store.getState()) ?? {};
        const isFunction = typeof update === 'function';
        dispatch(setDrawerSharedState(isFunction ? update(shared as never) : update));
      },
    }),
    [dispatch, store, showBackButton],
  );
}

interface HostedDrawerProps extends DrawerStackEntry {
  readonly drawerState: unknown;
  readonly drawers: DrawerRegistry;
  readonly onFailure: (error: unknown) => void;
}

function HostedDrawer({ drawer, drawers, onFailure, ...entry }: HostedDrawerProps) {
  // Asks for an own property, since a name such as "toString" would otherwise be found on the
  // prototype. The throw happens during rendering, within the ScreenBoundary below.
  if (!Object.hasOwn(drawers, drawer)) throw new Error(`Incorrect Drawer Name: ${drawer}`);
  const handlers = useDrawerHandlers(entry.showBackButton);
  // A drawer's own type says which parameters it reads; who opens it answers for them.
  const load = drawers[drawer] as () => Promise<ComponentType<never>>;
  const { value: Drawer } = useLoaded(load as () => Promise<ComponentType<DrawerProps>>, onFailure);

  if (!Drawer) return <LoadingDrawer onClose={handlers.onDrawerClose} />;
  // What had the focus may have gone with the drawer before.
  return (
    <FocusTrap contain={false} restoreFocus={false}>
      <Drawer {...entry} {...handlers} />
    </FocusTrap>
  );
}

/**
 * Keyed by the entry object itself, so an entry keeps its key for as long as the store keeps that
 * object. Two openings of the same drawer get, say, "1" and "2" and are mounted separately. Being
 * weak, the map does not hold on to closed entries.
 */
const openings = new WeakMap<DrawerStackEntry, string>();
let openingCount = 0;

/** A drawer that opens again starts anew, even while the one before still slides away. */
function getOpeningKey(entry: DrawerStackEntry): string {
  const key = openings.get(entry) ?? String((openingCount += 1));
  openings.set(entry, key);
  return key;
}

/** What opened the drawers may be gone when they close, as an offer that the parent has accepted. */
function FocusReturn() {
  // Does nothing on mount; the cleanup moves the focus one frame after this leaves the tree.
  useEffect(() => () => void requestAnimationFrame(focusStart), []);
  return null;
}

/** Draws the topmost of the open drawers. */
export function DrawerStack({ drawers }: { readonly drawers: DrawerRegistry }) {
  const dispatch = useAppDispatch();
  // State instead of a ref, because DrawerPlace must render again once the element exists: with
  // null it neither restores nor records a place.
  const [content, setContent] = useState<HTMLDivElement | null>(null);
  const { isOpen, history, shared } = useDrawerStack();
  // With two drawers in the history this goes back to the first, with one it closes, whatever
  // showBackButton says.
  useOpenLayer(isOpen, () => dispatch(history.length > 1 ? drawerGoBack() : closeDrawer()));

  const entry = history.at(-1);
  const key = entry ? getOpeningKey(entry) : '';
  const giveUp = (error: unknown) => {
    dispatch(showApiErrorToast(error));
    dispatch(closeDrawer());
  };
  return (
    <DrawerRoot isOpen={isOpen} testId={isOpen ? 'drawer--opened' : undefined}>
      <FocusReturn />
      {/* The trap around it knows the elements that it began with, so this one has to stay. */}
      <div ref={setContent} className="par-drawer-stack__content">
        {entry && (
          <ScreenBoundary key={key} resetKey={key} renderFailure={() => null} onFailure={giveUp}>
            <DrawerPlace entry={entry} area={content}>
              <HostedDrawer {...entry} drawerState={shared} drawers={drawers} onFailure={giveUp} />
            </DrawerPlace>
          </ScreenBoundary>
        )}
      </div>
    </DrawerRoot>
  );
}
