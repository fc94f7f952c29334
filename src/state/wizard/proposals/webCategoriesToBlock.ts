import { WEBFILTER_ALLOW, WEBFILTER_BLOCK } from '~/config/codes/rules';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { HARMFUL_WEB_CATEGORY_IDS, WEB_CATEGORY_IDS } from '~/state/rules/web/webCategories';
import { WebCategoryRuleRecord } from '~/state/rules/web/webRulesRecord';

/** Those blocked now. */
function getBlockedWebCategories({ web }: ProfileRulesRecord): readonly number[] {
  return web.categories
    .filter(({ action }) => action === WEBFILTER_BLOCK)
    .map(({ category }) => category);
}

/** Those blocked now, and the harmful ones. */
export function getDefaultWebCategoriesToBlock(rules: ProfileRulesRecord): readonly number[] {
  return [...new Set([...getBlockedWebCategories(rules), ...HARMFUL_WEB_CATEGORY_IDS])];
}

/** What the step starts with: the harmful ones too, as long as the parents haven't decided on them. */
export function getProposedWebCategoriesToBlock(
  rules: ProfileRulesRecord,
  { isStepCompleted }: { readonly isStepCompleted: boolean },
): readonly number[] {
  const blocked = getBlockedWebCategories(rules);
  if (isStepCompleted) return blocked;
  const { isCategoryList, categories } = rules.web;
  const decided = new Set(isCategoryList ? categories.map(({ category }) => category) : []);
  return getDefaultWebCategoriesToBlock(rules).filter(
    (id) => blocked.includes(id) || !decided.has(id),
  );
}

/**
 * Blocks these categories and no others. An alert that holds by now was set by a parent meanwhile,
 * and stays; so does what this app doesn't know.
 */
export function applyWebCategoriesToBlock(
  rules: ProfileRulesRecord,
  ids: readonly number[],
): ProfileRulesRecord {
  const { web } = rules;
  const known: readonly number[] = Object.values(WEB_CATEGORY_IDS);
  const categories = known.map((category): WebCategoryRuleRecord => {
    const rule =
      web.categories.find((existing) => existing.category === category) ??
      WebCategoryRuleRecord.create({ category, action: WEBFILTER_ALLOW });
    if (ids.includes(category)) return { ...rule, action: WEBFILTER_BLOCK };
    const isKept = web.isCategoryList && rule.action !== WEBFILTER_BLOCK;
    return isKept ? rule : { ...rule, action: WEBFILTER_ALLOW };
  });
  const unknown = web.categories.filter(({ category }) => !known.includes(category));
  return {
    ...rules,
    web: { ...web, isCategoryList: true, categories: [...categories, ...unknown] },
  };
}
