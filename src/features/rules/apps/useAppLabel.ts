import { useSelector } from 'react-redux';
import { getAppLabel } from '~/shell/apps/appLabel';
import type { RootState } from '~/state/core/rootState';
import type { AppRuleRecord } from '~/state/rules/apps/appRulesRecord';
import { getProfileRules } from '~/state/rules/ruleSelectors';

/** The app's name, with its platform where the child has it on several: each has its own rule. */
export function useAppLabel(profileId: string, app: AppRuleRecord | undefined): string {
  return useSelector((state: RootState) =>
    app ? getAppLabel(app, getProfileRules(state, profileId)?.appRules.applicationList) : '',
  );
}
