import type { PageEntry, RouteNode } from '~/shell/router/routeTypes';

const myFamily: PageEntry = {
  name: 'MyFamily',
  import: () => import('~/features/family/home/MyFamilyPage'),
};

/** Every address of the app, in the order in which they are tried. */
export const routes: readonly RouteNode[] = [
  { path: '/(modal/:modal)', page: myFamily, needsBoot: true },
  { path: '*', redirectTo: '/' },
];
