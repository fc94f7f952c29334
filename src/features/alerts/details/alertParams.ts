import { firstNonEmptyString } from '~/config/text/texts';
import type { NavigationScope } from '~/state/alerts/notifications/notificationTarget';

/** "Previous" is the newer one, as the list starts with the newest. */
export type AlertStep = 'previous' | 'next';

interface TimelineAlertOrigin {
  readonly timelineAlertKey: string;
  readonly profileUid: string;
}

/** What both alert drawers get from whoever opens them, in one of two spellings. */
export interface AlertParams {
  readonly profileUid: string;
  readonly navigationScope: NavigationScope;
  readonly currentNotificationUid: string;
  readonly notificationItemUid: string;
  readonly timelineAlertOrigin: TimelineAlertOrigin;
  readonly timelineAlertKey: string;
  /** The step from another alert that led to this one. */
  readonly arrivedBy: AlertStep;
}

type Params = Readonly<Partial<AlertParams>>;

export function getNotificationItemUid(params: Params): string | undefined {
  return firstNonEmptyString([params.currentNotificationUid, params.notificationItemUid]);
}

export function getTimelineAlertOrigin({
  timelineAlertOrigin,
  timelineAlertKey,
  profileUid,
}: Params): TimelineAlertOrigin | undefined {
  if (timelineAlertOrigin) return timelineAlertOrigin;
  return timelineAlertKey && profileUid ? { timelineAlertKey, profileUid } : undefined;
}

/** The key of an alert; an event that has none says so in a word. */
export function readAlertKey(key: string | undefined): string | undefined {
  return key === 'null' ? undefined : key || undefined;
}
