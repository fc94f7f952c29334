import { distinctUntilChanged, filter, pairwise } from 'rxjs';
import type { Observable } from 'rxjs';
import { routerLocationChanged } from '~/state/navigation/history';
import type { ActionStream } from './flow';

export type LocationChange = ReturnType<typeof routerLocationChanged>;
type PathTest = (change: LocationChange) => boolean;
type Transition = readonly [from: LocationChange, to: LocationChange];
type TransitionTest =
  | ((from: LocationChange, to: LocationChange) => boolean)
  | { readonly from: PathTest; readonly to: PathTest };

/** Moves to another page. A change of the query alone is none. */
export function locationChanges(action$: ActionStream): Observable<LocationChange> {
  return action$.pipe(
    filter(routerLocationChanged.match),
    distinctUntilChanged((earlier, later) => earlier.payload.pathname === later.payload.pathname),
  );
}

/** Moves from one page to another for which the test holds. */
export function routeTransitions(
  action$: ActionStream,
  test: TransitionTest,
): Observable<Transition> {
  const holds =
    typeof test === 'function'
      ? test
      : (from: LocationChange, to: LocationChange) => test.from(from) && test.to(to);
  return locationChanges(action$).pipe(
    pairwise(),
    filter(([from, to]) => holds(from, to)),
  );
}

export function pathMatches(pattern: RegExp): PathTest {
  return ({ payload }) => pattern.test(payload.pathname);
}

export function routeEntered(
  action$: ActionStream,
  test: PathTest | RegExp,
): Observable<LocationChange> {
  return locationChanges(action$).pipe(
    filter(typeof test === 'function' ? test : pathMatches(test)),
  );
}

export function profileIdOfPath({ payload }: LocationChange): string | null {
  return /profiles\/(\d+)/.exec(payload.pathname)?.[1] ?? null;
}

export const isProfilePath = pathMatches(/profiles\/\d+/);
export const isSchoolTimelinePath = pathMatches(/school\/timeline\/?$/);
export const isSchoolTimelineAreaPath = pathMatches(/school\/timeline/);
export const isSchoolSignaturePath = pathMatches(/school\/signature/);
export const isProfileLandingPath = pathMatches(
  /(profiles\/\d+(\/family-and-school)?|school\/summary)\/?$/,
);
export const isProfileLandingAreaPath = pathMatches(
  /profiles\/\d+(\/?$|\/modal\/|\/family-and-school)|school\/summary/,
);

/** Arrivals at a child's first page, from elsewhere or from another child. */
export function profileLandingEntries(action$: ActionStream): Observable<Transition> {
  return routeTransitions(
    action$,
    (from, to) =>
      isProfileLandingPath(to) &&
      (!isProfileLandingAreaPath(from) || profileIdOfPath(from) !== profileIdOfPath(to)),
  );
}
