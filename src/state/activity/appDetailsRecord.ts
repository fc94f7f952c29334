import type { DevicePlatform } from '~/config/codes/devices';

/** What is known of an app, for parents who wonder whether it suits their child. */
export interface AppDetailsRecord {
  readonly packageName: string;
  readonly platform: DevicePlatform;
  readonly fileIconUrl: string;
  readonly prettyName: string;
  readonly description: string;
  readonly ageRating: number;
  readonly appCategoryId: string;
  readonly appFeatures: readonly Readonly<Record<string, unknown>>[];
  readonly safetyTips: readonly Readonly<Record<string, unknown>>[];
  readonly conversationStarters: {
    readonly type: string;
    readonly conversations: readonly string[];
  } | null;
  readonly alternativeApps: readonly Readonly<Record<string, unknown>>[];
}
