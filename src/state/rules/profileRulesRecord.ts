import type { AppRulesRecord } from './appRulesRecord';
import type { CallSmsMonitoringRecord } from './callRulesRecord';
import type { ContactRecord } from './contactRecord';
import type { SocialMonitoringRulesRecord } from './smartAlertRulesRecord';
import type { TimeRestrictionsRecord } from './timeRestrictionsRecord';
import type { UnsupportedBrowsersRecord, WebRulesRecord } from './webRulesRecord';

export interface LocationRulesRecord {
  readonly enabled: boolean;
  readonly locationUpdateFrequency: number;
}

export interface PanicRulesRecord {
  readonly enabled: boolean;
  readonly contacts: readonly ContactRecord[];
  readonly accountHolder: { readonly name: string; readonly contact: string };
}

export interface VideoRulesRecord {
  /** Action codes by video id, which is data: its case is never converted. */
  readonly youtube: { readonly ids: Readonly<Record<string, number>> };
}

export interface ProfileRulesRecord {
  readonly profile: number;
  readonly timeRestrictions: TimeRestrictionsRecord;
  readonly web: WebRulesRecord;
  readonly unsupportedBrowsers: UnsupportedBrowsersRecord;
  readonly appRules: AppRulesRecord;
  readonly location: LocationRulesRecord;
  readonly panic: PanicRulesRecord;
  readonly callSmsMonitoring: CallSmsMonitoringRecord;
  readonly socialMonitoring: SocialMonitoringRulesRecord;
  readonly videos: VideoRulesRecord;
  readonly isAlertNewApps: boolean;
  readonly isRequestExtraScreenTimeEnabled: boolean;
}
