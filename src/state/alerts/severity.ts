/*
 * Turns numeric ratings into levels and labels, and finds the gravest category of an alert. A
 * number becomes a level first, and only a level has a label, so callers deal with unrated values
 * before they ask for text. The functions that look for the highest category don't sort: they take
 * the first entry and rely on categoriesData being in order, the gravest first.
 */
import { translate } from '~/config/translate';
import type { AlertCategoryRecord } from './messageAlertRecord';

/** How grave an alert, or one category of it, is. */
export const AlertSeverity = { NONE: 0, LOW: 1, MEDIUM: 2, HIGH: 3 } as const;
export type AlertSeverity = (typeof AlertSeverity)[keyof typeof AlertSeverity];

export type AlertSeverityLevel = 'low' | 'medium' | 'high';

const MAX_SHOWN_ALERT_CATEGORIES = 3;

/**
 * Zero is left out on purpose of the lookup: a number without an entry gives undefined, which
 * means not rated.
 */
const LEVELS: Readonly<Record<number, AlertSeverityLevel>> = { 1: 'low', 2: 'medium', 3: 'high' };

/**
 * Functions rather than strings, so that translate runs when a label is asked for and not when the
 * module loads.
 */
const LABELS: Readonly<Record<AlertSeverityLevel, () => string>> = {
  low: () => translate('Low risk'),
  medium: () => translate('Medium risk'),
  high: () => translate('High risk'),
};

type MaybeSeverity = number | null | undefined;

export function isHighSeverity(severity: MaybeSeverity): boolean {
  return severity === AlertSeverity.HIGH;
}

/**
 * Narrows the type too: after a true answer the compiler knows that the value is 1, 2 or 3.
 */
export function isRatedSeverity(severity: MaybeSeverity): severity is 1 | 2 | 3 {
  return getSeverityLevel(severity) !== undefined;
}

/** Nothing for an alert that is not rated, or is in a way that only newer apps know. */
export function getSeverityLevel(severity: MaybeSeverity): AlertSeverityLevel | undefined {
  return LEVELS[severity ?? AlertSeverity.NONE];
}

export function getSeverityLabel(level: AlertSeverityLevel): string {
  return LABELS[level]();
}

type Rated = Pick<AlertCategoryRecord, 'severity'>;

/** The gravest first. */
export function sortCategoriesBySeverity<Category extends Rated>(
  categories: readonly Category[],
): readonly Category[] {
  // Sorts a copy, since sort works in place and the caller's list is readonly. The sort is stable,
  // so equal ratings keep their order.
  return [...categories].sort((one, other) => other.severity - one.severity);
}

export function takeTopCategories<Category>(
  categories: readonly Category[],
  max = MAX_SHOWN_ALERT_CATEGORIES,
): readonly Category[] {
  return categories.slice(0, max);
}

/** What alerts of messages and of searches tell about their gravity. */
interface RatedAlert {
  readonly severity: number | null;
  readonly categories: readonly string[];
  readonly categoriesData: readonly AlertCategoryRecord[];
}

export function getHighestCategory(
  alert: Pick<RatedAlert, 'categoriesData'> | null | undefined,
): AlertCategoryRecord | undefined {
  return alert?.categoriesData[0];
}

export function getHighestSeverity(
  alert: Pick<RatedAlert, 'categoriesData' | 'severity'> | null | undefined,
): number | undefined {
  // The category's rating wins over the alert's own: severity 1 with a first category of 3 gives
  // 3. The last step turns null into undefined.
  return getHighestCategory(alert)?.severity ?? alert?.severity ?? undefined;
}

export interface AlertCategorySummary {
  readonly names: readonly string[] | undefined;
  readonly highest: {
    readonly severity: number | undefined;
    readonly category: AlertCategoryRecord | undefined;
  };
}

export function getAlertCategorySummary(
  alert: RatedAlert | null | undefined,
): AlertCategorySummary {
  const prettyNames = alert?.categoriesData.map(({ prettyName }) => prettyName) ?? [];
  // Falls back to the plain categories only when there are no detailed ones: ['x'] beside Bullying
  // gives ['Bullying'], and without Bullying it gives ['x'].
  const names = prettyNames.length > 0 ? prettyNames : alert?.categories;
  return {
    names: names?.length ? names : undefined,
    highest: { severity: getHighestSeverity(alert), category: getHighestCategory(alert) },
  };
}
