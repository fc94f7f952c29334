import { createReducer } from '@reduxjs/toolkit';
import type { NotificationCenterItemRecord } from './notificationRecord';

export interface NotificationCenterState {
  readonly state: 'idle' | 'loading' | 'success' | 'error';
  readonly totalNotifications: number;
  /** Everything loaded so far, the newest first. */
  readonly notifications: readonly NotificationCenterItemRecord[];
  readonly hasMoreNotifications: boolean;
  readonly unreadCountByFilter: Readonly<Record<'all' | 'alerts' | 'requests' | 'other', number>>;
  /** By profile uid; only counts above 0 have an entry. */
  readonly unreadAlertsByProfile: Readonly<Partial<Record<string, number>>>;
}

const defaultState: NotificationCenterState = {
  state: 'idle',
  totalNotifications: 0,
  notifications: [],
  hasMoreNotifications: true,
  unreadCountByFilter: { all: 0, alerts: 0, requests: 0, other: 0 },
  unreadAlertsByProfile: {},
};

export const notificationCenterReducer = createReducer(defaultState, () => undefined);
