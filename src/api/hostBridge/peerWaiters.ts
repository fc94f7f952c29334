/*
 * Hands out promises for the next connection and settles all open ones together, with a peer or
 * with an error.
 */
import { BridgeError } from './bridgeError';
import type { PeerInfo } from './handshake';
import { Waiting, type WaitOptions } from './waiting';

/** Callers who wait until the other side is there. */
export class PeerWaiters {
  readonly #waiters = new Set<Waiting<PeerInfo>>();

  wait(options: WaitOptions): Promise<PeerInfo> {
    const waiter = new Waiting<PeerInfo>(
      options,
      {
        aborted: () => new BridgeError('aborted', 'Waiting for the connection was aborted'),
        timedOut: (timeoutMs) => new BridgeError('timeout', `No connection within ${timeoutMs} ms`),
      },
      (settled) => this.#waiters.delete(settled),
    );
    // The set holds open waiters only, so one that is already settled never enters it.
    if (!waiter.isSettled) this.#waiters.add(waiter);
    return waiter.promise;
  }

  resolveAll(peer: PeerInfo): void {
    // A Set allows deletion during its iteration, so waiters may remove themselves here.
    for (const waiter of this.#waiters) waiter.resolve(peer);
  }

  rejectAll(error: BridgeError): void {
    for (const waiter of this.#waiters) waiter.reject(error);
  }
}
