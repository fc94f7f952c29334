/**
 * Pairs each reason why tokens cannot be had with a fixed message. The reason type comes from the
 * keys of this table, so a new entry here is a new reason.
 */
const MESSAGES = {
  timeout: 'Embedded host sent no tokens within 10 seconds',
  consumed: 'Embedded host tokens were already handed out',
  unimplemented: 'This build has no embedded host to receive tokens from',
} as const;

type EmbeddedHostErrorReason = keyof typeof MESSAGES;

/** Why the host's tokens cannot be had. */
export class EmbeddedHostError extends Error {
  override name = 'EmbeddedHostError';
  readonly reason: EmbeddedHostErrorReason;

  constructor(reason: EmbeddedHostErrorReason) {
    super(MESSAGES[reason]);
    this.reason = reason;
  }

  /**
   * A BridgeError with the code 'timeout' does not count here, since the class is checked too.
   */
  static hasAuthTimedOut(value: unknown): boolean {
    return value instanceof EmbeddedHostError && value.reason === 'timeout';
  }

  static isConsumed(value: unknown): boolean {
    return value instanceof EmbeddedHostError && value.reason === 'consumed';
  }

  static isUnimplemented(value: unknown): boolean {
    return value instanceof EmbeddedHostError && value.reason === 'unimplemented';
  }
}
