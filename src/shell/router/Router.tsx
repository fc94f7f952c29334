import { useSyncExternalStore, type ReactNode } from 'react';
import { PageLoadsContext } from './pageLoads';
import type { RouteController } from './routeController';
import { ScreenBoundary } from './ScreenBoundary';

interface RouterProps {
  readonly controller: RouteController;
  /** Stands in for a page that can't be shown, with or without a session around it. */
  readonly renderFailure: (onRetry: () => void, isSignedIn: boolean) => ReactNode;
  /** Stands in for a page that is still on its way. */
  readonly waitingPage: ReactNode;
}

/** A page stays mounted while only what follows it in the address changes. */
export function Router({ controller, renderFailure, waitingPage }: RouterProps) {
  const shown = useSyncExternalStore(controller.subscribe, controller.getShown);
  if (shown.kind === 'nothing') return null;

  const { Layout } = shown;
  const renderScreen = (): ReactNode => {
    if (shown.kind === 'waiting') return waitingPage;
    const { isSignedIn } = shown;
    if (shown.kind === 'failure') return renderFailure(controller.retry, isSignedIn);
    return (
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
  };
  return Layout ? <Layout>{renderScreen()}</Layout> : renderScreen();
}
