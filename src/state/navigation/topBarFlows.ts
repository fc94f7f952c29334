import { combineLatest, filter, map, of, switchMap } from 'rxjs';
import type { Flow } from '~/state/core/flow';
import { receiveDevices } from '~/state/devices/devicesSlice';
import { isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { receiveProfile } from '~/state/profiles/profilesSlice';
import { hasProfileSafeNetworkStatus } from '~/state/rules/safeNetworkSelectors';
import { receiveSafeNetworkSettings } from '~/state/rules/safeNetworksSlice';
import { receiveStudentPolicies, receiveStudentPolicyError } from '~/state/school/policiesSlice';
import { setProfileNotificationTopBarLoaded } from './topBarSlice';

/** The bar above a child's dashboard is complete once all that may show in it has come. */
const topBarLoadedEpic: Flow = (action$, state$) =>
  combineLatest([
    action$.pipe(filter(receiveProfile.match)),
    action$.pipe(filter(receiveDevices.match)),
  ]).pipe(
    switchMap(([{ payload }]) => {
      const profileId = payload.result;
      const hasNetworks = hasProfileSafeNetworkStatus(state$.value, profileId);
      const hasSchool = isProfileLinkedToSchool(state$.value, profileId);
      if (!hasNetworks && !hasSchool) return of(null);
      return action$.pipe(
        filter(
          (action) =>
            (hasNetworks && receiveSafeNetworkSettings.match(action)) ||
            (hasSchool &&
              (receiveStudentPolicies.match(action) || receiveStudentPolicyError.match(action)) &&
              action.payload.profileId === profileId),
        ),
      );
    }),
    map(() => setProfileNotificationTopBarLoaded()),
  );

export const topBarFlows: readonly Flow[] = [topBarLoadedEpic];
