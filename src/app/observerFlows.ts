/*
 * Reacts to a router location change by handing the action's payload to the screen view tracker,
 * then pushes a navigation event that gets no payload.
 */
import { filter } from 'rxjs';
import { pushNavigationEvent } from '~/observers/tagManager';
import { trackGaScreenView } from '~/observers/webAnalytics';
import { tapNoEmit, type Flow } from '~/state/core/flow';
import { routerLocationChanged } from '~/state/navigation/history';

const screenViewFlow: Flow = (action$) =>
  action$.pipe(
    filter(routerLocationChanged.match),
    tapNoEmit(({ payload }) => {
      trackGaScreenView(payload);
      pushNavigationEvent();
    }),
  );

export const observerFlows: readonly Flow[] = [screenViewFlow];
