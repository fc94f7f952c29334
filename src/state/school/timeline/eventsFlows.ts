import { isAnyOf } from '@reduxjs/toolkit';
import { filter, map, mergeMap, of, switchMap, take } from 'rxjs';
import { GenericPageNames } from '~/observers/names/pages';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { resetCorvadelEventRecords } from '~/state/core/records/recordStore';
import {
  isProfilePath,
  isSchoolSignaturePath,
  isSchoolTimelineAreaPath,
  isSchoolTimelinePath,
  type LocationChange,
  profileIdOfPath,
  routeEntered,
  routeTransitions,
} from '~/state/core/routeStreams';
import { clearCurrentStudentPolicies } from '~/state/school/policies/policiesSlice';
import {
  resetSchoolEvents,
  SCHOOL_EVENTS_STATUS,
  schoolEventsError,
  schoolEventsException,
  schoolEventsSuccess,
} from './eventsSlice';

function showsSchoolEvents(change: LocationChange): boolean {
  return isSchoolTimelineAreaPath(change) || isSchoolSignaturePath(change);
}

/** What one child did at school never stands under the name of another. */
const schoolTimelineLeaveEpic: Flow = (action$) =>
  routeTransitions(
    action$,
    (from, to) =>
      showsSchoolEvents(from) &&
      (!showsSchoolEvents(to) || profileIdOfPath(from) !== profileIdOfPath(to)),
  ).pipe(mergeMap(() => of(resetCorvadelEventRecords(), resetSchoolEvents())));

const leaveProfileEpic: Flow = (action$) =>
  routeTransitions(action$, (from, to) => isProfilePath(from) && !isProfilePath(to)).pipe(
    map(clearCurrentStudentPolicies),
  );

const schoolTimelineLoadedEpic: Flow = (action$, state$, { analytics }) =>
  routeEntered(action$, isSchoolTimelinePath).pipe(
    switchMap(() =>
      action$.pipe(
        filter(isAnyOf(schoolEventsSuccess, schoolEventsException, schoolEventsError)),
        take(1),
      ),
    ),
    tapNoEmit(() => {
      const { status, ...sharing } = state$.value.corvadelEvents;
      const options = {
        schoolHasEnabledTimeline: status !== SCHOOL_EVENTS_STATUS.ReportDisabled,
        schoolHasEnabledSearch: sharing.timelineSearchEnabled,
        schoolHasEnabledVideo: sharing.timelineVideoEnabled,
        schoolHasEnabledBlocked: sharing.timelineBlockedEnabled,
        schoolHasEnabledAllowed: sharing.timelineAllowedEnabled,
        profileIsUnlinked: status === SCHOOL_EVENTS_STATUS.ChildUnlinked,
      };
      analytics.trackPageLoaded(
        GenericPageNames.ProfileSchoolTimeline,
        analytics.format({ options }),
      );
    }),
  );

export const schoolEventsFlows: readonly Flow[] = [
  schoolTimelineLeaveEpic,
  leaveProfileEpic,
  schoolTimelineLoadedEpic,
];
