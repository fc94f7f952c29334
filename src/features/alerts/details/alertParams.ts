import { firstNonEmptyString } from '~/config/text/texts';
import type { NavigationScope } from '~/state/alerts/notificationTarget';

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
