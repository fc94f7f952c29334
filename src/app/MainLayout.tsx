import { Main } from '~/shell/hosts/Main';
import type { LayoutProps } from '~/shell/router/routeTypes';
import { DRAWER_REGISTRY } from './drawers';
import { MODAL_REGISTRY } from './modals';

export function MainLayout(props: LayoutProps) {
  return <Main {...props} modals={MODAL_REGISTRY} drawers={DRAWER_REGISTRY} />;
}
