import type { Action, Reducer, UnknownAction } from 'redux';

/** Gives the next state: a new object, or the same one when nothing changed. */
type CaseReducer<State, Handled extends Action> = (state: State, action: Handled) => State;

interface ActionCreator<Handled extends Action> {
  (...args: never[]): Handled;
  readonly type: string;
}

interface ReducerBuilder<State> {
  readonly addCase: <Handled extends Action>(
    creator: ActionCreator<Handled>,
    reduce: CaseReducer<State, Handled>,
  ) => ReducerBuilder<State>;
  /** After the case of the action's own type. */
  readonly addMatcher: <Handled extends Action>(
    matches: (action: Action) => action is Handled,
    reduce: CaseReducer<State, Handled>,
  ) => ReducerBuilder<State>;
}

type AnyCase<State> = CaseReducer<State, never>;

/**
 * A reducer made of one small function for each action. State is readonly and every case gives it
 * anew, so the drafts of the toolkit's own `createReducer` would only weigh on the first screen.
 */
export function createReducer<State>(
  defaultState: State | (() => State),
  build: (builder: ReducerBuilder<State>) => void,
): Reducer<State> {
  const cases = new Map<string, AnyCase<State>>();
  const matchers: (readonly [(action: Action) => boolean, AnyCase<State>])[] = [];
  const builder: ReducerBuilder<State> = {
    addCase: ({ type }, reduce) => {
      cases.set(type, reduce);
      return builder;
    },
    addMatcher: (matches, reduce) => {
      matchers.push([matches, reduce]);
      return builder;
    },
  };
  build(builder);

  const createDefault = (): State =>
    typeof defaultState === 'function' ? (defaultState as () => State)() : defaultState;

  return (state = createDefault(), action: UnknownAction) => {
    const reduceCase = cases.get(action.type);
    const next = reduceCase ? reduceCase(state, action as never) : state;
    return matchers.reduce(
      (result, [matches, reduce]) => (matches(action) ? reduce(result, action as never) : result),
      next,
    );
  };
}
