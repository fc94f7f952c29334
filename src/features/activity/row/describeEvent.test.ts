/*
 * Checks describeEvent against a table of example events, each with the row expected of it, and
 * checks separately that an unreadable message is reported without its text.
 */
import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { EVENT_TYPE } from '~/config/codes/events';
import { installReporter } from '~/platform/report';
import { readCase, TIMELINE_CASES } from '~sandbox/timeline/timelineCases';
import { describeEvent } from './describeEvent';

/**
 * False, zero, null, empty texts and empty lists count as absent on both sides, so an example
 * names only what its row shows.
 */
const isThere = (value: unknown): boolean =>
  Boolean(value) && !(Array.isArray(value) && value.length === 0);

it.each(TIMELINE_CASES.map((example) => [example.name, example] as const))('%s', (_, example) => {
  const row = describeEvent(readCase(example));
  const shown = Object.entries(row).filter(([, value]) => isThere(value));
  const expected = Object.entries(example.row).filter(([, value]) => isThere(value));
  expect(Object.fromEntries(shown)).toEqual(Object.fromEntries(expected));
});

it('reports a text message that it cannot read once, and without what was written', () => {
  const reportError = vi.fn();
  installReporter({ reportError, addBreadcrumb: vi.fn() });
  const described = readCase({
    name: '',
    event: { type: EVENT_TYPE.Sms, subtype: EVENT_TYPE.SmsIncoming, text: 'Secret' },
    row: { icon: createElement('i') },
  });

  expect(describeEvent(described).bubble).toBeUndefined();
  // The same event object must be described twice, since reports are remembered by object and a
  // copy would be reported again.
  describeEvent(described);
  expect(reportError).toHaveBeenCalledOnce();
  expect(reportError).toHaveBeenCalledWith(new Error('Unreadable text message'), {
    extra: { key: 'e1', type: EVENT_TYPE.SmsIncoming },
  });
});
