/*
 * Connects the day dial for one app to the store. The app is looked up by key in the loaded rules,
 * the selected day lives in the store, and a change on the dial is dispatched as minutes for that
 * day. The lookups are exported so that the surrounding modal finds the same app and can tell when
 * it is gone.
 */
import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { DialPlaceholder } from '~/features/rules/dailyLimits/DialPlaceholder';
import { useDrawerRules } from '~/shell/hosts/useDrawerRules';
import { DayDial } from '~/shell/time/dial/DayDial';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { findAppRuleByKey } from '~/state/rules/apps/appRuleSelectors';
import { setAppDayDialDay } from '~/state/rules/profileRulesSlice';
import { getAppDayDialCheckedDay } from '~/state/rules/rulePageSelectors';
import { getRulesWithApps } from '~/state/rules/ruleSelectors';
import { getShownQuotas, selectTodayForApp, setAppDayQuota } from './appLimitThunks';

export interface AppLimitTarget {
  readonly profileId: string | number;
  readonly appKey: string;
}

export function useLimitedApp({ profileId, appKey }: AppLimitTarget) {
  return useSelector((state: RootState) => findAppRuleByKey(state, profileId, appKey));
}

/** The child may have removed the app since a link to its limits was made. */
export function useIsAppGone({ profileId, appKey }: AppLimitTarget): boolean {
  return useSelector((state: RootState) => {
    // Undefined rules mean that nothing is known yet, which must not count as gone; otherwise a
    // link would close its target while it is still loading.
    const areAppsKnown = getRulesWithApps(state, profileId) !== undefined;
    return areAppsKnown && !findAppRuleByKey(state, profileId, appKey);
  });
}

/** The days and the dial on which the limits of one app are set. */
export function AppLimitPanel({ profileId, appKey }: AppLimitTarget) {
  const dispatch = useAppDispatch();
  const { rules, frame } = useDrawerRules(profileId, { needsAppRules: true });
  const app = useLimitedApp({ profileId, appKey });
  const day = useSelector(getAppDayDialCheckedDay);
  // A layout effect runs before the browser paints, so a day left selected from another app
  // doesn't flash up. It runs again when the key changes.
  useLayoutEffect(() => {
    dispatch(selectTodayForApp());
  }, [dispatch, appKey]);

  // The frame counts as filled only when the app itself is found, not as soon as there are rules.
  return (
    <RulesFrame {...frame} hasData={app !== undefined} placeholder={<DialPlaceholder />}>
      {rules && app && (
        <DayDial
          dayQuotaMap={getShownQuotas(app, rules)}
          selectedDay={day}
          onSelectDay={(picked) => dispatch(setAppDayDialDay(picked))}
          onChangeQuota={(minutes) => void dispatch(setAppDayQuota(profileId, appKey, minutes))}
        />
      )}
    </RulesFrame>
  );
}
