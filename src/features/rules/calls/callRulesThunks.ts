import { CALLSMS_CONTACTS_SECTION } from '~/config/codes/rules';
import { redirectToAddDeviceFlyover } from '~/features/rules/addDevice/addDeviceThunks';
import { trackCallsSmsRuleSetup } from '~/observers/helpers/ruleChanges';
import { CallsSmsRuleChanges } from '~/observers/names/options';
import type { AppThunk } from '~/state/core/rootState';
import {
  hasProfileCallsSmsAndroidDevice,
  hasProfileCallsSmsIosDevice,
} from '~/state/devices/deviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import { getHistoryEntries, getLocationPathname } from '~/state/navigation/routingSelectors';
import type { CallSmsMonitoringRecord } from '~/state/rules/callRulesRecord';
import { setCallSmsMonitoringField } from '~/state/rules/contactActionsThunks';
import { setCallsSmsActiveSection } from '~/state/rules/profileRulesSlice';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';

type CallRule = keyof {
  [
    Name in keyof CallSmsMonitoringRecord as CallSmsMonitoringRecord[Name] extends boolean
      ? Name
      : never
  ]: true;
};

const {
  ENABLE_CALLS_AND_SMS_MONITORING,
  DISABLE_CALLS_AND_SMS_MONITORING,
  ENABLE_REPORT_CONTENT,
  DISABLE_REPORT_CONTENT,
  ENABLE_MESSAGE_ALERTS,
  DISABLE_MESSAGE_ALERTS,
  ENABLE_BLOCK_ALL_INCOMING_CALLS,
  DISABLE_BLOCK_ALL_INCOMING_CALLS,
  ENABLE_BLOCK_ALL_OUTGOING_CALLS,
  DISABLE_BLOCK_ALL_OUTGOING_CALLS,
} = CallsSmsRuleChanges;

/** How turning each rule on and off is called where changes are counted. */
const CHANGE_NAMES = {
  enabled: [ENABLE_CALLS_AND_SMS_MONITORING, DISABLE_CALLS_AND_SMS_MONITORING],
  monitorSmsContent: [ENABLE_REPORT_CONTENT, DISABLE_REPORT_CONTENT],
  isChatAlertsNotificationsEnabled: [ENABLE_MESSAGE_ALERTS, DISABLE_MESSAGE_ALERTS],
  incomingCallsBlock: [ENABLE_BLOCK_ALL_INCOMING_CALLS, DISABLE_BLOCK_ALL_INCOMING_CALLS],
  outgoingCallsBlock: [ENABLE_BLOCK_ALL_OUTGOING_CALLS, DISABLE_BLOCK_ALL_OUTGOING_CALLS],
} as const satisfies Partial<Record<CallRule, unknown>>;

export function toggleCallRule(
  profileId: string,
  rule: keyof typeof CHANGE_NAMES,
  isOn: boolean,
): AppThunk {
  return (dispatch) => {
    const [turnedOn, turnedOff] = CHANGE_NAMES[rule];
    trackCallsSmsRuleSetup(isOn ? turnedOn : turnedOff);
    void dispatch(updateProfileRules(profileId, setCallSmsMonitoringField(rule, isOn)));
  };
}

/** Who comes from another page begins with the messages; who comes back finds the tab that was left. */
export function selectMessagesOnArrival(): AppThunk {
  return (dispatch, getState) => {
    if (getHistoryEntries(getState()).at(-1)?.action !== 'PUSH') return;
    dispatch(setCallsSmsActiveSection(CALLSMS_CONTACTS_SECTION));
  };
}

/** Explains what to connect while no device of the child can tell of calls and messages. */
export function leaveWithoutCallsDevice(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const page = `/profiles/${profileId}/rules/callsSMSRules`;
    if (await dispatch(redirectToAddDeviceFlyover(profileId, `${page}/addDeviceFlyover`))) return;
    const state = getState();
    const hasDevice =
      hasProfileCallsSmsAndroidDevice(state, profileId) ||
      hasProfileCallsSmsIosDevice(state, profileId);
    // The parent may have gone on meanwhile.
    if (hasDevice || getLocationPathname(state) !== page) return;
    dispatch(goTo(`${page}/connectDeviceFlyover`, true));
  };
}
