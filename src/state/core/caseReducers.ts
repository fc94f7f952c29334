/** Short forms of what most reducers do. A state that would not change stays the same object. */
export function caseReducersOf<State extends object>() {
  function merge(state: State, patch: Partial<State>): State {
    const fields = Object.keys(patch) as (keyof State)[];
    const isChange = fields.some((field) => !Object.is(state[field], patch[field]));
    return isChange ? { ...state, ...patch } : state;
  }

  return {
    /** Sets fields to fixed values. */
    assign: (patch: Partial<State>) => (state: State) => merge(state, patch),
    /** Puts the action's payload into a field, and fixed values into others. */
    keepIn:
      <Field extends keyof State>(field: Field, patch: Partial<State> = {}) =>
      (state: State, { payload }: { payload: State[Field] }) =>
        merge(state, { ...patch, [field]: payload }),
  };
}
