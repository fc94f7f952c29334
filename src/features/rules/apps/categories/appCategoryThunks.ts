/*
 * Changes the rule of a whole category. The entry point for a parent's choice checks whether apps
 * in the category have rules that would be affected; if so it opens a question, otherwise it saves
 * straight away. The save picks one of two pure updates, depending on whether the exceptions are
 * to be overridden, and passes it to the shared rules update.
 */
import {
  APPLICATION_ALLOWED,
  APPLICATION_BLOCKED,
  type ApplicationAction,
} from '~/config/codes/rules';
import { trackAppCategoryRuleSetup } from '~/observers/helpers/ruleChanges';
import { APP_RATE_RULE_TYPE } from '~/state/account/rating/appRatingSlice';
import type { AppThunk } from '~/state/core/rootState';
import { openKeepOrOverrideCategoryAppExceptions } from '~/state/navigation/openers/rules';
import {
  applyCategoryActionOverridingExceptions,
  getCategoryExceptions,
  hasBlockableApp,
  setCategoryAction,
} from '~/state/rules/apps/appCategoryRules';
import type { AppRuleDisplayAction } from '~/state/rules/apps/appRules';
import { getApplicationList } from '~/state/rules/apps/appRuleSelectors';
import { getAlwaysAllowSupport, getAppCategoryAction } from '~/state/rules/apps/appStatusSelectors';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';

interface CategoryChange {
  readonly profileId: string | number;
  readonly categoryId: string;
  readonly categoryAction: ApplicationAction;
}

/** Sets what holds for a category. Null where no app has a rule that differs. */
export function setAppCategoryAction(
  { profileId, ...change }: CategoryChange,
  overrideExceptions: boolean | null,
): AppThunk {
  return (dispatch) => {
    // The rest object still holds categoryId and categoryAction, which is just what the update
    // functions take along with the rules.
    const { categoryId, categoryAction: ruleName } = change;
    trackAppCategoryRuleSetup({ ruleName, categoryId, overrideExceptions, profileId });
    // Null and false both keep the apps' own rules; only true overrides them. The difference
    // between null and false matters to the tracking call alone.
    const apply = overrideExceptions ? applyCategoryActionOverridingExceptions : setCategoryAction;
    // The update is passed as a function of the rules, so it works on those that
    // updateProfileRules hands it and not on a copy read beforehand. The result of the save isn't
    // awaited here.
    void dispatch(
      updateProfileRules(profileId, (rules) => apply(rules, change), {
        ruleType: APP_RATE_RULE_TYPE.GamesAndApps,
      }),
    );
  };
}

/** Asks first what is to become of apps that have a rule of their own. */
export function selectAppCategoryStatus(
  profileId: string | number,
  categoryId: string,
  status: AppRuleDisplayAction,
): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    // A status other than Blocked becomes allowed, so this must be given only the two choices that
    // a category has.
    const categoryAction = status === 'Blocked' ? APPLICATION_BLOCKED : APPLICATION_ALLOWED;
    // Exceptions are measured against the action in force now, not the one just chosen. In an
    // allowed category that is about to be blocked, an app with its own block counts as an
    // exception. An application list that isn't loaded counts as empty.
    const exceptions = getCategoryExceptions({
      categoryId,
      categoryAction: getAppCategoryAction(state, profileId, categoryId),
      appRules: getApplicationList(state, profileId) ?? [],
      hasValidAndroidDeviceForAlwaysAllowAction: getAlwaysAllowSupport(state, profileId)
        .hasValidDevice,
    });
    dispatch(
      hasBlockableApp(exceptions)
        ? openKeepOrOverrideCategoryAppExceptions(categoryId, categoryAction)
        : setAppCategoryAction({ profileId, categoryId, categoryAction }, null),
    );
  };
}
