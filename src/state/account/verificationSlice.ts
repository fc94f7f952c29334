/*
 * Describes the state kept while codes are sent and checked, and the values it starts from. The
 * reducer is given no cases, so nothing declared here moves the state away from those defaults.
 */
import { createReducer } from '~/state/core/createReducer';

type RequestStatus = 'idle' | 'loading' | 'error';

/** The codes that confirm an address or a phone. */
export interface Security2FAState {
  readonly sendStatus: RequestStatus;
  readonly validateStatus: RequestStatus;
  /** Texts to translate when they show. */
  readonly errorBanner: string;
  readonly codeFieldError: string;
  readonly secondsLeft: number;
  readonly highlightCodeInputs: boolean;
  readonly sendThrottleActive: boolean;
  readonly validateThrottleActive: boolean;
  readonly smsSendLocked: boolean;
  /**
   * Held apart from secondsLeft, so the two counts can differ.
   */
  readonly recoveryPhoneSecondsLeft: number;
}

/**
 * Both requests start idle, no wait is running and no lock is set.
 */
const defaultState: Security2FAState = {
  sendStatus: 'idle',
  validateStatus: 'idle',
  errorBanner: '',
  codeFieldError: '',
  secondsLeft: 0,
  highlightCodeInputs: false,
  sendThrottleActive: false,
  validateThrottleActive: false,
  smsSendLocked: false,
  recoveryPhoneSecondsLeft: 0,
};

export const security2FAReducer = createReducer(defaultState, () => undefined);
