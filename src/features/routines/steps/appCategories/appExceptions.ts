import {
  getOppositePolicyAction,
  toAppException,
} from '~/features/routines/steps/rules/contentRules';
import { type AppRuleRecord, getAppKey } from '~/state/rules/apps/appRulesRecord';
import type {
  RoutineAppCategoryException,
  RoutineAppException,
  RoutineContentFilter,
} from '~/state/routines/editor/editorData';
import { getExceptionKey } from '~/state/routines/editor/editorMapping';

// An app can be listed as an exception, and so can its category. Listed in a category that is an
// exception itself, an app follows the rule for all apps again.

type App = Pick<AppRuleRecord, 'exe' | 'platform' | 'name' | 'thumbnail' | 'categoryId'>;
export type AppRules = Pick<
  RoutineContentFilter,
  'appRuleType' | 'appCategoryRuleList' | 'appsException'
>;

function getCategoryIds(list: AppRules['appCategoryRuleList'] = []): ReadonlySet<unknown> {
  return new Set(list.map(({ categoryId }) => categoryId));
}

/** The apps for which the rule for all apps doesn't hold, because of themselves or their category. */
export function getEffectiveAppExceptions<Listed extends App>(
  apps: readonly Listed[],
  { appCategoryRuleList, appsException }: AppRules,
): readonly Listed[] {
  const categories = getCategoryIds(appCategoryRuleList);
  const listed = new Set(appsException.map(getExceptionKey));
  return apps.filter((app) => categories.has(app.categoryId) !== listed.has(getAppKey(app)));
}

/** The list with which just the named apps are exceptions. What needn't change stays as it is. */
export function setEffectiveAppExceptions(
  apps: readonly App[],
  rules: AppRules,
  appKeys: Iterable<string>,
): readonly RoutineAppException[] {
  const { appRuleType, appCategoryRuleList, appsException } = rules;
  if (appRuleType === 'DEFAULT') return appsException;

  const wanted = new Set(appKeys);
  const present = new Set(getEffectiveAppExceptions(apps, rules).map(getAppKey));
  const changed = apps.filter((app) => wanted.has(getAppKey(app)) !== present.has(getAppKey(app)));
  const changedKeys = new Set(changed.map(getAppKey));
  const listed = new Set(appsException.map(getExceptionKey));
  const categories = getCategoryIds(appCategoryRuleList);
  const opposite = getOppositePolicyAction(appRuleType);
  return [
    ...appsException.filter((exception) => !changedKeys.has(getExceptionKey(exception))),
    ...changed
      .filter((app) => !listed.has(getAppKey(app)))
      .map((app) => toAppException(app, categories.has(app.categoryId) ? appRuleType : opposite)),
  ];
}

/** The list with which no app is an exception, also none that the child has had before. */
export function removeAllAppExceptions(
  apps: readonly App[],
  rules: AppRules,
): readonly RoutineAppException[] {
  if (rules.appRuleType === 'DEFAULT') return [];
  const known = new Set(apps.map(getAppKey));
  return setEffectiveAppExceptions(apps, rules, []).filter((exception) =>
    known.has(getExceptionKey(exception)),
  );
}

/**
 * The rules with other categories as exceptions. What was listed for single apps of a category that
 * changes would now mean the reverse, so it goes.
 */
export function setCategoryExceptions(
  apps: readonly App[],
  { appRuleType, appCategoryRuleList, appsException }: AppRules,
  categories: readonly RoutineAppCategoryException[],
): AppRules {
  const before = getCategoryIds(appCategoryRuleList);
  const after = getCategoryIds(categories);
  const changed = apps.filter(({ categoryId }) => before.has(categoryId) !== after.has(categoryId));
  const changedKeys = new Set(changed.map(getAppKey));
  return {
    appRuleType,
    appCategoryRuleList: categories,
    appsException: appsException.filter(
      (exception) => !changedKeys.has(getExceptionKey(exception)),
    ),
  };
}
