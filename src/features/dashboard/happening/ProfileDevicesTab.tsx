/*
 * Feeds the devices tab of a child: it gathers the device entries from the store, loads the school
 * policies if the child is linked to a school, and turns the list's two actions into dispatched
 * thunks. The school's device goes before the child's own ones. The drawing is left to
 * SmartDevicesStatusList.
 */
import { useEffect } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { ButtonNames } from '~/observers/names/buttons';
import { trackButtonClick } from '~/observers/track';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  type DeviceStatusEntry,
  getProfileDeviceStatuses,
  getSchoolDeviceEntry,
} from '~/state/devices/deviceStatusSelectors';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { openDeviceInfo } from '~/state/navigation/openers/now';
import { openProtectADevice } from '~/state/navigation/openers/profiles';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import { isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { isSchoolSwitchedOff } from '~/state/school/policies/policySelectors';
import { getAppLocale } from '~/state/session/appSelectors';
import { SmartDevicesStatusList } from './SmartDevicesStatusList';

function getDeviceEntries(state: RootState, profileId: number): readonly DeviceStatusEntry[] {
  const own = getProfileDeviceStatuses(profileId, state);
  return isProfileLinkedToSchool(state, profileId)
    ? [getSchoolDeviceEntry(state, profileId), ...own]
    : own;
}

/** A school's device follows what the school lets the parents do. */
function loadSchoolDevice(profileId: number): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    if (!isProfileLinkedToSchool(getState(), profileId)) return;
    try {
      // If this fails, the catch reads the state anew, as it is after the failed fetch. When the
      // school then counts as switched off, no error is dispatched.
      await dispatch(fetchStudentPolicies(profileId));
    } catch (error) {
      // The device itself says so.
      if (!isSchoolSwitchedOff(getState(), profileId)) dispatch(handleApiError(error));
    }
  };
}

function protectAnotherDevice(): AppThunk {
  return (dispatch, getState) => {
    trackButtonClick(getTrackingPageName(getState()), ButtonNames.ProtectADevice);
    dispatch(openProtectADevice());
  };
}

export function ProfileDevicesTab({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  // For a linked child getDeviceEntries builds a new array on each call. shallowEqual compares the
  // entries one by one, so the tab doesn't render again as long as the entries are the same
  // objects; comparing the arrays themselves would find a change each time.
  const devices = useSelector(
    (state: RootState) => getDeviceEntries(state, profileId),
    shallowEqual,
  );
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAppLocale) ?? 'en';

  // `void` drops the promise. React takes what an effect returns for its clean-up function, so a
  // promise must not get there.
  useEffect(() => void dispatch(loadSchoolDevice(profileId)), [dispatch, profileId]);

  return (
    <SmartDevicesStatusList
      devices={devices}
      timezone={timezone}
      locale={locale}
      onAddNew={() => dispatch(protectAnotherDevice())}
      navigateToInfoModal={({ status, affiliation, id }) =>
        dispatch(openDeviceInfo(status, affiliation, id))
      }
    />
  );
}
