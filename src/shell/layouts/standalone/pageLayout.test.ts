/*
 * Checks the two pure steps behind a page's frame: merging the configuration entries for one
 * screen size, and sorting the children into slots. Nothing is rendered, since both work on plain
 * objects and React elements.
 */
import { createElement } from 'react';
import { describe, expect, it } from 'vitest';
import { ScreenSize } from '~/shell/screen/screenSize';
import { mergeConfigurationForScreenSize } from './pageLayoutConfiguration';
import { sortIntoSlots } from './pageLayoutSlots';

describe('the configuration of a page', () => {
  // The last entry names no size, so the merge leaves it out: `disableScroll` is in none of the
  // results below.
  const configuration = [
    { screenSize: ScreenSize.TabletOrDesktop, columns: 2, mainInsideCard: true },
    { screenSize: ScreenSize.MobileOrTablet, hideHeader: true },
    { screenSize: ScreenSize.Tablet, columns: 1 },
    { disableScroll: true },
  ] as const;

  // A tablet is covered by the first three entries, and `columns: 1` of the third replaces the 2
  // of the first.
  it.each([
    ['desktop', { columns: 2, mainInsideCard: true }],
    ['tablet', { columns: 1, mainInsideCard: true, hideHeader: true }],
    ['mobile', { hideHeader: true }],
  ] as const)('holds for a %s what covers it, the later entries first', (size, expected) => {
    expect(mergeConfigurationForScreenSize(configuration, size)).toEqual(expected);
  });
});

describe('the places of a page', () => {
  const slot = (props: object) => createElement('div', props);
  // A slot may hold one node or a list. `Children.toArray` puts ".$" before explicit keys, so
  // "first" is expected as ".$first".
  const keysOf = (nodes: unknown) =>
    [nodes].flat().map((node) => (node as { key?: string } | undefined)?.key);

  it('go to the first child that asks for them, the rest is the content', () => {
    // "second" ends up nowhere, as its place is taken. "field" has a placeholder that names no
    // slot, and stays in the main content.
    const slots = sortIntoSlots([
      slot({ key: 'first', placeholder: 'before-card' }),
      slot({ key: 'second', placeholder: 'before-card' }),
      slot({ key: 'aside', side: 'right' }),
      slot({ key: 'field', placeholder: 'Name of your child' }),
      null,
      slot({ key: 'main', side: 'main' }),
    ]);
    expect(keysOf(slots.beforeCard)).toEqual(['.$first']);
    expect(keysOf(slots.right)).toEqual(['.$aside']);
    expect(keysOf(slots.main)).toEqual(['.$field', '.$main']);
  });
});
