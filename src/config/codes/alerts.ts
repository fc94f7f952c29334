/** Types of an item in the notification centre; a code that is not listed reads as unknown. */
export const NOTIFICATION_TYPE = {
  Unknown: -1,
  ApplicationUsageIncreased: 1,
  ExtraTimeRequest: 2,
  GamingVoiceAlert: 3,
  SocialAlert: 4,
  MessageAlert: 5,
  SearchAlert: 6,
  SmsAlert: 7,
  AiChatbotAlert: 8,
  KeyboardMonitoringOff: 9,
} as const;
export type NotificationType = (typeof NOTIFICATION_TYPE)[keyof typeof NOTIFICATION_TYPE];

/** The Android channel that push messages arrive on, and their icon. */
export const PUSH_CHANNEL = {
  CHANNEL_ID: 'PushPluginChannel',
  CHANNEL_DESCRIPTION: 'Brevanta',
  CHANNEL_IMPORTANCE: 4,
  CHANNEL_VISIBILITY: -1,
  NOTIFICATION_ICON: 'notification_icon',
} as const;
