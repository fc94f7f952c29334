/** A clock that can be moved on without waiting. */
export function createMovedDate(RealDate: DateConstructor, getOffset: () => number) {
  return class MovedDate extends RealDate {
    constructor(...parts: [] | ConstructorParameters<typeof Date>) {
      if (parts.length === 0) super(MovedDate.now());
      else super(...parts);
    }

    static override now(): number {
      return RealDate.now() + getOffset();
    }

    /** Under the clock of a browser test, `new MovedDate()` gives a plain date. */
    static override [Symbol.hasInstance](value: unknown): boolean {
      return value instanceof RealDate;
    }
  };
}
