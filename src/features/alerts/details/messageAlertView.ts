import { translate, type TranslationPart } from '~/config/translate';
import type {
  ConversationContact,
  ConversationMessage,
} from '~/kit/conversation/conversationThreads';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { nameCaller } from '~/state/activity/callers';
import type { AlertMessageRecord, MessageAlertRecord } from '~/state/alerts/messageAlertRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getMessageHighlight, toChatbotMessages } from './chatbotMessages';

type Child = Pick<ProfileRecord, 'uid' | 'name'>;

interface MessageAlertView {
  readonly picture?: string | undefined;
  readonly title: string;
  readonly subtitle: readonly TranslationPart[];
  readonly contacts: readonly ConversationContact[];
  readonly messages: readonly ConversationMessage[];
}

type Describe = (alert: MessageAlertRecord, child: Child) => MessageAlertView;

/** Found in what the child typed, whatever the app. */
const KEYBOARD_ALERT = 801;

const SOCIAL_APP_NAMES: ReadonlyMap<string | null, string> = new Map([
  ['whatsapp', 'WhatsApp'],
  ['line', 'Line'],
  ['instagram', 'Instagram'],
  ['snapchat', 'Snapchat'],
  ['tiktok', 'TikTok'],
  ['twitterx', 'X'],
]);

const strong = { 1: renderStrong, 2: renderStrong };

function isKeyboardAlert({ originalType }: MessageAlertRecord): boolean {
  return originalType === KEYBOARD_ALERT;
}

function getAlertAppName({ name, alertType }: MessageAlertRecord): string {
  return name || SOCIAL_APP_NAMES.get(alertType) || (alertType ?? '');
}

export function describeFlaggedActivity(childName: string): readonly TranslationPart[] {
  return translate('{1}{{childName}}{/1} had activity flagged for review.', {
    childName,
    ...strong,
  });
}

function describeActivity(
  alert: MessageAlertRecord,
  { name: childName }: Child,
  { recipientName = '', groupName = '' } = {},
): readonly TranslationPart[] {
  if (isKeyboardAlert(alert)) {
    const text = 'Concerning keyboard activity from {1}{{childName}}{/1}';
    return translate(text, { childName, ...strong });
  }
  if (recipientName) {
    return translate(
      '{1}{{childName}}{/1} had activity with {2}{{recipientName}}{/2} that was flagged for review.',
      { childName, recipientName, ...strong },
    );
  }
  if (groupName) {
    return translate(
      '{1}{{childName}}{/1} had activity flagged for review in {2}{{groupName}}{/2}',
      { childName, groupName, ...strong },
    );
  }
  return describeFlaggedActivity(childName);
}

/** Says who wrote a message: the child, or whoever `getOther` names. */
function byContact({ uid }: Child, getOther: (message: AlertMessageRecord) => string) {
  return (message: AlertMessageRecord) => (message.isOutbound ? uid : getOther(message));
}

function toConversationMessages(
  alert: MessageAlertRecord,
  getContactId: (message: AlertMessageRecord) => string,
  isAudioTranscription = false,
): readonly ConversationMessage[] {
  return alert.messages.map((message, index) => ({
    id: `${message.threatAlertUid}-${index}`,
    contactId: getContactId(message),
    outgoing: message.isOutbound,
    contentType: 'text',
    content: message.text,
    highlight: getMessageHighlight(message, alert),
    isAudioTranscription,
  }));
}

const describeSms: Describe = (alert, child) => {
  const { id, name } = alert.socialContact;
  const recipientName = nameCaller(name, id);
  return {
    title: translate('SMS'),
    subtitle: describeActivity(alert, child, { recipientName }),
    contacts: [{ id, name: recipientName }, toContact(child)],
    messages: toConversationMessages(
      alert,
      byContact(child, () => id),
    ),
  };
};

const describeApp: Describe = (alert, child) => {
  const { conversationType, contactName, group, messages } = alert;
  const incoming = messages.filter(({ isOutbound }) => !isOutbound);
  const names = new Set(incoming.map((message) => message.contactName));
  return {
    picture: alert.socialNetworkPicture,
    title: getAlertAppName(alert),
    subtitle: describeActivity(
      alert,
      child,
      conversationType === 'group' ? { groupName: group.name } : { recipientName: contactName },
    ),
    contacts: [toContact(child), ...Array.from(names, (name) => ({ id: name, name }))],
    messages: toConversationMessages(
      alert,
      byContact(child, (message) => message.contactName),
    ),
  };
};

const describeVoiceChat: Describe = (alert, child) => {
  const { name = '', thumbnail } = alert;
  const participant = { id: `${name}-participant`, name: translate('Voice audio') };
  const getContactId = byContact(child, () => participant.id);
  return {
    picture: thumbnail,
    title: name,
    subtitle: describeActivity(alert, child),
    contacts: [toContact(child), participant],
    messages: toConversationMessages(alert, getContactId, !isKeyboardAlert(alert)),
  };
};

const describeChatbot: Describe = (alert, child) => {
  const botName = alert.name || (alert.alertType ?? '');
  return {
    picture: alert.socialNetworkPicture,
    title: getAlertAppName(alert),
    subtitle: describeActivity(alert, child),
    contacts: [toContact(child), { id: botName, name: botName }],
    messages: toChatbotMessages(
      alert,
      byContact(child, () => botName),
    ),
  };
};

function toContact({ uid, name }: Child): ConversationContact {
  return { id: uid, name };
}

const VIEWS: ReadonlyMap<string, Describe> = new Map([
  ['sms', describeSms],
  ['ai_chatbot', describeChatbot],
  ['voice_monitoring_gaming', describeVoiceChat],
]);

/** What a parent reads of a conversation, whatever it was held with. Any other type is a chat app. */
export function describeMessageAlert(alert: MessageAlertRecord, child: Child): MessageAlertView {
  const describe = VIEWS.get(alert.alertType || 'sms') ?? describeApp;
  return describe(alert, child);
}
