import { ButtonNames } from '~/observers/names/buttons';
import { OpenModalNames } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackOpenModal } from '~/observers/track';
import { isHighSeverity } from '~/state/alerts/severity';
import type { AppThunk } from '~/state/core/rootState';
import { openSmartAlertsCategoryInfo } from '~/state/navigation/openers/smartAlerts';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { changeSmartAlertRules } from '~/state/rules/smartAlerts/smartAlertRuleChanges';
import type { SocialAlertCategoryRecord } from '~/state/rules/smartAlerts/smartAlertRulesRecord';

type Category = SocialAlertCategoryRecord;

/** Alerts of the gravest categories can't be turned off. */
function setNotified(categories: readonly Category[], name: string, isOn: boolean) {
  return categories.map((category) =>
    category.name === name && !isHighSeverity(category.severity)
      ? { ...category, isNotificationsEnabled: isOn }
      : category,
  );
}

export function toggleAlertCategory(
  profileId: number,
  category: string,
  enabled: boolean,
): AppThunk {
  return (dispatch) => {
    trackButtonClick(
      GenericPageNames.SmartAlertsCategoriesDrawer,
      ButtonNames.ToggleSmartAlertsCategory,
      format({ options: { enabled, category, profileId } }),
    );
    void dispatch(
      updateProfileRules(
        profileId,
        changeSmartAlertRules((rules) => ({
          ...rules,
          categories: setNotified(rules.categories, category, enabled),
        })),
      ),
    );
  };
}

export function explainHighRiskCategory(
  profileId: number,
  { name, label: categoryName }: Pick<Category, 'name' | 'label'>,
): AppThunk {
  return (dispatch) => {
    trackOpenModal(
      OpenModalNames.DisableHighRiskSmartAlertsCategory,
      format({ options: { categoryName, profileId } }),
    );
    dispatch(openSmartAlertsCategoryInfo(profileId, name));
  };
}
