/*
 * Maps each notification type that the inbox can tell of to its title, its sentence and a test id.
 * The table is the single place that decides this: the inbox selector leaves out what has no entry
 * here. Titles and sentences are functions, so they are translated when shown rather than when the
 * module loads. The sentences take the child's name and the platform from the caller and may
 * return React nodes, because the name can be wrapped in markup.
 */
import type { ReactNode } from 'react';
import { NOTIFICATION_TYPE, type NotificationType } from '~/config/codes/alerts';
import { translate, type TagCallback } from '~/config/translate';

/**
 * The keys have to match the placeholders in the sentences: childName and platform fill the double
 * braces, and 1 handles what stands between {1} and {/1}.
 */
type Names = {
  readonly childName: string;
  /** The app in which it happened. */
  readonly platform: string;
  /** Marks the child's name. */
  readonly 1: TagCallback;
};

interface NotificationKind {
  readonly testId: string;
  readonly getTitle: () => string;
  readonly getText: (names: Names) => ReactNode;
}

/**
 * Shared by the social and the message alert, which differ in title and test id only.
 */
function tellOfMessages(names: Names): ReactNode {
  return translate(
    '{1}{{childName}}{/1} exchanged messages on {{platform}} related to sensitive topics.',
    names,
  );
}

/**
 * Partial, so a type may lack an entry and the compiler makes callers deal with undefined. A new
 * type stays out of the inbox until it is added here.
 */
const KINDS: Readonly<Partial<Record<NotificationType, NotificationKind>>> = {
  [NOTIFICATION_TYPE.ExtraTimeRequest]: {
    testId: 'extra-time-request',
    getTitle: () => translate('Extra time request'),
    getText: (names) =>
      translate("Review {1}{{childName}}{/1}'s extra screen time request.", names),
  },
  [NOTIFICATION_TYPE.SearchAlert]: {
    testId: 'search-alert',
    getTitle: () => translate('Search alert'),
    // This sentence names no platform, yet gets the same names as the others, so that callers
    // needn't know which kind uses what.
    getText: (names) =>
      translate('{1}{{childName}}{/1} searched for topics related to sensitive subjects.', names),
  },
  [NOTIFICATION_TYPE.SocialAlert]: {
    testId: 'social-alert',
    getTitle: () => translate('Social alert'),
    getText: tellOfMessages,
  },
  [NOTIFICATION_TYPE.MessageAlert]: {
    testId: 'message-alert',
    getTitle: () => translate('Message alert'),
    getText: tellOfMessages,
  },
  [NOTIFICATION_TYPE.GamingVoiceAlert]: {
    testId: 'gaming-alert',
    getTitle: () => translate('Gaming alert'),
    getText: (names) =>
      translate(
        '{1}{{childName}}{/1} had voice activity on {{platform}} related to sensitive topics.',
        names,
      ),
  },
  [NOTIFICATION_TYPE.SmsAlert]: {
    testId: 'sms-alert',
    getTitle: () => translate('SMS alert'),
    getText: (names) =>
      translate('{1}{{childName}}{/1} exchanged text messages related to sensitive topics.', names),
  },
  [NOTIFICATION_TYPE.AiChatbotAlert]: {
    testId: 'ai-chatbot-alert',
    getTitle: () => translate('AI alert'),
    getText: (names) =>
      translate('{1}{{childName}}{/1} interacted with {{platform}} about sensitive topics.', names),
  },
  [NOTIFICATION_TYPE.KeyboardMonitoringOff]: {
    testId: 'keyboard-monitoring-off',
    getTitle: () => translate('Keyboard disabled'),
    getText: (names) =>
      translate('Turn it back on to keep receiving alerts for {1}{{childName}}{/1}', names),
  },
};

/** Nothing for what only newer apps can tell. */
export function getNotificationKind(type: NotificationType): NotificationKind | undefined {
  return KINDS[type];
}
