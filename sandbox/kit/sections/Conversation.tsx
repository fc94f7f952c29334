/*
 * Feeds one conversation view with two days of fixed sample messages and holds no state. A small
 * builder fills in the common message fields, the days collect the results, and the component
 * passes them on together with the contacts. Messages refer to contacts by id.
 */
import { Conversation } from '~/kit/conversation/Conversation';
import type {
  ConversationContact,
  ConversationDay,
  ConversationMessage,
} from '~/kit/conversation/conversationThreads';
import { Example } from '../Example';

export const title = 'Conversation';

/**
 * Resolved against this module's own address, not the page's, so it works from any route. It is
 * both Mila's picture and the content of the image message.
 */
const girl = new URL('../../service/assets/avatars/girl.svg', import.meta.url).href;

/**
 * The second contact has no picture, and the id "somebody" used in a message below is absent here,
 * so both gaps are covered.
 */
const CONTACTS: readonly ConversationContact[] = [
  { id: 'mila', name: 'Mila', pictureUrl: girl },
  { id: 'unknown', name: 'Maximilian-Alexander von Hohenstein' },
];

/**
 * Each sentence is also its paragraph's React key, so they must differ. The preview reads index 2,
 * so the list needs at least three entries.
 */
const LONG = [
  'Ich habe heute in der Pause mit den anderen gesprochen und wir wollen am Samstag zusammen ins Kino gehen.',
  'Danach gehen wir noch zu Jonas, weil seine Eltern nicht da sind und er das neue Spiel hat.',
  'Sag bitte niemandem etwas davon, sonst darf ich nicht mit, und das wäre wirklich sehr schade für uns alle.',
];

/**
 * Spreads the overrides last, so they win over the defaults: passing contentType "image" replaces
 * "text". Direction follows from the contact, so "mila" gives outgoing true and every other id
 * gives false unless overridden.
 */
const message = (
  id: string,
  contactId: string,
  content: ConversationMessage['content'],
  others: Partial<ConversationMessage> = {},
): ConversationMessage => ({
  id,
  contactId,
  content,
  contentType: 'text',
  outgoing: contactId === 'mila',
  ...others,
});

/**
 * Message ids restart at "1" on each day, so an id is unique just within its day. Content comes in
 * three forms: a string, an object with preview and full text, and a function that reads the id
 * from its argument and returns an element.
 */
const DAYS: readonly ConversationDay[] = [
  {
    date: '24 May, 16:05',
    messages: [
      message('1', 'unknown', 'Hi!'),
      message('2', 'unknown', 'Do you still play Blockhaven?'),
      message('3', 'mila', 'Every day :)'),
      message('4', 'unknown', 'Send me a photo and I will give you 500 coins', {
        highlight: 'warning',
      }),
      message('5', 'mila', 'No', { highlight: 'error' }),
    ],
  },
  {
    date: '25 May, 08:12',
    messages: [
      message(
        '1',
        'mila',
        {
          preview: <b>…{LONG[2]}</b>,
          text: LONG.map((text) => <p key={text}>{text}</p>),
        },
        { highlight: 'warning' },
      ),
      message('2', 'unknown', girl, { contentType: 'image' }),
      message('3', 'unknown', 'Spoken in the voice chat', { isAudioTranscription: true }),
      message('4', 'somebody', 'From a contact that is not known'),
      message('5', 'mila', ({ id }) => <i>Drawn by the caller ({id})</i>, { contentType: 'mixed' }),
    ],
  },
];

export default function ConversationSection() {
  return (
    <Example title="Two days">
      <Conversation conversation={DAYS} contacts={CONTACTS} testId="talk" />
    </Example>
  );
}
