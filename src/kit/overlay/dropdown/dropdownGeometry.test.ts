/*
 * Checks the pure geometry of the dropdown with plain numbers, without a DOM. The first table
 * covers the choice of side, the second the left edge of the list and its limits at the window's
 * edges.
 */
import { describe, expect, it } from 'vitest';
import { choosePlacement, listLeft, roomAround } from './dropdownGeometry';

const WINDOW = { width: 400, height: 800 };

/**
 * Stands in for a measured trigger 48 pixels high, with just the edges the functions read.
 */
function triggerAt(left: number, top: number, width = 100) {
  return { left, top, width, right: left + width, bottom: top + 48 };
}

describe('choosePlacement', () => {
  it.each([
    { why: 'fits below', top: 100, height: 300, current: 'bottom', expected: 'bottom' },
    { why: 'no room below', top: 652, height: 300, current: 'bottom', expected: 'top' },
    { why: 'no room above', top: 100, height: 300, current: 'top', expected: 'bottom' },
    { why: 'fits on both sides', top: 380, height: 300, current: 'top', expected: 'top' },
    { why: 'fits nowhere, more above', top: 500, height: 790, current: 'bottom', expected: 'top' },
    { why: 'fits nowhere, more below', top: 200, height: 790, current: 'top', expected: 'bottom' },
  ] as const)('$why: $expected', ({ top, height, current, expected }) => {
    // Gap and margin take 16 pixels from each side. A trigger at 652 ends at 700, leaving 636
    // above and 84 below, so a list of 300 goes to the top.
    const room = roomAround(triggerAt(0, top), WINDOW.height);
    const chosen = choosePlacement(current, height, room);
    expect(chosen).toBe(expected);
    // Asked again from the new side, it stays: the list never swings between the two.
    expect(choosePlacement(chosen, height, room)).toBe(chosen);
  });
});

describe('listLeft', () => {
  it.each([
    { orientation: 'left', left: 200, width: 150, expected: 150 },
    { orientation: 'right', left: 200, width: 150, expected: 200 },
    { orientation: 'center', left: 200, width: 150, expected: 175 },
    { orientation: 'center', left: 200, width: 60, expected: 220 },
    { orientation: 'not-set', left: 100, width: 150, expected: 200 },
    { orientation: 'left', left: 16, width: 240, expected: 8 },
    { orientation: 'right', left: 290, width: 240, expected: 152 },
    { orientation: 'right', left: 0, width: 500, expected: 8 },
  ] as const)(
    '$orientation of a trigger at $left, $width wide: $expected',
    ({ orientation, left, width, expected }) => {
      // At 290 a list 240 wide would pass the right edge, so it moves to 400 - 240 - 8 = 152. One
      // 500 wide fits nowhere and starts at the margin, 8.
      expect(listLeft(triggerAt(left, 0), width, orientation, WINDOW.width)).toBe(expected);
    },
  );
});
