/*
 * Holds a table of situations for a child's card, each with the state expected for it and, in many
 * cases, the texts, data or reload time as well. Small fragments for devices, times and looks are
 * spread into the cases, so that a case names just what matters to it. The cases are grouped by
 * subject in separate lists, which are joined into one exported list at the end. Expected values
 * are written out and not computed, so a changed input has to be followed by hand. The imports are
 * types only and leave nothing to load at run time.
 */
import type { UnifiedNowCardConfigData } from '~/state/now/card/nowCardSelectors';
import type { FamilyTime, NowCardSituation } from './nowCardSituation';
import type { NON_CALCULATED, NowCardState } from '~/state/now/card/nowCardStates';

/** What a parent reads and can do. What is not named isn't there. */
export interface NowCardLook {
  /**
   * Several states share a title: "Devices are locked" belongs to a reached limit as well as to a
   * restricted time. The title alone therefore doesn't tell which state the card is in.
   */
  readonly title: string;
  /**
   * Tells apart what one state can mean. INTERNET_PAUSED_MULTIPLE_DEVICES reads "On all devices
   * until 5:00 PM" when the pause covers them all, and "Until 5:00 PM · School device" when it
   * covers one side. Times are expected in the 12-hour form, though situations use 24 hours.
   */
  readonly subtitle: string;
  /**
   * The percentage measures the time spent against limit plus extra time: 90 minutes of 90 + 30
   * give 75. It stops at 100, so 130 of 120 still reads 100 while spent says "2h 10m". Percentage
   * and note are missing where devices have limits of their own, as no single limit applies; the
   * whole bar is missing when the minutes aren't known.
   */
  readonly bar?: { readonly spent: string; readonly percent?: number; readonly note?: string };
  /**
   * The one main button. Resume goes with a running pause and Add time with a limit that locks the
   * devices. A restricted time that locks has none, even where pausing is offered among the quick
   * actions.
   */
  readonly button?: 'Pause' | 'Resume' | 'Add time';
  /**
   * Expected when devices have given no sign for days, and when a routine that doesn't count runs
   * after the limit is reached. The same routine without known minutes has no info.
   */
  readonly hasInfo?: boolean;
  /** By their values, in order. */
  readonly quickActions?: readonly string[];
}

/**
 * Pairs an input with its expected results. Only name, situation and state are required. A missing
 * look is not the same as a look with missing fields: the first leaves the texts open, the second
 * says that those parts are not on the card.
 */
export interface NowCardCase {
  /** As a parent would tell it. */
  readonly name: string;
  /**
   * Gives only what departs from the usual. Cases without devices expect the results of a single
   * phone, and the reload times of cases without "at" fit a present of 16:10: with 60 minutes
   * left, the card reloads at 17:10:10.
   */
  readonly situation: NowCardSituation;
  /**
   * NON_CALCULATED is a value and not a type, so typeof is needed to name its type. It is expected
   * while the card loads and when loading failed.
   */
  readonly state: NowCardState | typeof NON_CALCULATED;
  /**
   * One state can have more than one look. ACTIVE_TIME_LIMIT has a bar when the minutes are known
   * and none when they aren't, so both are written out in cases of their own.
   */
  readonly look?: NowCardLook;
  /**
   * Partial, so that a case can name the few fields it is about. An explicit undefined is an
   * expectation too: after a pause has ended, untilTime must be undefined, so no old end time may
   * remain.
   */
  readonly data?: Partial<UnifiedNowCardConfigData>;
  /** When the card has to load again. */
  readonly refreshAt?: FamilyTime;
}

/**
 * Empty because a device without any settings is the plain phone; its name in the expected texts
 * isn't set here. It is needed to hold a place in a list beside other devices, as in [PHONE,
 * TABLET].
 */
const PHONE = {};
/**
 * Has a name so that it can be told from the phone. Traits are added by spreading, as in {
 * ...TABLET, ...TAMPERED }; the keys don't overlap, so the order of the two makes no difference.
 */
const TABLET = { name: 'Emma’s tablet' };
/**
 * The third device, for cases where the number matters: "On 1/3 devices", or three devices using
 * up the remaining minutes together.
 */
const LAPTOP = { name: 'Emma’s laptop' };
/**
 * Used alone it is the phone with this trait. A tampered device still counts in the total but not
 * among the active ones: two of three tampered read "On 1/3 devices".
 */
const TAMPERED = { isTampered: true };
/**
 * Takes a device out of the active count but leaves it in the total, so [DISABLED, TABLET] reads
 * "On 1/2 devices". If the other device is tampered with, the card says that protection is
 * disabled altogether.
 */
const DISABLED = { isDisabled: true };
/**
 * A pause doesn't reach such a device. With both devices on a safe network, the card stays at
 * SAFE_NETWORK_ALL despite the pause; with one of them, the other device makes it a paused card.
 */
const SAFE = { isOnSafeNetwork: true };

/**
 * Marked as const to get a pair of two fixed texts and not a list of strings of unknown length. It
 * serves as the span of a pause, from start to end, and through RUNNING as that of a routine.
 */
const AN_HOUR = ['16:00', '17:00'] as const;
/**
 * A routine that is on from 16:00 to 17:00. Cases spread it and add what is special, such as
 * isLocking, isUncounted or isSwitched, without repeating the times.
 */
const RUNNING = { runs: AN_HOUR };
/**
 * Lies between 8:00 AM and 2:00 PM, the school hours in the expected texts. School cases that set
 * no time take place after classes.
 */
const IN_CLASS = '10:10';
/** Without a device of the family. */
const AT_SCHOOL_ONLY = { devices: [] };

