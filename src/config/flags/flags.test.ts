/*
 * Runs the flags from an encrypted document to the answer, with a fetch that stays in memory.
 * makeDocument builds a plain document from trees and groups, and install serves it through setup
 * as the flag service would. The client keeps its context, runtime and frozen state in its module,
 * so each test starts from a reset, registers its flags, installs and then unfreezes. The second
 * half tests the document format, the split and the address on their own.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  Experiment,
  Flag,
  register,
  reset,
  resolveUrl,
  setCustomNumberProperty,
  setCustomStringProperty,
  setup,
  unfreeze,
} from './flagClient';
import { compile, decompile } from './flagDocument';
import type { DecisionNode, FlagDocument, PredicateNode } from './flagDocument';
import { split } from './flagRuntime';

const PASSPHRASE = 'secret';
const CONFIG_URL = 'https://flags.test/';

const always = (value: unknown): DecisionNode => ({ type: 'const', value });
const predicate = (name: string, ...args: unknown[]): PredicateNode => ({
  type: 'predicate',
  name,
  args,
});
/**
 * The property node goes first, where the runtime looks for the name to read from the context. A
 * test such as isUndefined takes nothing after it.
 */
const test = (name: string, key: string, ...expected: unknown[]) =>
  predicate(name, { type: 'prop', key }, ...expected);
const decide = (condition: PredicateNode): DecisionNode => ({
  type: 'ifThenElse',
  condition,
  // oxlint-disable-next-line unicorn/no-thenable -- the document calls it so
  then: always('yes'),
  else: always('no'),
});

/**
 * A name that starts with "disabled" makes a flag or group that is switched off.
 */
function makeDocument(
  trees: Readonly<Record<string, DecisionNode>>,
  groups: Readonly<Record<string, PredicateNode>> = {},
): FlagDocument {
  return {
    version: '7',
    featureFlags: Object.entries(trees).map(([name, decisionTree]) => ({
      name,
      enabled: !name.startsWith('disabled'),
      decisionTree,
    })),
    targetGroups: Object.entries(groups).map(([name, node]) => ({
      name,
      enabled: !name.startsWith('disabled'),
      predicate: node,
    })),
  };
}

/**
 * Leaves the freeze option at its default, so the flags keep answering their defaults until the
 * test calls unfreeze.
 */
function install(document: FlagDocument, configurationFetchedHandler?: () => void) {
  return setup('an-app', {
    configUrl: CONFIG_URL,
    passphrase: PASSPHRASE,
    fetch: async () => Response.json(compile(document, PASSPHRASE)),
    ...(configurationFetchedHandler && { configurationFetchedHandler }),
  });
}

beforeEach(reset);

