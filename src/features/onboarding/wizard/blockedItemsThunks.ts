/*
 * Builds the confirmation of a wizard step that loads the profile's rules afresh and then saves a
 * change on top of them. The result tells the wizard whether it worked.
 */
import type { AppThunk } from '~/state/core/rootState';
import { showApiErrorToast } from '~/state/navigation/apiErrorToastThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import type { RulesWizardStep } from '~/state/wizard/steps';

/** Saves a step that decides about a whole list, on top of what another parent has set meanwhile. */
export function confirmBlockedItems(
  step: RulesWizardStep,
  change: (rules: ProfileRulesRecord) => ProfileRulesRecord,
): AppThunk<Promise<void>> {
  return confirmRulesWizardStep(step, (profileId) => async (dispatch, getState) => {
    const { deviceIds } = getProfileOrEmpty(getState(), profileId);
    try {
      // Has to finish before the update, so that the change is applied to the rules just loaded
      // and not to an older copy.
      await dispatch(fetchProfileRules(profileId, deviceIds));
    } catch (error) {
      dispatch(showApiErrorToast(error));
      // Nothing has been saved at this point; the toast tells the parent why, and false reports
      // the failure.
      return false;
    }
    return dispatch(updateProfileRules(profileId, change, { delayMs: 0 }));
  });
}
