import { expect, it } from 'vitest';
import { createAppStore } from '~/state/core/createAppStore';
import { readNewest } from './readingThunks';

it.each([
  ['earlier', 'later'],
  ['later', 'earlier'],
] as const)('what was asked for last stays when the %s answer comes first', async (...order) => {
  const { dispatch } = createAppStore();
  let shown = '';
  const read = (name: string) => {
    let answer = () => {};
    const ask = () =>
      new Promise<() => void>((resolve) => (answer = () => resolve(() => void (shown = name))));
    const reading = dispatch(readNewest('places', ask));
    return () => {
      answer();
      return reading;
    };
  };
  const answers = { earlier: read('earlier'), later: read('later') };
  for (const name of order) await answers[name]();
  expect(shown).toBe('later');
});
