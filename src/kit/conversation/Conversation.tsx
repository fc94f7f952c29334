/*
 * Draws a conversation day by day. For each day `toThreads` groups neighbouring messages of one
 * contact, `Thread` draws the group with its contact's name, and `Entry` draws a message with its
 * marks. `MessageContent` chooses the form of the message from its content type and the actual
 * type of its content. Labels come from the caller or from `kitLabels`, and the only state lies in
 * `ExpandableMessage`.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { ColorType } from '~/kit/base/colorType';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import {
  toThreads,
  type ConversationContact,
  type ConversationDay,
  type ConversationMessage,
  type ConversationThread,
} from './conversationThreads';
import { ExpandableMessage } from './ExpandableMessage';
import './Conversation.css';

interface Translations {
  readMore: string;
  readLess: string;
}

interface ConversationProps {
  conversation: readonly ConversationDay[];
  contacts: readonly ConversationContact[];
  translations?: Translations;
  className?: string;
  testId?: string;
}

interface MessageProps {
  message: ConversationMessage;
  translations: Translations;
}

/**
 * Has a colour for each value `highlight` can take; the flag icon and the voice icon both read it.
 */
const HIGHLIGHT_COLORS = { warning: IconColor.warning, error: IconColor.error };

function ImageBubble({ address }: { address: string }) {
  return (
    <div className="rck-conversation__bubble rck-conversation__bubble--image">
      <img src={address} alt={kitLabels().picture} />
    </div>
  );
}

/**
 * The order of the checks counts: image and mixed messages are settled by `contentType` first, and
 * what is left is told apart by the type of `content`. Content that doesn't fit its form draws
 * nothing.
 */
function MessageContent({ message, translations }: MessageProps): ReactNode {
  const { contentType, content, highlight, isAudioTranscription } = message;

  if (contentType === 'image') {
    return typeof content === 'string' && <ImageBubble address={content} />;
  }
  // The function is called as part of this render and not mounted as a component, so hooks used in
  // it would belong to `MessageContent`.
  if (contentType === 'mixed') {
    return typeof content === 'function' && content(message);
  }
  // Both parts are needed. An object with a `text` but no `preview` fails this check and ends at
  // the `null` below.
  if (typeof content === 'object' && content.preview && content.text) {
    return (
      <ExpandableMessage
        readMore={translations.readMore}
        readLess={translations.readLess}
        preview={content.preview}
        text={content.text}
      />
    );
  }
  // Covers missing content, incomplete objects and a function on a message that isn't "mixed".
  if (typeof content !== 'string') return null;
  return (
    <div className="rck-conversation__bubble">
      {isAudioTranscription && (
        <Icon
          type={IconType.waveformLines}
          family={IconFamily.solid}
          color={highlight ? HIGHLIGHT_COLORS[highlight] : IconColor.secondary}
          className="rck-conversation__message-left-icon"
        />
      )}
      {content}
    </div>
  );
}

/**
 * A highlight is shown by colour and icon, and a transcription by an icon, so hidden words placed
 * before the content say the same to screen readers.
 */
function Entry({ message, translations }: MessageProps) {
  const { highlight, isAudioTranscription } = message;
  return (
    <div
      className={kitClassNames(
        'rck-conversation__entry',
        highlight && `rck-conversation__entry--highlight-${highlight}`,
      )}
    >
      {highlight && <span className="rck-screen-reader-text">{kitLabels().flagged}</span>}
      {isAudioTranscription && (
        <span className="rck-screen-reader-text">{kitLabels().voiceAudio}</span>
      )}
      <MessageContent message={message} translations={translations} />
      {highlight && (
        <Icon
          type={IconType.exclamationCircle}
          color={HIGHLIGHT_COLORS[highlight]}
          family={IconFamily.solid}
        />
      )}
    </div>
  );
}

function ContactHeader({ name, pictureUrl }: ConversationContact) {
  return (
    <div className="rck-conversation__contact">
      {pictureUrl && (
        <Avatar size={AvatarSize.extraExtraSmall} className="rck-conversation__contact-avatar">
          <img src={pictureUrl} alt={name} />
        </Avatar>
      )}
      <div className="rck-conversation__contact-name">{name}</div>
    </div>
  );
}

interface ThreadProps {
  thread: ConversationThread;
  translations: Translations;
}

/**
 * The side comes from the thread, not from the single message. `toThreads` takes it from the first
 * message, so an incoming message that directly follows an outgoing one of the same contact is
 * drawn as outgoing. A contact that isn't known, or has an empty name, gets no header.
 */
function Thread({ thread, translations }: ThreadProps) {
  return (
    <div
      className={kitClassNames(
        'rck-conversation__thread',
        thread.outgoing ? 'rck-conversation__outgoing' : 'rck-conversation__incoming',
      )}
    >
      {thread.contact?.name && <ContactHeader {...thread.contact} />}
      <div className="rck-conversation__entries">
        {thread.messages.map((message) => (
          <Entry key={message.id} message={message} translations={translations} />
        ))}
      </div>
    </div>
  );
}

function DateMarker({ date }: { date: string }) {
  return (
    <div className="rck-conversation__date-indicator">
      <div>
        <Tag text={date} type={ColorType.gray} invertColor />
      </div>
    </div>
  );
}

/**
 * Threads are built per day, so a run of messages from one contact starts anew after a day's end.
 * Their ids count from 0 in each day: "A-0" may occur in two days, which is fine because React
 * keys need to be unique only among siblings.
 */
export function Conversation({
  conversation,
  contacts,
  translations = kitLabels(),
  className,
  testId,
}: ConversationProps) {
  return (
    <div
      className={kitClassNames('rck-conversation', className)}
      data-testid={kitTestId('Conversation', testId)}
    >
      {conversation.map(({ date, messages }, index) => (
        <section key={index} className="rck-conversation__day">
          {date && <DateMarker date={date} />}
          {toThreads(messages, contacts).map((thread) => (
            <Thread key={thread.id} thread={thread} translations={translations} />
          ))}
        </section>
      ))}
    </div>
  );
}
