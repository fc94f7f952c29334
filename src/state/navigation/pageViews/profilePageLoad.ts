import { debounceTime, filter, forkJoin, map, type Observable, of, take } from 'rxjs';
import { getProfileActivityPageNames } from '~/observers/helpers/activity';
import {
  type ActionStream,
  type EpicDependencies,
  type StateStream,
  tapNoEmit,
} from '~/state/core/flow';
import { nowCardStateLoaded } from '~/state/now/card/nowCardSlice';
import { type DashboardKind, getDashboardKind } from '~/state/school/policies/policySelectors';
import { buildProfileTrackingProps, hasSchoolAnswered } from './profileTrackingSelectors';
import { reportProfileNotificationTopBarState } from './topBarSlice';

/** Until then the bar may still give way to one that matters more. */
const TOP_BAR_SETTLES_AFTER_MS = 600;

interface Landing {
  readonly profileId: string;
  /** All since the parent came to the page. */
  readonly action$: ActionStream;
  readonly state$: StateStream;
  readonly analytics: EpicDependencies['analytics'];
}

/** Tells of the view of a child's page, and once what it shows has come, what that was. */
export function trackProfilePageLoad({
  profileId,
  action$,
  state$,
  analytics,
}: Landing): Observable<never> {
  const { format, page, trackPageLoaded } = analytics;
  const trackView = (kind: DashboardKind) =>
    page(getProfileActivityPageNames(kind).pageName, format({ options: { profileId } }));

  const kindOnEntry = getDashboardKind(state$.value, profileId);
  const isFamily = kindOnEntry === 'family';
  if (isFamily) trackView(kindOnEntry);

  const nowCardState$ = action$.pipe(
    filter(nowCardStateLoaded.match),
    map(({ payload }) => payload.state),
    take(1),
  );
  const topBar$ = action$.pipe(
    filter(reportProfileNotificationTopBarState.match),
    debounceTime(TOP_BAR_SETTLES_AFTER_MS),
    map(({ payload }) => payload.state),
    take(1),
  );
  const school$ = state$.pipe(
    filter((state) => hasSchoolAnswered(state, profileId)),
    take(1),
  );
  return forkJoin({
    nowCardState: nowCardState$,
    topBar: kindOnEntry === 'schoolOnly' ? of(undefined) : topBar$,
    school: isFamily ? of(undefined) : school$,
  }).pipe(
    tapNoEmit(({ nowCardState, topBar }) => {
      // Only the school's answer tells whether the parents manage its device.
      const kind = isFamily ? kindOnEntry : getDashboardKind(state$.value, profileId);
      if (!isFamily) trackView(kind);
      const options = buildProfileTrackingProps(state$.value, profileId, {
        kind,
        nowCardState,
        topBar,
      });
      trackPageLoaded(getProfileActivityPageNames(kind).genericPageName, format({ options }));
    }),
  );
}
