import { useSyncExternalStore, type ReactNode } from 'react';
import { PageLoadsContext } from './pageLoads';
import type { RouteController } from './routeController';
import { ScreenBoundary } from './ScreenBoundary';

interface RouterProps {
  readonly controller: RouteController;
  /** Stands in for a page that can't be shown, with or without a session around it. */
  readonly renderFailure: (onRetry: () => void, isSignedIn: boolean) => ReactNode;
}

/** A page stays mounted while only what follows it in the address changes. */
export function Router({ controller, renderFailure }: RouterProps) {
  const shown = useSyncExternalStore(controller.subscribe, controller.getShown);
  if (shown.kind === 'nothing') return null;

  const { Layout, isSignedIn } = shown;
  const screen =
    shown.kind === 'failure' ? (
      renderFailure(controller.retry, isSignedIn)
    ) : (
      <ScreenBoundary
        key={shown.name}
        resetKey={JSON.stringify(shown.params)}
        renderFailure={(onRetry) => renderFailure(onRetry, isSignedIn)}
      >
        <PageLoadsContext value={shown.loads}>
          <shown.Page params={shown.params} />
        </PageLoadsContext>
      </ScreenBoundary>
    );
  return Layout ? <Layout>{screen}</Layout> : screen;
}
