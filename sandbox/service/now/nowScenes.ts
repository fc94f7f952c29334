import type { NowCardState } from '~/state/now/card/nowCardStates';

/** What is going on with a child's own devices. */
type Trouble = 'tampered' | 'disabled' | 'silent' | 'longSilent' | 'onSafeNetwork';

interface SchoolScene {
  isInClass?: boolean;
  /** Whether the school lets parents pause its device, and if so when. */
  pause?: 'afterClass' | 'aroundTheClock';
  /** Whose rules hold on the school's device, when not the school's. */
  delegatedTo?: 'here' | 'elsewhere';
}

/** What the service knows of a child at one moment. What is not named doesn't happen. */
export interface NowScene {
  /** The family's own; a child without one has only the school's device. */
  devices: number;
  trouble?: Trouble;
  /** On how many of the devices; on all when not named. */
  troubled?: number;
  isPaused?: boolean;
  isTimeRestricted?: boolean;
  dailyLimit?: 'running' | 'reached';
  extraMinutes?: number;
  /** What happens when time is up: the devices lock, or the parents are only told. */
  locks?: boolean;
  routine?: 'blocks' | 'givesTime' | 'counts';
  school?: SchoolScene;
}

const EXTRA = { dailyLimit: 'running', extraMinutes: 15 } as const;
const SOME_TAMPERED = { devices: 3, trouble: 'tampered', troubled: 2 } as const;
const SOME_SAFE = { devices: 2, trouble: 'onSafeNetwork', troubled: 1 } as const;

/** How to bring about each state that the app's card of a child can show. */
export const NOW_SCENES = {
  SCHOOL_ACTIVE: { devices: 0, school: {} },
  SCHOOL_ACTIVE_INSIDE: { devices: 0, school: { isInClass: true } },
  SCHOOL_ACTIVE_CAN_PAUSE: { devices: 0, school: { pause: 'afterClass' } },
  SCHOOL_PAUSED: { devices: 0, isPaused: true, school: { pause: 'afterClass' } },
  SCHOOL_ACTIVE_DELEGATED_TO_OTHER: { devices: 0, school: { delegatedTo: 'elsewhere' } },
  SCHOOL_ACTIVE_INSIDE_DELEGATED: {
    devices: 0,
    school: { delegatedTo: 'here', isInClass: true },
  },
  SCHOOL_ACTIVE_INSIDE_DELEGATED_CAN_PAUSE: {
    devices: 0,
    school: { delegatedTo: 'here', isInClass: true, pause: 'aroundTheClock' },
  },
  SCHOOL_ACTIVE_INSIDE_DELEGATED_PAUSED: {
    devices: 0,
    isPaused: true,
    school: { delegatedTo: 'here', isInClass: true, pause: 'aroundTheClock' },
  },
  TAMPERED_SINGLE_DEVICE: { devices: 1, trouble: 'tampered' },
  TAMPERED_MULTIPLE_DEVICES: { devices: 2, trouble: 'tampered' },
  BREVANTA_DISABLED_ALL: { devices: 2, trouble: 'disabled' },
  BREVANTA_NO_ACTIVITY_ALL: { devices: 2, trouble: 'silent' },
  BREVANTA_NO_ACTIVITY_ALL_LONG_TIME: { devices: 2, trouble: 'longSilent' },
  SAFE_NETWORK_ALL: { devices: 2, trouble: 'onSafeNetwork' },
  INTERNET_PAUSED_SINGLE_DEVICE: { devices: 1, isPaused: true },
  INTERNET_PAUSED_MULTIPLE_DEVICES: { devices: 2, isPaused: true },
  RESTRICTED_TIME: { devices: 1, isTimeRestricted: true, locks: true },
  RESTRICTED_TIME_ALERT: { devices: 1, isTimeRestricted: true },
  TIME_LIMIT_REACHED_LOCK: { devices: 1, dailyLimit: 'reached', locks: true },
  TIME_LIMIT_ALERT: { devices: 1, dailyLimit: 'reached' },
  ROUTINE_BLOCK_TYPE: { devices: 1, routine: 'blocks' },
  ROUTINE_TIME_LIMIT_NO_COUNT: { devices: 1, routine: 'givesTime', dailyLimit: 'running' },
  ROUTINE: { devices: 1, routine: 'counts' },
  ROUTINE_TIME_LIMIT: { devices: 1, routine: 'counts', dailyLimit: 'running' },
  ROUTINE_TIME_LIMIT_EXTRA: { devices: 1, routine: 'counts', ...EXTRA },
  ROUTINE_TIME_LIMIT_ALERT: { devices: 1, routine: 'counts', dailyLimit: 'reached' },
  ACTIVE_SINGLE_DEVICE: { devices: 1 },
  ACTIVE_MULTIPLE_DEVICES: { devices: 2 },
  ACTIVE_TIME_LIMIT: { devices: 1, dailyLimit: 'running' },
  ACTIVE_TIME_LIMIT_EXTRA: { devices: 1, ...EXTRA },
  ACTIVE_TAMPERED: SOME_TAMPERED,
  ACTIVE_TAMPERED_TIME_LIMIT: { ...SOME_TAMPERED, dailyLimit: 'running' },
  ACTIVE_TAMPERED_TIME_LIMIT_EXTRA: { ...SOME_TAMPERED, ...EXTRA },
  ACTIVE_SAFE_NETWORK: SOME_SAFE,
  ACTIVE_SAFE_NETWORK_TIME_LIMIT: { ...SOME_SAFE, dailyLimit: 'running' },
  ACTIVE_SAFE_NETWORK_TIME_LIMIT_EXTRA: { ...SOME_SAFE, ...EXTRA },
} as const satisfies Readonly<Record<NowCardState, NowScene>>;

export function isNowState(text: unknown): text is NowCardState {
  return typeof text === 'string' && Object.hasOwn(NOW_SCENES, text);
}
