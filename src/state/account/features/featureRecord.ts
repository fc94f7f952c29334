/*
 * Describes a feature of the account, groups feature codes by subject, and answers whether
 * features can be used. Codes are looked up in a `FeaturesByCode` map, where a feature that the
 * service never mentioned is undefined, and the list checks accept such gaps.
 */
import { createRecord } from '~/state/core/records/createRecord';

/** Something that the service offers to some accounts. */
export interface Feature {
  readonly uid: string | null;
  readonly code: string | null;
  /**
   * A plain string, so values other than 'available' and 'not_available' can occur.
   */
  readonly status: string;
}

export const Feature = createRecord<Feature>({
  defaultFields: { uid: null, code: null, status: 'not_available' },
});

/**
 * `Partial` makes a lookup by code possibly undefined, which forces callers to deal with an
 * unknown feature.
 */
export type FeaturesByCode = Readonly<Partial<Record<string, Feature>>>;

export const FEATURE_DAILY_LIMITS = 'daily_limits';
export const FEATURE_APP_BLOCK = 'app_block';
export const FEATURE_WEB_CATEGORY_BLOCK = 'web_category_block';
export const FEATURE_ROUTINES_BLOCK = 'routines_block';

export const SOCIAL_MONITORING_FEATURES = ['social_monitoring'] as const;
export const SOCIAL_AND_VOICE_FEATURES = ['social_monitoring', 'voice_monitoring_gaming'] as const;
export const SMART_ALERTS_FEATURES = [
  'threat_alerts_search',
  'social_monitoring',
  'voice_monitoring_gaming',
] as const;
export const CONTENT_ALERTS_FEATURES = [
  'social_monitoring',
  'threat_alerts_search',
  'threat_alerts_chat',
  'voice_monitoring_gaming',
] as const;

export function isFeatureAvailable({ status }: Feature): boolean {
  return status === 'available';
}

/**
 * Not the opposite of `isFeatureAvailable`: for a third status both return false.
 */
export function isFeatureNotAvailable({ status }: Feature): boolean {
  return status === 'not_available';
}

type MaybeFeatures = readonly (Feature | null | undefined)[];

/**
 * Gaps are skipped, and an empty list gives false.
 */
export function isAnyFeatureAvailable(features: MaybeFeatures): boolean {
  return features.some((feature) => feature && isFeatureAvailable(feature));
}

/** Also when the account has none of them. */
export function areAllFeaturesNotAvailable(features: MaybeFeatures): boolean {
  return features.every((feature) => !feature || isFeatureNotAvailable(feature));
}

export function areSocialMonitoringFeaturesNotAvailable(features: FeaturesByCode): boolean {
  // With an empty map the lookup gives `[undefined]`, which counts as not available, so the result
  // is true.
  return areAllFeaturesNotAvailable(SOCIAL_MONITORING_FEATURES.map((code) => features[code]));
}
