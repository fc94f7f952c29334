/*
 * Checks the event tagging and the handler for unhandled rejections against stubbed globals, with
 * `reportError` mocked.
 */
import { expect, it, vi } from 'vitest';
import { reportError } from '~/platform/report';
import { captureUnhandledErrors, tagEventCreationStacks } from './instrumentation';

vi.mock('~/platform/report');

interface Tagged {
  creationStack?: string;
}

it('lets every event remember where it was made, and leaves foreign details alone', () => {
  // As `window` is `globalThis` here, the proxies replace the very classes that the test uses
  // below. `document` needs `createEvent`, because it is bound as soon as tagging starts.
  vi.stubGlobal('window', globalThis);
  vi.stubGlobal('Event', Event);
  vi.stubGlobal('CustomEvent', CustomEvent);
  vi.stubGlobal('document', { createEvent: () => new CustomEvent('') });
  tagEventCreationStacks();

  const make = (type: string, detail?: unknown) =>
    new CustomEvent<unknown>(type, detail === undefined ? {} : { detail });
  expect((new Event('plain') as Tagged).creationStack).toContain('instrumentation.test');
  expect(make('x', { a: 1 }).detail).toEqual({ a: 1, stack: expect.any(String) });
  expect(make('x', 'text').detail).toBe('text');
  // A Map is not plain data: spreading it into a new object would lose its entries, so the same
  // object must come back.
  const owned = new Map();
  expect(make('x', owned).detail).toBe(owned);

  const message = make('zor-adozez:message', { a: 1 });
  expect(message.detail).toEqual({ a: 1 });
  expect((message as Tagged).creationStack).toBeTruthy();

  // Fails if the proxy does not hand on `newTarget`, as the result would then be a plain
  // CustomEvent.
  class OwnEvent extends CustomEvent<unknown> {}
  const own = new OwnEvent('own');
  expect([own instanceof OwnEvent, own instanceof Event]).toEqual([true, true]);
});

it('reports promises that nobody looked after', () => {
  const target = {
    addEventListener: vi.fn(),
    onunhandledrejection: vi.fn<(event: object) => void>(),
  };
  // A plain object takes the handler, so the test can call it directly.
  vi.stubGlobal('window', target);
  captureUnhandledErrors();
  const reason = new Error('lost');
  target.onunhandledrejection({ reason });
  target.onunhandledrejection({});
  expect(vi.mocked(reportError).mock.calls).toEqual([
    [reason],
    [new Error('Custom non-error promise rejection')],
  ]);
});
