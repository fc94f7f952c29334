/*
 * Tracks requests in both directions. An outgoing request is made by create, then waits in the
 * queue or goes straight to send, and ends when its Waiting settles, which takes it out of both
 * maps. An incoming request runs through its handler, and the outcome goes back through the
 * respond callback unless the request was cancelled meanwhile. The two registries share no state;
 * an id ties an answer or a cancel to its request.
 */
import { BridgeError } from './bridgeError';
import type { Message, Outcome, RequestMessage, ResponseMessage } from './envelope';
import type { PeerInfo } from './handshake';
import { Waiting, type WaitOptions } from './waiting';

interface PendingRequest {
  readonly id: number;
  readonly type: string;
  readonly payload: unknown;
  readonly waiting: Waiting<unknown>;
}

interface SentRequest extends PendingRequest {
  readonly peerSession: string;
}

/** This side's requests: those that wait for a connection, and those that wait for an answer. */
export class OutgoingRequests {
  readonly #send: (message: Message) => void;
  readonly #transmit: (message: Message) => boolean;
  readonly #queued = new Map<number, PendingRequest>();
  readonly #sent = new Map<number, SentRequest>();
  #lastId = 0;

  constructor(send: (message: Message) => void, transmit: (message: Message) => boolean) {
    this.#send = send;
    this.#transmit = transmit;
  }

  /**
   * Neither queues nor sends: the caller passes the result to enqueue or send. Ids count up from 1
   * and are not reused within this object.
   */
  create(type: string, payload: unknown, options: WaitOptions): PendingRequest {
    this.#lastId += 1;
    const id = this.#lastId;
    const fail = (code: string, end: string): BridgeError =>
      new BridgeError(code, `Request "${type}" ${end}`, undefined, type);
    // Carries the session from the settle callback to onGiveUp. The callback must run first and
    // read it before it deletes the entry from #sent. For a request that never went out it stays
    // undefined, and no cancel is sent.
    let peerSession: string | undefined;

    const waiting = new Waiting<unknown>(
      options,
      {
        aborted: () => fail('aborted', 'was aborted'),
        timedOut: (timeoutMs) => fail('timeout', `got no response within ${timeoutMs} ms`),
        onGiveUp: () => {
          if (peerSession) this.#send({ kind: 'cancel', to: peerSession, id });
        },
      },
      () => {
        peerSession = this.#sent.get(id)?.peerSession;
        this.#queued.delete(id);
        this.#sent.delete(id);
      },
    );
    return { id, type, payload, waiting };
  }

  enqueue(request: PendingRequest): void {
    if (!request.waiting.isSettled) this.#queued.set(request.id, request);
  }

  sendQueued(peer: PeerInfo): void {
    // Copied because send deletes from this map. The requests go out in the order in which they
    // were queued.
    for (const request of Array.from(this.#queued.values())) this.send(request, peer);
  }

  send(request: PendingRequest, peer: PeerInfo): void {
    const { id, type, payload, waiting } = request;
    this.#queued.delete(id);
    // It may have timed out or been aborted while it was queued.
    if (waiting.isSettled) return;
    // Relies on the list that the peer announced when the two met, so a type missing there fails
    // at once without a message.
    if (!peer.handles.includes(type)) {
      const message = `The other side has no handler for "${type}"`;
      waiting.reject(new BridgeError('unsupported', message, undefined, type));
    } else if (this.#transmit({ kind: 'request', to: peer.session, id, type, payload })) {
      // Entered only after it went out, so that a failed transmission leaves nothing to answer or
      // cancel.
      this.#sent.set(id, { ...request, peerSession: peer.session });
    } else {
      const message = `Sending request "${type}" failed`;
      waiting.reject(new BridgeError('transport_error', message, undefined, type));
    }
  }

  settle(response: ResponseMessage): void {
    const request = this.#sent.get(response.id);
    // An answer to a request that has timed out, was aborted or is already answered finds no entry
    // and is dropped.
    if (!request) return;
    if (response.ok) request.waiting.resolve(response.payload);
    else {
      const error = BridgeError.fromJSON(response.error);
      request.waiting.reject(error.withRequestType(request.type));
    }
  }

  rejectQueued(error: BridgeError): void {
    this.#rejectAll(this.#queued, error);
  }

  rejectSent(error: BridgeError): void {
    this.#rejectAll(this.#sent, error);
  }

  #rejectAll(requests: ReadonlyMap<number, PendingRequest>, error: BridgeError): void {
    // Copied, since each rejection takes its request out of the map.
    for (const { type, waiting } of Array.from(requests.values())) {
      waiting.reject(error.withRequestType(type));
    }
  }
}

export interface RequestContext {
  /** Fires when the other side no longer wants the answer. */
  readonly signal: AbortSignal;
  readonly peer: PeerInfo;
  /** Fails the request with a code that the other side understands. */
  readonly fail: (code: string, message?: string, data?: unknown) => never;
}

export type RequestHandler = (payload: unknown, context: RequestContext) => unknown;

interface RunningRequest {
  readonly controller: AbortController;
  isCancelled: boolean;
}

/** The other side's requests: who answers them, and which are being answered. */
export class HandlerRegistry {
  readonly #handlers = new Map<string, RequestHandler>();
  readonly #running = new Map<number, RunningRequest>();
  readonly #respond: (request: RequestMessage, peer: PeerInfo, outcome: Outcome) => void;
  readonly #report: (failure: unknown) => void;

