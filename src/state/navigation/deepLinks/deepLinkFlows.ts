import { delay, filter, map, merge, mergeAll, mergeMap, tap, type Observable } from 'rxjs';
import {
  getDeepLinkPath,
  getRedirectUrlParam,
  isDaduvazUzaUrl,
  isShortLink,
} from '~/config/deepLinks';
import { SCHOOL_ONBOARDING_PATH } from '~/config/screens/paths';
import { isIos } from '~/platform/platformId';
import { addBreadcrumb } from '~/platform/report';
import type { ActionStream, Flow, StateStream } from '~/state/core/flow';
import { clearState } from '~/state/core/clearState';
import type { AppThunk, RootState } from '~/state/core/rootState';
import {
  closeDrawer,
  getDrawerHistory,
  openDrawer,
  openDrawerFromDeepLink,
} from '~/state/navigation/drawerSlice';
import { replaceRoute, routerLocationChanged } from '~/state/navigation/history';
import { navigate, type NavigationAction } from '~/state/navigation/navigate';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { hasAuthTokens, isAppLocked, isLoadingInitialData } from '~/state/session/appSelectors';
import { initialDataLoadFinished } from '~/state/session/appSlice';
import { needsStandaloneConfirmation } from '~/state/session/boot/afterBootThunks';
import { setItem } from '~/state/session/storage/persistedKeysSlice';
import { deepLinkReceived, withoutValues } from './deepLink';
import { parseDrawerDeepLink, type DrawerDeepLink } from './drawerDeepLink';

const SHORT_LINK_TIMEOUT_MS = 10_000;

/** Nobody is led on before they have signed in, and on a phone have unlocked it and called it theirs. */
function isReadyForLinks(state: RootState): boolean {
  return (
    !isLoadingInitialData(state) &&
    hasAuthTokens(state) &&
    !isAppLocked(state) &&
    !needsStandaloneConfirmation(state)
  );
}

function mayEndWaiting(action: unknown): boolean {
  return (
    initialDataLoadFinished.match(action) ||
    (setItem.match(action) && action.payload.key === 'parentAppStandaloneConfirmed')
  );
}

/**
 * Lets links pass one by one, each once. Until the app is ready, the latest waits. Who signs in next
 * does not get what was meant for the parent before.
 */
function whenReady<Link>(
  links$: Observable<Link>,
  action$: ActionStream,
  state$: StateStream,
): Observable<Link> {
  let held: { readonly link: Link; readonly isOfSession: boolean } | undefined;

  const arrivals$ = links$.pipe(
    tap((link) => {
      held = { link, isOfSession: hasAuthTokens(state$.value) };
    }),
    filter(() => isReadyForLinks(state$.value)),
  );
  const ready$ = action$.pipe(
    tap((action) => {
      if (clearState.match(action) && held?.isOfSession) held = undefined;
    }),
    filter(mayEndWaiting),
    filter(() => isReadyForLinks(state$.value)),
  );
  return merge(arrivals$, ready$).pipe(
    mergeMap(() => {
      const links = held ? [held.link] : [];
      held = undefined;
      return links;
    }),
  );
}

function findDestination(link: string): NavigationAction | undefined {
  const redirectUrl = getRedirectUrlParam(link);
  const path = getDeepLinkPath(link);
  addBreadcrumb({
    category: 'deeplink',
    message: 'Deep link decoded in epic',
    level: 'info',
    data: {
      originalDeepLink: withoutValues(link),
      decodedPath: path === null ? 'null' : withoutValues(path),
      pathIncludesQueryParams: path?.includes('?') ?? false,
      isShortener: isShortLink(link),
      hasRedirectURL: redirectUrl !== null,
    },
  });

  if (isShortLink(link) && redirectUrl && !isDaduvazUzaUrl(redirectUrl)) {
    return /^https?:/i.test(redirectUrl) ? { type: 'external', src: redirectUrl } : undefined;
  }
  if (`${link} ${redirectUrl}`.includes('flow=school-onboarding')) {
    return { type: 'inner', src: SCHOOL_ONBOARDING_PATH };
  }
  return path === null ? undefined : { type: 'inner', src: `/${path.replace(/^\/+/, '')}` };
}

/** The phone hands over a short link unopened, so nobody would count it. */
function openShortLink(link: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    const controller = new AbortController();
    setTimeout(() => controller.abort(), SHORT_LINK_TIMEOUT_MS);
    await fetch(link, { mode: 'no-cors', signal: controller.signal }).catch((error: unknown) => {
      dispatch(showApiErrorToast(error));
    });
  };
}

const deepLinkNavigationEpic: Flow = (action$, state$) => {
  const links$ = action$.pipe(
    filter(deepLinkReceived.match),
    map(({ payload }) => payload.deepLinks.filter(Boolean)),
    filter((links) => links.length > 0),
  );
  return whenReady(links$, action$, state$).pipe(
    mergeAll(),
    mergeMap((link) => {
      const destination = findDestination(link);
      const isCounted =
        isIos() && isShortLink(link) && isDaduvazUzaUrl(getRedirectUrlParam(link) ?? '');
      return [
        ...(isCounted ? [openShortLink(link)] : []),
        ...(destination ? [navigate()(destination)] : []),
      ];
    }),
    delay(0),
  );
};

const drawerDeepLinkEpic: Flow = (action$, state$) => {
  const links$ = merge(
    action$.pipe(filter(routerLocationChanged.match)),
    action$.pipe(filter(openDrawerFromDeepLink.match)),
  ).pipe(
    map(({ payload }) => parseDrawerDeepLink(payload.query)),
    filter((link): link is DrawerDeepLink => link !== null),
  );
  return whenReady(links$, action$, state$).pipe(
    // The drawer's parameters leave the address, or a reload would open it again. What was open
    // belongs to the page before.
    mergeMap((link) => [
      replaceRoute(getLocationPathname(state$.value)),
      ...(getDrawerHistory(state$.value).length > 0 ? [closeDrawer()] : []),
      openDrawer(link),
    ]),
  );
};

export const deepLinkFlows: readonly Flow[] = [deepLinkNavigationEpic, drawerDeepLinkEpic];
