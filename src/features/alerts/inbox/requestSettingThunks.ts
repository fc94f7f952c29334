/*
 * Switches one rule of a child on or off through the shared saving of rules, and tracks the choice
 * before the save, whatever comes of it.
 */
import { PROFILE_RULES_OPTION } from '~/config/codes/rules';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';

const DELAY_MS = 1_000;

/** Whether a child may ask for more time from its devices. */
export function saveExtraTimeRequestSetting(
  { id, uid }: ProfileRecord,
  isOn: boolean,
): AppThunk<Promise<boolean>> {
  return (dispatch) => {
    trackEvent(EventNames.RequestExtraTime, {
      user_action: isOn ? 'enable_extra_time_request' : 'disable_extra_time_request',
      profile_uid: uid,
    });
    // Passes a function instead of finished rules: it spreads the rules it is given and replaces
    // this one option, so the others stay as they are.
    return dispatch(
      updateProfileRules(
        id,
        (rules) => ({ ...rules, [PROFILE_RULES_OPTION.ExtraTimeRequest]: isOn }),
        { delayMs: DELAY_MS },
      ),
    );
  };
}
