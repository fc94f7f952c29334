/*
 * Checks which options an event gets, and in what order, by comparing the labels from
 * getEventMoreActionsOptions. Each row of the table gives a name, the fields of the event, the
 * conditions that differ from the defaults, and the expected labels.
 */
import { expect, it } from 'vitest';
import { EVENT_TYPE } from '~/config/codes/events';
import { EventRecord } from '~/state/activity/timeline/eventRecord';
import { type EventConditions, getEventMoreActionsOptions } from './eventOptions';

/**
 * The starting point for each row. Rules for videos are on here, so a row must switch them off to
 * see that option disappear.
 */
const NOTHING: EventConditions = {
  isVisited: false,
  hasInsights: false,
  canAlwaysAllow: false,
  hasYoutubeRules: true,
};
/**
 * Shared by the website rows. The last option is what differs: details while they are closed, the
 * visit once they are open.
 */
const WEB_RULES = ['Allow', 'Alert me', 'Block', 'Ignore'];
const PANIC = ['View details', 'See details', 'View trusted contacts'];

// An empty list of labels is a real expectation: the event has no type in the table, or all its
// options were ruled out.
it.each<[string, Partial<EventRecord>, Partial<EventConditions>, string[]]>([
  ['a website', { type: EVENT_TYPE.Web }, {}, [...WEB_RULES, 'View details']],
  [
    'a website whose details are open',
    { type: EVENT_TYPE.Web },
    { isVisited: true },
    [...WEB_RULES, 'Visit site'],
  ],
  ['a website inside an app', { type: EVENT_TYPE.Web, packageName: 'a' }, {}, ['View details']],
  ['an app', { type: EVENT_TYPE.App }, {}, ['Allow', 'Block']],
  [
    'an app on a phone that can do all',
    { type: EVENT_TYPE.App },
    { canAlwaysAllow: true, hasInsights: true },
    ['Always allowed', 'Allow', 'Block', 'Insights'],
  ],
  ['a video', { type: EVENT_TYPE.Youtube }, {}, ['View details', 'Manage rules']],
  [
    'a video whose details are open, without rules for videos',
    { type: EVENT_TYPE.Youtube },
    { isVisited: true, hasYoutubeRules: false },
    [],
  ],
  [
    'a missed call',
    { type: EVENT_TYPE.CallsMissed },
    {},
    ['Always allow calls', 'Always block calls'],
  ],
  ['an alarm that is over', { type: EVENT_TYPE.Panic }, {}, PANIC],
  ['an alarm', { type: EVENT_TYPE.Panic, panicMode: true }, {}, [...PANIC, 'Turn off panic mode']],
  ['a conversation', { type: EVENT_TYPE.VoiceAlert }, {}, ['View conversation']],
  ['a search', { type: EVENT_TYPE.Search }, {}, []],
  [
    'a search with an alert',
    { type: EVENT_TYPE.Search, searchAlertKey: 'k' },
    {},
    ['View details'],
  ],
  ['a place', { type: EVENT_TYPE.Location }, {}, []],
])('offers what can be done about %s', (_name, event, conditions, labels) => {
  const options = getEventMoreActionsOptions(EventRecord.create(event), {
    ...NOTHING,
    ...conditions,
  });
  // Compares whole arrays, so an extra, missing or reordered option fails the row.
  expect(options.map(({ label }) => label)).toEqual(labels);
});