describe('flags', () => {
  it('answer their defaults until the context is known, then what the document says', async () => {
    const flags = {
      known: new Flag(false),
      missing: new Flag(true),
      disabledOne: new Flag(false),
      variant: new Experiment('a', ['a', 'b']),
      strange: new Experiment<string>('a', ['a', 'b']),
      free: new Experiment<string>('a'),
    };
    // Never handed to register, so it has no name to be found by.
    const unregistered = new Flag(false);
    const answers = () => [
      flags.known.isEnabled(),
      flags.missing.isEnabled(),
      flags.disabledOne.isEnabled(),
      flags.variant.getValue(),
      flags.strange.getValue(),
      flags.free.getValue(),
      unregistered.isEnabled(),
    ];
    const defaults = [false, true, false, 'a', 'a', 'a', false];
    register(flags);
    await install(
      makeDocument({
        known: always(true),
        disabledOne: always(true),
        variant: always('b'),
        strange: always('c'),
        free: always('c'),
      }),
    );
    // The runtime is in place by now; only the freeze holds the answers back.
    expect(answers()).toEqual(defaults);
    unfreeze();
    // The document doesn't mention "missing" and the disabled flag is dropped, so both keep their
    // defaults. "c" is not among the options of "strange", which falls back to "a", while "free"
    // lists no options and takes it.
    expect(answers()).toEqual([true, true, false, 'b', 'a', 'c', false]);
  });

  it('keep what they answered when a newer document can’t be had or understood', async () => {
    const flags = { known: new Flag(false) };
    register(flags);
    await install(makeDocument({ known: always(true) }));
    unfreeze();

    const handler = vi.fn();
    // Fails while the runtime is being created, before the new one replaces the old.
    const broken = install(makeDocument({ known: decide(predicate('isFullMoon')) }), handler);
    await expect(broken).rejects.toThrow('Unknown predicate: isFullMoon');
    const refused = setup('an-app', {
      configUrl: CONFIG_URL,
      passphrase: PASSPHRASE,
      // Refused for its status, before the body is read.
      fetch: async () => new Response('', { status: 503, statusText: 'Unavailable' }),
      configurationFetchedHandler: handler,
    });
    await expect(refused).rejects.toThrow(
      'Failed to fetch config from https://flags.test/feature-flags/an-app/flags.dcl: 503 Unavailable',
    );
    // The handler is called last in setup, so a failure on the way never reaches it.
    expect(handler).not.toHaveBeenCalled();
    expect(flags.known.isEnabled()).toBe(true);
  });

  // The age is the number 400, so the text "400" is not equal to it. Versions go by their parts:
  // 182.42.0 is above 182.9.0 because 42 is more than 9. The pattern "^e" misses "ES" because case
  // counts, and "ES" has no order against the number 5.
  it.each([
    [test('eq', 'country', 'ES'), 'yes'],
    [test('eq', 'age', '400'), 'no'],
    [test('eq', 'missing', 'ES'), 'no'],
    [test('ne', 'missing', 'ES'), 'yes'],
    [test('gt', 'age', 400), 'no'],
    [test('gte', 'age', 400), 'yes'],
    [test('lt', 'country', 'FR'), 'yes'],
    [test('lte', 'country', 5), 'no'],
    [test('semverGte', 'version', '182.9.0'), 'yes'],
    [test('semverLt', 'version', '182.42.1'), 'yes'],
    [test('inArray', 'country', ['DE', 'ES']), 'yes'],
    [test('match', 'country', '^e'), 'no'],
    [test('isUndefined', 'missing'), 'yes'],
    [predicate('and'), 'yes'],
    [predicate('or'), 'no'],
    [predicate('or', test('eq', 'age', 1), test('eq', 'age', 400)), 'yes'],
    [predicate('and', test('eq', 'age', 1), test('eq', 'age', 400)), 'no'],
    [predicate('not', test('eq', 'age', 1)), 'yes'],
    [predicate('isInTargetGroup', 'grown'), 'yes'],
    [predicate('isInTargetGroup', 'disabledGroup'), 'no'],
    // What can't be decided never stops the app.
    [test('semverLt', 'country', '182.0.0'), 'default'],
    [test('match', 'missing', '.'), 'default'],
    [predicate('isInTargetGroup', 'nobody'), 'default'],
  ])('decide by the context: %j', async (condition, expected) => {
    // Without options any text passes, so "default" can only mean that deciding threw, not that
    // the condition was false.
    const flags = { choice: new Experiment<string>('default') };
    register(flags);
    setCustomStringProperty('country', 'ES');
    setCustomStringProperty('version', '182.42.0');
    setCustomNumberProperty('age', 400);
    // "grown" refers to a group that stands after it, which works because groups are looked up
    // when asked for.
    const groups = {
      grown: predicate('isInTargetGroup', 'old'),
      old: test('gt', 'age', 18),
      disabledGroup: test('gt', 'age', 18),
    };
    await install(makeDocument({ choice: decide(condition) }, groups));
    unfreeze();
    expect(flags.choice.getValue()).toBe(expected);
  });
});

describe('the flag document', () => {
  it('comes back from what the service hands out, where only its version can be read', () => {
    // Covers null, an empty text, a fraction, and characters that take several bytes in UTF-8.
    const document = makeDocument({ a: always(null), b: always(['', 1.5, 'ñ €']) });
    const served = compile(document, PASSPHRASE);
    expect(served.version).toBe('7');
    // The word stands in the document only as the type of a node, a value, so it has to be
    // encrypted. Keys would still be readable.
    expect(JSON.stringify(served)).not.toContain('const');
    expect(decompile(served, PASSPHRASE)).toEqual(document);
    expect(() => decompile(served, 'another')).toThrow();
  });

  it('reads values that others have encrypted', () => {
    const read = (value: string) =>
      decompile(
        { featureFlags: { type: '$encryptedValue', value, valueType: 'string' }, targetGroups: [] },
        PASSPHRASE,
      ).featureFlags;
    // A fixed text instead of one from encryptText: a round trip alone would still pass if both
    // directions changed together.
    expect(read('U2FsdGVkX19nR6BPVYCcbc2qHd4jVzi8EEdUIBc+OmXOdPRR+okKhHtLPbVACJ8l')).toBe(
      'it is “on”',
    );
    expect(read('')).toBe('');
  });

  it('gives each part of the accounts its value, and an account always the same', () => {
    const buckets = [
      { weight: 50, value: 'first' },
      { weight: 50, value: 'second' },
    ];
    // The hash of a single character is its code.
    expect(split(buckets, '1')).toBe('first');
    // "2" has code 50, the first place beyond the first bucket; "1" has 49 and is the last one
    // inside.
    expect(split(buckets, '2')).toBe('second');
    // This is the text hashed for an account that lacks the property.
    expect(split(buckets, 'undefined')).toBe(split(buckets, 'undefined'));
    // With a total of zero no bucket matches, and the last one answers.
    expect(
      split(
        buckets.map((bucket) => ({ ...bucket, weight: 0 })),
        '1',
      ),
    ).toBe('second');
  });

  it.each([
    [{ configUrl: 'https://flags.test' }, ''],
    [{ configUrl: 'https://flags.test/', queryParams: {} }, ''],
    [{ configUrl: 'https://flags.test', queryParams: { t: '1', v: 'a b' } }, '?t=1&v=a+b'],
  ])('has its address: %j', (options, query) => {
    // A closing slash in the setting must not be doubled, and an empty query must leave no "?"
    // behind.
    expect(resolveUrl('an-app', options)).toBe(
      `https://flags.test/feature-flags/an-app/flags.dcl${query}`,
    );
  });
});
