import type { CallSmsContactRuleRecord, CallSmsMonitoringRecord } from './callRulesRecord';
import type { ContactRecord } from './contactRecord';
import type { ProfileRulesRecord } from './profileRulesRecord';

// Changes for `updateProfileRules`.

export function setCallSmsMonitoringField<Key extends keyof CallSmsMonitoringRecord>(
  key: Key,
  value: CallSmsMonitoringRecord[Key],
) {
  return (rules: ProfileRulesRecord): ProfileRulesRecord => ({
    ...rules,
    callSmsMonitoring: { ...rules.callSmsMonitoring, [key]: value },
  });
}

/** Gives a number its one rule. */
export function putCallRule(rule: CallSmsContactRuleRecord) {
  return (rules: ProfileRulesRecord): ProfileRulesRecord => {
    const others = rules.callSmsMonitoring.contactBlock.filter(({ phone }) => phone !== rule.phone);
    return setCallSmsMonitoringField('contactBlock', [...others, rule])(rules);
  };
}

/** Who is told when the child presses the panic button. */
export function changePanicContacts(
  change: (contacts: readonly ContactRecord[]) => readonly ContactRecord[],
) {
  return (rules: ProfileRulesRecord): ProfileRulesRecord => ({
    ...rules,
    panic: { ...rules.panic, contacts: change(rules.panic.contacts) },
  });
}
