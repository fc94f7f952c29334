import type { ReactNode } from 'react';
import { NOTIFICATION_TYPE, type NotificationType } from '~/config/codes/alerts';
import { translate } from '~/config/translate';
import { renderStrong } from '~/shell/widgets/renderStrong';

interface Names {
  readonly childName: string;
  /** The app in which it happened. */
  readonly platform: string;
}

interface NotificationKind {
  readonly testId: string;
  readonly getTitle: () => string;
  readonly getText: (names: Names) => ReactNode;
}

const strong = { 1: renderStrong };

function tellOfMessages(names: Names): ReactNode {
  return translate(
    '{1}{{childName}}{/1} exchanged messages on {{platform}} related to sensitive topics.',
    { ...names, ...strong },
  );
}

const KINDS: Readonly<Partial<Record<NotificationType, NotificationKind>>> = {
  [NOTIFICATION_TYPE.ExtraTimeRequest]: {
    testId: 'extra-time-request',
    getTitle: () => translate('Extra time request'),
    getText: (names) =>
      translate("Review {1}{{childName}}{/1}'s extra screen time request.", {
        ...names,
        ...strong,
      }),
  },
  [NOTIFICATION_TYPE.SearchAlert]: {
    testId: 'search-alert',
    getTitle: () => translate('Search alert'),
    getText: (names) =>
      translate('{1}{{childName}}{/1} searched for topics related to sensitive subjects.', {
        ...names,
        ...strong,
      }),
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
        { ...names, ...strong },
      ),
  },
  [NOTIFICATION_TYPE.SmsAlert]: {
    testId: 'sms-alert',
    getTitle: () => translate('SMS alert'),
    getText: (names) =>
      translate('{1}{{childName}}{/1} exchanged text messages related to sensitive topics.', {
        ...names,
        ...strong,
      }),
  },
  [NOTIFICATION_TYPE.AiChatbotAlert]: {
    testId: 'ai-chatbot-alert',
    getTitle: () => translate('AI alert'),
    getText: (names) =>
      translate('{1}{{childName}}{/1} interacted with {{platform}} about sensitive topics.', {
        ...names,
        ...strong,
      }),
  },
  [NOTIFICATION_TYPE.KeyboardMonitoringOff]: {
    testId: 'keyboard-monitoring-off',
    getTitle: () => translate('Keyboard disabled'),
    getText: (names) =>
      translate('Turn it back on to keep receiving alerts for {1}{{childName}}{/1}', {
        ...names,
        ...strong,
      }),
  },
};

/** Nothing for what only newer apps can tell. */
export function getNotificationKind(type: NotificationType): NotificationKind | undefined {
  return KINDS[type];
}
