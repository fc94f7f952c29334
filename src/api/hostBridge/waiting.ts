import type { BridgeError } from './bridgeError';

export interface WaitOptions {
  readonly signal?: AbortSignal;
  readonly timeoutMs?: number;
}

interface GiveUp {
  readonly aborted: () => BridgeError;
  readonly timedOut: (timeoutMs: number) => BridgeError;
  /** Called after the waiter was told. */
  readonly onGiveUp?: () => void;
}

/** Somebody who waits for a result, until it comes, time is over or they change their mind. */
export class Waiting<Result> {
  readonly promise: Promise<Result>;
  readonly #signal: AbortSignal | undefined;
  readonly #onSettled: (waiting: Waiting<Result>) => void;
  #resolve: (result: Result) => void = () => {};
  #reject: (error: BridgeError) => void = () => {};
  #timer: ReturnType<typeof setTimeout> | undefined;
  #onAbort = (): void => {};
  #isSettled = false;

  constructor(
    { signal, timeoutMs }: WaitOptions,
    giveUp: GiveUp,
    onSettled: (waiting: Waiting<Result>) => void,
  ) {
    this.#signal = signal;
    this.#onSettled = onSettled;
    this.promise = new Promise((resolve, reject) => {
      this.#resolve = resolve;
      this.#reject = reject;
    });
    if (signal?.aborted) {
      this.reject(giveUp.aborted());
      return;
    }
    const leave = (error: BridgeError): void => {
      if (this.reject(error)) giveUp.onGiveUp?.();
    };
    this.#onAbort = () => leave(giveUp.aborted());
    signal?.addEventListener('abort', this.#onAbort);
    if (timeoutMs !== undefined) {
      this.#timer = setTimeout(() => leave(giveUp.timedOut(timeoutMs)), timeoutMs);
    }
  }

  get isSettled(): boolean {
    return this.#isSettled;
  }

  /** Gives false when it was settled before. */
  resolve(result: Result): boolean {
    return this.#settle(() => this.#resolve(result));
  }

  reject(error: BridgeError): boolean {
    return this.#settle(() => this.#reject(error));
  }

  #settle(finish: () => void): boolean {
    if (this.#isSettled) return false;
    this.#isSettled = true;
    clearTimeout(this.#timer);
    this.#signal?.removeEventListener('abort', this.#onAbort);
    this.#onSettled(this);
    finish();
    return true;
  }
}
