import { useSelector } from 'react-redux';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import type { RootState } from '~/state/core/rootState';
import { getQueryParam, getRouteParams } from '~/state/navigation/routingSelectors';
import { getProfileById } from '~/state/profiles/profileSelectors';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { getProfileRules } from '~/state/rules/ruleSelectors';

/** Gives nothing for a key that the rules don't know, and null while their part is still to come. */
type FindName = (rules: ProfileRulesRecord, key: string) => string | null | undefined;

/**
 * What a child's rules call the thing that the address points to. Anybody can write an address, so it
 * brings no words of its own; one that points to nothing leads back to the page.
 */
export function useNameInRules(param: string, find: FindName): string | null | undefined {
  const name = useSelector((state: RootState) => {
    const profileId = getQueryParam(state, 'profileId') ?? getRouteParams(state)['profileId'];
    if (!getProfileById(state, profileId)) return undefined;
    const rules = getProfileRules(state, profileId);
    return rules ? find(rules, getQueryParam(state, param) ?? '') : null;
  });
  useLeaveEmptyModal(name === undefined);
  return name;
}
