import { describe, expect, it, vi } from 'vitest';
import { json } from '~/api/testService';
import { receiveAccount } from '~/state/account/accountSlice';
import { notificationFlows } from '~/state/alerts/notifications/notificationFlows';
import { createTestStore } from '~/state/core/testStore';
import { closeDrawer } from '~/state/navigation/drawerSlice';
import { alertDetailsFlows } from './alertDetailsFlows';
import {
  getActiveMessageAlert,
  getActiveSearchAlert,
  getMessageAlertDetailsStatus,
  getSearchAlertDetailsStatus,
} from './alertDetailsSelectors';
import { requestMessageAlertDetails, requestSearchAlertDetails } from './alertDetailsSlice';

const THREATS = 'v2/accounts/own/profiles/ane/threat_alerts';
const MARK = 'POST v2/accounts/own/notification_center/mark_as_viewed';

function openStore(answers: Parameters<typeof createTestStore>[0]) {
  const flows = [...alertDetailsFlows, ...notificationFlows];
  const opened = createTestStore({ [MARK]: {}, ...answers }, flows);
  opened.store.dispatch(receiveAccount({ id: 7, uid: 'own' }));
  return opened;
}

describe('an alert that a parent opens', () => {
  it('loads, and is seen from then on', async () => {
    const { store, asked } = openStore({
      [`GET ${THREATS}/chat_monitoring/m1`]: {
        alert_type: 'sms',
        notification_center_item_uid: 'n1',
      },
      [`GET ${THREATS}/search_monitoring/s1`]: { search_term: 'vape' },
    });
    expect(getActiveMessageAlert(store.getState())).toBeNull();
    store.dispatch(requestMessageAlertDetails({ profileUid: 'ane', conversationMessageId: 'm1' }));
    expect(getMessageAlertDetailsStatus(store.getState()).read).toBe('loading');
    await vi.waitFor(() =>
      expect(getMessageAlertDetailsStatus(store.getState()).read).toBe('settled'),
    );
    expect(getActiveMessageAlert(store.getState())?.alertType).toBe('sms');

    const search = { profileUid: 'ane', searchAlertKey: 's1', notificationItemUid: 'n2' };
    store.dispatch(requestSearchAlertDetails(search));
    await vi.waitFor(() =>
      expect(getSearchAlertDetailsStatus(store.getState()).read).toBe('settled'),
    );
    expect(getActiveSearchAlert(store.getState())?.searchTerm).toBe('vape');
    await vi.waitFor(() =>
      expect(asked.filter(({ call }) => call === MARK).map(({ body }) => body)).toEqual([
        { notification_item_uid: 'n1' },
        { notification_item_uid: 'n2' },
      ]),
    );
  });

  it('shows its messages although it names no type', async () => {
    const { store } = openStore({
      [`GET ${THREATS}/chat_monitoring/m1`]: { messages: [{ text: 'Come alone' }] },
    });
    store.dispatch(requestMessageAlertDetails({ profileUid: 'ane', conversationMessageId: 'm1' }));
    await vi.waitFor(() =>
      expect(getActiveMessageAlert(store.getState())?.messages).toHaveLength(1),
    );
  });

  it.each([
    ['can’t be had', 500],
    ['tells nothing', 200],
  ])('that %s doesn’t stop the next one', async (_what, status) => {
    const { store } = openStore({
      [`GET ${THREATS}/chat_monitoring/m1`]: () => json({}, status),
      [`GET ${THREATS}/chat_monitoring/m2`]: { alert_type: 'sms' },
    });
    const open = (conversationMessageId: string) =>
      store.dispatch(requestMessageAlertDetails({ profileUid: 'ane', conversationMessageId }));
    open('m1');
    await vi.waitFor(() =>
      expect(getMessageAlertDetailsStatus(store.getState()).read).toBe('error'),
    );
    open('m2');
    await vi.waitFor(() =>
      expect(getMessageAlertDetailsStatus(store.getState()).read).toBe('settled'),
    );
  });

  it('that comes after the parent has left stays unread', async () => {
    let answer = (_alert: Response): void => undefined;
    const { store, asked, callsMade } = openStore({
      [`GET ${THREATS}/chat_monitoring/m1`]: () => new Promise((resolve) => (answer = resolve)),
      [`GET ${THREATS}/chat_monitoring/m2`]: {
        alert_type: 'sms',
        notification_center_item_uid: 'n2',
      },
    });
    const open = (conversationMessageId: string) =>
      store.dispatch(requestMessageAlertDetails({ profileUid: 'ane', conversationMessageId }));
    open('m1');
    await vi.waitFor(() => expect(callsMade()).toHaveLength(1));
    store.dispatch(closeDrawer());
    expect(getMessageAlertDetailsStatus(store.getState()).read).toBe('idle');
    answer(json({ notification_center_item_uid: 'n1' }));
    open('m2');
    await vi.waitFor(() => expect(callsMade()).toContain(MARK));
    expect(asked.find(({ call }) => call === MARK)?.body).toEqual({ notification_item_uid: 'n2' });
  });
});
