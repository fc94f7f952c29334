import { beforeEach, expect, it, vi } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import { format } from '~/observers/track';
import { installReporter } from '~/platform/report';
import { fetchAccount } from '~/state/account/accountThunks';
import { load } from '~/state/childPages/loadChildThunks';
import type { Flow } from '~/state/core/flow';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { routerLocationChanged } from '~/state/navigation/history';
import { nowCardStateLoaded } from '~/state/now/card/nowCardSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { profilePageLoadTrackingEpic } from './profilePageLoadFlows';
import { reportProfileNotificationTopBarState } from './topBarSlice';

const AFTERNOON = '2026-05-07T15:40:00Z';

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

async function openFamily(account: 'family' | 'school') {
  const told: unknown[] = [];
  const tell = (name: string, { options }: { options?: unknown } = {}) =>
    void told.push([name, JSON.parse(String(options))]);
  const flow: Flow = (action$, state$, dependencies) =>
    profilePageLoadTrackingEpic(action$, state$, {
      ...dependencies,
      analytics: { format, page: tell, trackPageLoaded: tell },
    });
  const { store, service } = await createSandboxStore({ account, now: AFTERNOON, flows: [flow] });
  const { dispatch, getState } = store;
  await dispatch(fetchAccount());
  await Promise.all([dispatch(fetchProfiles()), dispatch(fetchDevices())]);
  const goTo = (pathname: string) =>
    dispatch(routerLocationChanged({ pathname, query: {}, key: pathname } as never));
  goTo('/');
  return { dispatch, getState, service, told, goTo };
}

const FAMILY = {
  routine_active: null,
  active_timeline_filter: 'all',
  school_has_enabled_pause: null,
  school_has_enabled_summary: null,
  is_delegation_enabled: null,
  is_delegated: null,
  is_delegated_to_this_account: null,
};
const STUDENT = {
  routine_active: null,
  active_timeline_filter: null,
  school_has_enabled_pause: true,
  school_has_enabled_summary: true,
  is_delegation_enabled: true,
  is_delegated: false,
  is_delegated_to_this_account: false,
};
const SCHOOL_DEVICE = { device_id: 'school', status: 'outsideSchoolHours' };
const ALERTS = { type: 'all_alerts', alerts_count: 2 };

interface Landing {
  readonly child: string;
  readonly account: 'family' | 'school';
  readonly id: string;
  readonly before?: 'delegated' | 'switched off';
  readonly names: readonly [view: string, page: string];
  readonly devices: readonly object[];
  readonly topBar: object | null;
  readonly others: object;
}

it.each<Landing>([
  {
    child: 'whom the family protects',
    account: 'family',
    id: '302',
    names: ['Viewed Profile Activity', 'Profile'],
    devices: [
      { device_id: 11020, status: 'online' },
      { device_id: 11021, status: 'lastActivity' },
    ],
    topBar: ALERTS,
    others: FAMILY,
  },
  {
    child: 'whom the family and the school protect',
    account: 'family',
    id: '304',
    names: ['Viewed Profile Unified Activity', 'Profile Unified Activity'],
    devices: [SCHOOL_DEVICE, { device_id: 11040, status: 'online' }],
    topBar: ALERTS,
    others: STUDENT,
  },
  {
    child: 'whom only the school protects',
    account: 'school',
    id: '301',
    names: ['Viewed Profile School Activity', 'Profile School Activity'],
    devices: [SCHOOL_DEVICE],
    topBar: null,
    others: STUDENT,
  },
  {
    child: 'whose school device the parents manage',
    account: 'school',
    id: '301',
    before: 'delegated',
    names: ['Viewed Profile Unified Activity', 'Profile Unified Activity'],
    devices: [SCHOOL_DEVICE],
    topBar: null,
    others: { ...STUDENT, is_delegated: true, is_delegated_to_this_account: true },
  },
  {
    child: 'whose school tells parents nothing',
    account: 'school',
    id: '301',
    before: 'switched off',
    names: ['Viewed Profile School Activity', 'Profile School Activity'],
    devices: [{ device_id: 'school', status: 'unknown' }],
    topBar: null,
    others: {
      ...STUDENT,
      school_has_enabled_pause: false,
      school_has_enabled_summary: false,
      is_delegation_enabled: false,
    },
  },
])('tells of the page of a child $child', async ({ account, id, before, ...expected }) => {
  const { dispatch, getState, service, told, goTo } = await openFamily(account);
  if (before === 'delegated') {
    const profileUid = getProfileOrEmpty(getState(), id).uid;
    await api.studentPoliciesDelegate.post({}, null, { profileUid });
  }
  if (before === 'switched off') {
    await service.post('sandbox/faults', { path: '*/policies', method: 'GET', status: 412 });
  }
  goTo(`/profiles/${id}`);
  // The page may say what it shows before the flow's own code has come.
  dispatch(nowCardStateLoaded({ state: 'ROUTINE_SWITCHED' }));
  dispatch(reportProfileNotificationTopBarState('tampering'));
  dispatch(reportProfileNotificationTopBarState({ type: 'all_alerts', alertsCount: 2 }));
  await dispatch(load({ profileId: id })).catch(() => undefined);

  await vi.waitFor(() => expect(told).toHaveLength(2), { timeout: 3000 });
  const [viewName, pageName] = expected.names;
  expect(told).toEqual([
    [viewName, { profile_id: id }],
    [
      pageName,
      {
        profile_id: id,
        now_card_status: 'routine_switched',
        devices_status: expected.devices,
        profile_top_notification: expected.topBar,
        ...expected.others,
      },
    ],
  ]);
});
