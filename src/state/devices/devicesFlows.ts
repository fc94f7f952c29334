import { concat, exhaustMap, filter, groupBy, map, mergeMap, of, timer } from 'rxjs';
import { LOCATION_UPDATE_REQUEST_INTERVAL_MS } from '~/config/codes/devices';
import type { Flow } from '~/state/core/flow';
import { locationRequested, setLocationRequestDisabled } from './devicesSlice';

/** After a child's devices were asked for their location, a parent can't ask again for a while. */
const locationRequestCooldownEpic: Flow = (action$) =>
  action$.pipe(
    filter(locationRequested.match),
    map(({ payload }) => payload.profileId),
    groupBy((profileId) => profileId),
    mergeMap((requests) =>
      requests.pipe(
        exhaustMap((profileId) =>
          concat(
            of(setLocationRequestDisabled(profileId, true)),
            timer(LOCATION_UPDATE_REQUEST_INTERVAL_MS).pipe(
              map(() => setLocationRequestDisabled(profileId, false)),
            ),
          ),
        ),
      ),
    ),
  );

export const devicesFlows: readonly Flow[] = [locationRequestCooldownEpic];
