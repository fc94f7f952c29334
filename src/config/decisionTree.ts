interface EvaluationOptions {
  /** Writes to the console which way each node went, the innermost first. */
  readonly log: boolean;
}

type Evaluator<Context extends object, Result> = (
  context: Context,
  options?: EvaluationOptions,
) => Result;

export interface DecisionNode<Context extends object, Result> {
  /** For the log only. */
  readonly meta?: { readonly name: string; readonly description?: string };
  readonly cond: (context: Context) => boolean;
  /** Gives the result, or asks the next node. */
  readonly yes: Evaluator<Context, Result>;
  readonly no: Evaluator<Context, Result>;
  /** What to do when anything of this node throws, and no node below it minds. */
  readonly error?: (error: unknown, context: Context) => Result;
}

/* oxlint-disable no-console */
function logDecision<Context extends object>(
  meta: DecisionNode<Context, unknown>['meta'],
  isFulfilled: boolean,
  result: unknown,
  context: Context,
): void {
  const outcome = isFulfilled ? 'FULFILLED' : 'NOT FULFILLED';
  console.groupCollapsed(`@decision  ${outcome} ${meta?.name ?? 'UNKNOWN'}`);
  console.log(meta?.description ?? 'UNKNOWN');
  if (isFulfilled) {
    console.log('Result:');
    console.table(result);
  }
  console.log('Context:');
  console.table(context);
  console.groupEnd();
}
/* oxlint-enable no-console */

/** A question with two ways on. Trees are made of nodes whose ways are nodes again. */
export function createDecisionNode<Context extends object, Result>(
  node: DecisionNode<Context, Result>,
  options: EvaluationOptions = { log: false },
): Evaluator<Context, Result> {
  return (context, runOptions = options) => {
    try {
      const isFulfilled = node.cond(context);
      const result = (isFulfilled ? node.yes : node.no)(context, runOptions);
      if (runOptions.log) logDecision(node.meta, isFulfilled, result, context);
      return result;
    } catch (error) {
      if (!node.error) throw error;
      return node.error(error, context);
    }
  };
}

export type Way<Context extends object, Result extends string> =
  | Result
  | Evaluator<Context, Result>;

/** Gives the builder of a tree whose results are names, which then stand for themselves. */
export function createDecider<Context extends object, Result extends string>() {
  const toEvaluator = (way: Way<Context, Result>): Evaluator<Context, Result> =>
    typeof way === 'string' ? () => way : way;

  return function decide(
    name: string,
    cond: (context: Context) => boolean,
    yes: Way<Context, Result>,
    no: Way<Context, Result>,
  ): Evaluator<Context, Result> {
    return createDecisionNode({ meta: { name }, cond, yes: toEvaluator(yes), no: toEvaluator(no) });
  };
}

type FieldTests<Context extends object> = {
  readonly [Field in keyof Context]?: (value: Context[Field], context: Context) => boolean;
};

/** A condition that holds when each of the named fields passes its test. */
export function whereAll<Context extends object>(tests: FieldTests<Context>) {
  const fields = Object.keys(tests) as (keyof Context)[];
  return (context: Context): boolean =>
    fields.every((field) => tests[field]?.(context[field], context) ?? false);
}

export function isZero(value: unknown): boolean {
  return value === 0;
}

/** What is missing isn't zero. */
export function isNonZero(value: unknown): boolean {
  return !isZero(value);
}
