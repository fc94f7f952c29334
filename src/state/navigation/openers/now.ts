/*
 * Opens the modals about a profile's current state by building their paths. Those for extra time
 * name the profile's page themselves, so they open over it from anywhere; the others go through
 * openModal and stay over the current page.
 */
import { goTo } from '~/state/navigation/navigate';
import { openModal, toModalPath } from './modals';

type ProfileId = string | number;

export function openExtraTimeModal(profileId: ProfileId, origin: string) {
  // Has no leading slash, so it can follow the profile's page:
  // /profiles/12/modal/ExtraTimeModal?origin=…
  const path = toModalPath('ExtraTimeModal', { origin });
  return goTo(`/profiles/${profileId}/${path}`);
}

export function openRemoveExtraTime(profileId: ProfileId) {
  return goTo(`/profiles/${profileId}/modal/RemoveExtraTime`);
}

export function openPauseProfile() {
  return openModal('modal/PauseProfile');
}

export function openRoutineWithoutTimeLimit() {
  return openModal('modal/RoutineWithoutTimeLimit');
}

export function openTotalScreenTimeInfo() {
  return openModal('modal/TotalScreenTimeInfo');
}

export function openRoutineSwitch() {
  return openModal('modal/RoutineSwitch');
}

export function openUndoRoutineSwitch(
  routineUid: string,
  scheduleUid: string,
  nowCardState: string,
) {
  return openModal(toModalPath('UndoRoutineSwitch', { routineUid, scheduleUid, nowCardState }));
}

/** Tells what a state of the now card means. */
export function openUnifiedNowCardInfo(state: string, id?: string | number) {
  return openModal(toModalPath('UnifiedNowCardInfoModal', { state, id }));
}

/** A school's device has no id. */
export function openDeviceInfo(status: string, affiliation: string, id?: string | number | null) {
  // Null becomes undefined, so both ways of having no id reach toModalPath alike; an id of 0 is
  // kept.
  return openModal(toModalPath('DeviceInfo', { status, id: id ?? undefined, affiliation }));
}
