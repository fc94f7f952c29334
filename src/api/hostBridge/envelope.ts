/*
 * Defines the messages that two sides exchange and turns them into JSON text and back. Encoding
 * adds the channel, the wire version and the sender's session. Decoding parses the text, checks
 * those three fields and the kind, and then leaves the rest to the validator for that kind. A text
 * that fails at one of these steps gives undefined, not an exception. A message that passes is
 * returned as it was parsed, so a payload keeps the type unknown and its receiver has to check it.
 */
import type { ErrorObject } from './bridgeError';

export const CHANNEL = 'zor-adozez';
export const WIRE_VERSION = 1;
export const CONTRACT_VERSION = 1;

type ContextValue =
  | string
  | number
  | boolean
  | readonly ContextValue[]
  | { readonly [key: string]: ContextValue };

/** Free description of a side, for the other one. */
export type BridgeContext = Readonly<Record<string, ContextValue>>;

/** What a side says about itself when the two meet. */
export interface Announcement {
  readonly side: string;
  readonly version: number;
  readonly context?: BridgeContext;
  /** The types of request that it answers. */
  readonly handles: readonly string[];
  /** The types of event that it wants. */
  readonly listens: readonly string[];
}

export interface ConnectMessage extends Announcement {
  readonly kind: 'connect';
  readonly attempt: number;
  readonly generation: number;
}

interface Answer {
  readonly kind: 'connect_result';
  readonly to: string;
  readonly attempt: number;
}

export type ConnectResultMessage =
  | (Answer & Announcement & { readonly ok: true })
  | (Answer & FailedOutcome);

interface FailedOutcome {
  readonly ok: false;
  readonly error: ErrorObject;
}

interface EventMessage {
  readonly kind: 'event';
  readonly to: string;
  readonly type: string;
  readonly payload?: unknown;
}

export interface RequestMessage {
  readonly kind: 'request';
  readonly to: string;
  readonly id: number;
  readonly type: string;
  readonly payload?: unknown;
}

export type Outcome = { readonly ok: true; readonly payload?: unknown } | FailedOutcome;

export type ResponseMessage = Outcome & {
  readonly kind: 'response';
  readonly to: string;
  readonly id: number;
};

interface CancelMessage {
  readonly kind: 'cancel';
  readonly to: string;
  readonly id: number;
}

interface DisconnectMessage {
  readonly kind: 'disconnect';
  readonly to: string;
}

export type Message =
  | ConnectMessage
  | ConnectResultMessage
  | EventMessage
  | RequestMessage
  | ResponseMessage
  | CancelMessage
  | DisconnectMessage;

/** A message as it travels, with the session of its sender. */
export type Envelope<M extends Message = Message> = M & { readonly session: string };

/** How deep a context may nest before its message counts as broken. */
const MAX_CONTEXT_DEPTH = 16;

type JsonObject = Readonly<Record<string, unknown>>;

function isObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

function isText(value: unknown): boolean {
  return typeof value === 'string';
}

/**
 * An empty list passes, so a side may announce that it handles or wants nothing.
 */
function isTextList(value: unknown): boolean {
  return Array.isArray(value) && value.every(isText);
}

/**
 * Arrays and objects each count as one level, because Object.values walks both. With 15 arrays
 * inside each other under a context key, the innermost has depth 15 and the text in it depth 16;
 * the text passes, as depth is tested for objects only. A 16th array would have depth 16 and fail,
 * which also bounds the recursion.
 */
function isContextValue(value: unknown, depth: number): boolean {
  if (typeof value !== 'object') return ['string', 'number', 'boolean'].includes(typeof value);
  return (
    value !== null &&
    depth < MAX_CONTEXT_DEPTH &&
    Object.values(value).every((member) => isContextValue(member, depth + 1))
  );
}

function isContext(value: unknown): boolean {
  // The context itself must be a plain object, not a list; its members start at depth 1.
  return isObject(value) && Object.values(value).every((member) => isContextValue(member, 1));
}

function isAnnouncement({ side, version, context, handles, listens }: JsonObject): boolean {
  return (
    isText(side) &&
    Number.isFinite(version) &&
    isTextList(handles) &&
    isTextList(listens) &&
    (context === undefined || isContext(context))
  );
}

/**
 * Leaves the error's data unchecked, so whoever reads it must expect any shape, as
 * getRemoteVersion does.
 */
function isFailure({ ok, error }: JsonObject): boolean {
  return ok === false && isObject(error) && isText(error['code']) && isText(error['message']);
}

/**
 * The Record type demands an entry for every kind, so a new message type does not compile until it
 * has a validator. Number.isFinite converts nothing: the text '1' fails as an id.
 */
const VALIDATORS: Readonly<Record<Message['kind'], (message: JsonObject) => boolean>> = {
  connect: (message) =>
    isAnnouncement(message) &&
    Number.isFinite(message['attempt']) &&
    Number.isFinite(message['generation']),
  // Without an ok of true the message must be a full failure, so a missing ok is refused too.
  connect_result: (message) =>
    Number.isFinite(message['attempt']) &&
    (message['ok'] === true ? isAnnouncement(message) : isFailure(message)),
  event: (message) => isText(message['type']),
  request: (message) => Number.isFinite(message['id']) && isText(message['type']),
  response: (message) =>
    Number.isFinite(message['id']) && (message['ok'] === true || isFailure(message)),
  cancel: (message) => Number.isFinite(message['id']),
  disconnect: () => true,
};

function isEnvelope(value: unknown): value is Envelope {
  if (!isObject(value)) return false;
  const { channel, wire, session, kind, to } = value;
  if (channel !== CHANNEL || wire !== WIRE_VERSION || !isText(session)) return false;
  // Asks for own keys only; a plain lookup would find inherited functions such as 'constructor'
  // and call them as validators.
  if (typeof kind !== 'string' || !Object.hasOwn(VALIDATORS, kind)) return false;
  // A connect goes out before the sender knows the other side's session, so it alone may lack a
  // receiver.
  if (kind !== 'connect' && !isText(to)) return false;
  return VALIDATORS[kind as Message['kind']](value);
}

export const EnvelopeCodec = {
  // An undefined payload drops out of the text, which decode accepts. A payload that JSON cannot
  // hold, such as a cycle or a BigInt, makes this throw.
  encode(session: string, message: Message): string {
    return JSON.stringify({ channel: CHANNEL, wire: WIRE_VERSION, session, ...message });
  },

  /** Gives nothing for whatever is not a sound message of this channel. */
  decode(text: string): Envelope | undefined {
    try {
      const value: unknown = JSON.parse(text);
      return isEnvelope(value) ? value : undefined;
    } catch {
      return undefined;
    }
  },
};