  constructor(
    respond: (request: RequestMessage, peer: PeerInfo, outcome: Outcome) => void,
    report: (failure: unknown) => void,
  ) {
    this.#respond = respond;
    this.#report = report;
  }

  get types(): readonly string[] {
    return [...this.#handlers.keys()];
  }

  has(type: string): boolean {
    return this.#handlers.has(type);
  }

  set(type: string, handler: RequestHandler): void {
    this.#handlers.set(type, handler);
  }

  remove(type: string, handler: RequestHandler): void {
    // Removes only the same function, so a late removal of an old handler does not take away the
    // one that replaced it.
    if (this.#handlers.get(type) === handler) this.#handlers.delete(type);
  }

  async run(request: RequestMessage, peer: PeerInfo): Promise<void> {
    const { id, type, payload } = request;
    const handler = this.#handlers.get(type);
    // Senders go by the list from the handshake, so a request can still arrive for a handler
    // removed since.
    if (!handler) {
      const error = new BridgeError('unsupported', `No handler for "${type}"`).toJSON();
      this.#respond(request, peer, { ok: false, error });
      return;
    }
    const running: RunningRequest = { controller: new AbortController(), isCancelled: false };
    this.#running.set(id, running);
    const outcome = await this.#getOutcome(handler, payload, {
      signal: running.controller.signal,
      peer,
      // Works by throwing through the handler into #getOutcome. A handler that catches the error
      // itself undoes the failure.
      fail(code, message, data) {
        throw new BridgeError(code, message, data);
      },
    });
    // cancel or abortAll has already removed the entry, and the other side expects no answer.
    if (running.isCancelled) return;
    // Another request may have come in under the same id during the run; the entry is then that
    // one's and has to stay.
    if (this.#running.get(id) === running) this.#running.delete(id);
    // A BridgeError counts as an intended answer. Other failures are reported on this side as well
    // as sent.
    if (!outcome.ok && !BridgeError.is(outcome.failure)) this.#report(outcome.failure);
    this.#respond(
      request,
      peer,
      outcome.ok ? outcome : { ok: false, error: BridgeError.from(outcome.failure).toJSON() },
    );
  }

  cancel(id: number): void {
    const running = this.#running.get(id);
    if (!running) return;
    this.#running.delete(id);
    // Marked before the abort, because abort listeners run at once. The signal only asks the
    // handler to stop; if it finishes anyway, run discards its outcome.
    running.isCancelled = true;
    running.controller.abort();
  }

  abortAll(): void {
    const all = [...this.#running.values()];
    this.#running.clear();
    // First all marks, so that nothing a handler does on its signal leads to an answer.
    for (const running of all) running.isCancelled = true;
    for (const { controller } of all) controller.abort();
  }

  async #getOutcome(
    handler: RequestHandler,
    payload: unknown,
    context: RequestContext,
  ): Promise<{ ok: true; payload: unknown } | { ok: false; failure: unknown }> {
    try {
      // The await belongs inside the try: it catches rejected promises as well as direct throws,
      // so run always gets an outcome.
      return { ok: true, payload: await handler(payload, context) };
    } catch (failure) {
      return { ok: false, failure };
    }
  }
}
