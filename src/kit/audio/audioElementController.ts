export type AudioStatus = 'idle' | 'loading' | 'playing' | 'paused' | 'error';

export interface AudioOptions {
  preload?: 'none' | 'metadata' | 'auto';
  crossOrigin?: 'anonymous' | 'use-credentials';
}

const orNull = (value: number): number | null => (Number.isNaN(value) ? null : value);

/** Owns one audio element and says, through `subscribe` and `getStatus`, what it is doing. */
export class AudioElementController {
  readonly #audio = new Audio();
  readonly #listeners = new Set<() => void>();
  #status: AudioStatus = 'idle';

  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  readonly getStatus = (): AudioStatus => this.#status;

  /** Loads an address; the returned function pauses it and stops listening. */
  load(url: string, { preload = 'metadata', crossOrigin }: AudioOptions): () => void {
    const audio = this.#audio;
    const listening = new AbortController();
    const listen = (events: readonly string[], handle: () => void) => {
      for (const event of events) {
        audio.addEventListener(event, handle, { signal: listening.signal });
      }
    };

    // Browsers also report "stalled" while there is still enough to play on.
    const showWaiting = () => {
      if (audio.readyState < audio.HAVE_FUTURE_DATA) this.#setStatus('loading');
    };
    const showReady = () => {
      if (audio.paused) this.#setStatus('paused');
    };
    const rewind = (status: AudioStatus) => {
      audio.currentTime = 0;
      this.#setStatus(status);
    };

    listen(['loadstart'], () => this.#setStatus('loading'));
    listen(['waiting', 'stalled'], showWaiting);
    listen(['canplaythrough'], showReady);
    // Phones stop after the metadata and load the rest only once the parent presses play.
    listen(['suspend'], () => {
      if (audio.readyState >= audio.HAVE_METADATA || preload === 'none') showReady();
    });
    listen(['playing'], () => this.#setStatus('playing'));
    // The end of the file also pauses it, just before "ended".
    listen(['pause'], () => {
      if (!audio.ended) this.#setStatus('paused');
    });
    listen(['ended'], () => rewind('paused'));
    listen(['error'], () => rewind('error'));

    audio.preload = preload;
    audio.volume = 1;
    audio.crossOrigin = crossOrigin ?? null;
    this.#setStatus('loading');
    audio.src = url;
    audio.load();

    return () => {
      listening.abort();
      audio.pause();
    };
  }

  /** Starts at once, or as soon as enough has been loaded: the element waits by itself. */
  play(): void {
    this.#audio.play().catch((error: unknown) => {
      const wasInterrupted = error instanceof DOMException && error.name === 'AbortError';
      if (!wasInterrupted) this.#setStatus('error');
    });
  }

  pause(): void {
    this.#audio.pause();
  }

  getDuration(): number | null {
    return orNull(this.#audio.duration);
  }

  getCurrentTime(): number | null {
    return orNull(this.#audio.currentTime);
  }

  #setStatus(status: AudioStatus): void {
    if (status === this.#status) return;
    this.#status = status;
    for (const listener of this.#listeners) listener();
  }
}
