import { afterFirstPage } from '~/observers/afterFirstPage';
import { Main } from '~/shell/hosts/Main';
import type { LayoutProps } from '~/shell/router/routeTypes';

// These lists grow with the app, and the first screen opens nothing of them.
const loadModals = async () => (await import('./modals')).MODAL_REGISTRY;
const loadDrawers = async () => (await import('./drawers')).DRAWER_REGISTRY;

/** The list of pages, and the one after a sign-out: that has to show also without a connection. */
async function loadPages(): Promise<void> {
  await (await import('./pages')).PAGES.Logout();
}

/** Has them there by the time a parent opens something. Without them now, they load then. */
async function fetchRegistries(): Promise<void> {
  await afterFirstPage();
  await Promise.allSettled([loadPages(), loadModals(), loadDrawers()]);
}
void fetchRegistries();

export function MainLayout(props: LayoutProps) {
  return <Main {...props} loadModals={loadModals} loadDrawers={loadDrawers} />;
}
