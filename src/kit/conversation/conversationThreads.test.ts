/*
 * Checks how `toThreads` groups messages, numbers the threads and finds their contacts.
 */
import { expect, test } from 'vitest';
import { toThreads, type ConversationMessage } from './conversationThreads';

/**
 * The id doubles as the content, and messages are incoming unless told otherwise.
 */
const message = (id: string, contactId: string, outgoing = false): ConversationMessage => ({
  id,
  contactId,
  outgoing,
  contentType: 'text',
  content: id,
});

test('messages in a row from one contact make a thread, known or not', () => {
  const anna = { id: 'A', name: 'Anna' };
  const threads = toThreads(
    [
      message('1', 'A', true),
      message('2', 'A'),
      message('3', 'B'),
      message('4', 'B'),
      message('5', 'A'),
    ],
    [anna],
  );

  // Message 2 is incoming yet joins the outgoing thread of message 1. Contact A returns after B
  // and gets a new thread, "A-2".
  expect(
    threads.map(({ id, contact, outgoing, messages }) => [
      id,
      contact,
      outgoing,
      messages.map((entry) => entry.id).join(),
    ]),
  ).toEqual([
    ['A-0', anna, true, '1,2'],
    ['B-1', undefined, false, '3,4'],
    ['A-2', anna, false, '5'],
  ]);
});
