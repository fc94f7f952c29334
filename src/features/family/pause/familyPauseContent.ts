/*
 * Turns the status of the family pause into the texts and flags from which the form is drawn. It
 * reads no store: the end, the locks and whether anyone is paused come in as arguments. Two
 * statuses have a content of their own, without durations, and every other one offers to start a
 * pause, with getInfo adding what that pause would leave out or change.
 */
import { translate } from '~/config/translate';
import type { LockedDevices } from '~/state/now/familyPause/familyPauseSelectors';
import type { FamilyPauseStatus } from '~/state/now/familyPause/familyPauseStatus';

interface FamilyPauseContent {
  readonly title: string;
  readonly subtitle?: string;
  readonly button: string;
  /** Whom the pause will leave out, and what it changes. */
  readonly info: readonly string[];
  readonly hasDurations: boolean;
  /** There is more to say of pauses that run than the texts do. */
  readonly hasRunningPauses: boolean;
}

function getInfo(status: FamilyPauseStatus, locked: LockedDevices): string | undefined {
  switch (status) {
    case 'some_profiles_blocked':
      // Blocked doesn't have to mean locked. Without a lock, the sentence about outlasting one
      // would make no sense, so the general text is used.
      return locked === 'none'
        ? translate('Family pause will not be applied to all devices')
        : translate('Locked devices will only be paused if the pause lasts longer than the lock');
    case 'some_profiles_have_no_device':
      return translate('Family pause will not apply to profiles with no protected devices');
    case 'some_profiles_are_not_pausable_for_mixed_reasons':
      return translate('Family pause will not be applied to all devices');
    case 'pause_affects_school_time':
      return translate('School devices will be unpaused during school hours');
    // The remaining statuses need no remark, and the caller drops the undefined.
    default:
      return undefined;
  }
}

/** When the pause that runs ends. */
export interface PauseEnd {
  readonly time: string;
  readonly isTomorrow: boolean;
}

function describeRunningPause(end: PauseEnd | undefined): string {
  // Without a known end the text still says that the pause is running.
  if (!end) return translate('Internet is paused');
  const { time, isTomorrow } = end;
  return isTomorrow
    ? translate("Internet is turned off on your children's device until {{time}} tomorrow", {
        time,
      })
    : translate("Internet is turned off on your children's device until {{time}}", { time });
}

export function getFamilyPauseContent(
  status: FamilyPauseStatus,
  end: PauseEnd | undefined,
  isAnyPaused: boolean,
  locked: LockedDevices,
): FamilyPauseContent {
  // Is false when nobody is paused, and is filtered out with the other empty entries below.
  const replacement = isAnyPaused && translate('Family pause replaces any existing pauses.');
  switch (status) {
    // The main button itself finishes the pause here, so the list with its own finish button is
    // left out.
    case 'profiles_are_paused_for_the_same_time':
      return {
        title: translate('Pause is active'),
        subtitle: describeRunningPause(end),
        button: translate('Finish family pause'),
        info: [],
        hasDurations: false,
        hasRunningPauses: false,
      };
    // No pause can be started, so the button just says OK. Pauses that run are still listed, as
    // they can be finished from there.
    case 'all_profiles_blocked':
      return {
        title: translate('Pause not applied'),
        subtitle:
          locked === 'all'
            ? translate('All devices are currently locked')
            : translate("Devices can't be paused right now"),
        button: translate('OK'),
        info: [],
        hasDurations: false,
        hasRunningPauses: isAnyPaused,
      };
    default:
      // flatMap turns false and undefined into empty lists, which vanish. With a pause running and
      // a child without a device, info holds two texts, the replacement first; with neither it is
      // empty and the form draws no box.
      return {
        title: translate('Set pause duration'),
        subtitle: translate("This will temporary turn off the internet on your children's devices"),
        button: translate('Start pause'),
        info: [replacement, getInfo(status, locked)].flatMap((text) => text || []),
        hasDurations: true,
        hasRunningPauses: isAnyPaused,
      };
  }
}
