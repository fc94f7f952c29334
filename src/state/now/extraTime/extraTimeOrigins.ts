/** Where a parent came from to give extra time. */
export const EXTRA_TIME_ORIGIN = {
  NowCard: 'unifiedNowCard',
  NotificationCenter: 'notificationCenter',
  PushNotification: 'pushNotification',
} as const;
export type ExtraTimeOrigin = (typeof EXTRA_TIME_ORIGIN)[keyof typeof EXTRA_TIME_ORIGIN];

/** Whether the child asked for it. */
export function isKidRequestOrigin(origin: ExtraTimeOrigin): boolean {
  return origin !== EXTRA_TIME_ORIGIN.NowCard;
}
