/*
 * Brings two sides together: one calls with connect messages until it is answered, the other
 * judges the caller and answers. The initiator repeats its call at growing intervals and takes the
 * first result for its current attempt. The acceptor holds one decision at a time and makes a new
 * one only for a newer page or when it has none. Both act on the engine through ConnectionHost and
 * close a decided handshake with ready or incompatible. An initiator that is still calling needs
 * stop before another start, because start overwrites the timers without clearing them.
 */
import { BridgeError } from './bridgeError';
import type {
  Announcement,
  BridgeContext,
  ConnectMessage,
  ConnectResultMessage,
  Envelope,
  Message,
} from './envelope';
import type { GenerationSource } from './identity';

/** What a side knows of the other one once they have met. */
export interface PeerInfo {
  readonly session: string;
  readonly side: string;
  readonly version: number;
  readonly context: BridgeContext;
  readonly handles: readonly string[];
  readonly listens: readonly string[];
  /** Known to the accepting side only. */
  readonly generation?: number;
}

/** What a handshake may do with the engine it works for. */
export interface ConnectionHost {
  readonly side: string;
  readonly version: number;
  readonly currentPeer: () => PeerInfo | undefined;
  readonly announcement: () => Announcement;
  readonly send: (message: Message) => void;
  readonly report: (error: Error) => void;
  readonly connecting: () => void;
  readonly ready: (peer: PeerInfo) => void;
  readonly incompatible: (local: number, remote: number) => void;
  readonly failed: () => void;
  readonly reset: (peer: PeerInfo) => void;
}

/** One of the two parts in the handshake. */
export interface ConnectionRole {
  readonly start: () => void;
  readonly stop: () => void;
  readonly receiveConnect: (envelope: Envelope<ConnectMessage>) => void;
  readonly receiveConnectResult: (envelope: Envelope<ConnectResultMessage>) => void;
  readonly peerGone: (session: string) => void;
}

export interface ConnectRetry {
  readonly initialDelayMs: number;
  readonly maxDelayMs: number;
}

interface InitiatorOptions {
  readonly generation: GenerationSource;
  readonly retry: ConnectRetry;
  readonly timeoutMs: number | undefined;
}

function toPeerInfo(session: string, announcement: Announcement): PeerInfo {
  const { side, version, context = {}, handles, listens } = announcement;
  return { session, side, version, context, handles, listens };
}

/**
 * The error's data comes from the other side unchecked. NaN stands for a version that cannot be
 * read from it.
 */
function getRemoteVersion(data: unknown): number {
  const version = (data as { version?: unknown } | null | undefined)?.version;
  return typeof version === 'number' ? version : Number.NaN;
}

/** The side that calls until it is answered: the page. */
export class ConnectionInitiator implements ConnectionRole {
  readonly #host: ConnectionHost;
  readonly #options: InitiatorOptions;
  #generation: number | undefined;
  #attempt = 0;
  #isAwaiting = false;
  #retryTimer: ReturnType<typeof setTimeout> | undefined;
  #timeoutTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(host: ConnectionHost, options: InitiatorOptions) {
    this.#host = host;
    this.#options = options;
  }

  start(): void {
    // Drawn once and kept over later starts, since each draw may raise the count. A 0 is kept as
    // well, because ??= replaces only null and undefined, so the report about it comes once.
    this.#generation ??= this.#drawGeneration();
    // Every start gets its own number, while repeated calls within it share one. After a second
    // start, an answer to attempt 1 no longer matches attempt 2 and is dropped.
    this.#attempt += 1;
    this.#isAwaiting = true;
    this.#host.connecting();
    const { retry, timeoutMs } = this.#options;
    // Without a timeout the calls go on until an answer comes or something stops them.
    if (timeoutMs !== undefined) {
      this.#timeoutTimer = setTimeout(() => {
        this.stop();
        this.#host.failed();
      }, timeoutMs);
    }
    this.#call(retry.initialDelayMs);
  }

  stop(): void {
    this.#isAwaiting = false;
    clearTimeout(this.#retryTimer);
    clearTimeout(this.#timeoutTimer);
  }

  receiveConnect(): void {}

  receiveConnectResult(envelope: Envelope<ConnectResultMessage>): void {
    // Repeated calls can bring several answers; the first one ends the waiting, and the others
    // stop here.
    if (!this.#isAwaiting || envelope.attempt !== this.#attempt) return;
    this.stop();
    if (envelope.ok) this.#host.ready(toPeerInfo(envelope.session, envelope));
    else this.#host.incompatible(this.#host.version, getRemoteVersion(envelope.error.data));
  }

  peerGone(): void {
    this.stop();
  }

  #drawGeneration(): number {
    const generation = this.#options.generation.next();
    if (generation === 0) {
      const reason = 'Page generation is unavailable (no sessionStorage); reloads are not ordered';
      this.#host.report(new Error(reason));
    }
    return generation;
  }

  /**
   * The delay doubles up to the maximum. With 100 ms at first and 500 ms at most, the waits are
   * 100, 200, 400, 500 and then 500 each time. The first delay is not capped.
   */
  #call(delay: number): void {
    const nextDelay = Math.min(delay * 2, this.#options.retry.maxDelayMs);
    // Set before sending, so that an answer that arrives during send finds a timer to clear.
    this.#retryTimer = setTimeout(() => this.#call(nextDelay), delay);
    this.#host.send({
      kind: 'connect',
      attempt: this.#attempt,
      generation: this.#generation ?? 0,
      ...this.#host.announcement(),
    });
  }
}

