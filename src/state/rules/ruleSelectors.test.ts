import { expect, it } from 'vitest';
import { PLATFORM_ANDROID } from '~/config/codes/devices';
import {
  CALLSMS_RULES_ALLOW,
  CALLSMS_RULES_BLOCK,
  WEBFILTER_ALERT,
  WEBFILTER_ALLOW,
  WEBFILTER_BLOCK,
} from '~/config/codes/rules';
import { receiveAccount } from '~/state/account/accountSlice';
import { createAppStore } from '~/state/core/createAppStore';
import {
  findAppRuleByKey,
  getAppRuleForEvent,
  getBlockableApps,
} from '~/state/rules/apps/appRuleSelectors';
import {
  AppRuleRecord,
  AppRulesRecord,
  setAppQuotasInRules,
} from '~/state/rules/apps/appRulesRecord';
import {
  getCallSmsContactByPhone,
  getCallSmsContacts,
} from '~/state/rules/contacts/callRuleSelectors';
import {
  CallSmsContactRuleRecord,
  CallSmsMonitoringRecord,
} from '~/state/rules/contacts/callRulesRecord';
import {
  getSocialMonitoringCategories,
  getSocialMonitoringServicePackageNames,
} from '~/state/rules/smartAlerts/smartAlertRuleSelectors';
import {
  getWebDomainRulesByAction,
  isYoutubeDomainNotBlocked,
} from '~/state/rules/web/webRuleSelectors';
import { WebRulesRecord } from '~/state/rules/web/webRulesRecord';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { ProfileRulesRecord } from './profileRulesRecord';
import { getCheckedDay } from './rulePageSelectors';

const makeContact = (phone: string, mode: CallSmsContactRuleRecord['mode']) =>
  CallSmsContactRuleRecord.create({ phone, mode });
const chat = AppRuleRecord.create({ exe: 'com.example.chat', platform: PLATFORM_ANDROID });

const rules = ProfileRulesRecord.create({
  profile: 12,
  web: WebRulesRecord.create({
    domains: {
      'b.com': WEBFILTER_BLOCK,
      'd.com': WEBFILTER_ALLOW,
      'c.com': WEBFILTER_ALERT,
      'a.com': WEBFILTER_ALLOW,
      'newer.com': undefined,
    },
  }),
  appRules: AppRulesRecord.create({
    applicationList: [chat, AppRuleRecord.create({ exe: 'camera', blockable: false })],
  }),
  callSmsMonitoring: CallSmsMonitoringRecord.create({
    contactBlock: [
      makeContact('ann', CALLSMS_RULES_BLOCK),
      makeContact('bob', CALLSMS_RULES_ALLOW),
      makeContact('cid', CALLSMS_RULES_BLOCK),
      makeContact('dan', CALLSMS_RULES_ALLOW),
    ],
  }),
});

function openStore() {
  const store = createAppStore();
  const records = { profileRules: { 12: rules } };
  store.dispatch({ type: 'RECEIVE_PROFILE_RULES', payload: { records } });
  return store;
}

it('rules show in the order in which parents look for them', () => {
  const state = openStore().getState();
  expect(getWebDomainRulesByAction(state, 12)?.map(([domain]) => domain)).toEqual([
    'a.com',
    'd.com',
    'c.com',
    'b.com',
  ]);
  expect(getCallSmsContacts(state, 12).map(({ phone }) => phone)).toEqual([
    'bob',
    'dan',
    'ann',
    'cid',
  ]);
  expect(getCallSmsContacts(state, 12)).toBe(getCallSmsContacts(state, '12'));
  expect(getCallSmsContactByPhone(state, 12, 'cid')?.mode).toBe(CALLSMS_RULES_BLOCK);
});

it('an app is found by its key, and changed by it', () => {
  const state = openStore().getState();
  expect(getBlockableApps(state, 12)).toEqual([chat]);
  expect(findAppRuleByKey(state, 12, 'com.example.chat2')).toBe(chat);
  expect(getAppRuleForEvent(state, 12, { appName: chat.exe, platform: chat.platform })).toBe(chat);

  const change = { quotas: { 0: 30 }, action: null };
  const changed = setAppQuotasInRules(rules, { appKey: 'com.example.chat2', ...change });
  expect(changed.appRules.applicationList[0]).toMatchObject(change);
  expect(() => setAppQuotasInRules(rules, { appKey: 'gone', ...change })).toThrow('app "gone"');
});

it('nothing fails for a child whose rules have not come', () => {
  const state = openStore().getState();
  expect([getBlockableApps(state, 13), getWebDomainRulesByAction(state, 13)]).toEqual([
    undefined,
    undefined,
  ]);
  expect([getCallSmsContacts(state, 13), getSocialMonitoringCategories(state, 13)]).toEqual([
    [],
    [],
  ]);
  expect(getSocialMonitoringServicePackageNames(state, 13, 'discord')).toEqual({});
  expect(isYoutubeDomainNotBlocked(state, 13)).toBe(true);
});

it.each([
  ['UTC', 6],
  ['Africa/Cairo', 0],
])('late on a Sunday of UTC, the day in %s is %i', (timezone, day) => {
  const { dispatch, getState } = openStore();
  dispatch(receiveAccount({ id: 7, timezone }));
  dispatch(updateCurrentTime(Date.parse('2026-02-01T23:30:00Z')));
  expect(getCheckedDay(getState())).toBe(day);
});
