/*
 * Checks what is recommended for children of several ages, and that steps already settled by a
 * parent are left alone. Both tests start from the same rules, in which the apps carry a leftover
 * limit and the daily time is unlimited.
 */
import { expect, it } from 'vitest';
import {
  APPLICATION_ALLOWED,
  APPLICATION_BLOCKED,
  FULL_DAY_QUOTA_MINUTES,
  WEBFILTER_BLOCK,
} from '~/config/codes/rules';
import { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { getUnlimitedQuotas } from '~/state/rules/apps/dailyQuotas';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { HARMFUL_WEB_CATEGORIES, WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import { getDefaultDailyQuotas } from './ageDefaults';
import { applyRecommendedRules } from './recommendedRules';

const EMPTY = ProfileRulesRecord.create();
/**
 * Differs from unlimited on day 0, so the first test can show that a limit is lifted while app
 * rules are off.
 */
const FEW_MINUTES = { ...getUnlimitedQuotas(), 0: 20 };
const apps = [0, 9, 10, 13, 14].map((ageRating) =>
  AppRuleRecord.create({ id: ageRating, exe: `app${ageRating}`, ageRating, quotas: FEW_MINUTES }),
);
const UNTOUCHED = {
  ...EMPTY,
  appRules: { ...EMPTY.appRules, applicationList: apps },
  timeRestrictions: { ...EMPTY.timeRestrictions, quotas: getUnlimitedQuotas() },
};
/**
 * ContentAlerts is among the steps, but with no kind available it can't change the rules.
 */
const CONTEXT = {
  steps: ['BlockedApps', 'BlockedWebCategories', 'ContentAlerts', 'DailyTimeLimit'],
  availableContentAlerts: { search: false, messages: false, social: false },
} as const;

const listBlocked = ({ appRules }: ProfileRulesRecord) =>
  appRules.applicationList
    .filter(({ action }) => action === APPLICATION_BLOCKED)
    .map(({ ageRating }) => ageRating);
const listBlockedCategories = ({ web }: ProfileRulesRecord) =>
  web.categories.filter(({ action }) => action === WEBFILTER_BLOCK).map(({ category }) => category);

/**
 * The first of January has passed on whatever day the test runs, so the child has reached this
 * age.
 */
const birthDateOf = (age: number) => `${new Date().getFullYear() - age}-01-01`;

// An app is blocked when its rating is above the age: at 9 the app rated 9 stays allowed and the
// one rated 10 doesn't. Without a usable birth date the outcome is that of 13 years.
it.each([
  ['9 years', birthDateOf(9), [10, 13, 14], 60],
  ['13 years', birthDateOf(13), [14], 120],
  ['no birth date', null, [14], 120],
  ['the birth date of nobody', '1970-01-01 00:00:00', [14], 120],
])('recommends by age: %s', (_, birthDate, blocked, minutes) => {
  const rules = applyRecommendedRules(UNTOUCHED, { ...CONTEXT, child: { birthDate } });
  expect(listBlocked(rules)).toEqual(blocked);
  expect(rules.appRules.applicationList[0]).toMatchObject({
    action: APPLICATION_ALLOWED,
    quotas: { 0: FULL_DAY_QUOTA_MINUTES },
  });
  expect(rules.timeRestrictions.quotas[0]).toBe(minutes);
  const harmful = HARMFUL_WEB_CATEGORIES.map((key) => WEB_CATEGORY_IDS[key]);
  // Compared as sets, because the order of the categories doesn't matter.
  expect(new Set(listBlockedCategories(rules))).toEqual(new Set(harmful));
  expect(rules.web.categories).toHaveLength(Object.keys(WEB_CATEGORY_IDS).length);
});

it('leaves what a parent has set by now', () => {
  // Daily quotas and app rules now count as set by hand, which leaves only the web categories to
  // recommend.
  const byHand = {
    ...UNTOUCHED,
    timeRestrictions: { ...UNTOUCHED.timeRestrictions, quotas: getDefaultDailyQuotas(3) },
    appRules: { ...UNTOUCHED.appRules, isApplicationList: true },
  };
  const rules = applyRecommendedRules(byHand, { ...CONTEXT, child: { birthDate: null } });
  // The web entry here replaces the one from byHand, so only its isCategoryList is compared.
  expect(rules).toMatchObject({ ...byHand, web: { isCategoryList: true } });
});
