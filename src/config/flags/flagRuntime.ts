/*
 * Compiles a decrypted flag document into closures once, so that asking for a flag later only runs
 * them against the context. createRuntime compiles the target groups first, then the trees of the
 * enabled flags, and all of them share one map of groups. Unknown predicates and node types throw
 * while compiling, which rejects the whole document. Unknown groups and values that a test can't
 * handle throw only when a flag is asked, so the asker has to catch that.
 */
import gte from 'semver/functions/gte';
import type { DecisionNode, FlagDocument, PredicateNode, PropNode } from './flagDocument';

export type FlagContextValue = string | number | boolean;
/** What is known about the signed-in account, by name. */
type FlagContext = ReadonlyMap<string, FlagContextValue>;

type Predicate = (context: FlagContext) => boolean;
type Decision = (context: FlagContext) => unknown;

type Groups = ReadonlyMap<string, Predicate>;

/** A flag document as functions. */
export interface FlagRuntime {
  readonly featureFlags: ReadonlyMap<string, Decision>;
  readonly targetGroups: Groups;
}

type Test = (actual: FlagContextValue | undefined, expected: unknown) => boolean;

/** Negative, zero or positive; numbers go by number, texts by text, and the rest has no order. */
function compare(actual: unknown, expected: unknown): number {
  if (typeof actual === 'number' && typeof expected === 'number') return actual - expected;
  // Every order test against NaN is false, so "ES" is neither below nor above 5, and nothing
  // throws.
  if (typeof actual !== 'string' || typeof expected !== 'string') return Number.NaN;
  if (actual === expected) return 0;
  return actual < expected ? -1 : 1;
}

// Where a test makes no sense of the values it throws, and the flag answers its default.
const TESTS: ReadonlyMap<string, Test> = new Map<string, Test>([
  ['eq', (actual, expected) => actual === expected],
  ['ne', (actual, expected) => actual !== expected],
  ['gt', (actual, expected) => compare(actual, expected) > 0],
  ['gte', (actual, expected) => compare(actual, expected) >= 0],
  ['lt', (actual, expected) => compare(actual, expected) < 0],
  ['lte', (actual, expected) => compare(actual, expected) <= 0],
  ['semverGte', (actual, expected) => gte(String(actual), String(expected))],
  ['semverLt', (actual, expected) => !gte(String(actual), String(expected))],
  ['inArray', (actual, expected) => (expected as readonly unknown[]).includes(actual)],
  ['match', (actual, expected) => new RegExp(String(expected)).test(textOf(actual))],
  ['isUndefined', (actual) => actual == null],
]);

function textOf(value: FlagContextValue | undefined): string {
  // Without this, a missing value would be matched as the text "undefined", and a pattern such as
  // "." would hold.
  if (value == null) throw new Error('There is no text to match');
  return String(value);
}

function compileTest({ name, args }: PredicateNode): Predicate {
  const test = TESTS.get(name);
  if (!test) throw new Error(`Unknown predicate: ${name}`);
  const [prop, expected] = args as readonly [PropNode, unknown];
  // The context is read at each call, so properties set after compiling count too.
  return (context) => test(context.get(prop.key), expected);
}

/**
 * Without arguments "and" holds while "or" and "not" don't. With several, "not" holds as soon as
 * one of them fails.
 */
const COMBINATIONS: ReadonlyMap<
  string,
  (predicates: readonly Predicate[], context: FlagContext) => boolean
> = new Map([
  ['and', (predicates, context) => predicates.every((holds) => holds(context))],
  ['or', (predicates, context) => predicates.some((holds) => holds(context))],
  ['not', (predicates, context) => !predicates.every((holds) => holds(context))],
]);

/** A group is looked up when it is asked for: it may stand further down. */
function isInTargetGroup(name: string, groups: Groups): Predicate {
  return (context) => {
    const holds = groups.get(name);
    if (!holds) throw new Error(`Unknown target group: ${name}`);
    return holds(context);
  };
}

function compilePredicate(node: PredicateNode, groups: Groups): Predicate {
  // Comes first because its argument is the name of a group, not a node to compile.
  if (node.name === 'isInTargetGroup') return isInTargetGroup(String(node.args[0]), groups);
  const combine = COMBINATIONS.get(node.name);
  if (!combine) return compileTest(node);
  const args = node.args as readonly PredicateNode[];
  const predicates = args.map((arg) => compilePredicate(arg, groups));
  return (context) => combine(predicates, context);
}

function hashText(text: string): number {
  let hash = 0;
  for (let place = 0; place < text.length; place += 1) {
    // Keeps the hash within 32 signed bits. "ab" gives 97 * 31 + 98 = 3105. Another formula would
    // move accounts to other buckets.
    hash = (Math.imul(hash, 31) + text.charCodeAt(place)) | 0;
  }
  return hash;
}

/** Gives the same value for the same text, and each value as often as its weight says. */
export function split(
  buckets: readonly { readonly weight: number; readonly value: unknown }[],
  text: string,
): unknown {
  const total = buckets.reduce((sum, { weight }) => sum + weight, 0);
  // The hash can be negative, a place can't. With weights 5 and 95, "ab" gets place 3105 % 100 =
  // 5, which is not below 5, so the second bucket takes it.
  const place = Math.abs(hashText(text)) % total;
  let end = 0;
  const found = buckets.find(({ weight }) => {
    end += weight;
    return place < end;
  });
  // Weights that add up to zero make the place NaN, which is below nothing: the last bucket
  // answers. Without buckets the value is undefined.
  return (found ?? buckets.at(-1))?.value;
}

function compileDecision(node: DecisionNode, groups: Groups): Decision {
  switch (node.type) {
    case 'const':
      return () => node.value;
    case 'split':
      // Accounts without the property all hash the text "undefined" and so share one bucket.
      return (context) => split(node.buckets, String(context.get(node.prop)));
    case 'ifThenElse': {
      const holds = compilePredicate(node.condition, groups);
      // Both branches are compiled ahead, so an unknown name fails the document even in a branch
      // that no account takes.
      const whenTrue = compileDecision(node.then, groups);
      const whenFalse = compileDecision(node.else, groups);
      return (context) => (holds(context) ? whenTrue(context) : whenFalse(context));
    }
    default:
      throw new Error('A decision tree holds something else than decisions');
  }
}

/** Fails when the document asks for something that this version of the app does not know. */
export function createRuntime({ featureFlags, targetGroups }: FlagDocument): FlagRuntime {
  const groups = new Map<string, Predicate>();
  for (const { name, enabled, predicate } of targetGroups) {
    // The predicates get the map while it is still being filled. A disabled group is compiled as
    // well, so it can still fail the document, but then holds for nobody.
    const holds = compilePredicate(predicate, groups);
    groups.set(name, enabled ? holds : () => false);
  }
  // Disabled flags are left out before compiling: their trees can't fail the document, and asking
  // for them finds no decision.
  const enabledFlags = featureFlags.filter(({ enabled }) => enabled);
  return {
    targetGroups: groups,
    featureFlags: new Map(
      enabledFlags.map(({ name, decisionTree }) => [name, compileDecision(decisionTree, groups)]),
    ),
  };
}
