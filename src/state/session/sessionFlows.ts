import { isAnyOf } from '@reduxjs/toolkit';
import { filter, ignoreElements, map, tap } from 'rxjs';
import type { Flow } from '~/state/core/flow';
import { reportError } from '~/platform/report';
import { familyAccessLost, sessionRefreshDenied } from './appSlice';
import { isInIframe, notifyLogout, notifyNavigation, postToParentWindow } from './frameMessages';
import { logout } from './logoutThunks';

/** The service has taken the session back. */
const refreshDeniedFlow: Flow = (action$) =>
  action$.pipe(
    filter(isAnyOf(sessionRefreshDenied, familyAccessLost)),
    map((action) => logout({ showErrMsgInLogoutPageForWeb: sessionRefreshDenied.match(action) })),
  );

/** Tells a page that shows the app in a frame. A message that can't be sent stops no other. */
function frameMessageFlow(toMessage: (action: unknown) => object | undefined): Flow {
  return (action$) =>
    action$.pipe(
      tap((action) => {
        const message = isInIframe() ? toMessage(action) : undefined;
        if (!message) return;
        try {
          postToParentWindow(message);
        } catch (error) {
          reportError(error, { level: 'log' });
        }
      }),
      ignoreElements(),
    );
}

export const sessionFlows: readonly Flow[] = [
  refreshDeniedFlow,
  frameMessageFlow((action) => (notifyLogout.match(action) ? { type: 'PAR_LOGOUT' } : undefined)),
  frameMessageFlow((action) =>
    notifyNavigation.match(action)
      ? { type: 'PAR_NAVIGATION', payload: action.payload }
      : undefined,
  ),
];
