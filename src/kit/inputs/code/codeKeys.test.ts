/*
 * Checks what pressSlotKey does with a key in a row of slots, in two tables. The first holds keys
 * that it handles, with the slots and the focus it must return; the second holds keys that it must
 * leave alone by returning undefined, so that the caller lets the browser act.
 */
import { describe, expect, it } from 'vitest';
import { pressSlotKey, type SlotKey } from './codeKeys';
import type { CodeFormat } from './codeSlots';

const DIGITS: CodeFormat = { type: 'numeric', fragments: 4, charactersByInput: 1 };
const TRIPLES: CodeFormat = { type: 'alphanumeric', fragments: 2, charactersByInput: 3 };

/**
 * A caret at both ends at once is what an empty or a one-character slot reports; rows that need
 * something else override it.
 */
const caret = { hasModifier: false, isCaretAtStart: true, isCaretAtEnd: true };
const press = (key: string, changes: Partial<SlotKey> = {}): SlotKey => ({
  ...caret,
  key,
  ...changes,
});

describe('pressSlotKey', () => {
  // A refused letter still has a result, with slots and focus unchanged, since undefined would let
  // the browser type it. In slots of 3, 'x' over 'abc' leaves 1 character, so the focus stays at
  // 0, while '7' over a full digit slot moves it on to 1.
  it.each<[string, SlotKey, string[], number, CodeFormat, [string[], number]]>([
    ['moves left', press('ArrowLeft'), ['1', '2', '', ''], 1, DIGITS, [['1', '2', '', ''], 0]],
    ['moves right', press('ArrowRight'), ['1', '2', '', ''], 1, DIGITS, [['1', '2', '', ''], 2]],
    ['jumps to the end', press('End'), ['1', '', '', ''], 0, DIGITS, [['1', '', '', ''], 3]],
    ['deletes the last character', press('Backspace'), ['abc', ''], 0, TRIPLES, [['ab', ''], 0]],
    [
      'empties the slot before',
      press('Backspace'),
      ['1', '2', '', ''],
      2,
      DIGITS,
      [['1', '', '', ''], 1],
    ],
    [
      'stays in the first slot',
      press('Backspace'),
      ['', '2', '', ''],
      0,
      DIGITS,
      [['', '2', '', ''], 0],
    ],
    ['empties the whole slot', press('Delete'), ['abc', 'd'], 0, TRIPLES, [['', 'd'], 0]],
    ['types over a full slot', press('7'), ['1', '2', '', ''], 0, DIGITS, [['7', '2', '', ''], 1]],
    [
      'types over the last slot',
      press('7'),
      ['1', '2', '3', '4'],
      3,
      DIGITS,
      [['1', '2', '3', '7'], 3],
    ],
    ['stays in a longer slot', press('x'), ['abc', ''], 0, TRIPLES, [['x', ''], 0]],
    ['refuses a letter', press('x'), ['1', '2', '', ''], 0, DIGITS, [['1', '2', '', ''], 0]],
  ])('%s', (_name, pressed, slots, index, format, [expectedSlots, focus]) => {
    expect(pressSlotKey(pressed, slots, index, format)).toEqual({ slots: expectedSlots, focus });
  });

  // A character for a short slot belongs here because there is still room for the browser to type
  // it.
  it.each<[string, SlotKey, string[], number, CodeFormat]>([
    ['an arrow at the edge', press('ArrowLeft'), ['1', '2', '', ''], 0, DIGITS],
    [
      'an arrow within the text',
      press('ArrowLeft', { isCaretAtStart: false }),
      ['', 'abc'],
      1,
      TRIPLES,
    ],
    ['a shortcut', press('v', { hasModifier: true }), ['1', '2', '', ''], 0, DIGITS],
    ['Tab', press('Tab'), ['1', '2', '', ''], 0, DIGITS],
    ['a character for a short slot', press('5'), ['', '', '', ''], 0, DIGITS],
  ])('leaves %s to the browser', (_name, pressed, slots, index, format) => {
    expect(pressSlotKey(pressed, slots, index, format)).toBeUndefined();
  });
});
