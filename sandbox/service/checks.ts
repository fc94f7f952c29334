/*
 * Builds the rules for request bodies out of small functions that can be nested: a check takes a
 * value and its path and returns the problems it found, where an empty list means that the value
 * fits. Wrapping checks hand a longer path to the one inside, so a nested problem reads like
 * children[2].name. Checks never throw for a wrong value; checkedBody gathers the whole list and
 * then throws one RefusedBody, and refuseField throws the same error for a single field.
 */
import { bodyOf, type Call } from './http';

type Problem = readonly [path: string, reason: string];

/** Says what is wrong with a value that stands at a place in a body. */
export type Check = (value: unknown, path: string) => readonly Problem[];

/** The answer to a body that the service doesn't take, with a reason for each field. */
export class RefusedBody extends Error {
  readonly reasons: Readonly<Record<string, string[]>>;

  constructor(problems: readonly Problem[]) {
    super(problems.map((problem) => problem.join(': ')).join('; '));
    // Two problems at the same path leave only the later reason here, while the message above
    // keeps both.
    this.reasons = Object.fromEntries(problems.map(([path, reason]) => [path, [reason]]));
  }
}

export function check(isRight: (value: unknown) => boolean, reason: string): Check {
  // A missing value reads 'required' whatever the check is, so the given reason is only for values
  // that are there.
  return (value, path) =>
    isRight(value) ? [] : [[path, value === undefined ? 'required' : reason]];
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export const anything: Check = () => [];
export const flag = check((value) => typeof value === 'boolean', 'is not true or false');
export const text = check((value) => typeof value === 'string', 'is no text');
export const filledText = check(
  (value) => typeof value === 'string' && value.trim() !== '',
  'required',
);
export const email = check(
  (value) => typeof value === 'string' && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(value),
  'is no e-mail address',
);
/**
 * Number.isFinite converts nothing, so the text "5" is refused just like NaN and Infinity.
 */
export const number = check((value) => Number.isFinite(value), 'is no number');

export function within(least: number, most: number): Check {
  return check(
    (value) => Number.isFinite(value) && Number(value) >= least && Number(value) <= most,
    `is no number from ${least} to ${most}`,
  );
}

export function between(least: number, most: number): Check {
  const isRight = (value: unknown) => Number.isInteger(value) && Number(value) >= least;
  return check(
    (value) => isRight(value) && Number(value) <= most,
    `is no whole number from ${least} to ${most}`,
  );
}

export function matching(pattern: RegExp, example: string): Check {
  // Pass a pattern without the g or y flag: with one, test() would remember lastIndex from call to
  // call.
  return check(
    (value) => typeof value === 'string' && pattern.test(value),
    `is not written as in "${example}"`,
  );
}

export function oneOf(...known: readonly unknown[]): Check {
  return check((value) => known.includes(value), `is none of ${known.map(String).join(', ')}`);
}

export function optional(inner: Check): Check {
  // Null still goes to the inner check, so a field that may be absent or null needs both wrappers.
  return (value, path) => (value === undefined ? [] : inner(value, path));
}

export function nullable(inner: Check): Check {
  return (value, path) => (value === null ? [] : inner(value, path));
}

export function listOf(inner: Check): Check {
  return (value, path) =>
    Array.isArray(value)
      ? value.flatMap((entry, index) => inner(entry, `${path}[${index}]`))
      : [[path, value === undefined ? 'required' : 'is no list']];
}

export function tableOf(inner: Check): Check {
  return (value, path) =>
    isObject(value)
      ? Object.entries(value).flatMap(([key, entry]) => inner(entry, `${path}.${key}`))
      : [[path, value === undefined ? 'required' : 'is no object']];
}

/** Names every field that a body may hold. One that the service doesn't know is a mistake. */
export function shape<Body>(fields: { readonly [Field in keyof Body]-?: Check }): Check {
  const checks = new Map<string, Check>(Object.entries(fields));
  return (value, path) => {
    if (!isObject(value)) return [[path, value === undefined ? 'required' : 'is no object']];
    // The body itself has the empty path, so a field at the top is called "name" and not ".name".
    const at = (name: string) => (path ? `${path}.${name}` : name);
    const unknown = Object.keys(value).filter((name) => !checks.has(name));
    // Walks the known fields and not the sent ones: a missing field reaches its check as undefined
    // and is reported, unless that check lets undefined pass, as optional and anything do.
    return [
      ...[...checks].flatMap(([name, inner]) => inner(value[name], at(name))),
      ...unknown.map((name): Problem => [at(name), 'unknown field']),
    ];
  };
}

/** For bodies that change only what they name. */
export function partial<Body>(fields: { readonly [Field in keyof Body]-?: Check }): Check {
  // Only the top level becomes optional; a nested shape that is sent must still be whole.
  const entries = Object.entries<Check>(fields).map(([name, inner]) => [name, optional(inner)]);
  return shape(Object.fromEntries(entries) as Record<string, Check>);
}

/** The body of a call, once it is what the service takes. */
export function checkedBody<Body>(call: Call, isRight: Check): Body {
  // The caller must name a Body that fits the check, since the compiler doesn't compare the two.
  const body = bodyOf<Body>(call);
  const problems = isRight(body, '');
  if (problems.length > 0) throw new RefusedBody(problems);
  return body;
}

export function refuseField(field: string, reason: string): never {
  throw new RefusedBody([[field, reason]]);
}
