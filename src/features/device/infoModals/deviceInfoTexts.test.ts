/*
 * Checks the texts for 'schoolHours' under three pause settings.
 */
import { expect, it } from 'vitest';
import { getDeviceInfoTexts } from './deviceInfoTexts';

const facts = {
  deviceName: 'School device',
  daysSinceLastSeen: 0,
  isProfilePaused: false,
  isPausedAroundTheClock: false,
  schoolStartTime: '8:00 AM',
  schoolEndTime: '2:00 PM',
};
/**
 * The hours come from the facts above, so a change there has to be made here too.
 */
const GENERAL = /^During school hours \(8:00 AM - 2:00 PM\), school can pause/;

it.each([
  ['no pause', {}, 'School hours', [GENERAL]],
  [
    'a pause that waits for the end of school',
    { isProfilePaused: true },
    'School device',
    [/isn't paused because it's in school hours/, /automatically paused at 2:00 PM/],
  ],
  [
    'a pause that holds at school too',
    { isProfilePaused: true, isPausedAroundTheClock: true },
    'School device',
    [GENERAL],
  ],
])('tells of school hours with %s', (_name, change, title, paragraphs) => {
  // toEqual also compares the array lengths, so a surplus or missing paragraph fails even if the
  // others match.
  expect(getDeviceInfoTexts('schoolHours', { ...facts, ...change })).toEqual({
    title,
    paragraphs: paragraphs.map((text) => expect.stringMatching(text)),
  });
});
