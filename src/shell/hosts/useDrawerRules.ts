import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileById, getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchAppRulesIfNeeded, fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { hasAppRules } from '~/state/rules/rulesBody';
import { getProfileRules } from '~/state/rules/ruleSelectors';

function loadRules(profileId: number): AppThunk<Promise<void>> {
  return (dispatch, getState) => {
    const { deviceIds } = getProfileOrEmpty(getState(), profileId);
    return dispatch(fetchProfileRules(profileId, deviceIds));
  };
}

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
  const known = useSelector((state: RootState) => getProfileRules(state, profileId));
  const rules = known && (!needsAppRules || hasAppRules(known)) ? known : undefined;
  const [attempt, setAttempt] = useState(1);
  const [failedAttempt, setFailedAttempt] = useState(0);
  const isMissing = rules === undefined;

  useEffect(() => {
    if (profileId === undefined || !isMissing) return;
    const loading = needsAppRules ? fetchAppRulesIfNeeded(profileId) : loadRules(profileId);
    dispatch(loading).catch(() => setFailedAttempt(attempt));
  }, [dispatch, profileId, isMissing, needsAppRules, attempt]);

  const hasFailed = profileId === undefined || failedAttempt === attempt;
  const status: LoadStatus = hasFailed ? 'error' : 'loading';
  const retry = profileId === undefined ? undefined : () => setAttempt(attempt + 1);
  /** For the `LoadFrame` around what shows the rules. */
  const frame = {
    status,
    hasData: !isMissing,
    errorText: translate('The rules could not be loaded. They keep running.'),
    onRetry: retry,
  };
  return { rules, status, retry, frame };
}
