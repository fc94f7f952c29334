import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileDevicesByName } from '~/state/devices/deviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import { getShownTimeLimits } from './shownTimeLimits';

type GetPath = (profileId: string, deviceId: string | number) => string;

function goToKnownDevice(profileId: string, deviceId: string, getPath: GetPath): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    if (getLocationPathname(state) !== getPath(profileId, deviceId)) return;
    const known = getProfileDevicesByName(state, profileId).find(({ id }) =>
      getShownTimeLimits(state, profileId, id),
    );
    if (known) dispatch(goTo(getPath(profileId, known.id), true));
  };
}

/**
 * The limits for the page of a device, once the child's rules are there. From a device that has none,
 * as after it was removed, the page leads to one that has some.
 */
export function useShownTimeLimits(
  profileId: string,
  deviceId: string,
  getPath: GetPath,
): TimeRestrictionsRecord | undefined {
  const dispatch = useAppDispatch();
  const limits = useSelector((state: RootState) => getShownTimeLimits(state, profileId, deviceId));
  const isKnown = limits !== undefined;
  useEffect(() => {
    if (!isKnown) dispatch(goToKnownDevice(profileId, deviceId, getPath));
  }, [dispatch, isKnown, profileId, deviceId, getPath]);
  return limits;
}
