import type { ReactNode } from 'react';

export interface ConversationContact {
  id: string;
  name: string;
  pictureUrl?: string;
}

export interface ConversationMessage {
  /** Unique in its day. */
  id: string;
  contactId: string;
  outgoing: boolean;
  contentType: 'text' | 'image' | 'mixed';
  /** A text or the address of an image; a long text with its preview; for "mixed", a function that draws. */
  content?:
    | string
    | { preview?: ReactNode; text?: ReactNode }
    | ((message: ConversationMessage) => ReactNode);
  highlight?: 'warning' | 'error';
  isAudioTranscription?: boolean;
}

export interface ConversationDay {
  date?: string;
  messages: readonly ConversationMessage[];
}

/** Messages of one contact in a row. */
export interface ConversationThread {
  id: string;
  contact?: ConversationContact;
  messages: ConversationMessage[];
  outgoing: boolean;
}

export function toThreads(
  messages: readonly ConversationMessage[],
  contacts: readonly ConversationContact[],
): ConversationThread[] {
  const threads: ConversationThread[] = [];
  let lastContactId: string | undefined;

  for (const message of messages) {
    const lastThread = threads.at(-1);
    if (lastThread && message.contactId === lastContactId) {
      lastThread.messages.push(message);
    } else {
      threads.push({
        id: `${message.contactId}-${threads.length}`,
        contact: contacts.find((contact) => contact.id === message.contactId),
        messages: [message],
        outgoing: message.outgoing,
      });
    }
    lastContactId = message.contactId;
  }
  return threads;
}
