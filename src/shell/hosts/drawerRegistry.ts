import type { ComponentType } from 'react';
import type { DrawerName } from '~/state/navigation/drawerNames';
import type { DrawerDescriptor } from '~/state/navigation/drawerSlice';

/** What every drawer gets. */
export interface DrawerProps<Params = Readonly<Record<string, unknown>>, Shared = unknown> {
  /** From whoever opened the drawer. A link from outside may leave any of them out. */
  readonly params: Readonly<Partial<Params>>;
  /** What all open drawers share. */
  readonly drawerState: Shared | null;
  readonly showBackButton: boolean;
  /** Opens another drawer on top. */
  readonly onDrawerOpen: (descriptor: DrawerDescriptor) => void;
  readonly onDrawerClose: () => void;
  readonly onDrawerGoBack: () => void;
  /** Takes the new shared state, or a function that makes it from the present one. */
  readonly onDrawerUpdateState: <State extends object>(
    update: State | ((state: State) => State),
  ) => void;
}

export type DrawerRegistry = Readonly<
  Record<DrawerName, () => Promise<ComponentType<DrawerProps<never, never>>>>
>;
