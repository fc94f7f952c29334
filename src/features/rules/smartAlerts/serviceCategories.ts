import { translate } from '~/config/translate';
import { SERVICE_AVAILABILITY } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import type { RowCategory, ServiceRow } from './serviceRows';

interface CategoryTexts {
  readonly name: () => string;
  /** Which device is missing when none of the apps can be watched. */
  readonly connectDevice?: () => string;
}

/** In the order in which they show. */
const CATEGORIES = {
  messaging: {
    name: () => translate('Messaging'),
    connectDevice: () => translate('Connect an Android or iOS to enable messaging alerts.'),
  },
  social_media: {
    name: () => translate('Social'),
    connectDevice: () => translate('Connect an Android device to enable social media alerts.'),
  },
  gaming: {
    name: () => translate('Gaming'),
    connectDevice: () => translate('Connect a Windows device to enable gaming alerts.'),
  },
  ai_chatbot: {
    name: () => translate('AI tools'),
    connectDevice: () => translate('Connect an Android device to enable AI tools alerts.'),
  },
  other: { name: () => translate('Other') },
} as const satisfies Record<RowCategory, CategoryTexts>;

export type CategoryFilter = RowCategory | 'all';

export function getCategoryName(category: RowCategory): string {
  return CATEGORIES[category].name();
}

/** The categories to which some of the apps belong. */
export function getRepresentedCategories(rows: readonly ServiceRow[]): readonly RowCategory[] {
  const categories = Object.keys(CATEGORIES) as RowCategory[];
  return categories.filter((category) => rows.some((row) => row.category === category));
}

export function filterServiceRows(
  rows: readonly ServiceRow[],
  filter: CategoryFilter,
): readonly ServiceRow[] {
  return filter === 'all' ? rows : rows.filter(({ category }) => category === filter);
}

/** Says which device to connect when the child has none for any app of the category. */
export function getConnectDeviceText(
  shownRows: readonly ServiceRow[],
  filter: CategoryFilter,
): string | undefined {
  const areAllUnsupported =
    shownRows.length > 0 &&
    shownRows.every(
      ({ availability }) => availability === SERVICE_AVAILABILITY.unsupportedPlatform,
    );
  if (filter === 'all' || !areAllUnsupported) return undefined;
  const texts: CategoryTexts = CATEGORIES[filter];
  return texts.connectDevice?.();
}
