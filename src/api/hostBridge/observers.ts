import type { PeerInfo } from './handshake';

export interface BridgeObserver {
  readonly onReady?: (peer: PeerInfo) => void;
  readonly onIncompatible?: (local: number, remote: number) => void;
  readonly onFailed?: (reason: 'timeout' | 'disconnected') => void;
  /** The other side went away, and another may come. */
  readonly onReset?: (peer: PeerInfo) => void;
  readonly onError?: (error: unknown) => void;
}

/** Who is told of the bridge's changes and problems. One that fails keeps nobody else from it. */
export class Observers {
  readonly #observers = new Set<BridgeObserver>();

  add(observer: BridgeObserver): void {
    this.#observers.add(observer);
  }

  remove(observer: BridgeObserver): void {
    this.#observers.delete(observer);
  }

  clear(): void {
    this.#observers.clear();
  }

  notify(tell: (observer: BridgeObserver) => void): void {
    for (const observer of Array.from(this.#observers)) {
      try {
        tell(observer);
      } catch {
        // The others are still to be told.
      }
    }
  }

  report(error: unknown): void {
    this.notify((observer) => observer.onError?.(error));
  }
}
