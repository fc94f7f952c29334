import { SEARCH_ENGINE } from '~/config/codes/events';
import { tryParseJson } from '~/config/text/texts';
import { reportError } from '~/platform/report';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';

/** What was said, written or searched for. */
export interface ContentBubble {
  readonly text: string;
  readonly icon?: 'search' | 'voice';
  /** How many more there are. */
  readonly others?: number;
}

const reported = new WeakSet<EventRecord>();

/** Once for each event, however often its row is drawn, and never with what a child wrote. */
function reportUnreadableMessage(event: EventRecord): void {
  if (reported.has(event)) return;
  reported.add(event);
  const { key, type } = event;
  reportError(new Error('Unreadable text message'), { extra: { key, type } });
}

export function getTextBubble({ text }: EventRecord): ContentBubble | undefined {
  return text ? { text } : undefined;
}

/** The service sends a text message as JSON. */
export function getMessageBubble(event: EventRecord): ContentBubble | undefined {
  if (!event.text) return undefined;
  const content = tryParseJson(event.text, () => reportUnreadableMessage(event)) as
    | { readonly message?: unknown }
    | null
    | undefined;
  const message = content?.message;
  return typeof message === 'string' && message ? { text: message } : undefined;
}

export function getSearchBubble(event: EventRecord): ContentBubble | undefined {
  const bubble = getTextBubble(event);
  return bubble && event.searchEngine === SEARCH_ENGINE.Youtube
    ? { ...bubble, icon: 'search' }
    : bubble;
}

/** The newest of the messages that caused an alert. */
export function getThreatBubble({ threatMessages }: EventRecord): ContentBubble | undefined {
  const text = threatMessages?.at(-1);
  if (!text) return undefined;
  const others = (threatMessages?.length ?? 1) - 1;
  return others > 0 ? { text, others } : { text };
}

export function getVoiceBubble(event: EventRecord): ContentBubble | undefined {
  const bubble = getThreatBubble(event);
  return bubble && { ...bubble, icon: 'voice' };
}
