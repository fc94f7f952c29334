import { isSameDay } from '~/config/dates/days';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { createSelector } from '~/state/core/selectorTools';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getDeviceRecords, getOwnDevices } from '~/state/devices/deviceSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getCallSmsContacts } from '~/state/rules/contacts/callRuleSelectors';
import { EventRecord } from './eventRecord';
import {
  getEventTime,
  getLocationEvents,
  getTimelinePage,
  getVisibleTimelineEvents,
} from './eventsSelectors';
import { groupEventsByDay, keepKnownDays, startWithToday, type TimelineDay } from './timelineDays';

type ProfileId = string | number;

const getOwnDevicesById = createSelector([getOwnDevices], (devices) =>
  Object.fromEntries(devices.map((device) => [device.id, device])),
);

function ofProfile(getEvents: (state: RootState, uid: string) => readonly EventRecord[]) {
  return (state: RootState, profileId: ProfileId) =>
    getEvents(state, getProfileOrEmpty(state, profileId).uid);
}

const getTimelineEvents = ofProfile(getVisibleTimelineEvents);
const getProfileLocationEvents = ofProfile(getLocationEvents);

let shownDays: readonly TimelineDay[] = [];

const getEventDays = createSelector(
  [getTimelineEvents, getDeviceRecords, getCallSmsContacts, getAccountTimezone],
  (...timeline) => {
    shownDays = keepKnownDays(groupEventsByDay(...timeline), shownDays);
    return shownDays;
  },
);

const getLocationEventDays = createSelector(
  [getProfileLocationEvents, getOwnDevicesById, getCallSmsContacts, getAccountTimezone],
  groupEventsByDay,
);

/** Whether the service has told today what is newest. Else an empty day may be a busy one. */
export const isTimelineOfToday = createSelector(
  [
    (state: RootState, uid: string) => getTimelinePage(state, uid).toldAt,
    getAccountCurrentTime,
    getAccountTimezone,
  ],
  isSameDay,
);

function withToday(getDays: (state: RootState, profileId: ProfileId) => readonly TimelineDay[]) {
  const isOfToday = (state: RootState, profileId: ProfileId) =>
    isTimelineOfToday(state, getProfileOrEmpty(state, profileId).uid);
  return createSelector([getDays, getAccountCurrentTime, isOfToday], (days, now, isTold) =>
    isTold ? startWithToday(days, now) : days,
  );
}

/** What a child did under the chosen filter, by day, the newest first. */
export const getTimelineDays = withToday(getEventDays);

/** Where a child was, by day, the newest first. */
export const getLocationTimelineDays = withToday(getLocationEventDays);

export type LastLocation = readonly [event: EventRecord, device: DeviceRecord | undefined];

/** Where a child was last, if that was today. */
export const getLastLocation = createSelector(
  [
    getProfileOrEmpty,
    getProfileLocationEvents,
    getOwnDevicesById,
    getAccountCurrentTime,
    getAccountTimezone,
  ],
  ({ location, deviceIds }, events, devices, now, timezone): LastLocation | undefined => {
    if (!location.time || !isSameDay(location.time, now, timezone)) return undefined;
    const told = EventRecord.fromLocation(location);
    const seen = events.find(({ deviceId }) => deviceIds.includes(Number(deviceId)));
    const last = seen && getEventTime(seen) > getEventTime(told) ? seen : told;
    return [last, devices[last.location.deviceId]];
  },
);
