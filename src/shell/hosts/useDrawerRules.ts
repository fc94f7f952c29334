import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { fetchAppRulesIfNeeded } from '~/state/rules/loadRulesThunks';
import { getProfileRules, getRulesWithApps } from '~/state/rules/ruleSelectors';

/**
 * The rules of the child whom a drawer is about. A link may open it where no page loads them, and the
 * rules of single apps are missing in what was loaded for the whole family.
 */
export function useDrawerRules(
  wantedId: string | number | undefined,
  { needsAppRules = false } = {},
) {
  const dispatch = useAppDispatch();
  const profileId = useSelector((state: RootState) => getProfileById(state, wantedId ?? '')?.id);
  const getRules = needsAppRules ? getRulesWithApps : getProfileRules;
  const rules = useSelector((state: RootState) => getRules(state, profileId));
  const [failedId, setFailedId] = useState<number>();
  const isMissing = rules === undefined;
  const hasFailed = profileId === undefined || failedId === profileId;

  useEffect(() => {
    if (hasFailed || !isMissing) return;
    dispatch(fetchAppRulesIfNeeded(profileId)).catch(() => setFailedId(profileId));
  }, [dispatch, profileId, isMissing, hasFailed]);

  const status: LoadStatus = hasFailed ? 'error' : 'loading';
  const retry = profileId === undefined ? undefined : () => setFailedId(undefined);
  /** For the `RulesFrame` around what shows the rules. */
  const frame = { status, hasData: !isMissing, onRetry: retry };
  return { rules, frame };
}
