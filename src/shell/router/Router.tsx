import { useSyncExternalStore, type ReactNode } from 'react';
import type { RouteController } from './routeController';
import { ScreenBoundary } from './ScreenBoundary';

interface RouterProps {
  readonly controller: RouteController;
  /** Stands in for a page that can't be shown. */
  readonly renderFailure: (onRetry: () => void) => ReactNode;
}

/** A page stays mounted while only what follows it in the address changes. */
export function Router({ controller, renderFailure }: RouterProps) {
  const shown = useSyncExternalStore(controller.subscribe, controller.getShown);
  if (shown.kind === 'nothing') return null;
  if (shown.kind === 'failure') return renderFailure(controller.retry);

  const { name, params, Page, Layout } = shown;
  const screen = (
    <ScreenBoundary key={name} resetKey={JSON.stringify(params)} renderFailure={renderFailure}>
      <Page params={params} />
    </ScreenBoundary>
  );
  return Layout ? <Layout>{screen}</Layout> : screen;
}
