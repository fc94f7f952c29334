/*
 * Checks which spellings of a path lead to a bundled drawing, and that unknown ones give undefined
 * instead of throwing.
 */
import { expect, it } from 'vitest';
import { findIllustration } from './lazyIllustrations';

it.each([
  'illustrations/rocket.svg',
  '/illustrations/rocket.svg',
  'https://app.test/lazy/illustrations/rocket.svg',
  '/lazy//illustrations/rocket__pt_BR.png',
  '/illustrations/rocket__zh-Hans.png',
])('%s leads to the one drawing', (source) => {
  expect(findIllustration(source)).toMatch(/\/rocket[^/]*\.svg/);
});

it('nothing else is found', () => {
  // The folder is part of the key: "rocket.svg" alone would be looked up as "../rocket.svg".
  expect(['', 'illustrations/none.svg', 'rocket.svg'].map(findIllustration)).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
