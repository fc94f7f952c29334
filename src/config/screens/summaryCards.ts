/** The cards that sum up a child's activity, each of which can explain itself. */
export const ACTIVITY_CARD_TYPE = {
  AppsAndWebActivity: 'appsAndWebActivity',
  Top: 'top',
  Questionable: 'questionable',
  BlockedWebs: 'blockedWebs',
  CallsAndSms: 'callsAndSms',
  Search: 'search',
  Youtube: 'youtube',
  TimeSpent: 'timeSpent',
} as const;
export type ActivityCardType = (typeof ACTIVITY_CARD_TYPE)[keyof typeof ACTIVITY_CARD_TYPE];
