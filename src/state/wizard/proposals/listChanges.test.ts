/*
 * Checks which apps the blocking step starts with, and that a parent's edits to that list survive
 * changes made to the rules meanwhile. Both tests build rules from a short map of apps and run the
 * real proposal functions on them, the second through the whole path from found changes to applied
 * rules.
 */
import { expect, it } from 'vitest';
import { PLATFORM_ANDROID } from '~/config/codes/devices';
import { APPLICATION_ALLOWED, APPLICATION_BLOCKED } from '~/config/codes/rules';
import { AppRuleRecord, AppRulesRecord } from '~/state/rules/apps/appRulesRecord';
import { getBlockedQuotas } from '~/state/rules/apps/dailyQuotas';
import { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { applyAppsToBlock, getProposedAppsToBlock } from './appsToBlock';
import { applyListChanges, findListChanges } from './listChanges';

type Apps = Readonly<Record<string, Partial<AppRuleRecord>>>;

/**
 * The map's keys become exe, and an app's own fields are spread last so that a case can override
 * the defaults.
 */
function makeRules(isApplicationList: boolean, apps: Apps) {
  const applicationList = Object.entries(apps).map(([exe, app]) =>
    AppRuleRecord.create({ exe, platform: PLATFORM_ANDROID, ...app }),
  );
  return ProfileRulesRecord.create({
    appRules: AppRulesRecord.create({ isApplicationList, applicationList }),
  });
}

const RATED: Apps = { dating: { ageRating: 17 }, chat: { ageRating: 12 }, sums: { ageRating: 4 } };
const blocked = { action: APPLICATION_BLOCKED, quotas: getBlockedQuotas() } as const;
const nobody = { birthDate: null };
/**
 * Dating (17) is expected for this date and chat (12) isn't, so the age used must be at least 12
 * and below 17.
 */
const unknown = { birthDate: '1970-01-01' };

it.each([
  [
    'an unknown age',
    { child: unknown, isStepCompleted: false },
    makeRules(false, RATED),
    ['dating'],
  ],
  ['no birth date', { child: nobody, isStepCompleted: false }, makeRules(false, RATED), []],
  [
    'no birth date, but an app that is blocked',
    { child: nobody, isStepCompleted: false },
    makeRules(true, { ...RATED, sums: blocked }),
    ['sums'],
  ],
  [
    'a step that was done before',
    { child: unknown, isStepCompleted: true },
    makeRules(true, { ...RATED, chat: blocked }),
    ['chat'],
  ],
  [
    'a limit that another parent has just set',
    { child: unknown, isStepCompleted: false },
    makeRules(true, { dating: { ageRating: 17, quotas: { 0: 30 } }, casino: { ageRating: 18 } }),
    ['casino'],
  ],
])('with %s, the step starts with what belongs there', (_name, context, rules, expected) => {
  // For these apps the key is the exe followed by 2.
  expect(getProposedAppsToBlock(rules, context)).toEqual(expected.map((exe) => `${exe}2`));
});

it('keeps what another parent has set since the list was shown', () => {
  const context = { child: unknown, isStepCompleted: false };
  // The first proposal is dating2 and the parent wants chat2, so chat2 is added and dating2
  // removed.
  const changes = findListChanges(getProposedAppsToBlock(makeRules(false, RATED), context), [
    'chat2',
  ]);
  const current = makeRules(true, { ...RATED, sums: blocked, news: { quotas: { 0: 30 } } });
  // The proposal is now sums2 and dating2. Adding chat2 and taking dating2 away leaves sums2 and
  // chat2.
  const wanted = applyListChanges(getProposedAppsToBlock(current, context), changes);

  const { applicationList } = applyAppsToBlock(current, wanted).appRules;
  expect(applicationList.map(({ exe, action }) => [exe, action])).toEqual([
    ['dating', APPLICATION_ALLOWED],
    ['chat', APPLICATION_BLOCKED],
    ['sums', APPLICATION_BLOCKED],
    ['news', APPLICATION_ALLOWED],
  ]);
  // The limit on news stays because app rules are on in current and news isn't blocked.
  expect(applicationList.at(-1)?.quotas).toEqual({ 0: 30 });
});
