/*
 * Turns the status of one category into a button that opens a sheet with two choices, allow and
 * block. It keeps no state of its own: the status comes in as a prop, the saved choice goes out
 * through onChange, and the button changes only when the parent passes a new status.
 */
import {
  AppStatusIcon,
  AppStatusMark,
  getChoiceText,
  getStatusText,
} from '~/features/rules/apps/appStatuses';
import { StatusTrigger } from '~/features/rules/page/StatusTrigger';
import { ChoiceSheet } from '~/shell/widgets/choiceSheet/ChoiceSheet';
import type { AppCategoryRecord } from '~/state/rules/apps/appCategoriesSlice';
import { APP_RULE_DISPLAY_ACTION, type AppRuleDisplayAction } from '~/state/rules/apps/appRules';

interface AppCategoryRuleActionSheetProps {
  readonly category: AppCategoryRecord;
  readonly status: AppRuleDisplayAction;
  readonly onChange: (status: AppRuleDisplayAction) => void;
}

/**
 * A category's rule is either allowed or blocked. Always allowing and limits exist for single
 * apps, and the thunk behind onChange in the categories tab would turn either of them into
 * allowed.
 */
const CHOICES = [APP_RULE_DISPLAY_ACTION.Allowed, APP_RULE_DISPLAY_ACTION.Blocked] as const;

/** Shows what holds for a category, and offers the opposite. */
export function AppCategoryRuleActionSheet({
  category: { name, icon },
  status,
  onChange,
}: AppCategoryRuleActionSheetProps) {
  // The sheet hands its open function to the trigger, so the button needs no flag for whether the
  // sheet is showing. The trigger's test id contains the status and therefore changes after a
  // save.
  return (
    <ChoiceSheet<AppRuleDisplayAction>
      testId="app-category-rules-action-sheet"
      titleTestId="app-category-rules-action-sheet-title"
      bodyTestId="app-rules-category-action-sheet-option"
      saveTestId="save-app-category-rule"
      cancelTestId="cancel-app-category-rule"
      title={name}
      titleIcon={<img className="par-app-category__icon" src={icon} alt="" />}
      value={status}
      choices={CHOICES.map((choice) => ({
        key: choice,
        label: getChoiceText(choice, status),
        icon: <AppStatusIcon status={choice} />,
      }))}
      onSave={onChange}
      trigger={(open) => (
        <StatusTrigger
          of={name}
          text={getStatusText(status)}
          icon={<AppStatusMark status={status} />}
          onClick={open}
          testId={`trigger-${name}-${status}`}
        />
      )}
    />
  );
}
