import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import {
  EMPTY,
  catchError,
  defer,
  distinctUntilChanged,
  filter,
  map,
  merge,
  switchMap,
  type Observable,
} from 'rxjs';
import { serviceNow } from '~/config/dates/serviceClock';
import { translate } from '~/config/translate';
import { trackLiveActivityShown } from '~/observers/helpers/liveActivity';
import { reportError } from '~/platform/report';
import type { Flow } from '~/state/core/flow';
import type { RootState } from '~/state/core/rootState';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { receiveProfileStatus } from '~/state/profiles/profileStatusSlice';
import {
  initialDataLoadFinished,
  setIsLoggingOut,
  setOpenedFromBackground,
  setSentToBackground,
} from '~/state/session/appSlice';
import { removeItem, setItem } from '~/state/session/storage/persistedKeysSlice';
import { backgroundFetchTick } from './liveActivityFetch';
import {
  configureLiveActivityBackgroundFetch,
  stopLiveActivityBackgroundFetch,
} from './liveActivityFetchThunks';
import {
  LiveActivityStartFailedError,
  getLiveActivity,
  updateOnboardingLiveActivity,
} from './liveActivityPlugin';
import {
  getLiveActivityProfileId,
  getOnboardingLiveActivityLastUpdateAt,
  isOnboardingLiveActivityWanted,
  isUpdatedWithinSixHours,
} from './liveActivitySelectors';

const LAST_UPDATE_KEY = 'onboardingLiveActivityLastSuccessfulUpdateAt';
/** Nearly there: the account and the children are set up, a device is missing. */
const PROGRESS = 0.77;

function show(state: RootState, isBackgroundTask: boolean): Observable<UnknownAction> {
  const childName = getProfiles(state).at(-1)?.name ?? '';
  return defer(() =>
    updateOnboardingLiveActivity({
      title: `💛 ${translate('One more step to finish')}`,
      subtitle: translate("Install the Kids app on {{childName}}'s device", { childName }),
      progress: PROGRESS,
    }),
  ).pipe(
    map(() => {
      trackLiveActivityShown(
        getLiveActivityProfileId(state),
        isBackgroundTask ? 'background_task' : 'parents_app',
      );
      return setItem(LAST_UPDATE_KEY, serviceNow());
    }),
  );
}

function end(): Observable<UnknownAction> {
  return defer(() => getLiveActivity().end()).pipe(map(() => removeItem(LAST_UPDATE_KEY)));
}

function bringUpToDate(action: UnknownAction, state: RootState): Observable<UnknownAction> {
  const lastUpdateAt = getOnboardingLiveActivityLastUpdateAt(state);
  // The child's name may not stay on the lock screen of a parent who has signed out.
  if (isOnboardingLiveActivityWanted(state) && !state.app.isLoggingOut) {
    const isFresh = isUpdatedWithinSixHours(lastUpdateAt);
    return isFresh ? EMPTY : show(state, backgroundFetchTick.match(action));
  }
  return lastUpdateAt === null ? EMPTY : end();
}

const isAppMove = isAnyOf(setOpenedFromBackground, setSentToBackground);
const isNews = isAnyOf(
  initialDataLoadFinished,
  receiveProfileStatus,
  backgroundFetchTick,
  setIsLoggingOut,
);

const liveActivityEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter((action) => isNews(action) || (isAppMove(action) && action.payload)),
    switchMap((action) =>
      bringUpToDate(action, state$.value).pipe(
        catchError((error: unknown) => {
          if (!(error instanceof LiveActivityStartFailedError)) reportError(error);
          return EMPTY;
        }),
      ),
    ),
  );

const backgroundFetchEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(initialDataLoadFinished, receiveProfileStatus)),
    map(() => isOnboardingLiveActivityWanted(state$.value)),
    distinctUntilChanged(),
    map((isWanted) =>
      isWanted ? configureLiveActivityBackgroundFetch() : stopLiveActivityBackgroundFetch(),
    ),
  );

export const liveActivityUpToDateEpic: Flow = (...streams) =>
  merge(liveActivityEpic(...streams), backgroundFetchEpic(...streams));
