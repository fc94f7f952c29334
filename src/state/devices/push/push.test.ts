/*
 * Follows push from the plugin to the service: registration and the reporting of the token, then
 * what a received message opens. A fake Android plugin lets a test issue registrations by hand,
 * and openApp builds a store for a phone that is already registered. Deep links are collected from
 * the action stream and calls from the test service, so the tests compare plain lists. The message
 * tests need no plugin event, as they call the handler or the normalizer directly.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { json } from '~/api/testService';
import type { PushRegistration } from '~/platform/plugins';
import { installReporter } from '~/platform/report';
import { tapNoEmit } from '~/state/core/flow';
import { createTestStore } from '~/state/core/testStore';
import { receiveParentDevice } from '~/state/devices/parentDevice/parentDeviceSlice';
import { deepLinkReceived } from '~/state/navigation/deepLinks/deepLink';
import { setItem } from '~/state/session/storage/persistedKeysSlice';
import { handlePushNotification, normalizeIosPushMessage } from './pushMessageThunks';
import { isPushInitialized, isPushInitializing } from './pushSlice';
import { initPushService } from './pushThunks';

/**
 * The 5 at the end is the id that openApp stores for the phone.
 */
const PHONE = 'v1/accounts/7/parent-devices/5';
const reportError = vi.fn();

/**
 * The listeners are handed out along with the plugin, so a test can tell when the app has
 * subscribed.
 */
function createAndroidPush() {
  const listeners = new Set<(registration: PushRegistration) => void>();
  const plugin = {
    createChannel: vi.fn(),
    start: () => ({
      onRegistration(listener: (registration: PushRegistration) => void) {
        listeners.add(listener);
        // Gives back the function that unsubscribes, as the plugin's other listeners here do.
        return () => listeners.delete(listener);
      },
      onNotification: () => () => {},
      onError: () => () => {},
    }),
    hasPermission: async () => ({ isEnabled: true }),
  };
  const register = (registration: PushRegistration) => {
    for (const listener of listeners) listener(registration);
  };
  return { plugin, register, listeners };
}

/**
 * The shell is stubbed before the store is created, and the answers name the calls that the
 * service should respond to.
 */
function openApp(answers: Parameters<typeof createTestStore>[0] = {}) {
  const push = createAndroidPush();
  vi.stubGlobal('appShell', { platformId: 'android', plugins: { AndroidPush: push.plugin } });
  const links: string[] = [];
  const service = createTestStore(answers, [
    (action$) =>
      action$.pipe(
        tapNoEmit((action) => {
          // Keeps the links in the order of their actions, which the expected lists rely on.
          if (deepLinkReceived.match(action)) links.push(...action.payload.deepLinks);
        }),
      ),
  ]);
  const { store } = service;
  // The id makes the phone count as registered. With the record in the store as well, saving a
  // change needs no fetch first, so the recorded calls hold only what push sends.
  store.dispatch(setItem('parentDeviceId', 5));
  store.dispatch(receiveParentDevice({ id: 5, name: 'Phone' } as never));
  return { ...service, push, links };
}

beforeEach(() => {
  reportError.mockClear();
  installReporter({ reportError, addBreadcrumb: () => {} });
});

it('tells the service of a token and the permission once', async () => {
  const { store, push, asked } = openApp({
    [`PUT ${PHONE}`]: { id: 5 },
    [`POST ${PHONE}/options`]: {},
  });
  store.dispatch(initPushService());
  // The second start must not subscribe again; the test then waits for exactly one listener.
  store.dispatch(initPushService());
  await vi.waitFor(() => expect(push.listeners.size).toBe(1));
  // The repeated 'one' sends nothing, and 'two' sends only the token because the permission is
  // unchanged. That makes three calls for three registrations.
  for (const registrationId of ['one', 'one', 'two']) {
    push.register({ registrationId, registrationType: 'FCM' });
    await vi.waitFor(() => expect(isPushInitialized(store.getState())).toBe(true));
  }
  await vi.waitFor(() => expect(asked).toHaveLength(3));
  // The last body has no name because the first put was answered with { id: 5 }, and that answer
  // replaced the record in the store.
  expect(asked.map(({ body }) => body)).toEqual([
    { id: 5, name: 'Phone', push_platform: 'FCM', push_token: 'one' },
    { 'permission-push': true },
    { id: 5, push_platform: 'FCM', push_token: 'two' },
  ]);
});

