import { createContext } from 'react';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';

/** What the rows of a list of apps can ask for. */
interface AppRuleActions {
  readonly onChangeStatus: (app: AppRuleRecord) => void;
  /** Missing where the account can't be told more about apps. */
  readonly onTellMore: ((app: AppRuleRecord) => void) | undefined;
}

export const AppRuleActionsContext = createContext<AppRuleActions>({
  onChangeStatus: () => undefined,
  onTellMore: undefined,
});
