import { expect, test } from 'vitest';
import { getReadingTime } from './readingTime';

test('two lines get more time than a word, in dense scripts too', () => {
  expect(getReadingTime('Saved')).toBe(4000);
  expect(
    getReadingTime('Die Regeln ließen sich nicht speichern. Versuche es gleich noch einmal.'),
  ).toBeGreaterThan(5500);
  expect(
    getReadingTime('ルールを保存できませんでした。しばらくしてからお試しください。'),
  ).toBeGreaterThan(5500);
});