/**
 * Shared by two cases in which the parent can do nothing: the school allows no pause, or the other
 * parent looks after the device. It has no button and no quick actions, and the second case
 * expects that even though the school would allow pausing at any time.
 */
const PROTECTED = {
  title: 'School protection is active',
  subtitle: 'Protection and rules are running',
};
/**
 * Belongs to a limit of 120 with 60 spent: 60 / 120 gives 50 percent, and 120 - 60 leaves 1h. A
 * case with other minutes needs a bar of its own.
 */
const HALF_OF_TWO_HOURS = { spent: '1h', percent: 50, note: 'Time left: 1h' };

/**
 * The child has only the school's device here. The result depends on whether classes are on, when
 * the school allows a pause, and who looks after the device. Classes are over at 14:00 itself, and
 * at 07:55 the card waits until 08:00:10 to reload. A pause allowed only after school doesn't hold
 * during classes, even if its end lies later. Once this parent looks after the device and classes
 * are over, the family's own rules apply, so those cases expect states of ordinary devices, such
 * as ACTIVE_SINGLE_DEVICE or TIME_LIMIT_REACHED_LOCK.
 */
const SCHOOL_CASES: readonly NowCardCase[] = [
  {
    name: 'The school looks after the only device and lets no parent pause it',
    situation: { ...AT_SCHOOL_ONLY, school: {} },
    state: 'SCHOOL_ACTIVE',
    look: PROTECTED,
  },
  {
    name: 'The school’s device, during classes',
    situation: { ...AT_SCHOOL_ONLY, at: IN_CLASS, school: {} },
    state: 'SCHOOL_ACTIVE_INSIDE',
    look: { title: 'School is in session', subtitle: 'Between 8:00 AM - 2:00 PM' },
  },
  {
    name: 'Classes begin in five minutes',
    situation: { ...AT_SCHOOL_ONLY, at: '07:55', school: {} },
    state: 'SCHOOL_ACTIVE',
    refreshAt: '08:00:10',
  },
  {
    name: 'Classes ended this very minute',
    situation: { ...AT_SCHOOL_ONLY, at: '14:00', school: {} },
    state: 'SCHOOL_ACTIVE',
  },
  {
    name: 'The school lets parents pause after classes, and they are over',
    situation: { ...AT_SCHOOL_ONLY, school: { allowsPause: 'afterSchool' } },
    state: 'SCHOOL_ACTIVE_CAN_PAUSE',
    look: {
      title: 'School protection is active',
      subtitle: "You can pause the internet on Emma's school device",
      button: 'Pause',
    },
  },
  {
    name: 'The school lets parents pause after classes, and they are on',
    situation: { ...AT_SCHOOL_ONLY, at: IN_CLASS, school: { allowsPause: 'afterSchool' } },
    state: 'SCHOOL_ACTIVE_INSIDE',
  },
  {
    name: 'The school lets parents pause at any time, also in class',
    situation: { ...AT_SCHOOL_ONLY, at: IN_CLASS, school: { allowsPause: 'always' } },
    state: 'SCHOOL_ACTIVE_CAN_PAUSE',
  },
  {
    name: 'The parent paused the school’s device until five',
    situation: {
      ...AT_SCHOOL_ONLY,
      school: { allowsPause: 'afterSchool', pausedUntil: '17:00' },
    },
    state: 'SCHOOL_PAUSED',
    look: {
      title: 'Internet is paused',
      subtitle: 'Until 5:00 PM',
      button: 'Resume',
      quickActions: ['edit-pause'],
    },
    refreshAt: '17:00',
  },
  {
    name: 'The pause of the school’s device ended a second ago',
    situation: {
      ...AT_SCHOOL_ONLY,
      at: '17:00:01',
      school: { allowsPause: 'afterSchool', pausedUntil: '17:00' },
    },
    state: 'SCHOOL_ACTIVE_CAN_PAUSE',
  },
  {
    name: 'A pause of the school’s device reaches into classes, where it doesn’t hold',
    situation: {
      ...AT_SCHOOL_ONLY,
      at: IN_CLASS,
      school: { allowsPause: 'afterSchool', pausedUntil: '17:00' },
    },
    state: 'SCHOOL_ACTIVE_INSIDE',
  },
  {
    name: 'The brother’s school data came last and says nothing of Emma',
    situation: { ...AT_SCHOOL_ONLY, at: IN_CLASS, school: {}, hasBrotherAtSchool: true },
    state: 'SCHOOL_ACTIVE_INSIDE',
  },
  {
    name: 'The other parent looks after the school’s device',
    situation: {
      ...AT_SCHOOL_ONLY,
      at: IN_CLASS,
      school: { allowsPause: 'always', delegatedTo: 'otherParent' },
    },
    state: 'SCHOOL_ACTIVE_DELEGATED_TO_OTHER',
    look: PROTECTED,
  },
  {
    name: 'This parent looks after the school’s device, but not during classes',
    situation: {
      ...AT_SCHOOL_ONLY,
      at: IN_CLASS,
      school: { allowsPause: 'afterSchool', delegatedTo: 'thisParent' },
    },
    state: 'SCHOOL_ACTIVE_INSIDE_DELEGATED',
    look: {
      title: 'School is in session',
      subtitle: "You can manage Emma's school device outside of school hours (8:00 AM - 2:00 PM)",
      quickActions: ['edit-rules'],
    },
  },
  {
    name: 'This parent looks after the school’s device and may pause it in class',
    situation: {
      ...AT_SCHOOL_ONLY,
      at: IN_CLASS,
      school: { allowsPause: 'always', delegatedTo: 'thisParent' },
    },
    state: 'SCHOOL_ACTIVE_INSIDE_DELEGATED_CAN_PAUSE',
  },
  {
    name: 'This parent looks after the school’s device and paused it in class',
    situation: {
      ...AT_SCHOOL_ONLY,
      at: IN_CLASS,
      pause: ['10:00', '11:00'],
      school: { allowsPause: 'always', delegatedTo: 'thisParent', pausedUntil: '11:00' },
    },
    state: 'SCHOOL_ACTIVE_INSIDE_DELEGATED_PAUSED',
    look: {
      title: 'Internet is paused',
      subtitle: 'Until 11:00 AM',
      button: 'Resume',
      quickActions: ['edit-pause', 'edit-rules'],
    },
    refreshAt: '11:00',
  },
  {
    name: 'This parent looks after the school’s device, which only the school’s side paused',
    situation: {
      ...AT_SCHOOL_ONLY,
      school: { allowsPause: 'afterSchool', delegatedTo: 'thisParent', pausedUntil: '17:00' },
    },
    state: 'INTERNET_PAUSED_SINGLE_DEVICE',
    data: { untilTime: '5:00 PM' },
    refreshAt: '17:00',
  },
  {
    name: 'This parent looks after the school’s device, and classes are over',
    situation: {
      ...AT_SCHOOL_ONLY,
      school: { allowsPause: 'afterSchool', delegatedTo: 'thisParent' },
    },
    state: 'ACTIVE_SINGLE_DEVICE',
  },
  {
    name: 'This parent’s time limit locks the school’s device after classes',
    situation: {
      ...AT_SCHOOL_ONLY,
      limit: 120,
      spent: 120,
      school: { allowsPause: 'afterSchool', delegatedTo: 'thisParent' },
    },
    state: 'TIME_LIMIT_REACHED_LOCK',
    look: {
      title: 'Devices are locked',
      subtitle: 'Daily time limit reached',
      bar: { spent: '2h', percent: 100, note: "Time's up!" },
      button: 'Add time',
      quickActions: [
        'add-extra-times',
        'edit-daily-time-limit',
        'edit-rules',
        'set-pause',
        'routine-switch',
      ],
    },
  },
];

