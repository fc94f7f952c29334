import type { ComponentType, ReactNode } from 'react';
import type { AppThunk } from '~/state/core/rootState';
import type { RouteParams } from '~/state/navigation/routingSlice';

export interface PageProps {
  readonly params: RouteParams;
}

/** What stays on the screen around the pages of a route. */
export interface LayoutProps {
  readonly children: ReactNode;
}

/** What a page's module offers to the router. */
export interface PageModule {
  readonly Page: ComponentType<PageProps>;
  /**
   * Loads the page's data while the page already shows. It runs when the parent comes to the page,
   * after the loads of the routes around it, and not again while the address keeps its parameters.
   * Its promise has to fail when the page lacks something: then it runs anew at the next address, and
   * the page can offer that too, see `usePageLoads`.
   */
  readonly load?: (params: RouteParams) => AppThunk<unknown>;
  /** May lead elsewhere, once everything that belongs to the address has loaded. */
  readonly redirect?: (params: RouteParams) => AppThunk<unknown>;
}

/** A page is loaded when it is first opened. */
export interface PageEntry {
  readonly name: string;
  readonly import: () => Promise<PageModule>;
}

export interface HookSource {
  readonly name: string;
  readonly import: () => Promise<Omit<PageModule, 'Page'>>;
}

export interface RouteHook {
  readonly kind: 'load' | 'redirect';
  /** Whose hook it is: the page of the route, or another module with the same exports. */
  readonly page: HookSource;
  /** Runs also for a parent who is not signed in. */
  readonly isForced?: boolean;
  readonly isEnabled?: () => boolean;
}

export interface RouteNode {
  /** Continues the path of the route around it. ":name" is a parameter, "(…)" may be missing. */
  readonly path: string;
  readonly page?: PageEntry;
  readonly hooks?: readonly RouteHook[];
  /** Also around the pages of the routes within. */
  readonly layout?: ComponentType<LayoutProps>;
  /** The session has to be there, or known to be over, before anything of this route shows. */
  readonly needsBoot?: boolean;
  /** Where the address leads instead. */
  readonly redirectTo?: string;
  readonly children?: readonly RouteNode[];
}
