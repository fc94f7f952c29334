/*
 * Checks the conditions, error handling and log of decision trees, on small trees about a day's
 * minutes and limit. A node runs its condition, then the way it chose, and logs or catches only
 * around that, which fixes the order seen here. The console is mocked for the log and restored
 * after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { createDecisionNode, isNonZero, isZero, whereAll } from './decisionTree';

interface Day {
  readonly minutes?: number;
  readonly limit: number;
}

afterEach(() => void vi.restoreAllMocks());

it('a condition over fields needs each of them, and a missing one is not zero', () => {
  const day: Day = { limit: 0 };
  expect(whereAll<Day>({})(day)).toBe(true);
  expect(whereAll<Day>({ limit: isZero, minutes: isNonZero })(day)).toBe(true);
  expect(whereAll<Day>({ limit: isZero, minutes: isZero })(day)).toBe(false);
  // The key is present, so the field is asked for, but there is no test to pass, and that counts
  // as failing.
  expect(whereAll<Day>({ minutes: undefined })(day)).toBe(false);
});

it('an error goes to the nearest node that minds it, or to the caller', () => {
  const fail = () => {
    throw new Error('no rules');
  };
  const leaf = createDecisionNode<Day, string>({ cond: () => true, yes: fail, no: () => 'no' });
  // Kept as a plain node, so that the same tree can be built without an `error` handler and then
  // with one.
  const root = { cond: () => true, yes: leaf, no: () => 'no' };
  expect(() => createDecisionNode<Day, string>(root)({ limit: 1 })).toThrow('no rules');
  const minding = createDecisionNode<Day, string>({
    ...root,
    error: (error, { limit }) => `${(error as Error).message} ${limit}`,
  });
  expect(minding({ limit: 1 })).toBe('no rules 1');
});

it('tells the way that it took, the innermost node first', () => {
  const groups = vi.spyOn(console, 'groupCollapsed').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'table').mockImplementation(() => {});
  const inner = createDecisionNode<Day, string>({
    meta: { name: 'has time left' },
    cond: ({ minutes = 0, limit }) => minutes < limit,
    yes: () => 'active',
    no: () => 'locked',
  });
  const tree = createDecisionNode<Day, string>({ cond: () => true, yes: inner, no: () => '' });
  expect(tree({ minutes: 30, limit: 20 })).toBe('locked');
  expect(groups).not.toHaveBeenCalled();
  // Options given to the call are handed down in place of each node's own, so the inner node logs
  // too. It logs first because the outer one waits for its result; 30 < 20 fails, hence "NOT
  // FULFILLED".
  tree({ minutes: 30, limit: 20 }, { log: true });
  expect(groups.mock.calls).toEqual([
    ['@decision  NOT FULFILLED has time left'],
    ['@decision  FULFILLED UNKNOWN'],
  ]);
});
