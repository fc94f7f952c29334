import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { createRecord } from '~/state/core/records/createRecord';

export interface WebCategoryRecord {
  readonly id: number;
}

const { create } = createRecord<WebCategoryRecord>({ defaultFields: { id: -1 } });

/** A category as events and summaries carry it; on the wire it is its bare id. */
export const WebCategoryRecord = { create, fromPayload: (id: number) => create({ id }) };

/** In the order in which they show. */
export const WEB_CATEGORY_IDS = {
  educational: 4,
  government: 9,
  entertainment: 6,
  searchPortals: 17,
  news: 13,
  sports: 20,
  business: 26,
  health: 10,
  ai: 31,
  technology: 27,
  games: 8,
  travel: 22,
  religion: 16,
  shopping: 18,
  employment: 5,
  webmail: 25,
  forums: 30,
  socialNetwork: 19,
  chat: 2,
  fileSharing: 28,
  gambling: 7,
  proxiesLoopholes: 29,
  violence: 23,
  weapons: 24,
  profanity: 15,
  matureContent: 12,
  pornography: 14,
  alcohol: 1,
  drugs: 3,
  tobacco: 21,
} as const;
export type WebCategoryKey = keyof typeof WEB_CATEGORY_IDS;

export const HARMFUL_WEB_CATEGORIES = [
  'gambling',
  'proxiesLoopholes',
  'violence',
  'weapons',
  'profanity',
  'matureContent',
  'pornography',
  'alcohol',
  'drugs',
  'tobacco',
] as const satisfies readonly WebCategoryKey[];
export const HARMFUL_WEB_CATEGORY_IDS: readonly number[] = HARMFUL_WEB_CATEGORIES.map(
  (key) => WEB_CATEGORY_IDS[key],
);

/** Among an event's categories when the safety net blocked the site, and no rule of the parent. */
export const SAFETY_NET_CATEGORY = { safetyNet: 40 } as const;

const CATEGORY_ICONS: Readonly<Record<WebCategoryKey, IconType>> = {
  educational: IconType.book,
  government: IconType.buildingColumns,
  entertainment: IconType.photoFilmMusic,
  searchPortals: IconType.search,
  news: IconType.newspaper,
  sports: IconType.sportsball,
  business: IconType.briefcase,
  health: IconType.heartPulse,
  ai: IconType.microchip,
  technology: IconType.phoneLaptop,
  games: IconType.gamepad,
  travel: IconType.plane,
  religion: IconType.placeOfWorship,
  shopping: IconType.cartShopping,
  employment: IconType.building,
  webmail: IconType.envelope,
  forums: IconType.peopleGroup,
  socialNetwork: IconType.shareNodes,
  chat: IconType.comments,
  fileSharing: IconType.folderOpen,
  gambling: IconType.slotMachine,
  proxiesLoopholes: IconType.server,
  violence: IconType.handFist,
  weapons: IconType.gun,
  profanity: IconType.faceSwear,
  matureContent: IconType.timesCircle,
  pornography: IconType.xmarksLines,
  alcohol: IconType.beerMug,
  drugs: IconType.pills,
  tobacco: IconType.smoking,
};

const CATEGORY_LABELS: Readonly<Record<WebCategoryKey, () => string>> = {
  educational: () => translate('Educational'),
  government: () => translate('Government'),
  entertainment: () => translate('Entertainment'),
  searchPortals: () => translate('Search Portals'),
  news: () => translate('News'),
  sports: () => translate('Sports'),
  business: () => translate('Business'),
  health: () => translate('Health'),
  ai: () => translate('AI'),
  technology: () => translate('Technology'),
  games: () => translate('Games'),
  travel: () => translate('Travel'),
  religion: () => translate('Religion'),
  shopping: () => translate('Shopping'),
  employment: () => translate('Employment'),
  webmail: () => translate('Webmail'),
  forums: () => translate('Forums'),
  socialNetwork: () => translate('Social Network'),
  chat: () => translate('Chat'),
  fileSharing: () => translate('File Sharing'),
  gambling: () => translate('Gambling'),
  proxiesLoopholes: () => translate('Proxies/Loopholes'),
  violence: () => translate('Violence'),
  weapons: () => translate('Weapons'),
  profanity: () => translate('Profanity'),
  matureContent: () => translate('Mature Content'),
  pornography: () => translate('Pornography'),
  alcohol: () => translate('Alcohol'),
  drugs: () => translate('Drugs'),
  tobacco: () => translate('Tobacco'),
};

const CATEGORY_KEYS = Object.keys(WEB_CATEGORY_IDS) as WebCategoryKey[];

export function getWebCategoryIds(): typeof WEB_CATEGORY_IDS {
  return WEB_CATEGORY_IDS;
}

export function getWebCategoryIcons(): Readonly<Record<WebCategoryKey, IconType>> {
  return CATEGORY_ICONS;
}

export function getWebCategoryList(): readonly { category: number; label: string }[] {
  return CATEGORY_KEYS.map((key) => ({
    category: WEB_CATEGORY_IDS[key],
    label: CATEGORY_LABELS[key](),
  }));
}

export function getWebCategoryKey(id: number | null | undefined): WebCategoryKey | null {
  return CATEGORY_KEYS.find((key) => WEB_CATEGORY_IDS[key] === id) ?? null;
}

export function getWebCategoryLabelByKey(key: string): string {
  const known = CATEGORY_KEYS.find((category) => category === key);
  return known ? CATEGORY_LABELS[known]() : '';
}

export function getWebCategoryLabel(id: number): string {
  return getWebCategoryLabelByKey(getWebCategoryKey(id) ?? '');
}

/** Leaves out the categories that the app has no name for. */
export function getWebCategoryLabels(categories: readonly { readonly id: number }[]): string[] {
  return categories.map(({ id }) => getWebCategoryLabel(id)).filter(Boolean);
}

export function hasSafetyNetCategory(
  categories: readonly (WebCategoryRecord | null | undefined)[],
): boolean {
  return categories.some((category) => category?.id === SAFETY_NET_CATEGORY.safetyNet);
}
