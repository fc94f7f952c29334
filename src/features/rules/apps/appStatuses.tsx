/*
 * Gives an app rule status its look and its words. An icon takes its shape and colour from one
 * table keyed by status. The wording comes in two forms, one that says what is in force and one
 * that names what picking a choice would do, so the same status can read differently in a list and
 * in a sheet. The filter options pair each filter code with a label and a search placeholder, and
 * drop the one for always allowed apps when the caller says so.
 */
import {
  FILTER_APPS_ALL,
  FILTER_APPS_ALLOWED,
  FILTER_APPS_ALWAYS_ALLOWED,
  FILTER_APPS_BLOCKED,
  FILTER_APPS_HASLIMIT,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { Icon, type IconProps } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { APP_RULE_DISPLAY_ACTION, type AppRuleDisplayAction } from '~/state/rules/apps/appRules';

type IconLook = Pick<IconProps, 'type' | 'family' | 'color'>;

/**
 * The Record type demands an entry for each display action, so a status added to that type won't
 * compile until it has a look here.
 */
const ICONS: Readonly<Record<AppRuleDisplayAction, IconLook>> = {
  AlwaysAllow: { type: IconType.star, family: IconFamily.regular, color: IconColor.report },
  Allowed: { type: IconType.check, family: IconFamily.solid, color: IconColor.success },
  Blocked: { type: IconType.ban, family: IconFamily.solid, color: IconColor.error },
  SetLimits: { type: IconType.stopWatch, family: IconFamily.regular, color: IconColor.secondary },
};

interface AppStatusIconProps {
  readonly status: AppRuleDisplayAction;
  /** A parent can't choose it, or can't change it. */
  readonly isFaint?: boolean;
  readonly size?: IconSize;
}

export function AppStatusIcon({ status, isFaint, size }: AppStatusIconProps) {
  const look = ICONS[status];
  // The color prop comes after the spread and so replaces the one from the table. A faint icon
  // keeps its shape and family and loses only its colour.
  return <Icon {...look} square size={size} color={isFaint ? IconColor.grayLight : look.color} />;
}

/** Larger on a phone, where it stands without its word. */
export function AppStatusMark(props: Omit<AppStatusIconProps, 'size'>) {
  const { isMobile } = useScreenSize();
  return <AppStatusIcon {...props} size={isMobile ? IconSize.lg : IconSize.regular} />;
}

/** What holds. */
export function getStatusText(status: AppRuleDisplayAction): string {
  switch (status) {
    case APP_RULE_DISPLAY_ACTION.AlwaysAllow:
      return translate('Always allowed');
    case APP_RULE_DISPLAY_ACTION.Allowed:
      return translate('Allowed');
    case APP_RULE_DISPLAY_ACTION.Blocked:
      return translate('Blocked');
    case APP_RULE_DISPLAY_ACTION.SetLimits:
      return translate('Limits set');
  }
}

/** What a parent chooses instead. */
export function getChoiceText(choice: AppRuleDisplayAction, status: AppRuleDisplayAction): string {
  switch (choice) {
    case APP_RULE_DISPLAY_ACTION.AlwaysAllow:
      return translate('Always allowed');
    case APP_RULE_DISPLAY_ACTION.Allowed:
      return translate('Allow');
    case APP_RULE_DISPLAY_ACTION.Blocked:
      return translate('Block');
    case APP_RULE_DISPLAY_ACTION.SetLimits:
      // The current status matters for this choice alone: an app already at SetLimits gets "Edit
      // limits", while one at Blocked gets "Set limits".
      return status === choice ? translate('Edit limits') : translate('Set limits');
  }
}

export function getAppFilterOptions(showAlwaysAllowFilter: boolean) {
  // Built inside the function, so the texts are translated at each call and not once when the
  // module loads.
  const options = [
    {
      filter: FILTER_APPS_ALL,
      label: translate('All'),
      placeholder: translate('Search all apps'),
    },
    {
      filter: FILTER_APPS_ALLOWED,
      label: translate('Allowed'),
      placeholder: translate('Search allowed apps'),
    },
    {
      filter: FILTER_APPS_ALWAYS_ALLOWED,
      label: translate('Always allowed'),
      placeholder: translate('Search always allowed apps'),
    },
    {
      filter: FILTER_APPS_BLOCKED,
      label: translate('Blocked'),
      placeholder: translate('Search blocked apps'),
    },
    {
      filter: FILTER_APPS_HASLIMIT,
      label: translate('Limits set'),
      placeholder: translate('Search apps with limits set'),
    },
  ] as const;
  // With false, four of the five options remain, in the same order; with true, all five do.
  return options.filter(
    ({ filter }) => showAlwaysAllowFilter || filter !== FILTER_APPS_ALWAYS_ALLOWED,
  );
}