const REMEMBERED_SESSIONS = 16;

/** The last sessions of a kind; the oldest give way. */
class SessionMemory {
  readonly #sessions = new Set<string>();

  has(session: string): boolean {
    return this.#sessions.has(session);
  }

  add(session: string): void {
    this.#sessions.add(session);
    // A Set keeps the order of insertion, so its first entry is the oldest. Adding a known session
    // again does not renew its place.
    const [oldest] = this.#sessions;
    if (this.#sessions.size > REMEMBERED_SESSIONS && oldest) this.#sessions.delete(oldest);
  }
}

interface Decision {
  readonly session: string;
  readonly generation: number;
  /** Why the page was refused. */
  readonly error?: BridgeError;
}

/** A page without a generation takes over from any other, and any other from it. */
function isNewer(generation: number, current: number): boolean {
  // Equal counts do not win: 3 against 3 gives false, and the page already there stays.
  return generation === 0 || current === 0 || generation > current;
}

/** The side that answers, one page at a time: the host around the page. */
export class ConnectionAcceptor implements ConnectionRole {
  readonly #host: ConnectionHost;
  readonly #retired = new SessionMemory();
  readonly #ignored = new SessionMemory();
  #decision: Decision | undefined;

  constructor(host: ConnectionHost) {
    this.#host = host;
  }

  start(): void {
    this.#host.connecting();
  }

  stop(): void {}

  /**
   * A repeated call from the decided page gets the same verdict again, with its own attempt
   * number, but no second ready or incompatible. Retired sessions are sorted out before
   * generations are compared, because a late call with generation 0 would otherwise win against
   * any page.
   */
  receiveConnect(envelope: Envelope<ConnectMessage>): void {
    const decision = this.#decision;
    if (decision?.session === envelope.session) {
      this.#answer(envelope, decision);
    } else if (this.#retired.has(envelope.session)) {
      // A late call of a page that has been replaced.
    } else if (!decision || isNewer(envelope.generation, decision.generation)) {
      this.#leaveCurrentPage();
      this.#decide(envelope);
    } else {
      this.#ignore(envelope, decision.generation);
    }
  }

  receiveConnectResult(): void {}

  peerGone(session: string): void {
    // A goodbye from some other session must not end the current page.
    if (this.#decision?.session !== session) return;
    this.#retired.add(session);
    this.#decision = undefined;
  }

  #leaveCurrentPage(): void {
    // Held in a local, as peerGone clears the field and the verdict is still needed below.
    const decision = this.#decision;
    if (!decision) return;
    this.peerGone(decision.session);
    const peer = this.#host.currentPeer();
    // A refused page was never reported as ready, so it calls for no reset.
    if (!decision.error && peer) this.#host.reset(peer);
  }

  #decide(envelope: Envelope<ConnectMessage>): void {
    const { session, generation, version } = envelope;
    const error = this.#findMismatch(envelope);
    const decision = { session, generation, ...(error ? { error } : {}) };
    // Refusals are stored too, so further calls from that page are answered from here. Storing
    // comes before answering, and answering before ready, so that whatever the host sends on ready
    // follows the connect_result.
    this.#decision = decision;
    this.#answer(envelope, decision);
    if (error) this.#host.incompatible(this.#host.version, version);
    else this.#host.ready({ ...toPeerInfo(session, envelope), generation });
  }

  #findMismatch({ side, version }: Announcement): BridgeError | undefined {
    const own = this.#host;
    // The versions must be equal and the sides different: two that both call themselves 'web' do
    // not match.
    if (version === own.version && side !== own.side) return undefined;
    return new BridgeError(
      'protocol_mismatch',
      `Expected contract version ${own.version} and a side other than "${own.side}"; got version ${version} from "${side}"`,
      { version: own.version, side: own.side },
    );
  }

  #answer({ session, attempt }: Envelope<ConnectMessage>, { error }: Decision): void {
    const answer = { kind: 'connect_result', to: session, attempt } as const;
    this.#host.send(
      error
        ? { ...answer, ok: false, error: error.toJSON() }
        : { ...answer, ok: true, ...this.#host.announcement() },
    );
  }

  #ignore({ session, generation }: Envelope<ConnectMessage>, current: number): void {
    // An ignored page gets no answer and may go on calling, so each remembered session is reported
    // just once.
    if (this.#ignored.has(session)) return;
    this.#ignored.add(session);
    this.#host.report(
      new Error(
        `Ignored connect with generation ${generation} (current page has ${current}): a delayed message from an older page, or a new WebView attached to an existing bridge. Use one bridge per WebView instance.`,
      ),
    );
  }
}
