import { serviceNow } from '~/config/dates/serviceClock';
import type { AppThunk, RootState } from '~/state/core/rootState';
import {
  areSmartAlertFeaturesNotAvailable,
  isAnySmartAlertFeatureAvailable,
} from '~/state/alerts/alertFeatureSelectors';
import { navigateHome } from '~/state/navigation/openers/home';
import { openSmartAlertsAiDisclaimer } from '~/state/navigation/openers/smartAlerts';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { getProfileOption, getProfileOptions } from '~/state/profiles/profileOptionsSlice';
import { updateProfileOption } from '~/state/profiles/saveProfileOptionThunks';
import { getProfileById, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import {
  arePoliciesSettledForProfile,
  isSchoolOnlyProfile,
} from '~/state/school/policies/policySelectors';
import { getPersistentStorageItem, setItem } from '~/state/session/storage/persistedKeysSlice';

const SHOWN_KEY = 'smartAlertsAiDisclaimerShownProfileUids';
const SEEN_OPTION = 'smartAlertsAiDisclaimerSeen';

/** Not over a modal, and not when the parent has gone on meanwhile. */
function isOnSmartAlerts(state: RootState, profileId: string): boolean {
  return getLocationPathname(state) === `/profiles/${profileId}/rules/socialMonitoringRules`;
}

/**
 * Tells once for each child that a machine reads along. The child's option remembers it for all of the
 * family's devices, this device until the option is saved.
 */
export function showSmartAlertsAiDisclaimerOnce(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const state = getState();
    const profileUid = getProfileById(state, profileId)?.uid;
    if (!profileUid || !isOnSmartAlerts(state, profileId)) return;
    if (!getProfileOptions(state, profileUid)) return;
    const shownUids = getPersistentStorageItem(state, SHOWN_KEY).split(',').filter(Boolean);
    const isSeen = getProfileOption(state, profileUid, SEEN_OPTION) !== null;
    if (isSeen || shownUids.includes(profileUid)) return;

    dispatch(setItem(SHOWN_KEY, [...shownUids, profileUid].join(',')));
    dispatch(openSmartAlertsAiDisclaimer());
    const seen = { profileUid, optionKey: SEEN_OPTION, optionValue: serviceNow() };
    await dispatch(updateProfileOption(seen));
  };
}

/** Lets only those onto the page of the smart alerts for whom there are some. */
export function redirectSocialMonitoringRules(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isUnknown =
      isProfileLinkedToSchool(getState(), profileId) &&
      !arePoliciesSettledForProfile(getState(), profileId);
    // What is known without the school's answer decides then.
    if (isUnknown) await dispatch(fetchStudentPolicies(profileId)).catch(() => undefined);

    const state = getState();
    if (!isOnSmartAlerts(state, profileId)) return;
    if (isSchoolOnlyProfile(state, profileId) || areSmartAlertFeaturesNotAvailable(state)) {
      dispatch(navigateHome('inner:replace'));
    } else if (isAnySmartAlertFeatureAvailable(state)) {
      await dispatch(showSmartAlertsAiDisclaimerOnce(profileId));
    }
  };
}
