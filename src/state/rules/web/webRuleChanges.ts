import {
  WEBFILTER_BLOCK,
  type WebCategoryAction,
  type WebDomainAction,
} from '~/config/codes/rules';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { HARMFUL_WEB_CATEGORY_IDS } from './webCategories';
import {
  DEFAULT_WEB_CATEGORY_RULES,
  WebCategoryRuleRecord,
  type WebRulesRecord,
} from './webRulesRecord';

/** Where the school blocks them, parents cannot allow them. */
const SCHOOL_LOCKED_WEB_CATEGORIES = HARMFUL_WEB_CATEGORY_IDS;

// Each gives the rules with one thing changed, for `updateProfileRules`.

type Change = (rules: ProfileRulesRecord) => ProfileRulesRecord;

interface CategoryOfChild {
  readonly isSchoolProfile: boolean;
  readonly categoryId: number;
  readonly action: WebCategoryAction | null | undefined;
}

/** Parents can block what the school allows, but not allow what it has blocked. */
export function isLockedBySchoolPolicy({
  isSchoolProfile,
  categoryId,
  action,
}: CategoryOfChild): boolean {
  return (
    isSchoolProfile &&
    action === WEBFILTER_BLOCK &&
    SCHOOL_LOCKED_WEB_CATEGORIES.includes(categoryId)
  );
}

function changeWeb(change: (web: WebRulesRecord) => Partial<WebRulesRecord>): Change {
  return (rules) => ({ ...rules, web: { ...rules.web, ...change(rules.web) } });
}

export function setWebCategoryFiltering(isCategoryList: boolean): Change {
  return changeWeb(() => ({ isCategoryList }));
}

/** A category without a rule gets one at the end of the list. */
export function setWebCategoryActions(
  categoryIds: readonly number[],
  action: WebCategoryAction,
  isSchoolProfile: boolean,
): Change {
  return changeWeb(({ categories }) => {
    const known = new Set(categories.map(({ category }) => category));
    const changed = categories.map((rule) => {
      const lock = { isSchoolProfile, categoryId: rule.category, action: rule.action };
      const isMeant = categoryIds.includes(rule.category) && !isLockedBySchoolPolicy(lock);
      return isMeant ? { ...rule, action } : rule;
    });
    const added = categoryIds
      .filter((category) => !known.has(category))
      .map((category) => WebCategoryRuleRecord.create({ category, action }));
    return { categories: [...changed, ...added] };
  });
}

/** What a school keeps blocked is blocked here too. All other categories lose their rules. */
export const restoreWebCategories: Change = changeWeb(({ categories }) => ({
  categories: DEFAULT_WEB_CATEGORY_RULES.map((rule) => {
    const known = categories.find(({ category }) => category === rule.category);
    return known ? { ...known, action: rule.action } : rule;
  }).sort((one, other) => one.category - other.category),
}));

export function setWebException(host: string, action: WebDomainAction): Change {
  return changeWeb(({ domains }) => ({ domains: { ...domains, [host]: action } }));
}

export function removeWebException(host: string): Change {
  return changeWeb(({ domains: { [host]: _removed, ...domains } }) => ({ domains }));
}
