import { isAnyOf } from '@reduxjs/toolkit';
import { filter, ignoreElements, mergeMap } from 'rxjs';
import { PageNames } from '~/observers/names/pages';
import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import type { Flow } from '~/state/core/flow';
import {
  closeDrawer,
  drawerGoBack,
  getDrawerSharedState,
  openDrawer,
} from '~/state/navigation/drawerSlice';
import { getCurrentProfileUid } from '~/state/profiles/profileSelectors';
import { finishRoutine, setRoutinesMenuOpen } from './routinesSlice';

// What these need to know of dates would weigh on the first screen: it is loaded when it is used.

/** What the schedule drawer leaves behind when it opens a routine. */
export interface CameFromScheduleDrawer {
  readonly cameFromScheduleDrawer: true;
  readonly profileId: string;
}

function cameFromScheduleDrawer(shared: unknown): shared is CameFromScheduleDrawer {
  return Boolean((shared as Partial<CameFromScheduleDrawer> | null)?.cameFromScheduleDrawer);
}

/** Who edited a routine from the schedule drawer comes back to it. */
const scheduleDrawerReturnEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(setRoutinesMenuOpen, finishRoutine)),
    filter(({ payload: isOpen }) => !isOpen && isRoutinesEnabledForAccount(state$.value)),
    mergeMap(async () => {
      const shared = getDrawerSharedState(state$.value);
      if (!cameFromScheduleDrawer(shared)) return [];
      const { returnToScheduleDrawer } =
        await import('~/state/routines/schedule/scheduleDrawerThunks');
      return [returnToScheduleDrawer(shared.profileId)];
    }),
    mergeMap((thunks) => thunks),
  );

const routinesOfPageEpic: Flow = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(closeDrawer, drawerGoBack)),
    filter(() => {
      const { drawer, routines } = state$.value;
      const pageUid = getCurrentProfileUid(state$.value);
      const isAnother = routines.profileUid !== null && routines.profileUid !== pageUid;
      return drawer.history.length === 0 && pageUid !== null && isAnother;
    }),
    mergeMap(async () =>
      (await import('~/state/routines/schedule/scheduleDrawerThunks')).bringBackRoutinesOfPage(),
    ),
  );

const whatsNextPageViewEpic: Flow = (action$, state$, { analytics }) =>
  action$.pipe(
    filter(openDrawer.match),
    filter(({ payload }) => payload.drawer === 'ProfileRoutinesSchedule'),
    mergeMap(async ({ payload }) => {
      const profileId = payload.params?.['profileId'];
      if (typeof profileId !== 'string') return;
      const { getActiveRoutineAndSchedule } = await import('./activeRoutineSelectors');
      const { activeRoutine } = getActiveRoutineAndSchedule(state$.value, profileId);
      const options = { profileId, routineId: activeRoutine?.uid ?? null };
      analytics.page(PageNames.WhatsNextRoutines, analytics.format({ options }));
    }),
    ignoreElements(),
  );

export const routinesFlows: readonly Flow[] = [
  scheduleDrawerReturnEpic,
  routinesOfPageEpic,
  whatsNextPageViewEpic,
];
