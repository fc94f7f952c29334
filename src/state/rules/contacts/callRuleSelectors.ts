import { weakMapMemoize } from 'reselect';
import { CALLSMS_CONTACT_MODES, type ContactMode } from '~/config/codes/rules';
import type { RootState } from '~/state/core/rootState';
import { NO_ENTRIES } from '~/state/core/selectorTools';
import { selectFromRules } from '~/state/rules/ruleSelectors';
import type { CallSmsContactRuleRecord } from './callRulesRecord';

type ProfileId = string | number;

export const isCallSmsMonitoringEnabled = selectFromRules(
  (rules) => rules.callSmsMonitoring.enabled,
);
export const isMonitorSmsContentEnabled = selectFromRules(
  (rules) => rules.callSmsMonitoring.monitorSmsContent,
);
export const isIncomingCallsBlocked = selectFromRules(
  (rules) => rules.callSmsMonitoring.incomingCallsBlock,
);
export const isOutgoingCallsBlocked = selectFromRules(
  (rules) => rules.callSmsMonitoring.outgoingCallsBlock,
);
export const isChatAlertsNotificationsEnabled = selectFromRules(
  (rules) => rules.callSmsMonitoring.isChatAlertsNotificationsEnabled,
);

function placeOf(mode: ContactMode | null): number {
  return CALLSMS_CONTACT_MODES.findIndex((known) => known === mode);
}

const getSortedContacts = selectFromRules(
  weakMapMemoize(({ callSmsMonitoring }): readonly CallSmsContactRuleRecord[] =>
    [...callSmsMonitoring.contactBlock].sort((a, b) => placeOf(a.mode) - placeOf(b.mode)),
  ),
);

/** Allowed contacts come before blocked ones. */
export function getCallSmsContacts(
  state: RootState,
  profileId: ProfileId,
): readonly CallSmsContactRuleRecord[] {
  return getSortedContacts(state, profileId) ?? NO_ENTRIES;
}

export function getCallSmsContactByPhone(
  state: RootState,
  profileId: ProfileId,
  phone: string,
): CallSmsContactRuleRecord | undefined {
  return getCallSmsContacts(state, profileId).find((contact) => contact.phone === phone);
}

export const isPanicEnabled = selectFromRules(({ panic }) => panic.enabled);
export const getPanicContacts = selectFromRules(({ panic }) => panic.contacts);
export const getPanicAccountHolder = selectFromRules(({ panic }) => panic.accountHolder);
