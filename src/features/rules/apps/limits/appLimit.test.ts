import { expect, it } from 'vitest';
import { resetAppRuleToDefault } from '~/features/rules/apps/appStatusThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { WEEKDAY } from '~/config/dates/weekTime';
import { GenericPageNames } from '~/observers/names/pages';
import { fetchAccount } from '~/state/account/accountThunks';
import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { getAppKey, setAppQuotasInRules } from '~/state/rules/apps/appRulesRecord';
import { getUnlimitedQuotas } from '~/state/rules/apps/dailyQuotas';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { setAppDayDialDay } from '~/state/rules/profileRulesSlice';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { setAppDayQuota } from './appLimitThunks';

const CHILD = 302;

it('gives a blocked app time on one day only, and blocks it again with the last minute', async () => {
  const { store, requests } = await createSandboxStore();
  const { dispatch } = store;
  await dispatch(fetchAccount());
  await dispatch(fetchProfiles());
  await dispatch(fetchProfileRules(CHILD, []));
  const getApps = () => store.getState().records.profileRules[CHILD]?.appRules.applicationList;
  const app = getApps()?.find(({ blockable, id }) => blockable && id !== null);
  if (!app) throw new Error('the child has no app');
  const appKey = getAppKey(app);
  const save = async (saving: Promise<boolean>) => {
    await commitWaitingChanges();
    expect(await saving).toBe(true);
    return getApps()?.find((rule) => getAppKey(rule) === appKey);
  };

  const block = { appKey, quotas: getUnlimitedQuotas(), action: 'APPLICATION_BLOCKED' } as const;
  await save(
    dispatch(
      updateProfileRules(CHILD, (rules) =>
        setAppQuotasInRules(
          { ...rules, appRules: { ...rules.appRules, isApplicationList: true } },
          block,
        ),
      ),
    ),
  );
  dispatch(setAppDayDialDay(WEEKDAY.Monday));
  expect(await save(dispatch(setAppDayQuota(CHILD, appKey, 60)))).toMatchObject({
    action: 'APPLICATION_ALLOWED',
    quotas: { 0: 60, 1: 0, 6: 0 },
  });
  expect(await save(dispatch(setAppDayQuota(CHILD, appKey, 0)))).toMatchObject({
    action: 'APPLICATION_BLOCKED',
  });
  expect(await dispatch(setAppDayQuota(CHILD, 'gone', 60))).toBe(false);

  dispatch(
    resetAppRuleToDefault({ profileId: CHILD, appKey, pageName: GenericPageNames.GamesAppsRules }),
  );
  await commitWaitingChanges();
  const sent = JSON.parse(String(requests.findLast(({ method }) => method === 'PUT')?.body));
  expect(sent.app_rules.application_list).toContainEqual(
    expect.objectContaining({ id: app.id, action: null }),
  );
});
