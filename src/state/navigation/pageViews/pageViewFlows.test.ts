import type { UnknownAction } from '@reduxjs/toolkit';
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { format } from '~/observers/track';
import { receiveMessageAlertDetails } from '~/state/alerts/alertDetailsSlice';
import { MessageAlertRecord } from '~/state/alerts/messageAlertRecord';
import {
  combineFlows,
  type EpicDependencies,
  type Flow,
  type StateStream,
} from '~/state/core/flow';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import { createTestStore } from '~/state/core/testStore';
import { closeDrawer, openDrawer, type DrawerDescriptor } from '~/state/navigation/drawerSlice';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { pageViewFlows } from './pageViewFlows';

const NOTHING: unknown[] = [];

it.each<[DrawerDescriptor, unknown[]]>([
  [
    { drawer: 'SmartAlertsCategories', params: { profileId: '5' } },
    ['Smart Alerts Categories Drawer', { options: '{"profile_id":"5"}' }],
  ],
  [{ drawer: 'SmartAlertsCategories' }, NOTHING],
  [
    { drawer: 'Security2FA', params: { channel: 'email' } },
    ['Viewed Confirm 2FA By Email', { options: '{"channel":"email"}' }],
  ],
  [{ drawer: 'Security2FA', params: { channel: 'email', entry: 'verifyOnly' } }, NOTHING],
  [{ drawer: 'Security2FA', params: { channel: 'sms' } }, NOTHING],
  [{ drawer: 'FastSetupRulesWizard' }, ['Viewed Rules Wizard: Quick Setup step']],
  [{ drawer: 'AddAppsRulesWizard' }, NOTHING],
])('tells of %o as %j', (descriptor, told) => {
  const page = vi.fn();
  const action$ = new Subject<ReturnType<typeof openDrawer>>();
  const dependencies = { analytics: { page, format } } as unknown as EpicDependencies;
  combineFlows(...pageViewFlows)(action$, {} as StateStream, dependencies).subscribe();
  action$.next(openDrawer(descriptor));
  expect(page.mock.calls.flat()).toEqual(told);
});

const params = { conversationMessageId: 'm1', profileUid: 'mia' };
const arrival = (id: string) =>
  receiveMessageAlertDetails(id, MessageAlertRecord.create({ severity: 3 }));

it.each<[string, UnknownAction[], unknown[]]>([
  [
    'has come',
    [arrival('m2'), arrival('m1')],
    ['Smart Alerts Details Drawer', { options: '{"profile_id":"5","alert_severity_level":3}' }],
  ],
  ['comes after it was closed', [closeDrawer(), arrival('m1')], NOTHING],
  ['comes under another', [openDrawer({ drawer: 'NotificationsCenter' }), arrival('m1')], NOTHING],
])('tells of an alert that %s', (_when, actions, told) => {
  const page = vi.fn();
  const flow: Flow = (action$, state$, dependencies) =>
    combineFlows(...pageViewFlows)(action$, state$, {
      ...dependencies,
      analytics: { ...dependencies.analytics, page },
    });
  const { store } = createTestStore({}, [flow]);
  store.dispatch(updateProfileRecord(ProfileRecord.create({ id: 5, uid: 'mia' })));
  store.dispatch(openDrawer({ drawer: 'MessageAlertDetails', params }));
  for (const action of actions) store.dispatch(action);
  expect(page.mock.calls.flat()).toEqual(told);
});
