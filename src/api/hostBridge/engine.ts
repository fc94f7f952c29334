/*
 * Runs one side of a two-way bridge over a text transport: requests with answers, one-way events
 * and the connection they depend on. The role made in the constructor does the handshake and
 * steers the state through callbacks. Until a peer is there, requests and a limited number of
 * events are queued, and becoming ready sends them. Incoming text is decoded, checked by session
 * and passed on by kind. Handlers and listeners belong before start, since the other side learns
 * of them in the announcement.
 */
import { BridgeError } from './bridgeError';
import {
  type Announcement,
  type BridgeContext,
  CONTRACT_VERSION,
  type Envelope,
  EnvelopeCodec,
  type Message,
} from './envelope';
import {
  ConnectionAcceptor,
  type ConnectionHost,
  ConnectionInitiator,
  type ConnectionRole,
  type ConnectRetry,
  type PeerInfo,
} from './handshake';
import {
  CryptoIdGenerator,
  type GenerationSource,
  type IdGenerator,
  SessionStorageGeneration,
} from './identity';
import { type EventListener, EventQueue, ListenerRegistry } from './listeners';
import { type BridgeObserver, Observers } from './observers';
import { PeerWaiters } from './peerWaiters';
import { HandlerRegistry, OutgoingRequests, type RequestHandler } from './requests';
import { Subscription } from './subscription';
import type { BridgeTransport } from './transports';
import type { WaitOptions } from './waiting';

export interface BridgeOptions {
  readonly transport: BridgeTransport;
  /** Who calls, and who is called. */
  readonly connection: 'connect' | 'accept';
  readonly version?: number;
  readonly context?: BridgeContext;
  readonly idGenerator?: IdGenerator;
  /** How many events are kept for the first connection. */
  readonly eventQueueLimit?: number;
  readonly observer?: BridgeObserver;
  /**
   * From here on, the options matter just to the side that connects.
   */
  readonly generation?: GenerationSource;
  readonly connectRetry?: ConnectRetry;
  /** Without it, the calling side never gives up. */
  readonly connectTimeoutMs?: number;
}

/**
 * A 'failed' bridge can be started again, and an accepting side may still leave 'incompatible'
 * when another caller fits. 'disposed' is final.
 */
type BridgeState = 'idle' | 'connecting' | 'ready' | 'incompatible' | 'failed' | 'disposed';

const DEFAULT_RETRY: ConnectRetry = { initialDelayMs: 100, maxDelayMs: 1_000 };
const DEFAULT_QUEUE_LIMIT = 50;

/**
 * Shared by all bridges; request adds its type to a copy and leaves these as they are.
 */
const INCOMPATIBLE = new BridgeError('protocol_mismatch', 'The other side is incompatible');
const NOT_CONNECTED = new BridgeError('not_connected', 'The bridge could not connect');
const DISPOSED = new BridgeError('disposed', 'The bridge is disposed');

/** One of two sides that ask each other for things and tell each other of events. */
export class BridgeService {
  readonly #side: string;
  readonly #options: BridgeOptions;
  readonly #session: string;
  readonly #role: ConnectionRole;
  readonly #handlers: HandlerRegistry;
  readonly #listeners = new ListenerRegistry();
  readonly #requests: OutgoingRequests;
  readonly #events: EventQueue;
  readonly #waiters = new PeerWaiters();
  readonly #observers = new Observers();
  readonly #subscriptions = new Set<Subscription>();
  readonly #unheardEvents = new Set<string>();
  #state: BridgeState = 'idle';
  #peer: PeerInfo | undefined;
  #transport: Subscription | undefined;
  /**
   * Stays true after a peer has gone, and so ends the queueing of events for good.
   */
  #connectedOnce = false;
  #announced = false;

