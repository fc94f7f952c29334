import {
  CALLSMS_RULES_ALLOW,
  type ContactMode,
  PANIC_ACTION_SEE_CONTACTS,
  PANIC_ACTION_SEE_DETAILS,
  type PANIC_ACTION_SEE_STOP,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { trackCallsSmsRuleSetup } from '~/observers/helpers/ruleChanges';
import { CallsSmsRuleChanges } from '~/observers/names/options';
import { getAccountCountry } from '~/state/account/accountSelectors';
import { isHiddenCaller } from '~/state/activity/callers';
import { buildPanicAlertUrl } from '~/state/activity/timeline/eventLinksThunks';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { AppThunk } from '~/state/core/rootState';
import { disablePanicMode } from '~/state/devices/deviceCommandsThunks';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import { openExternal } from '~/state/navigation/openers/outside';
import { handleApiError } from '~/state/navigation/toasts/apiErrorToastThunks';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { getCurrentProfile } from '~/state/profiles/profileSelectors';
import {
  getCallSmsContactByPhone,
  getCallSmsContacts,
  isCallSmsMonitoringEnabled,
} from '~/state/rules/contacts/callRuleSelectors';
import { CallSmsContactRuleRecord } from '~/state/rules/contacts/callRulesRecord';
import { putCallRule } from '~/state/rules/contacts/contactRuleChanges';
import { keepEnding } from '~/state/rules/contacts/keepEnding';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { confirmWithParent } from '~/state/session/lock/confirmThunks';

/** The rule of a number, however whoever added it wrote the number. */
function findCallRule(
  profileId: number,
  phone: string,
): AppThunk<Promise<CallSmsContactRuleRecord | undefined>> {
  return async (_dispatch, getState) => {
    const exact = getCallSmsContactByPhone(getState(), profileId, phone);
    if (exact) return exact;
    // Telling numbers apart takes a library that the timeline shows well without.
    const phones = await import('~/config/text/phones').catch(() => undefined);
    const country = getAccountCountry(getState());
    const number = phones?.normalizePhoneNumber(phone, country);
    if (!number) return undefined;
    return getCallSmsContacts(getState(), profileId).find(
      (rule) => phones?.normalizePhoneNumber(rule.phone, country) === number,
    );
  };
}

/** For calls and messages: what holds from now on for calls with that number. */
export function applyCallsAndSmsEventAction(
  { name, socialContactId: phone }: EventRecord,
  mode: ContactMode,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profileId = getCurrentProfile(getState())?.id;
    if (!profileId || !phone || isHiddenCaller(name, phone)) return;
    const page = `/profiles/${profileId}/rules/callsSMSRules`;
    // No number has a rule then; the modal says what to switch on.
    if (isCallSmsMonitoringEnabled(getState(), profileId) === false) {
      dispatch(goTo(`${page}/modal/CallsSMSBlockedSectionModal`));
      return;
    }
    trackCallsSmsRuleSetup(CallsSmsRuleChanges.INDIVIDUAL_PHONE_NUMBERS_CHANGE);
    const known = await dispatch(findCallRule(profileId, phone));
    const contact = known ?? { phone, name: name === phone ? '' : name };
    const rule = CallSmsContactRuleRecord.create({ ...contact, mode });
    const isSaved = await dispatch(updateProfileRules(profileId, putCallRule(rule)));
    if (!isSaved) return;
    const parts = translate('Calls with {{name}} will always be {1}allowed{/1}{2}blocked{/2}.', {
      name: rule.name || phone,
      ...keepEnding(mode === CALLSMS_RULES_ALLOW ? 1 : 2),
    });
    dispatch(showToast(parts.map(String).join(''), TOAST_ICON_TICK));
  };
}

/** The alert's own page on the web, with the way that the child has gone since. */
function openPanicAlert(profileId: number, event: EventRecord): AppThunk {
  return (dispatch) => {
    try {
      dispatch(openExternal(dispatch(buildPanicAlertUrl(profileId, event))));
    } catch (error) {
      dispatch(handleApiError(error));
    }
  };
}

function endPanicMode({ deviceId }: EventRecord): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const question = confirmWithParent(
      translate('Turn off panic mode'),
      translate(
        'If you turn off panic mode, all trusted contacts for this profile will be notified that this alert has ended. Are you sure you want to do this?',
      ),
      [translate('Yes'), translate('Cancel')],
    );
    const isConfirmed = await dispatch(question);
    const device = getDeviceById(getState(), deviceId);
    if (!isConfirmed || !device) return;
    try {
      await disablePanicMode(device.uid);
      const text = translate('Panic mode has been turned off on {{deviceName}}', {
        deviceName: device.name,
      });
      dispatch(showToast(text, TOAST_ICON_TICK));
    } catch (error) {
      dispatch(handleApiError(error));
    }
  };
}

export function applyPanicEventAction(
  event: EventRecord,
  action:
    | typeof PANIC_ACTION_SEE_DETAILS
    | typeof PANIC_ACTION_SEE_CONTACTS
    | typeof PANIC_ACTION_SEE_STOP,
): AppThunk<unknown> {
  return (dispatch, getState) => {
    const profileId = getCurrentProfile(getState())?.id;
    if (!profileId) return undefined;
    if (action === PANIC_ACTION_SEE_DETAILS) return dispatch(openPanicAlert(profileId, event));
    return action === PANIC_ACTION_SEE_CONTACTS
      ? dispatch(goTo(`/profiles/${profileId}/rules/panicButtonRules`))
      : dispatch(endPanicMode(event));
  };
}
