/** Something that goes on until it is ended. */
export class Subscription {
  #teardown: (() => void) | undefined;

  constructor(teardown?: () => void) {
    this.#teardown = teardown;
  }

  get closed(): boolean {
    return this.#teardown === undefined;
  }

  unsubscribe(): void {
    const teardown = this.#teardown;
    this.#teardown = undefined;
    teardown?.();
  }
}
