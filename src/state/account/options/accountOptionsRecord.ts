import { createRecord } from '~/state/core/records/createRecord';

/** Remote flags are kept among the options, under names that begin like this. */
export const FLAG_TAG_PREFIX = 'par_feat_flag';

/** Options as the service keeps them: texts by key. */
export type AccountOptionValues = Readonly<Partial<Record<string, string>>>;

/** What the service remembers for one parent, under its own names. */
export interface AccountOptionsRecord {
  readonly flags: AccountOptionValues;
  readonly family_locator_visited: boolean;
  readonly rating_popup_last_date: string;
  readonly additional_parent_welcome_modal_viewed: boolean;
  readonly multiparent_feature_flag_enabled: boolean;
  readonly delegation_rules_modal_dismissed: boolean;
  readonly additional_parent_delegation_rules_modal_dismissed: boolean;
  readonly games_and_apps_top_bar_dismissed: boolean;
  readonly additional_parent_games_and_apps_top_bar_dismissed: boolean;
  readonly notification_center_last_access: string;
  readonly additional_parent_rules_wizard_modal_closed: boolean;
  readonly rules_wizard_modal_closed: boolean;
}

export const AccountOptionsRecord = createRecord<AccountOptionsRecord>({
  defaultFields: {
    flags: {},
    family_locator_visited: false,
    rating_popup_last_date: '',
    additional_parent_welcome_modal_viewed: false,
    multiparent_feature_flag_enabled: false,
    delegation_rules_modal_dismissed: false,
    additional_parent_delegation_rules_modal_dismissed: false,
    games_and_apps_top_bar_dismissed: false,
    additional_parent_games_and_apps_top_bar_dismissed: false,
    notification_center_last_access: '',
    // Closed until the service has answered, so that the modal never flashes up.
    additional_parent_rules_wizard_modal_closed: true,
    rules_wizard_modal_closed: true,
  },
});

export function getFlagOptions(values: AccountOptionValues): AccountOptionValues {
  return Object.fromEntries(
    Object.entries(values).filter(([key]) => key.startsWith(FLAG_TAG_PREFIX)),
  );
}

/** Reads a whole answer. Flags that it lacks keep their earlier value. */
export function readAccountOptions(
  values: AccountOptionValues,
  current: AccountOptionsRecord,
): AccountOptionsRecord {
  const fields = Object.entries(AccountOptionsRecord.create()).map(([key, value]) => [
    key,
    typeof value === 'boolean' ? values[key] === 'true' : (values[key] ?? ''),
  ]);
  return AccountOptionsRecord.create({
    ...Object.fromEntries(fields),
    flags: { ...current.flags, ...getFlagOptions(values) },
  });
}
