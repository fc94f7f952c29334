/*
 * Tells whether an alert category has guidance and builds the action that opens it. The type, the
 * guard and the category check all rest on the one list of codes, so a code added there reaches
 * all three.
 */
import { openDrawer } from '~/state/navigation/drawerSlice';
import type { AlertCategoryRecord } from './messageAlertRecord';

/** The alert categories that have guidance, in the order of a review. */
export const GUIDANCE_CATEGORIES = [
  'adult_activity',
  'alcohol_or_tobacco',
  'bullying',
  'dangerous_challenges',
  'depression',
  'drugs',
  'eating_disorder',
  'grooming',
  'harassment',
  'hate',
  'illegal_activity',
  'illness_or_pain',
  'school_cheating',
  'school_or_homework_abandonment',
  'self_harm',
  'sexual_pornography',
  'parental_control_tampering',
  'violence',
  'violence_graphic',
  'weapons',
  'privacy',
  'weight_control',
  'radicalization_extremism',
  'suicide',
] as const;
export type GuidanceCategory = (typeof GUIDANCE_CATEGORIES)[number];

export function isAlertResourceCategory(code: unknown): code is GuidanceCategory {
  return GUIDANCE_CATEGORIES.some((category) => category === code);
}

export function categoryHasAlertResource(
  category: AlertCategoryRecord | null | undefined,
): category is AlertCategoryRecord {
  // A missing category gives undefined, which matches no code, so the answer is false. A true
  // answer also rules out null for the caller.
  return isAlertResourceCategory(category?.name);
}

/**
 * The name is passed on unchecked; categoryHasAlertResource is the test for it.
 */
export function openAlertResource({ name, severity }: AlertCategoryRecord) {
  return openDrawer({ drawer: 'AlertResource', params: { category: name, severity } });
}
