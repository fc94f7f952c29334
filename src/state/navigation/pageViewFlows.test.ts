import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { format } from '~/observers/track';
import { combineFlows, type EpicDependencies, type StateStream } from '~/state/core/flow';
import { openDrawer, type DrawerDescriptor } from './drawerSlice';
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
