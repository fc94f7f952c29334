/*
 * Checks how a template becomes a modal, where the links of a message lead, and which message wins
 * when a template arrives late. A stubbed in-app browser records the addresses opened, and the
 * test store records the calls to the service.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { tenant } from '~/config/tenant';
import { createTestStore } from '~/state/core/testStore';
import { setCustomNotificationModal, setNotificationDictionary } from './customNotificationSlice';
import {
  fetchCustomNotificationByKey,
  followCustomNotificationLink,
  toCustomNotificationModal,
} from './customNotificationThunks';

const DASHBOARD = tenant.tenant.common.dashboard.home_link;
const SIGN_ON = 'POST v1/authentication/single-sign-on/token';
/**
 * Shared by the tests, so its calls are cleared before each one.
 */
const open = vi.fn();

beforeEach(() => {
  open.mockClear();
  const plugins = { InAppBrowser: { open } };
  vi.stubGlobal('appShell', { platformId: 'android', plugins, isReady: true });
});

it('fills in what is known, and keeps the other placeholders', () => {
  const template = { markup: '{{name}} {{other}} {{name}}', modal_type: 'alert' };
  expect(toCustomNotificationModal({ name: 'Ann' }, template)).toMatchObject({
    markdown: 'Ann {{other}} Ann',
    className: 'modal--alert',
    redirect: null,
  });
  // Without a dictionary the markup passes through untouched.
  expect(toCustomNotificationModal(null, template).markdown).toBe(template.markup);
});

// An undefined address means that nothing is opened. The third link begins with the dashboard's
// text but has another host, so a plain comparison of prefixes would be fooled. The fourth leaves
// the dashboard's path once its `..` is resolved.
it.each([
  ['https://news.example/a', 'https://news.example/a'],
  ['mailto:help@news.example', 'mailto:help@news.example'],
  [`${DASHBOARD}.evil.example/`, `${DASHBOARD}.evil.example/`],
  [`${DASHBOARD}/../elsewhere`, `${new URL(DASHBOARD).origin}/elsewhere`],
  ['javascript:alert(1)', undefined],
  ['market://details?id=x', undefined],
])('the link %s leads outside without the parent’s sign-in', (link, outside) => {
  const { store, callsMade } = createTestStore();
  store.dispatch(followCustomNotificationLink('footer')(link));
  expect(open.mock.calls[0]?.[0]).toBe(outside);
  // An empty list shows that no sign-on token was requested for the link.
  expect(callsMade()).toEqual([]);
});

it('a link to the dashboard signs the parent in there', async () => {
  const { store, callsMade } = createTestStore({ [SIGN_ON]: { token: 't' } });
  store.dispatch(followCustomNotificationLink('markdown')(`${DASHBOARD}/devices`));
  // The link handler does not wait for the sign-on, so the test has to wait for the browser to
  // open.
  await vi.waitFor(() => expect(open).toHaveBeenCalledOnce());
  expect(callsMade()).toEqual([SIGN_ON]);
  expect(new URL(open.mock.calls[0]?.[0]).searchParams.get('return_url')).toBe(
    `${DASHBOARD}/devices`,
  );
});

it('a template that comes late does not replace a newer message', async () => {
  const { store } = createTestStore({
    'GET v2/accounts/own/notifications/old': { header_text: 'Old' },
  });
  store.dispatch(setNotificationDictionary(null));
  const fetched = store.dispatch(fetchCustomNotificationByKey('old'));
  // The modal is emptied as soon as the fetch begins, before any answer.
  expect(store.getState().notifications.modal.headerText).toBe('');
  store.dispatch(
    setCustomNotificationModal(toCustomNotificationModal(null, { header_text: 'New' })),
  );
  // The old template arrives only after the new message was set, and must be dropped.
  await fetched;
  expect(store.getState().notifications.modal.headerText).toBe('New');
});
