import { Main } from '~/shell/hosts/Main';
import type { LayoutProps } from '~/shell/router/routeTypes';
import { drawers } from './drawers';
import { modals } from './modals';

export function MainLayout(props: LayoutProps) {
  return <Main {...props} modals={modals} drawers={drawers} />;
}
