import type { ConversationMessage } from '~/kit/conversation/conversationThreads';
import type { AlertMessageRecord, MessageAlertRecord } from '~/state/alerts/messageAlertRecord';

type Content = ConversationMessage['content'];

/** Shorter ones are shown as they are. */
const LONG_TEXT = 180;

/** The messages that the alert is about; others may have been flagged for another one. */
export function getMessageHighlight(
  { inappropriate, threatAlertUid }: AlertMessageRecord,
  alert: Pick<MessageAlertRecord, 'threatAlertUid'>,
): 'warning' | undefined {
  return inappropriate && threatAlertUid === alert.threatAlertUid ? 'warning' : undefined;
}

function drawContent(
  messages: readonly AlertMessageRecord[],
  isFlagged: (message: AlertMessageRecord) => boolean,
): Content {
  const text = messages[0]?.text ?? '';
  if (messages.length === 1 && text.length < LONG_TEXT) return text;
  const flagged = messages.find(isFlagged);
  return {
    preview: flagged ? <strong>...{flagged.text}</strong> : text,
    text: messages.map((message, index) => (
      <p key={index}>{isFlagged(message) ? <strong>{message.text}</strong> : message.text}</p>
    )),
  };
}

/** What one side wrote in a row. */
function toRuns(messages: readonly AlertMessageRecord[]): AlertMessageRecord[][] {
  const runs: AlertMessageRecord[][] = [];
  for (const message of messages) {
    const run = runs.at(-1);
    if (run?.[0]?.isOutbound === message.isOutbound) run.push(message);
    else runs.push([message]);
  }
  return runs;
}

/** A talk with a chatbot: people write in pieces and it answers at length, so each turn is one bubble. */
export function toChatbotMessages(
  alert: Pick<MessageAlertRecord, 'threatAlertUid' | 'messages'>,
  getContactId: (message: AlertMessageRecord) => string,
): readonly ConversationMessage[] {
  const isFlagged = (message: AlertMessageRecord) => Boolean(getMessageHighlight(message, alert));
  return toRuns(alert.messages).flatMap((run, position) => {
    const last = run.at(-1);
    if (!last) return [];
    return {
      id: last.conversationMessageId || `${last.threatAlertUid}-${position}`,
      contactId: getContactId(last),
      outgoing: last.isOutbound,
      contentType: 'text',
      content: drawContent(run, isFlagged),
      highlight: run.some(isFlagged) ? 'warning' : undefined,
    };
  });
}
