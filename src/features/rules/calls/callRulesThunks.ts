import { CALLSMS_CONTACTS_SECTION } from '~/config/codes/rules';
import { isNewVisit } from '~/features/rules/isNewVisit';
import { trackCallsSmsRuleSetup } from '~/observers/helpers/ruleChanges';
import { CallsSmsRuleChanges } from '~/observers/names/options';
import type { AppThunk } from '~/state/core/rootState';
import type { CallSmsMonitoringRecord } from '~/state/rules/contacts/callRulesRecord';
import { setCallSmsMonitoringField } from '~/state/rules/contacts/contactRuleChanges';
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
    if (!isNewVisit(getState())) return;
    dispatch(setCallsSmsActiveSection(CALLSMS_CONTACTS_SECTION));
  };
}
