import type { AppInsightPayload } from '~/api/payloads/apps';
import { type DevicePlatform, PLATFORM_UNKNOWN } from '~/config/codes/devices';
import { createRecord, payloadToFields } from '~/state/core/records/createRecord';
import { getPlatformFromCode } from '~/state/devices/platforms';

export interface AppFeature {
  readonly text: string;
  /** False for one that the app lacks. */
  readonly isFeature: boolean;
}

/** A risk of an app, with what a parent can do about it. */
export interface SafetyTip {
  readonly safetyTipId: string;
  readonly text: string;
  /** Markup from the service. */
  readonly description: string;
  readonly fileAudioUrl: string | null;
}

export interface AlternativeApp {
  readonly name: string;
  readonly description: string;
  readonly ageRating: number;
  readonly fileIconUrl: string;
}

/** What is known of an app, for parents who wonder whether it suits their child. */
export interface AppDetailsRecord {
  readonly packageName: string;
  readonly platform: DevicePlatform;
  readonly fileIconUrl: string;
  readonly prettyName: string;
  readonly description: string;
  readonly ageRating: number;
  readonly appCategoryId: string;
  readonly appFeatures: readonly AppFeature[];
  readonly safetyTips: readonly SafetyTip[];
  readonly conversationStarters: {
    readonly type: string;
    readonly conversations: readonly string[];
  } | null;
  /** The first is shown. */
  readonly alternativeApps: readonly AlternativeApp[];
}

export const AppDetailsRecord = createRecord<AppDetailsRecord>({
  defaultFields: {
    packageName: '',
    platform: PLATFORM_UNKNOWN,
    fileIconUrl: '',
    prettyName: '',
    description: '',
    ageRating: 0,
    appCategoryId: 'other',
    appFeatures: [],
    safetyTips: [],
    conversationStarters: null,
    alternativeApps: [],
  },
  mapIn: (payload) => ({
    ...payloadToFields<AppDetailsRecord>(payload),
    platform: getPlatformFromCode((payload as Partial<AppInsightPayload>).platform),
  }),
});