it.each([
  ['a service that refuses the token', 'FCM'],
  ['an unknown push platform', 'PIGEON'],
])('%s leaves the app lock in force, and the token out of the report', async (_, pushPlatform) => {
  // Answers the put with status 500, as a service that fails would.
  const refuse = () => json({}, 500);
  const { store, push } = openApp({ [`PUT ${PHONE}`]: refuse });
  store.dispatch(initPushService());
  // Checked without waiting: initializing must be true as soon as the start is dispatched.
  expect(isPushInitializing(store.getState())).toBe(true);
  // A registration issued before the app listens would reach nobody.
  await vi.waitFor(() => expect(push.listeners.size).toBe(1));
  push.register({ registrationId: 'very-secret', pushPlatform });

  // Waits for the attempt to end. The checks below would also hold before it had begun, and would
  // then prove nothing.
  await vi.waitFor(() => expect(isPushInitializing(store.getState())).toBe(false));
  expect(isPushInitialized(store.getState())).toBe(false);
  // A token that was not accepted must not be remembered as the last one sent.
  expect(store.getState().persistentStorage.lastRegistrationId).toBeFalsy();
  expect(reportError).toHaveBeenCalledOnce();
  // Searches all arguments of the report as text, so the token would be found in a nested field
  // too.
  expect(JSON.stringify(reportError.mock.calls)).not.toContain('very-secret');
});

const TEMPLATE = { header_text: 'News', markup: 'Hello' };
const MODAL = 'app:///modal/CustomNotification';

/**
 * Typed as a list of strings so that the table's rows share one type.
 */
const NOWHERE: readonly string[] = [];

it.each([
  ['one that came into the open app', { foreground: true, deep_link: 'x://devices' }, NOWHERE],
  ['a link', { deep_link: 'x://devices?a=1' }, ['app:///devices?a=1']],
  [
    'a link and a text',
    { foreground: false, deep_link: 'x://devices', notification_template: TEMPLATE },
    ['app:///devices', MODAL],
  ],
  [
    'a text and the name of one',
    { notification_template: TEMPLATE, notification_key: 'k' },
    [MODAL],
  ],
  ['no link at all', { deep_link: 'devices', notification_template: TEMPLATE }, NOWHERE],
])('a message leads where it should: %s', (_, additionalData, expected) => {
  const { store, links, asked } = openApp();
  store.dispatch(handlePushNotification({ additionalData }));
  expect(links).toEqual(expected);
  // A template that came with the message is used as it is, so even the row with a
  // notification_key asks the service for nothing.
  expect(asked).toEqual([]);
  // The modal's content is set only in the rows that open the modal; in the others the header
  // stays empty.
  expect(store.getState().notifications.modal.headerText).toBe(
    expected.includes(MODAL) ? 'News' : '',
  );
});

// Both cases share one message, and only the `tap` field differs between them.
it('knows by the tap whether the parent opened a message on an iPhone', () => {
  const message = {
    deep_link: 'x://a',
    data: { pn_type: 'ask_app_rating' },
    aps: { deep_link: 'x://b', notification_key: 'k' },
  };
  const content = { deep_link: 'x://b', notification_key: 'k', pn_type: 'ask_app_rating' };
  // Without a tap the message counts as received in the open app, so foreground is true.
  expect(normalizeIosPushMessage(message)).toEqual({
    additionalData: { foreground: true, ...content },
  });
  expect(normalizeIosPushMessage({ ...message, tap: 'background' })).toEqual({
    additionalData: { foreground: false, ...content },
  });
});
