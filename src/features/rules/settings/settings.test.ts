import { filter, ignoreElements, tap } from 'rxjs';
import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { toggleCallRule } from '~/features/rules/calls/callRulesThunks';
import { toggleTimeRestrictions } from '~/features/rules/restrictedTimes/restrictedTimesThunks';
import { getShownTimeLimits } from '~/features/rules/shownTimeLimits';
import { fetchAccount } from '~/state/account/accountThunks';
import type { Flow } from '~/state/core/flow';
import { commitWaitingChanges } from '~/state/core/saving/saveQueue';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { toggleRuleSetting } from './ruleSettingThunks';
import { type TimeLimitAction, toggleTimeLimitSetting } from './timeLimitSettingThunks';

async function openJonas() {
  const toasts: string[] = [];
  const keepToasts: Flow = (action$) =>
    action$.pipe(
      filter(showToast.match),
      tap(({ payload }) => toasts.push(...payload.texts)),
      ignoreElements(),
    );
  const { store, requests } = await createSandboxStore({ flows: [keepToasts] });
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  const { id = 0, deviceIds = [] } =
    getProfiles(store.getState()).find(({ name }) => name === 'Jonas') ?? {};
  await store.dispatch(fetchProfileRules(id, deviceIds));
  const [phone = 0, computer = 0] = deviceIds;
  return {
    store,
    id,
    phone,
    computer,
    toasts,
    puts: () => requests.filter(({ method }) => method === 'PUT'),
    limitsOf: (deviceId: number) => getShownTimeLimits(store.getState(), id, deviceId),
    set: (action: TimeLimitAction, isOn: boolean) =>
      store.dispatch(toggleTimeLimitSetting(id, phone, action, isOn)),
  };
}

it('keeps the last thing that happens when time is up, and each device its own', async () => {
  const { store, id, phone, computer, limitsOf, set, toasts, puts } = await openJonas();
  const ofComputer = limitsOf(computer);
  const isDailyLimit = !limitsOf(phone)?.isDailyLimit;
  const saves = [
    store.dispatch(toggleTimeRestrictions(id, phone, isDailyLimit)),
    set('isReportAlerts', true),
    set('isLockComputer', false),
    set('isLockNavigation', false),
  ];
  expect(await set('isReportAlerts', false)).toBe(false);
  await commitWaitingChanges();
  expect(await Promise.all(saves)).toEqual([true, true, true, true]);

  expect(toasts).toEqual(['At least one of the actions needs to be active.']);
  expect(limitsOf(phone)).toMatchObject({
    isDailyLimit,
    isReportAlerts: true,
    isLockComputer: false,
  });
  expect(limitsOf(computer)).toBe(ofComputer);
  expect(puts().map(({ url }) => url.split('/').at(-1))).toEqual([String(phone)]);
});

it('sends a setting that is turned to and fro once, as it ends', async () => {
  const { store, id: profileId, puts } = await openJonas();
  const set = (toggleOn: boolean) =>
    store.dispatch(toggleRuleSetting({ target: 'isSafeSearch', toggleOn, profileId }));
  const saves = [set(true), set(false), set(true)];
  store.dispatch(toggleCallRule(String(profileId), 'incomingCallsBlock', true));
  store.dispatch(toggleCallRule(String(profileId), 'monitorSmsContent', false));
  await commitWaitingChanges();
  await Promise.all(saves);
  expect(puts()).toHaveLength(1);
  expect(JSON.parse(puts()[0]?.body ?? '')).toMatchObject({
    web: { is_safe_search: true },
    call_sms_monitoring: { incoming_calls_block: true, monitor_sms_content: false },
  });
  expect(getProfileRules(store.getState(), profileId)?.web.isSafeSearch).toBe(true);
});
