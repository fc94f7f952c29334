import type { ContactMode } from '~/config/codes/rules';

export interface CallSmsContactRuleRecord {
  readonly name: string;
  readonly phone: string;
  readonly mode: ContactMode;
}

export interface CallSmsMonitoringRecord {
  readonly enabled: boolean;
  readonly monitorSmsContent: boolean;
  readonly incomingCallsBlock: boolean;
  readonly outgoingCallsBlock: boolean;
  readonly incomingSmsBlock: boolean;
  readonly isChatAlertsNotificationsEnabled: boolean;
  readonly contactBlock: readonly CallSmsContactRuleRecord[];
}