  constructor(side: string, options: BridgeOptions) {
    this.#side = side;
    this.#options = options;
    this.#session = (options.idGenerator ?? new CryptoIdGenerator()).next();
    this.#events = new EventQueue(options.eventQueueLimit ?? DEFAULT_QUEUE_LIMIT);
    this.#requests = new OutgoingRequests(
      (message) => this.#send(message),
      (message) => this.#transmit(message),
    );
    this.#handlers = new HandlerRegistry(
      ({ id }, { session }, outcome) => {
        // The answer goes to the session that asked, so a page that took its place cannot mistake
        // it for its own; once disposed, none is sent.
        if (!this.disposed) this.#send({ kind: 'response', to: session, id, ...outcome });
      },
      (failure) => this.#observers.report(failure),
    );
    if (options.observer) this.#observers.add(options.observer);
    this.#role = this.#createRole();
  }

  get state(): BridgeState {
    return this.#state;
  }

  get disposed(): boolean {
    return this.#state === 'disposed';
  }

  get peer(): PeerInfo | undefined {
    return this.#peer;
  }

  /** Handlers and listeners that are there by now are made known to the other side. */
  start(): void {
    if (this.#state === 'idle') {
      this.#transport = this.#options.transport.subscribe((text) => this.#receive(text));
      this.#role.start();
    } else if (this.#state === 'failed') {
      // The transport is still subscribed from the first start; a second subscription would
      // deliver messages twice.
      this.#role.start();
    }
  }

  /** Ends this side for good. */
  dispose(): void {
    if (this.disposed) return;
    const peer = this.#peer;
    // Set before the cleanup, so that an abort listener that calls back in finds the bridge
    // disposed. The peer was saved above, as the farewell needs its session.
    this.#state = 'disposed';
    this.#peer = undefined;
    this.#transport?.unsubscribe();
    this.#role.stop();
    if (peer) this.#transmit({ kind: 'disconnect', to: peer.session });
    this.#requests.rejectQueued(DISPOSED);
    this.#requests.rejectSent(DISPOSED);
    this.#handlers.abortAll();
    this.#waiters.rejectAll(DISPOSED);
    this.#events.takeAll();
    // Works on a copy, because unsubscribe deletes from the set.
    for (const subscription of Array.from(this.#subscriptions)) subscription.unsubscribe();
    // The observer from the options has no subscription, so the loop above does not reach it.
    this.#observers.clear();
  }

  /**
   * A refusal comes as a rejected promise that names the request type. While the bridge is idle or
   * connecting, the request is queued for the next peer.
   */
  request(type: string, payload?: unknown, options: WaitOptions = {}): Promise<unknown> {
    const request = this.#requests.create(type, payload, options);
    const refusal = this.#getRefusal();
    if (refusal) request.waiting.reject(refusal.withRequestType(type));
    else if (this.#peer) this.#requests.send(request, this.#peer);
    else this.#requests.enqueue(request);
    return request.waiting.promise;
  }

  /** Whether a failure is that of a request of this type. */
  isError(type: string, failure: unknown): failure is BridgeError {
    return BridgeError.is(failure) && failure.requestType === type;
  }

  /**
   * Before the first connection, events are queued up to the limit: with a limit of 2, 'a', 'b'
   * and 'c' leave 'b' and 'c'. Later, an event without a peer is dropped with no report.
   */
  emit(type: string, payload?: unknown): void {
    if (this.#peer) this.#sendEvent(this.#peer, type, payload);
    else if (this.#mayQueueEvents() && !this.#events.add({ type, payload })) {
      const limit = this.#options.eventQueueLimit ?? DEFAULT_QUEUE_LIMIT;
      this.#observers.report(new Error(`Event queue is full (${limit}); dropped the oldest event`));
    }
  }

  /** Answers the other side's requests of a type. A type has one handler: the latest. */
  handle(type: string, handler: RequestHandler): Subscription {
    return this.#register(() => {
      this.#reportLateRegistration('Handler', type);
      if (this.#handlers.has(type)) {
        this.#observers.report(new Error(`Handler for "${type}" replaced an existing one`));
      }
      this.#handlers.set(type, handler);
      // Names the handler too, so ending an older subscription does not remove the one that
      // replaced it.
      return () => this.#handlers.remove(type, handler);
    });
  }

  listen(type: string, listener: EventListener): Subscription {
    return this.#register(() => {
      this.#reportLateRegistration('Listener', type);
      this.#listeners.add(type, listener);
      return () => this.#listeners.remove(type, listener);
    });
  }

  observe(observer: BridgeObserver): Subscription {
    return this.#register(() => {
      this.#observers.add(observer);
      return () => this.#observers.remove(observer);
    });
  }

  whenReady(options: WaitOptions = {}): Promise<PeerInfo> {
    if (this.#peer) return Promise.resolve(this.#peer);
    // An accepting side that met an unfitting caller may yet be called by another, so it waits on;
    // request is still refused in that state.
    const mayStillConnect = this.#state === 'incompatible' && !this.#isCaller();
    const refusal = mayStillConnect ? undefined : this.#getRefusal();
    if (refusal) return Promise.reject(refusal);

    return this.#waiters.wait(options);
  }

  #isCaller(): boolean {
    return this.#options.connection === 'connect';
  }

  #createRole(): ConnectionRole {
    const host: ConnectionHost = {
      side: this.#side,
      version: this.#options.version ?? CONTRACT_VERSION,
      currentPeer: () => this.#peer,
      announcement: () => this.#announce(),
      send: (message) => this.#send(message),
      report: (error) => this.#observers.report(error),
      connecting: () => {
        this.#state = 'connecting';
      },
      ready: (peer) => this.#becomeReady(peer),
      incompatible: (local, remote) => this.#becomeIncompatible(local, remote),
      failed: () => this.#becomeFailed(),
      reset: (peer) => this.#resetPeer(peer),
    };
    if (!this.#isCaller()) return new ConnectionAcceptor(host);
    return new ConnectionInitiator(host, {
      generation: this.#options.generation ?? new SessionStorageGeneration(),
      retry: this.#options.connectRetry ?? DEFAULT_RETRY,
      timeoutMs: this.#options.connectTimeoutMs,
    });
  }

  #announce(): Announcement {
    // From now on, a new handler or listener is reported as late, because the other side works
    // from this list.
    this.#announced = true;
    const { version = CONTRACT_VERSION, context } = this.#options;
    return {
      side: this.#side,
      version,
      ...(context ? { context } : {}),
      handles: this.#handlers.types,
      listens: this.#listeners.types,
    };
  }

  #becomeReady(peer: PeerInfo): void {
    // State and peer come first, so that whoever learns of the connection below can use it at
    // once.
    this.#state = 'ready';
    this.#peer = peer;
    // Another peer may listen to other types, so each connection warns anew.
    this.#unheardEvents.clear();
    this.#requests.sendQueued(peer);
    this.#connectedOnce = true;
    for (const { type, payload } of this.#events.takeAll()) this.#sendEvent(peer, type, payload);
    this.#waiters.resolveAll(peer);
    this.#observers.notify((observer) => observer.onReady?.(peer));
  }

  #becomeIncompatible(local: number, remote: number): void {
    this.#state = 'incompatible';
    this.#peer = undefined;
    this.#events.takeAll();
    this.#requests.rejectQueued(INCOMPATIBLE);
    this.#waiters.rejectAll(INCOMPATIBLE);
    this.#observers.notify((observer) => observer.onIncompatible?.(local, remote));
  }

  #becomeFailed(): void {
    // What is waiting now gets this error; later requests get 'not_connected' until the next
    // start.
    const error = new BridgeError('timeout', 'No connection within connectTimeoutMs');
    this.#state = 'failed';
    this.#events.takeAll();
    this.#requests.rejectQueued(error);
    this.#waiters.rejectAll(error);
    this.#observers.notify((observer) => observer.onFailed?.('timeout'));
  }

  /** Waits for the next peer; what nobody has been asked yet is asked of that one. */
  #resetPeer(peer: PeerInfo): void {
    this.#leavePeer('connecting', 'The other side was replaced');
    this.#observers.notify((observer) => observer.onReset?.(peer));
  }

  #peerDisconnected(peer: PeerInfo): void {
    this.#role.peerGone(peer.session);
    // An accepting side goes back to waiting for a call. The calling side ends as failed and needs
    // start() to call again, so nothing may stay queued there.
    if (!this.#isCaller()) {
      this.#resetPeer(peer);
      return;
    }
    const reason = 'The other side disconnected';
    this.#leavePeer('failed', reason);
    this.#requests.rejectQueued(new BridgeError('not_connected', reason));
    this.#observers.notify((observer) => observer.onFailed?.('disconnected'));
  }

  #leavePeer(state: BridgeState, reason: string): void {
    // Goes before the rejections and aborts, so no request or event they set off is sent to this
    // peer.
    this.#peer = undefined;
    this.#state = state;
    // Types registered before the next announcement are in time again.
    this.#announced = false;
    this.#events.takeAll();
    // Just what was sent fails here, since its answer can no longer come; queued requests are left
    // to the caller of this method.
    this.#requests.rejectSent(new BridgeError('peer_reset', reason));
    this.#handlers.abortAll();
  }

  #getRefusal(): BridgeError | undefined {
    if (this.#state === 'incompatible') return INCOMPATIBLE;
    if (this.#state === 'failed') return NOT_CONNECTED;
    return this.disposed ? DISPOSED : undefined;
  }

  #mayQueueEvents(): boolean {
    return !this.#connectedOnce && (this.#state === 'idle' || this.#state === 'connecting');
  }

  #receive(text: string): void {
    const envelope = this.disposed ? undefined : EnvelopeCodec.decode(text);
    // A transport may give back what this side sent, so its own session is skipped.
    if (!envelope || envelope.session === this.#session) return;
    // A connect call cannot name its receiver yet. Other messages must be meant for this session,
    // and beyond the handshake they must come from the current peer, which shuts out late ones
    // from a peer that was replaced.
    if (envelope.kind === 'connect') this.#role.receiveConnect(envelope);
    else if (envelope.to !== this.#session) return;
    else if (envelope.kind === 'connect_result') this.#role.receiveConnectResult(envelope);
    else if (this.#peer?.session === envelope.session) this.#receiveFromPeer(envelope, this.#peer);
  }

  #receiveFromPeer(envelope: Envelope, peer: PeerInfo): void {
    switch (envelope.kind) {
      case 'event':
        this.#listeners.call(envelope.type, envelope.payload, (failure) =>
          this.#observers.report(failure),
        );
        break;
      case 'request':
        // Not awaited, so a slow handler does not hold up later messages such as its own cancel;
        // the answer leaves through the callback given in the constructor.
        void this.#handlers.run(envelope, peer);
        break;
      case 'response':
        this.#requests.settle(envelope);
        break;
      case 'cancel':
        this.#handlers.cancel(envelope.id);
        break;
      case 'disconnect':
        this.#peerDisconnected(peer);
        break;
    }
  }

  #sendEvent(peer: PeerInfo, type: string, payload: unknown): void {
    // The list is the one the peer announced, so a listener it adds later is not counted until the
    // next connection.
    if (peer.listens.includes(type)) {
      this.#send({ kind: 'event', to: peer.session, type, payload });
    } else if (!this.#unheardEvents.has(type)) {
      this.#unheardEvents.add(type);
      const message = `The other side does not listen to "${type}"; events of this type are dropped`;
      this.#observers.report(new Error(message));
    }
  }

  #send(message: Message): void {
    try {
      this.#options.transport.send(EnvelopeCodec.encode(this.#session, message));
    } catch (failure) {
      this.#observers.report(failure);
    }
  }

  /** Gives false when the message did not leave. */
  #transmit(message: Message): boolean {
    try {
      this.#options.transport.send(EnvelopeCodec.encode(this.#session, message));
      return true;
    } catch {
      return false;
    }
  }

  #register(add: () => () => void): Subscription {
    // After disposal nothing is registered, and the caller gets a subscription that is already
    // closed.
    if (this.disposed) return new Subscription();
    const remove = add();
    const subscription = new Subscription(() => {
      remove();
      this.#subscriptions.delete(subscription);
    });
    this.#subscriptions.add(subscription);
    return subscription;
  }

  #reportLateRegistration(what: string, type: string): void {
    // Just a report; the registration goes ahead, and the other side learns of it with the next
    // announcement.
    if (!this.#announced) return;
    const message = `${what} for "${type}" registered after start(); the other side may not know about it`;
    this.#observers.report(new Error(message));
  }
}