/**
 * Shows what comes before a pause and how devices are counted. Tampering, disabled protection,
 * silence or a safe network win over the pause when they concern all devices; if one device is
 * free of them, the pause shows. Silence begins at 72 hours: 71.9 is not enough, and null, for a
 * device just connected, isn't silence. All devices must be silent, and the latest sign counts: 40
 * and 4 days give 4 days. With 31 and 30 days the latest is 30, which already selects the state
 * for a long time.
 */
const PROTECTION_CASES: readonly NowCardCase[] = [
  {
    name: 'The only device was tampered with, and the internet is paused',
    situation: { devices: [TAMPERED], pause: AN_HOUR },
    state: 'TAMPERED_SINGLE_DEVICE',
    look: {
      title: 'Tampering detected',
      subtitle: 'Reinstall Brevanta on Emma’s phone to reactivate protection',
    },
  },
  {
    name: 'Both devices were tampered with',
    situation: { devices: [TAMPERED, { ...TABLET, ...TAMPERED }] },
    state: 'TAMPERED_MULTIPLE_DEVICES',
  },
  {
    name: 'One of two devices was tampered with, and the internet is paused',
    situation: { devices: [TAMPERED, TABLET], pause: AN_HOUR },
    state: 'INTERNET_PAUSED_MULTIPLE_DEVICES',
  },
  {
    name: 'Two of three devices were tampered with',
    situation: { devices: [TAMPERED, { ...TABLET, ...TAMPERED }, LAPTOP] },
    state: 'ACTIVE_TAMPERED',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On 1/3 devices',
      button: 'Pause',
      quickActions: ['edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'The phone was tampered with, the school’s device was not',
    situation: { devices: [TAMPERED], school: {} },
    state: 'ACTIVE_TAMPERED',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On 1/2 devices',
      button: 'Pause',
      quickActions: ['edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'One of two devices was tampered with, under a time limit',
    situation: { devices: [TAMPERED, TABLET], limit: 120, spent: 60 },
    state: 'ACTIVE_TAMPERED_TIME_LIMIT',
  },
  {
    name: 'One of two devices was tampered with, and extra time was given',
    situation: { devices: [TAMPERED, TABLET], limit: 120, extra: 15 },
    state: 'ACTIVE_TAMPERED_TIME_LIMIT_EXTRA',
  },
  {
    name: 'Protection is off on all devices, which are also paused',
    situation: { devices: [DISABLED, { ...TABLET, ...DISABLED }], pause: AN_HOUR },
    state: 'BREVANTA_DISABLED_ALL',
    look: {
      title: 'Brevanta has been temporarily disabled',
      subtitle: 'Emma has full access to devices',
    },
  },
  {
    name: 'Nobody uses the only device yet',
    situation: { devices: [{ hasNoUsers: true }] },
    state: 'BREVANTA_DISABLED_ALL',
  },
  {
    name: 'Protection is off on one of two devices',
    situation: { devices: [DISABLED, TABLET] },
    state: 'ACTIVE_MULTIPLE_DEVICES',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On 1/2 devices',
      button: 'Pause',
      quickActions: ['edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'Protection is off on one of two devices, under a time limit',
    situation: { devices: [DISABLED, TABLET], limit: 120, spent: 60 },
    state: 'ACTIVE_TIME_LIMIT',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On 1/2 devices',
      bar: HALF_OF_TWO_HOURS,
      button: 'Pause',
      quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'Protection is off on one of two devices, the other was tampered with',
    situation: { devices: [DISABLED, { ...TABLET, ...TAMPERED }] },
    state: 'BREVANTA_DISABLED_ALL',
  },
  {
    name: 'Protection is off on the phone; the school’s device has its own',
    situation: { devices: [DISABLED], school: {} },
    state: 'ACTIVE_MULTIPLE_DEVICES',
    data: { numActiveDevices: 1, numTotalDevices: 2 },
  },
  {
    name: 'No sign of the phone for three days',
    situation: { devices: [{ silentHours: 72 }], pause: AN_HOUR },
    state: 'BREVANTA_NO_ACTIVITY_ALL',
    look: {
      title: 'No activity reported for 3 days',
      subtitle: 'Check that protection is working fully',
      hasInfo: true,
    },
  },
  {
    name: 'No sign of the phone for nearly three days',
    situation: { devices: [{ silentHours: 71.9 }] },
    state: 'ACTIVE_SINGLE_DEVICE',
  },
  {
    name: 'The phone was only just connected',
    situation: { devices: [{ silentHours: null }] },
    state: 'ACTIVE_SINGLE_DEVICE',
  },
  {
    name: 'No sign of one of two devices for days: it may be switched off',
    situation: { devices: [PHONE, { ...TABLET, silentHours: 4 * 24 }] },
    state: 'ACTIVE_MULTIPLE_DEVICES',
    data: { numActiveDevices: 2, numTotalDevices: 2 },
  },
  {
    name: 'One device has been silent for weeks, the other for four days',
    situation: { devices: [{ silentHours: 40 * 24 }, { ...TABLET, silentHours: 4 * 24 }] },
    state: 'BREVANTA_NO_ACTIVITY_ALL',
    data: { devicesOfflineDay: 4, offlineDeviceId: 31 },
  },
  {
    name: 'No sign of any device for a month',
    situation: { devices: [{ silentHours: 31 * 24 }, { ...TABLET, silentHours: 30 * 24 }] },
    state: 'BREVANTA_NO_ACTIVITY_ALL_LONG_TIME',
    look: {
      title: 'No activity reported for more than 30 days',
      subtitle: 'Check that protection is working fully',
      hasInfo: true,
    },
  },
  {
    name: 'All devices are on a network that is safe, which no pause reaches',
    situation: { devices: [SAFE, { ...TABLET, ...SAFE }], pause: AN_HOUR },
    state: 'SAFE_NETWORK_ALL',
    look: {
      title: 'Safe Network is active',
      subtitle: 'School protection and rules are running',
    },
  },
  {
    name: 'One of two devices is on a safe network',
    situation: { devices: [SAFE, TABLET] },
    state: 'ACTIVE_SAFE_NETWORK',
    look: {
      title: 'Brevanta is active',
      subtitle: '1 device is connected to a Safe Network',
      button: 'Pause',
      quickActions: ['edit-rules'],
    },
  },
  {
    name: 'One of two devices is on a safe network, the other is paused',
    situation: { devices: [SAFE, TABLET], pause: AN_HOUR },
    state: 'INTERNET_PAUSED_MULTIPLE_DEVICES',
  },
  {
    name: 'One of two devices is on a safe network, under a time limit',
    situation: { devices: [SAFE, TABLET], limit: 120 },
    state: 'ACTIVE_SAFE_NETWORK_TIME_LIMIT',
  },
  {
    name: 'One of two devices is on a safe network, and extra time was given',
    situation: { devices: [SAFE, TABLET], limit: 120, extra: 15 },
    state: 'ACTIVE_SAFE_NETWORK_TIME_LIMIT_EXTRA',
  },
];

/**
 * A pause comes before a restricted time and before a routine, as the first two cases show. The
 * card reloads at the very end of a pause, 17:00, without the ten seconds added at the end of
 * restricted times and routines. One second later the pause is over, and its end time must be gone
 * from the data. In the last case the pause runs from 23:30 to 00:30; at 00:10 it still holds and
 * reads "12:30 AM". A bare clock time means the first day there, so times after midnight carry
 * their date.
 */
const PAUSE_CASES: readonly NowCardCase[] = [
  {
    name: 'The phone is paused until five, in a restricted time',
    situation: { pause: AN_HOUR, restrictedHours: [16] },
    state: 'INTERNET_PAUSED_SINGLE_DEVICE',
    look: {
      title: 'Internet is paused',
      subtitle: 'Until 5:00 PM',
      button: 'Resume',
      quickActions: ['edit-pause', 'edit-rules'],
    },
    refreshAt: '17:00',
  },
  {
    name: 'All devices are paused, during a routine',
    situation: { devices: [PHONE, TABLET], pause: AN_HOUR, routine: RUNNING },
    state: 'INTERNET_PAUSED_MULTIPLE_DEVICES',
    look: {
      title: 'Internet is paused',
      subtitle: 'On all devices until 5:00 PM',
      button: 'Resume',
      quickActions: ['edit-pause', 'edit-rules'],
    },
  },
  {
    name: 'A pause ended a second ago',
    situation: { at: '17:00:01', pause: AN_HOUR },
    state: 'ACTIVE_SINGLE_DEVICE',
    data: { untilTime: undefined },
  },
  {
    name: 'A pause of last evening goes on past midnight',
    situation: { at: '2026-05-05T00:10', pause: ['23:30', '2026-05-05T00:30'] },
    state: 'INTERNET_PAUSED_SINGLE_DEVICE',
    data: { untilTime: '12:30 AM' },
    refreshAt: '2026-05-05T00:30',
  },
];

/**
 * Phone and school device make two devices, hence the state for several devices although the pause
 * covers just one. The subtitle has to say which one, as the title and the Resume button are the
 * same in both directions. In the second case the school object is empty, so no pause is allowed
 * on its device and the parent's pause stays with the phone.
 */
const ONE_SIDED_PAUSE_CASES: readonly NowCardCase[] = [
  {
    name: 'Only the school’s device is paused, the phone is not',
    situation: { school: { allowsPause: 'afterSchool', pausedUntil: '17:00' } },
    state: 'INTERNET_PAUSED_MULTIPLE_DEVICES',
    look: {
      title: 'Internet is paused',
      subtitle: 'Until 5:00 PM · School device',
      button: 'Resume',
      quickActions: ['edit-pause', 'edit-rules'],
    },
    refreshAt: '17:00',
  },
  {
    name: 'The phone is paused; the school lets nobody pause its device',
    situation: { pause: AN_HOUR, school: {} },
    state: 'INTERNET_PAUSED_MULTIPLE_DEVICES',
    look: {
      title: 'Internet is paused',
      subtitle: 'Until 5:00 PM · Emma’s phone',
      button: 'Resume',
      quickActions: ['edit-pause', 'edit-rules'],
    },
  },
];

/**
 * Restricted hours count from the first day's midnight, and neighbours join: 15, 16 and 17 end at
 * 6:00 PM despite a later 20, and 22 to 29 end at 6:00 AM tomorrow. A restricted time comes before
 * a reached limit. The reload follows the minutes left, shared by the devices: 60 among three
 * means 20, so 16:30:10. It waits at least ten minutes, so one minute left gives 16:20:10. A limit
 * of 1440 is a whole day and counts as none. Where devices have their own rules, the card is
 * locked only if each one is.
 */
const TIME_CASES: readonly NowCardCase[] = [
  {
    name: 'A restricted time locks the devices until six, and the day’s limit is reached',
    situation: { restrictedHours: [15, 16, 17, 20], limit: 60, spent: 60 },
    state: 'RESTRICTED_TIME',
    look: {
      title: 'Devices are locked',
      subtitle: 'A restricted time is running until 6:00 PM',
      quickActions: ['edit-restricted-times'],
    },
  },
  {
    name: 'A restricted time doesn’t lock the school’s device, which can be paused',
    situation: { restrictedHours: [16], school: { allowsPause: 'afterSchool' } },
    state: 'RESTRICTED_TIME',
    look: {
      title: 'Devices are locked',
      subtitle: 'A restricted time is running until 5:00 PM',
      quickActions: ['edit-restricted-times', 'set-pause'],
    },
  },
  {
    name: 'A restricted time lasts until midnight; the parent travels, where it is tomorrow',
    situation: { at: '23:10', restrictedHours: [22, 23] },
    state: 'RESTRICTED_TIME',
    data: { untilRestrictedTime: '12:00 AM' },
  },
  {
    name: 'A restricted time lasts all night',
    situation: { at: '23:10', restrictedHours: [22, 23, 24, 25, 26, 27, 28, 29] },
    state: 'RESTRICTED_TIME',
    look: {
      title: 'Devices are locked',
      subtitle: 'A restricted time is running until 6:00 AM tomorrow',
      quickActions: ['edit-restricted-times'],
    },
    refreshAt: '2026-05-05T00:00:10',
  },
  {
    name: 'The end of last evening’s restricted time',
    situation: { at: '2026-05-05T05:50', restrictedHours: [22, 23, 24, 25, 26, 27, 28, 29] },
    state: 'RESTRICTED_TIME',
    data: { untilRestrictedTime: '6:00 AM' },
    refreshAt: '2026-05-05T06:00:10',
  },
  {
    name: 'A restricted time lasts for two days',
    situation: { restrictedHours: Array.from({ length: 54 }, (_, hour) => hour) },
    state: 'RESTRICTED_TIME',
    data: { untilRestrictedTime: 'Wednesday 6:00 AM' },
  },
  {
    name: 'The restricted time ended with the day',
    situation: { at: '2026-05-05T00:00', restrictedHours: [0, 22, 23] },
    state: 'ACTIVE_SINGLE_DEVICE',
  },
  {
    name: 'A restricted time locks the devices during a routine that doesn’t count',
    situation: { restrictedHours: [16], routine: { ...RUNNING, isUncounted: true } },
    state: 'RESTRICTED_TIME',
  },
  {
    name: 'Restricted times are set but switched off',
    situation: { restrictedHours: [16], areRestrictionsOff: true },
    state: 'ACTIVE_SINGLE_DEVICE',
  },
  {
    name: 'A restricted time and a reached limit, of which the parents are only told',
    situation: { restrictedHours: [16], limit: 60, spent: 60, whenTimeIsUp: 'alert' },
    state: 'RESTRICTED_TIME_ALERT',
    look: {
      title: 'Emma has reached a restricted time',
      subtitle: 'Devices can still be used',
      button: 'Pause',
      quickActions: ['edit-restricted-times', 'edit-rules'],
    },
  },
  {
    name: 'The day’s limit is reached, and nobody wants to know',
    situation: { limit: 60, spent: 60, whenTimeIsUp: 'nothing' },
    state: 'ACTIVE_TIME_LIMIT',
  },
  {
    name: 'The day’s limit is reached and locks the devices',
    situation: { limit: 120, spent: 120 },
    state: 'TIME_LIMIT_REACHED_LOCK',
    look: {
      title: 'Devices are locked',
      subtitle: 'Daily time limit reached',
      bar: { spent: '2h', percent: 100, note: "Time's up!" },
      button: 'Add time',
      quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'No devices at all today',
    situation: { limit: 0 },
    state: 'TIME_LIMIT_REACHED_LOCK',
  },
  {
    name: 'The day’s limit and the extra time are used up',
    situation: { limit: 120, spent: 150, extra: 30 },
    state: 'TIME_LIMIT_REACHED_LOCK',
  },
  {
    name: 'The day’s limit is reached, of which the parents are only told',
    situation: { limit: 120, spent: 130, whenTimeIsUp: 'alert' },
    state: 'TIME_LIMIT_ALERT',
    look: {
      title: 'Daily time limit reached',
      subtitle: 'Emma can still use devices',
      bar: { spent: '2h 10m', percent: 100, note: "Time's up!" },
      button: 'Pause',
      quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'Half of the day’s limit is used',
    situation: { limit: 120, spent: 60 },
    state: 'ACTIVE_TIME_LIMIT',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On all devices',
      bar: HALF_OF_TWO_HOURS,
      button: 'Pause',
      quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
    },
    refreshAt: '17:10:10',
  },
  {
    name: 'Three devices may use up together what is left of the day’s limit',
    situation: { devices: [PHONE, TABLET, LAPTOP], limit: 120, spent: 60 },
    state: 'ACTIVE_TIME_LIMIT',
    refreshAt: '16:30:10',
  },
  {
    name: 'The last minutes of the day’s limit pass slowly',
    situation: { limit: 120, spent: 119 },
    state: 'ACTIVE_TIME_LIMIT',
    refreshAt: '16:20:10',
  },
  {
    name: 'The last minutes of the day’s limit don’t pass in a restricted time',
    situation: { limit: 120, spent: 119, restrictedHours: [16] },
    state: 'RESTRICTED_TIME',
    refreshAt: '17:00:10',
  },
  {
    name: 'Extra time was given and taken back',
    situation: { limit: 120, spent: 60, extra: 0 },
    state: 'ACTIVE_TIME_LIMIT',
  },
  {
    name: 'Extra time goes on after the day’s limit',
    situation: { limit: 90, spent: 90, extra: 30 },
    state: 'ACTIVE_TIME_LIMIT_EXTRA',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On all devices',
      bar: { spent: '1h 30m', percent: 75, note: 'Time left: 30m' },
      button: 'Pause',
      quickActions: [
        'remove-extra-time',
        'add-extra-times',
        'edit-daily-time-limit',
        'edit-rules',
        'routine-switch',
      ],
    },
  },
  {
    name: 'Monday has a limit; the parent travels, where it is Tuesday',
    situation: { at: '23:50', limit: 120, spent: 60 },
    state: 'ACTIVE_TIME_LIMIT',
  },
  {
    name: 'Monday had a limit, and Tuesday has begun',
    situation: { at: '2026-05-05T00:00', limit: 120 },
    state: 'ACTIVE_SINGLE_DEVICE',
  },
  {
    name: 'No limits on one phone, and extra time left from before',
    situation: { limit: 1440, spent: 60, extra: 15 },
    state: 'ACTIVE_SINGLE_DEVICE',
    look: {
      title: 'Brevanta is active',
      subtitle: 'Protection and rules are running',
      button: 'Pause',
      quickActions: ['edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'No limits on three devices, which ran for more than a day together',
    situation: { at: '23:50', devices: [PHONE, TABLET, LAPTOP], spent: 1500 },
    state: 'ACTIVE_MULTIPLE_DEVICES',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On all devices',
      button: 'Pause',
      quickActions: ['edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'Each device has a limit of its own, and all together ran for longer than one may',
    situation: {
      devices: [{ ownLimit: 60 }, { ...TABLET, ownLimit: 120 }],
      spent: 80,
    },
    state: 'ACTIVE_TIME_LIMIT',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On all devices',
      bar: { spent: '1h 20m' },
      button: 'Pause',
      quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'Each device has a limit of its own, and a routine gave time on top',
    situation: {
      devices: [{ ownLimit: 60 }, { ...TABLET, ownLimit: 120 }],
      routine: { runs: ['14:00', '15:00'], isUncounted: true },
      spent: 80,
      spentInRoutine: 30,
    },
    state: 'ACTIVE_TIME_LIMIT',
    data: { screenTime: 80 },
    refreshAt: '2026-05-05T00:00:10',
  },
  {
    name: 'A restricted time locks each device by rules of its own',
    situation: {
      devices: [{ ownLimit: 60 }, { ...TABLET, ownLimit: 120 }],
      restrictedHours: [16],
    },
    state: 'RESTRICTED_TIME',
    data: { untilRestrictedTime: '5:00 PM' },
  },
  {
    name: 'A restricted time locks one of two devices',
    situation: {
      devices: [{ ownLimit: 60 }, { ...TABLET, ownLimit: 120, whenTimeIsUp: 'alert' }],
      restrictedHours: [16],
    },
    state: 'ACTIVE_TIME_LIMIT',
  },
  {
    name: 'A restricted time locks one of two devices, the other has no minutes today',
    situation: {
      devices: [{ ownLimit: 0 }, { ...TABLET, ownLimit: 120, restrictedHours: [16] }],
    },
    state: 'RESTRICTED_TIME',
    look: {
      title: 'Devices are locked',
      subtitle: 'Protection and rules are running',
      quickActions: ['edit-restricted-times'],
    },
  },
  {
    name: 'Two devices are locked for different reasons, the third is unprotected',
    situation: {
      devices: [
        { ownLimit: 0 },
        { ...TABLET, ownLimit: 120, restrictedHours: [16] },
        { ...LAPTOP, ...DISABLED, ownLimit: 0 },
      ],
    },
    state: 'ACTIVE_TIME_LIMIT',
    look: {
      title: 'Brevanta is active',
      subtitle: 'On 2/3 devices',
      bar: { spent: '0h 0m' },
      button: 'Pause',
      quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'No minutes today on any of two devices',
    situation: { devices: [{ ownLimit: 0 }, { ...TABLET, ownLimit: 0 }] },
    state: 'TIME_LIMIT_REACHED_LOCK',
  },
];

/**
 * Decides between a routine and the day's limit. A locking routine wins over a reached limit, and
 * so does one whose time doesn't count; a routine that counts gives way to the lock. Without the
 * routines feature the routine is ignored. Its end is exclusive: at 17:00 a routine until 17:00 is
 * over, even if the child's data still names it. The card reloads ten seconds after the next start
 * or end, so at 15:50 it waits until 16:00:10. After a switch, "undo-routine-switch" takes the
 * place of "routine-switch" in the expected looks.
 */
const ROUTINE_CASES: readonly NowCardCase[] = [
  {
    name: 'A routine locks the devices',
    situation: {
      routine: { ...RUNNING, isLocking: true, isUncounted: true },
      limit: 60,
      spent: 60,
    },
    state: 'ROUTINE_BLOCK_TYPE',
    look: {
      title: 'Homework is active',
      subtitle: 'Until 5:00 PM · Only learning apps',
      quickActions: ['edit-routine', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'The day’s limit is reached, but the running routine doesn’t count',
    situation: { routine: { ...RUNNING, isUncounted: true }, limit: 60, spent: 60 },
    state: 'ROUTINE_TIME_LIMIT_NO_COUNT',
    look: {
      title: 'Homework is active',
      subtitle: 'Until 5:00 PM · Only learning apps',
      button: 'Pause',
      hasInfo: true,
      quickActions: ['edit-routine', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'The day’s limit is reached during a routine that counts',
    situation: { routine: RUNNING, limit: 60, spent: 60 },
    state: 'TIME_LIMIT_REACHED_LOCK',
  },
  {
    name: 'The day’s limit is reached during a routine to which a parent switched',
    situation: { routine: { ...RUNNING, isSwitched: true }, limit: 60, spent: 60 },
    state: 'TIME_LIMIT_REACHED_LOCK',
    look: {
      title: 'Devices are locked',
      subtitle: 'Daily time limit reached',
      bar: { spent: '1h', percent: 100, note: "Time's up!" },
      button: 'Add time',
      quickActions: [
        'undo-routine-switch',
        'add-extra-times',
        'edit-daily-time-limit',
        'edit-rules',
      ],
    },
  },
  {
    name: 'The day’s limit is reached; the family’s plan has no routines any more',
    situation: {
      routine: { ...RUNNING, isUncounted: true },
      hasNoRoutinesFeature: true,
      limit: 60,
      spent: 60,
    },
    state: 'TIME_LIMIT_REACHED_LOCK',
  },
  {
    name: 'A routine runs in a restricted time of which the parents are only told',
    situation: { routine: RUNNING, restrictedHours: [16], whenTimeIsUp: 'alert' },
    state: 'ROUTINE',
  },
  {
    name: 'A parent switched to a routine until five',
    situation: { routine: { ...RUNNING, isSwitched: true } },
    state: 'ROUTINE',
    look: {
      title: 'Homework is active',
      subtitle: 'Until 5:00 PM · Switched routine',
      button: 'Pause',
      quickActions: ['undo-routine-switch', 'edit-daily-time-limit', 'edit-routine', 'edit-rules'],
    },
    data: { isActiveRoutineSwitched: true },
    refreshAt: '17:00:10',
  },
  {
    name: 'A routine begins in ten minutes',
    situation: { at: '15:50', routine: RUNNING },
    state: 'ACTIVE_SINGLE_DEVICE',
    refreshAt: '16:00:10',
  },
  {
    name: 'A routine ended this very minute, and the child’s data still names it',
    situation: { at: '17:00', routine: RUNNING },
    state: 'ACTIVE_SINGLE_DEVICE',
  },
  {
    name: 'A routine of last evening goes on past midnight',
    situation: {
      at: '2026-05-05T00:10',
      routine: { runs: ['22:00', '2026-05-05T06:00'], isSwitched: true },
    },
    state: 'ROUTINE',
    refreshAt: '2026-05-05T06:00:10',
  },
  {
    name: 'A routine under a time limit',
    situation: { routine: RUNNING, limit: 120, spent: 60 },
    state: 'ROUTINE_TIME_LIMIT',
    look: {
      title: 'Homework is active',
      subtitle: 'Until 5:00 PM · Only learning apps',
      bar: HALF_OF_TWO_HOURS,
      button: 'Pause',
      quickActions: [
        'add-extra-times',
        'edit-daily-time-limit',
        'edit-routine',
        'edit-rules',
        'routine-switch',
      ],
    },
  },
  {
    name: 'A routine under a time limit, with extra time',
    situation: { routine: RUNNING, limit: 120, extra: 15 },
    state: 'ROUTINE_TIME_LIMIT_EXTRA',
  },
  {
    name: 'A routine runs on after the day’s limit, of which the parents are only told',
    situation: { routine: RUNNING, limit: 60, spent: 60, whenTimeIsUp: 'alert' },
    state: 'ROUTINE_TIME_LIMIT_ALERT',
  },
];

/**
 * The look of an active limit without a bar, for cases where the minutes can't be relied on: none
 * came, they are yesterday's, or they were an hour old when newer ones were refused. It also fits
 * 130 minutes of 120 when 30 fell under a routine that didn't come: if those don't count, 100 are
 * left, so a lock isn't certain. Minutes from 16:05 refused at 16:09 are recent enough to stay in
 * use. Marked as const because button accepts only its three fixed texts, and a plain string
 * wouldn't fit.
 */
const ACTIVE_WITHOUT_MINUTES = {
  title: 'Brevanta is active',
  subtitle: 'On all devices',
  button: 'Pause',
  quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
} as const;

/** The service answers in part. */
const MISSING_CASES: readonly NowCardCase[] = [
  {
    name: 'No minutes came',
    situation: { limit: 120, spentAsOf: null },
    state: 'ACTIVE_TIME_LIMIT',
    look: ACTIVE_WITHOUT_MINUTES,
    refreshAt: '16:20:10',
  },
  {
    name: 'No minutes came, but the word that the devices are locked',
    situation: { limit: 120, spentAsOf: null, isBlocked: true },
    state: 'TIME_LIMIT_REACHED_LOCK',
    look: {
      title: 'Devices are locked',
      subtitle: 'Daily time limit reached',
      button: 'Add time',
      quickActions: ['add-extra-times', 'edit-daily-time-limit', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'No minutes came, and a routine locks the devices',
    situation: {
      limit: 120,
      spentAsOf: null,
      isBlocked: true,
      routine: { ...RUNNING, isLocking: true },
    },
    state: 'ROUTINE_BLOCK_TYPE',
  },
  {
    name: 'No minutes came, during a routine that doesn’t count',
    situation: { limit: 120, spentAsOf: null, routine: { ...RUNNING, isUncounted: true } },
    state: 'ROUTINE_TIME_LIMIT_NO_COUNT',
    look: {
      title: 'Homework is active',
      subtitle: 'Until 5:00 PM · Only learning apps',
      button: 'Pause',
      quickActions: ['edit-routine', 'edit-rules', 'routine-switch'],
    },
  },
  {
    name: 'The limit was used up yesterday, and today’s minutes haven’t come',
    situation: { at: '08:00', limit: 120, spent: 120, spentAsOf: '2026-05-03T21:00' },
    state: 'ACTIVE_TIME_LIMIT',
    look: ACTIVE_WITHOUT_MINUTES,
  },
  {
    name: 'The devices were locked last evening, and no word of today has come',
    situation: {
      at: '08:00',
      limit: 120,
      spent: 120,
      spentAsOf: '2026-05-03T21:00',
      isBlocked: true,
      blockedAsOf: '2026-05-03T21:00',
    },
    state: 'ACTIVE_TIME_LIMIT',
    look: ACTIVE_WITHOUT_MINUTES,
  },
  {
    name: 'The devices were locked last evening, and today’s minutes were refused',
    situation: {
      at: '08:00',
      limit: 120,
      spentAsOf: null,
      isBlocked: true,
      blockedAsOf: '2026-05-03T21:00',
    },
    state: 'ACTIVE_TIME_LIMIT',
  },
  {
    name: 'The devices are locked today, and the minutes are still those of yesterday',
    situation: { limit: 120, spentAsOf: '2026-05-03T21:00', isBlocked: true },
    state: 'TIME_LIMIT_REACHED_LOCK',
  },
  {
    name: 'Newer minutes were refused a moment after the last ones',
    situation: { limit: 120, spent: 60, spentAsOf: '16:05', refusedAt: '16:09' },
    state: 'ACTIVE_TIME_LIMIT',
    data: { isScreenTimeKnown: true, screenTime: 60 },
    refreshAt: '17:05:10',
  },
  {
    name: 'Newer minutes were refused when the last ones were old',
    situation: { limit: 120, spent: 60, spentAsOf: '15:05', refusedAt: '16:05' },
    state: 'ACTIVE_TIME_LIMIT',
    look: ACTIVE_WITHOUT_MINUTES,
    refreshAt: '16:15:10',
  },
  {
    name: 'The limit was reached an hour ago, of which the parents are told, and newer minutes were refused',
    situation: {
      limit: 120,
      spent: 120,
      spentAsOf: '15:05',
      refusedAt: '16:05',
      whenTimeIsUp: 'alert',
    },
    state: 'TIME_LIMIT_ALERT',
  },
  {
    name: 'The limit was used up just before midnight, and the new day’s minutes were refused',
    situation: {
      at: '00:02',
      limit: 120,
      spent: 120,
      spentAsOf: '2026-05-03T23:58',
      refusedAt: '00:01',
    },
    state: 'ACTIVE_TIME_LIMIT',
    look: ACTIVE_WITHOUT_MINUTES,
    refreshAt: '00:11:10',
  },
  {
    name: 'More than the limit is used, part of it under a routine that didn’t come',
    situation: { limit: 120, spent: 130, spentInRoutine: 30, areRoutinesMissing: true },
    state: 'ACTIVE_TIME_LIMIT',
    look: ACTIVE_WITHOUT_MINUTES,
  },
  {
    name: 'The limit is used up without any routine, and the routines didn’t come',
    situation: { limit: 120, spent: 120, areRoutinesMissing: true },
    state: 'TIME_LIMIT_REACHED_LOCK',
  },
];

/**
 * Both cases expect the same state, so the state alone can't tell waiting from failure; the look
 * does. The failed card shows a message without button, bar or quick actions, while the loading
 * case leaves its look open.
 */
const LOADING_CASES: readonly NowCardCase[] = [
  {
    name: 'The card is loading',
    situation: { load: 'LOADING' },
    state: 'NON_CALCULATED',
  },
  {
    name: 'The card could not be loaded',
    situation: { load: 'ERROR' },
    state: 'NON_CALCULATED',
    look: { title: 'Something went wrong', subtitle: 'Please refresh the page' },
  },
];

/** What the card of a child says in every situation; tests and the gallery run through it. */
export const NOW_CARD_CASES: readonly NowCardCase[] = [
  ...LOADING_CASES,
  ...MISSING_CASES,
  ...PROTECTION_CASES,
  ...PAUSE_CASES,
  ...ONE_SIDED_PAUSE_CASES,
  ...TIME_CASES,
  ...ROUTINE_CASES,
  ...SCHOOL_CASES,
];
