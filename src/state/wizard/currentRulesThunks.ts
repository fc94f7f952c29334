/*
 * Changes a child's rules on the basis of a fresh read: the rules are fetched into the store, and
 * the change is tried on them before a save is asked for. The promise gives true when nothing had
 * to change, false when the read failed, and otherwise the answer of the save.
 */
import { api } from '~/api/client';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';

/**
 * For a change that decides by what is set: another parent may have set more since it was read. Giving
 * the same rules saves nothing.
 */
export function changeCurrentRules(
  profileId: number,
  change: (rules: ProfileRulesRecord, state: RootState) => ProfileRulesRecord,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const { deviceIds } = getProfileOrEmpty(getState(), profileId);
    try {
      // Must come before the fetch, which could otherwise be answered with rules read earlier.
      api.profileRules.removeCache();
      await dispatch(fetchProfileRules(profileId, deviceIds));
    } catch (error) {
      dispatch(showApiErrorToast(error));
      return false;
    }
    const rules = getProfileRules(getState(), profileId);
    // Compared by identity: a change that returns an equal copy still leads to a save, so it has
    // to hand back the object it was given when there is nothing to do. The change is also passed
    // on to the save, so it should have no side effects.
    const isAsWanted = rules !== undefined && change(rules, getState()) === rules;
    const options = { delayMs: 0, isJustRead: true };
    return isAsWanted || dispatch(updateProfileRules(profileId, change, options));
  };
}
