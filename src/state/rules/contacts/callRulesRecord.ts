import type { CallSmsContactRulePayload, CallSmsMonitoringPayload } from '~/api/payloads/rules';
import { CALLSMS_CONTACT_MODES, CALLSMS_RULES_ALLOW, type ContactMode } from '~/config/codes/rules';
import {
  createLosslessRecord,
  type LosslessRecord,
} from '~/state/core/records/createLosslessRecord';

export interface CallSmsContactRuleRecord extends LosslessRecord<CallSmsContactRulePayload> {
  readonly name: string;
  /** Tells the rules of a child apart. */
  readonly phone: string;
  /** Null when the service means something that this app doesn't know. */
  readonly mode: ContactMode | null;
}

/** What of a child's calls and messages is watched or blocked. */
export interface CallSmsMonitoringRecord extends LosslessRecord<CallSmsMonitoringPayload> {
  readonly enabled: boolean;
  readonly monitorSmsContent: boolean;
  readonly incomingCallsBlock: boolean;
  readonly outgoingCallsBlock: boolean;
  readonly incomingSmsBlock: boolean;
  readonly isChatAlertsNotificationsEnabled: boolean;
  readonly contactBlock: readonly CallSmsContactRuleRecord[];
}

export const CallSmsContactRuleRecord = createLosslessRecord<
  CallSmsContactRuleRecord,
  CallSmsContactRulePayload
>({
  defaultFields: { name: '', phone: '', mode: CALLSMS_RULES_ALLOW },
  read: ({ name, phone, mode }) => ({ name, phone, mode: CALLSMS_CONTACT_MODES[mode] ?? null }),
  write: ({ name, phone, mode }) => ({
    name,
    phone,
    mode: CALLSMS_CONTACT_MODES.findIndex((known) => known === mode),
  }),
});

export const CallSmsMonitoringRecord = createLosslessRecord<
  CallSmsMonitoringRecord,
  CallSmsMonitoringPayload
>({
  defaultFields: {
    enabled: false,
    monitorSmsContent: false,
    incomingCallsBlock: false,
    outgoingCallsBlock: false,
    incomingSmsBlock: false,
    isChatAlertsNotificationsEnabled: false,
    contactBlock: [],
  },
  read: (payload) => ({
    enabled: payload.enabled,
    monitorSmsContent: payload.monitor_sms_content,
    incomingCallsBlock: payload.incoming_calls_block,
    outgoingCallsBlock: payload.outgoing_calls_block,
    incomingSmsBlock: payload.incoming_sms_block,
    isChatAlertsNotificationsEnabled: payload.is_chat_alerts_notifications_enabled,
    contactBlock: payload.contact_block?.map((rule) => CallSmsContactRuleRecord.fromPayload(rule)),
  }),
  write: (record) => ({
    enabled: record.enabled,
    monitor_sms_content: record.monitorSmsContent,
    incoming_calls_block: record.incomingCallsBlock,
    outgoing_calls_block: record.outgoingCallsBlock,
    incoming_sms_block: record.incomingSmsBlock,
    is_chat_alerts_notifications_enabled: record.isChatAlertsNotificationsEnabled,
    contact_block: record.contactBlock.map(CallSmsContactRuleRecord.serialize),
  }),
});
