/*
 * Holds the wording, icon and test key for each action in one table, and turns lists of actions
 * into choices for a sheet. Rows read the table directly for the status, while sheets go through
 * `getWebChoices`.
 */
import type { ComponentType } from 'react';
import {
  WEBFILTER_ALERT,
  WEBFILTER_ALLOW,
  WEBFILTER_BLOCK,
  WEBFILTER_IGNORE,
  type WebDomainAction,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import type { IconProps } from '~/kit/icons/Icon';
import { AlertMeIcon, AllowIcon, BlockIcon, IgnoreIcon } from '~/shell/icons/RuleIcons';
import type { Choice } from '~/shell/widgets/choiceSheet/ChoiceRows';

interface WebActionLook {
  /**
   * Ends the test ids. It isn't translated, so that part is the same in every language.
   */
  readonly key: string;
  /** What holds: "Blocked". */
  readonly getStatus: () => string;
  /** What can be chosen: "Block". */
  readonly getChoice: () => string;
  readonly Icon: ComponentType<Omit<IconProps, 'type'>>;
}

/**
 * The `Record` type makes an action without an entry a compile error. The texts are functions so
 * that `translate` runs when they are shown, not once when the module loads.
 */
export const WEB_ACTION_LOOKS: Readonly<Record<WebDomainAction, WebActionLook>> = {
  [WEBFILTER_ALLOW]: {
    key: 'Allowed',
    getStatus: () => translate('Allowed'),
    getChoice: () => translate('Allow'),
    Icon: AllowIcon,
  },
  [WEBFILTER_ALERT]: {
    key: 'AlertMe',
    getStatus: () => translate('Alert me'),
    getChoice: () => translate('Alert me'),
    Icon: AlertMeIcon,
  },
  [WEBFILTER_BLOCK]: {
    key: 'Blocked',
    getStatus: () => translate('Blocked'),
    getChoice: () => translate('Block'),
    Icon: BlockIcon,
  },
  [WEBFILTER_IGNORE]: {
    key: 'Ignored',
    getStatus: () => translate('Ignored'),
    getChoice: () => translate('Ignore'),
    Icon: IgnoreIcon,
  },
};

/**
 * `as const` keeps the exact actions in the type, so a category sheet can't hand ignore to
 * `onSave`.
 */
export const CATEGORY_ACTIONS = [WEBFILTER_ALLOW, WEBFILTER_ALERT, WEBFILTER_BLOCK] as const;
export const WEBSITE_ACTIONS = [...CATEGORY_ACTIONS, WEBFILTER_IGNORE] as const;

/**
 * Keeps the order of `actions`: the category actions with the prefix "x" give `x-Allowed`,
 * `x-AlertMe` and `x-Blocked`.
 */
export function getWebChoices<Action extends WebDomainAction>(
  actions: readonly Action[],
  testIdPrefix: string,
): Choice<Action>[] {
  return actions.map((action) => {
    const { key, getChoice, Icon } = WEB_ACTION_LOOKS[action];
    return {
      key: action,
      label: getChoice(),
      icon: <Icon />,
      testId: `${testIdPrefix}-${key}`,
    };
  });
}
