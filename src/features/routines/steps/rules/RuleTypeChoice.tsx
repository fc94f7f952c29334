/*
 * Offers the two rules, allow all or block all, as a group of radio items. The choice is
 * controlled from outside: a click reports the id of the option through `onChange`, and the mark
 * moves when `ruleType` comes back changed. While `showLoader` is set, the icon of the selected
 * option gives way to a loader.
 */
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { SelectableListItem } from '~/kit/lists/items/SelectableListItem';
import { List } from '~/kit/lists/List';
import { useDrawer } from '~/kit/overlay/drawer/drawerContext';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import type { RoutineRuleType } from '~/state/routines/editor/editorData';
import type { PolicyAction } from '~/state/routines/routineRecord';

interface RuleTypeChoiceProps {
  readonly labels: { readonly allowed: string; readonly blocked: string };
  /**
   * With `DEFAULT` neither option matches, so nothing is selected and no loader shows.
   */
  readonly ruleType: RoutineRuleType;
  readonly onChange: (ruleType: PolicyAction) => void;
  /** The choice is being saved. */
  readonly showLoader: boolean;
  readonly testId: string;
}

/** Whether all is allowed or all is blocked. */
export function RuleTypeChoice({
  labels,
  ruleType,
  onChange,
  showLoader,
  testId,
}: RuleTypeChoiceProps) {
  // The title of the drawer names the radio group for screen readers.
  const { titleId } = useDrawer();
  // The ids double as the values of the rule. `as const` keeps them literal, so that
  // `onChange(id)` fits `PolicyAction`.
  const options = [
    { id: 'POLICY_ACTION_ALLOWED', title: labels.allowed, icon: IconType.check },
    { id: 'POLICY_ACTION_BLOCKED', title: labels.blocked, icon: IconType.ban },
  ] as const;

  return (
    <List
      ariaRole="radiogroup"
      ariaLabelledBy={titleId}
      listItemMarginBottom="16"
      showSeparator={false}
      testId={testId}
    >
      {options.map(({ id, title, icon }) => (
        <SelectableListItem
          key={id}
          id={id}
          type="radio"
          boldTitleOnSelected
          title={title}
          icon={
            showLoader && id === ruleType ? (
              <ParLoader size="xxs" />
            ) : (
              <Icon type={icon} family={IconFamily.solid} color={IconColor.secondary} />
            )
          }
          selected={id === ruleType}
          onClick={() => onChange(id)}
          testId={id}
        />
      ))}
    </List>
  );
}
