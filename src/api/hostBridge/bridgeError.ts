/**
 * Turns failures into a form that can cross the bridge and back: toJSON gives a plain code,
 * message and optional data, and fromJSON builds an error from them again. The request type is
 * left out of that form, so it stays on the side that asked.
 */
export interface ErrorObject {
  readonly code: string;
  readonly message: string;
  readonly data?: unknown;
}

/** A failure that both sides of the bridge understand. */
export class BridgeError extends Error {
  override name = 'BridgeError';
  readonly code: string;
  readonly data: unknown;
  readonly requestType: string | undefined;

  constructor(code: string, message = code, data?: unknown, requestType?: string) {
    super(message);
    this.code = code;
    this.data = data;
    this.requestType = requestType;
  }

  /**
   * Gives a copy, so one shared error can serve many requests.
   */
  withRequestType(type: string): BridgeError {
    return new BridgeError(this.code, this.message, this.data, type);
  }

  toJSON(): ErrorObject {
    const { code, message, data } = this;
    return data === undefined ? { code, message } : { code, message, data };
  }

  /**
   * A thrown string 'x' becomes 'handler_error' with the message 'x'; of another Error just the
   * message is kept.
   */
  static from(failure: unknown): BridgeError {
    if (failure instanceof BridgeError) return failure;
    const message = failure instanceof Error ? failure.message : String(failure);
    return new BridgeError('handler_error', message);
  }

  static fromJSON({ code, message, data }: ErrorObject): BridgeError {
    return new BridgeError(code, message, data);
  }

  static is(value: unknown, code?: string): value is BridgeError {
    return value instanceof BridgeError && (code === undefined || value.code === code);
  }
}
