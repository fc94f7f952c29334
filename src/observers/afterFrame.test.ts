/*
 * Drives the queue by hand. The frame stub stores its callback, the idle stub runs at once, and
 * one fake page holds both the listeners and the hidden flag.
 */
import { expect, it, vi } from 'vitest';
import { afterFrame } from './afterFrame';

it('runs tasks in order once a frame is there, and at once when the page is left', () => {
  const page = Object.assign(new EventTarget(), { hidden: false });
  const frames: (() => void)[] = [];
  vi.stubGlobal('document', page);
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => frames.push(run));
  vi.stubGlobal('requestIdleCallback', (run: () => void) => run());
  const done: string[] = [];
  const add = (name: string) => afterFrame(() => done.push(name));

  add('first');
  add('second');
  expect(done).toEqual([]);
  // One frame serves both tasks, since only a push onto an empty queue schedules a run.
  frames.shift()?.();
  expect(done).toEqual(['first', 'second']);

  add('last');
  // The frame for `last` never fires here, so only the hidden page can flush it.
  page.hidden = true;
  page.dispatchEvent(new Event('visibilitychange'));
  expect(done).toEqual(['first', 'second', 'last']);
  vi.unstubAllGlobals();
});
