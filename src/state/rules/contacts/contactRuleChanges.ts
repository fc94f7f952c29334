import { CALLSMS_RULES_REMOVE, type ContactMode } from '~/config/codes/rules';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { CallSmsContactRuleRecord, type CallSmsMonitoringRecord } from './callRulesRecord';
import type { ContactRecord } from './contactRecord';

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

/** Gives a number's rule another mode, or takes it away; a number without one changes nothing. */
export function setContactCallSmsMode(
  contact: CallSmsContactRuleRecord,
  mode: ContactMode | typeof CALLSMS_RULES_REMOVE,
) {
  return (rules: ProfileRulesRecord): ProfileRulesRecord => {
    const { contactBlock } = rules.callSmsMonitoring;
    const known = contactBlock.find(({ phone }) => phone === contact.phone);
    const changed =
      mode === CALLSMS_RULES_REMOVE ? [] : [CallSmsContactRuleRecord.create({ ...contact, mode })];
    const newBlock = contactBlock.flatMap((rule) => (rule === known ? changed : [rule]));
    return setCallSmsMonitoringField('contactBlock', newBlock)(rules);
  };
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
