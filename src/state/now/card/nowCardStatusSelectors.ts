import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getRoutineByUid } from '~/state/routines/routinesSelectors';
import { findChildDay } from './childDaySelectors';
import type { NowCardStatus } from './nowCardSlice';

type ProfileId = string | number;

/** Only the routines of one child are in the store: those of this one may still be on their way. */
function isRoutineAwaited(state: RootState, profileId: ProfileId): boolean {
  const { uid, activeRoutine } = getProfileOrEmpty(state, profileId);
  if (!activeRoutine || !isRoutinesEnabledForAccount(state)) return false;
  if (getRoutineByUid(state, activeRoutine)) return false;
  const { profileId: latestId, isLoading } = state.unifiedNowCard;
  return isLoading || latestId !== String(profileId) || state.routines.profileUid !== uid;
}

/**
 * How far the card of a child is. Once it has loaded, it shows at once what is known, and loads anew
 * behind it; it waits where something is missing without which it would say something else.
 */
export function getUnifiedNowCardStatus(
  state: RootState,
  profileId: ProfileId,
): NowCardStatus | null {
  const status = state.unifiedNowCard.statuses[profileId] ?? null;
  if (status !== 'LOADED') return status;
  const isKnown = findChildDay(state, profileId) && !isRoutineAwaited(state, profileId);
  return isKnown ? status : 'LOADING';
}
