/*
 * Checks what happens to an app that has no rule of its own when it gets its first one: the
 * immediate display, the rollback after a refusal, quick successive edits, lost answers and edits
 * made by someone else meanwhile. Each test runs the real thunks on a sandbox store and service. A
 * helper prepares the app and returns small functions to act on it and read it. Changes wait in a
 * save queue, so a test acts, flushes the queue with commitWaitingChanges and then reads the state
 * again.
 */
import { expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import type { AppRulesPayload, ProfileRulesPayload } from '~/api/payloads/rules';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { GenericPageNames } from '~/observers/names/pages';
import { fetchAccount } from '~/state/account/accountThunks';
import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { getCategoryGroups } from '~/state/rules/apps/appCategoryRules';
import { getAppKey } from '~/state/rules/apps/appRulesRecord';
import { getAppStatus } from '~/state/rules/apps/appStatusSelectors';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { setAppDayDialDay } from '~/state/rules/profileRulesSlice';
import { resetAppRuleToDefault, selectAppRuleStatus } from './appStatusThunks';
import { setAppDayQuota } from './limits/appLimitThunks';

const CHILD = 302;
const RULES = `v1/~/profiles/${CHILD}/rules?app_rules=1`;

/** An app that follows its category, of a service that gives it an id only with its first rule. */
async function openApp({ categoryAction = 0, action = null as number | null } = {}) {
  // The flag is forced on before the store is created, so that the rules are handled by category
  // from the first load.
  vi.spyOn(FEATURE_FLAG_REGISTRY.useBlockAppsByCategory, 'isEnabled').mockReturnValue(true);
  const { store, service } = await createSandboxStore();
  const { dispatch, getState } = store;
  const { send } = service;
  // Rewrites only the answers to GET requests for rules. An app whose action is null loses its id
  // and gets the action under test, while apps that already have an action pass unchanged. After
  // the first rule is saved, the app's real id therefore comes through.
  service.send = async (method, path, body) => {
    const answer = await send(method, path, body);
    if (method !== 'GET' || !path.includes('/rules')) return answer;
    const rules = (await answer.json()) as ProfileRulesPayload;
    for (const app of rules.app_rules.application_list ?? []) {
      if (app.action === null) Object.assign(app, { id: null, action });
    }
    return Response.json(rules);
  };
  // Writes to the service without going through the store, as another parent's device would. The
  // store goes on holding the older rules, which is the situation the last two tests need.
  const changeElsewhere = async (change: (apps: AppRulesPayload) => Partial<AppRulesPayload>) => {
    const { app_rules, ...rules } = await service.get<ProfileRulesPayload>(RULES);
    await service.put(RULES, { ...rules, app_rules: { ...app_rules, ...change(app_rules) } });
  };
  // Has to come before the fetches below, so that the first load already contains the category's
  // rule. As the tests show, action 0 makes the category allowed and 1 makes it blocked.
  await changeElsewhere(() => ({
    is_application_list: true,
    category_list: [{ category_id: 'Music', action: categoryAction }],
  }));
  await dispatch(fetchAccount());
  await dispatch(fetchProfiles());
  await dispatch(fetchProfileRules(CHILD, []));

  // Reads the store afresh at each call, so the result is a snapshot and doesn't follow later
  // changes.
  const read = () => {
    const { applicationList = [], categoryList } =
      getState().records.profileRules[CHILD]?.appRules ?? {};
    // Finds the app by its category and not by its id, because the id is null at first and is
    // filled in later.
    const app = applicationList.find(({ categoryId }) => categoryId === 'Music');
    if (!app) throw new Error('the child has no such app');
    const [category] = getCategoryGroups({
      categories: [{ categoryId: 'Music' }],
      appCategoryList: categoryList,
      applicationList,
      hasValidAndroidDeviceForAlwaysAllowAction: false,
    });
    // The includes check compares by identity, so it needs the very object from applicationList
    // and not the spread copy that is returned.
    return {
      ...app,
      status: getAppStatus(getState(), CHILD, app),
      isException: category?.apps.includes(app),
    };
  };
  // Taken once, before the app has a rule, and reused by each action. The key must still lead to
  // the app after its first rule is saved, or restoreDefault would miss it.
  const appKey = getAppKey(read());
  return {
    service,
    changeElsewhere,
    read,
    choose: (status: 'Allowed' | 'Blocked') =>
      dispatch(selectAppRuleStatus({ profileId: CHILD, appKey, status })),
    restoreDefault: () =>
      dispatch(
        resetAppRuleToDefault({
          profileId: CHILD,
          appKey,
          pageName: GenericPageNames.GamesAppsRulesExceptions,
        }),
      ),
    // setAppDayQuota gets no day: it applies to the day selected in the store, so the day has to
    // be dispatched first.
    setLimit: (day: 0 | 1, minutes: number) => {
      dispatch(setAppDayDialDay(day));
      return dispatch(setAppDayQuota(CHILD, appKey, minutes));
    },
  };
}

it.each([
  ['Blocked', 'Allowed', 0],
  ['Allowed', 'Blocked', 1],
] as const)(
  'an app shows as %s at once where its category is %s, until that is refused',
  async (choice, before, categoryAction) => {
    const { service, read, choose } = await openApp({ categoryAction });
    expect(read()).toMatchObject({ id: null, status: before, isException: false });
    // The fault hits one PUT only. The first save fails and the second, with the same choice, goes
    // through.
    await service.post('sandbox/faults', { path: '*/rules', method: 'PUT', status: 500, times: 1 });
    choose(choice);
    // Read before the queue is flushed: the new status shows at once, while the id stays null
    // because the service hasn't answered yet.
    expect(read()).toMatchObject({ id: null, status: choice, isException: true });
    await commitWaitingChanges();
    // After the refusal the app is back where it began and follows its category again, with no
    // trace of the choice.
    expect(read()).toMatchObject({ id: null, status: before, isException: false });

    choose(choice);
    await commitWaitingChanges();
    expect(read()).toMatchObject({
      id: expect.any(Number),
      status: choice,
      isException: true,
    });
  },
);

it.each([
  ['no action', null],
  ['an action that this app doesn’t know', 2],
  ['an action of its own', 0],
])(
  'the second of two quick limits leaves the first of an app that came with %s',
  async (_what, action) => {
    const { read, setLimit } = await openApp({ categoryAction: 1, action });
    // Both limits are set before anything is sent, so the second has to build on the first one's
    // unsaved state. If it started from the loaded rules, the 60 minutes of day 0 would be lost.
    void setLimit(0, 60);
    expect(read().status).toBe('SetLimits');
    const save = setLimit(1, 30);
    await commitWaitingChanges();
    expect(await save).toBe(true);
    // Days 0 and 1 hold what was dialled. Day 2 was never touched and stays at 0, in line with the
    // blocked category.
    expect(read().quotas).toMatchObject({ 0: 60, 1: 30, 2: 0 });
  },
);

it('the first limit of an app and its end are known to be saved although the answers were lost', async () => {
  const { service, read, setLimit, restoreDefault } = await openApp();
  const { send } = service;
  // The request is carried out first and only then is its answer thrown away, so the service has
  // the change although the client sees a network error. GET requests still work, which leaves a
  // way to find out what was stored.
  service.send = async (method, path, body) => {
    const answer = await send(method, path, body);
    return method === 'PUT' ? Promise.reject(new TypeError('Failed to fetch')) : answer;
  };
  const save = setLimit(0, 60);
  await commitWaitingChanges();
  // The save resolves to true in spite of the rejected PUT, so a lost answer must not be taken for
  // a refusal and rolled back.
  expect(await save).toBe(true);
  expect(read().quotas).toMatchObject({ 0: 60 });

  restoreDefault();
  await commitWaitingChanges();
  // Restoring the default takes the app back to having neither id nor action, and so to following
  // its category.
  expect(read()).toMatchObject({ id: null, action: null, isException: false });
});

it('an app that is allowed is so, whatever another parent has set for it meanwhile', async () => {
  const { read, choose, changeElsewhere } = await openApp({ categoryAction: 1 });
  // Comes after the store has loaded, so the parent's choice below is made on outdated rules. The
  // app now has a block and two quotas of 0 that the store knows nothing of.
  await changeElsewhere(({ application_list }) => ({
    application_list: application_list?.map((app) =>
      app.category_id === 'Music' ? { ...app, action: 1, mon_quota: 0, tue_quota: 0 } : app,
    ),
  }));
  choose('Allowed');
  await commitWaitingChanges();
  // The explicit choice wins over the whole foreign rule. Had the zero quotas been kept, the
  // status would not be plain Allowed.
  expect(read()).toMatchObject({ status: 'Allowed', isException: true });
});

it('leaves the limit that another parent has set for the app meanwhile', async () => {
  const { read, setLimit, changeElsewhere } = await openApp();
  await changeElsewhere(({ application_list }) => ({
    application_list: application_list?.map((app) =>
      app.category_id === 'Music' ? { ...app, action: 0, mon_quota: 45 } : app,
    ),
  }));
  const save = setLimit(1, 30);
  await commitWaitingChanges();
  expect(await save).toBe(true);
  // Only the day that was dialled is written: the foreign 45 minutes for Monday, day 0, remain
  // beside the new 30 for day 1.
  expect(read().quotas).toMatchObject({ 0: 45, 1: 30 });
});
