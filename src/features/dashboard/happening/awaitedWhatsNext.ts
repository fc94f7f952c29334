import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { areAllProfileDevicesTampered } from '~/state/devices/deviceSelectors';
import { getUnifiedNowCardStatus } from '~/state/now/card/nowCardStatusSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { hasRoutinesAccess, selectRoutinesAccessLevel } from '~/state/routines/accessSelectors';
import { shouldShowWhatsNext } from '~/state/routines/schedule/whatsNext';
import { selectWhatsNext } from '~/state/routines/schedule/whatsNextSelectors';
import { isSchoolOnlyProfile } from '~/state/school/policies/policySelectors';

/** Whether a child's routines are still on their way and may bring something to say. */
function areRoutinesAwaited(state: RootState, profileId: number): boolean {
  const { profileUid, routinesStatus, schedulesStatus } = state.routines;
  // The store holds the routines of one child at a time.
  const isAboutChild = profileUid === getProfileOrEmpty(state, profileId).uid;
  const hasEnded = [routinesStatus.read, schedulesStatus.read].every(
    (status) => status !== 'idle' && status !== 'loading',
  );
  return (
    !(isAboutChild && hasEnded) &&
    shouldShowWhatsNext({
      hasRoutinesActive: true,
      routineStatusSettled: true,
      scheduleStatusSuccess: true,
      routinesFeatureEnabled: isRoutinesEnabledForAccount(state),
      isSchoolOnlyProfile: isSchoolOnlyProfile(state, profileId),
      hasValidRoutineAccessLevel: hasRoutinesAccess(selectRoutinesAccessLevel(state)),
      hasAllDevicesTampered: areAllProfileDevicesTampered(state, profileId),
    })
  );
}

/** Only the card's data tell whether a restriction is running, whose end would be a change. */
function isCalmDayUnproven(state: RootState, profileId: number): boolean {
  const status = getUnifiedNowCardStatus(state, profileId);
  const hasEnded = status === 'LOADED' || status === 'ERROR';
  return !hasEnded && selectWhatsNext(state, { profileId }).type === 'noUpcoming';
}

export function isWhatsNextAwaited(state: RootState, profileId: number): boolean {
  return areRoutinesAwaited(state, profileId) || isCalmDayUnproven(state, profileId);
}
