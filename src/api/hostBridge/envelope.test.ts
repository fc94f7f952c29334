/*
 * Checks which texts EnvelopeCodec.decode lets through. Each case turns a message into JSON,
 * decodes it and expects either an equal message or undefined, so one table covers sound messages
 * and broken ones.
 */
import { expect, test } from 'vitest';
import { EnvelopeCodec } from './envelope';

const BASE = { channel: 'zor-adozez', wire: 1, session: 's' };
/**
 * Sound as it stands, so a case that spreads it and expects a refusal fails for the one field it
 * changes or adds.
 */
const CONNECT = {
  ...BASE,
  kind: 'connect',
  attempt: 1,
  generation: 0,
  side: 'web',
  version: 1,
  handles: [],
  listens: ['a'],
};

/**
 * Wraps a text in that many arrays: nest(2) gives [['end']]. Needs a whole number from 0 up, or
 * the recursion never meets its end.
 */
function nest(levels: number): unknown {
  return levels === 0 ? 'end' : [nest(levels - 1)];
}

test.each([
  ['a call to whoever listens', CONNECT, true],
  ['a context that nests 15 deep', { ...CONNECT, context: { a: nest(15) } }, true],
  ['a context that nests 16 deep', { ...CONNECT, context: { a: nest(16) } }, false],
  ['a context with a null', { ...CONNECT, context: { a: [null] } }, false],
  ['a list of handlers with a number', { ...CONNECT, handles: [1] }, false],
  ['a request', { ...BASE, kind: 'request', to: 't', id: 1, type: 'a' }, true],
  ['a request to nobody', { ...BASE, kind: 'request', id: 1, type: 'a' }, false],
  [
    'a request with a text for its id',
    { ...BASE, kind: 'request', to: 't', id: '1', type: 'a' },
    false,
  ],
  [
    'a refusal',
    { ...BASE, kind: 'response', to: 't', id: 1, ok: false, error: { code: 'a', message: 'b' } },
    true,
  ],
  [
    'a refusal without a message',
    { ...BASE, kind: 'response', to: 't', id: 1, ok: false, error: { code: 'a' } },
    false,
  ],
  [
    'an answer that says neither yes nor no',
    { ...BASE, kind: 'connect_result', to: 't', attempt: 1 },
    false,
  ],
  ['another wire version', { ...CONNECT, wire: 2 }, false],
  ['a kind that only objects know', { ...BASE, kind: 'constructor', to: 't' }, false],
  ['a list', [], false],
  ['nothing', null, false],
])('%s', (_, message, isSound) => {
  const decoded = EnvelopeCodec.decode(JSON.stringify(message));

  // Compared by content, since decode gives a newly parsed object and not the one from the table.
  expect(decoded).toEqual(isSound ? message : undefined);
});

test('text that is no JSON is dropped', () => {
  expect(EnvelopeCodec.decode('hello')).toBeUndefined();
});
