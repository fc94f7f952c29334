/*
 * Plays a parent's changes on a demo family whose service stops answering writes just before the
 * last step of each change. Each entry of the table runs twice: once the service takes the last
 * write and its answer is thrown away, once the write is not passed on at all. The first run must
 * leave the list of failures empty, the second must put something into it. Every run opens a
 * family of its own, then sends the steps one after another through the same store.
 */
import { filter } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { updateDeviceAssignment } from '~/state/devices/saving/assignDeviceThunks';
import { createSandboxStore } from '~sandbox/service/testing';
import { installReporter } from '~/platform/report';
import { getShell } from '~/platform/shell';
import { getInvitations } from '~/state/account/invitations/invitationsSelectors';
import { createInvitation, removeInvitation } from '~/state/account/invitations/invitationsThunks';
import { updateSharedAccountOption } from '~/state/account/options/saveSharedOptionThunks';
import { updateAccount } from '~/state/account/saveAccountThunks';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import type { AppThunk } from '~/state/core/rootState';
import { getOwnDevices } from '~/state/devices/deviceSelectors';
import { fetchDevices } from '~/state/devices/devicesThunks';
import {
  saveDevice,
  saveDeviceSettings,
  saveDeviceUserStatuses,
} from '~/state/devices/saving/saveDeviceThunks';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toasts/toastSlice';
import { grantExtraTime, removeExtraTime } from '~/state/now/extraTime/grantExtraTimeThunks';
import {
  finishFamilyPause,
  loadFamilyPause,
  startFamilyPause,
} from '~/state/now/familyPause/familyPauseThunks';
import { getPausedSides } from '~/state/now/pause/internetPauseSelectors';
import { schedulePause } from '~/state/now/pause/schedulePauseThunks';
import { resumeInternet } from '~/state/now/pause/unpauseThunks';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { getRoutineSchedules } from '~/state/routines/editor/editorSelectors';
import { scheduleToTimeSlot } from '~/state/routines/editor/timeSlots';
import { getEnabledRoutinesList } from '~/state/routines/routinesSelectors';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { deleteRoutine, deleteSchedule } from '~/state/routines/saving/deleteRoutineThunks';
import { updateRoutineFromEditor, upsertTimeSlot } from '~/state/routines/saving/editRoutineThunks';
import { fetchProfileRules } from '~/state/rules/loadRulesThunks';
import {
  fetchSafeNetworkSettings,
  setDisableProtectionInSafeNetwork,
} from '~/state/rules/safeNetworks/safeNetworksThunks';
import { updateProfileRules, updateTimeRestrictions } from '~/state/rules/saveRulesThunks';
import { setProfileDelegation } from '~/state/school/policies/delegationThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';

/**
 * Handed to the two updates of rules, so that they are asked to save without a delay.
 */
const AT_ONCE = { delayMs: 0 };

/** The demo family after school, with all that a parent can change of Jonas. */
async function openFamily() {
  // Gathers whatever counts as a failure, from three sources: warning toasts through the flow
  // below, the texts of alerts, and dispatches that reject, which `makeUnanswered` adds. A test
  // needn't know which way a change reports its trouble.
  const failures: unknown[] = [];
  const listen: Flow = (action$) =>
    action$.pipe(
      filter(showToast.match),
      filter(({ payload }) => payload.type === TOAST_ICON_WARNING),
      tapNoEmit(({ payload }) => failures.push(payload.texts)),
    );
  const now = '2026-05-06T16:30:00Z';
  const { store, service } = await createSandboxStore({ now, flows: [listen] });
  const { dispatch, getState } = store;
  const alert = async (text: unknown) => void failures.push(text);
  // Set before the first dispatch, so an alert during loading counts as well. `confirm` is a bare
  // mock and gives undefined, which is no consent.
  getShell().plugins.Dialogs = { alert, confirm: vi.fn() };
  await dispatch(loadInitialData());
  const jonas = getProfiles(getState()).find(({ name }) => name === 'Jonas');
  const student = getProfiles(getState()).find((child) => child.isCorvadelstudentLinked);
  const [device] = getOwnDevices(getState());
  if (!jonas || !student || !device) throw new Error('The demo family has changed');
  // These loads don't need each other and run side by side, but all must have ended before the
  // routine and its time are read from the store below.
  await Promise.all([
    dispatch(fetchDevices()),
    dispatch(loadFamilyPause()),
    dispatch(fetchProfileRules(jonas.id, jonas.deviceIds)),
    dispatch(fetchRoutines({ profileUid: jonas.uid })),
    dispatch(fetchSafeNetworkSettings(jonas.uid)),
  ]);
  const routineUid = getEnabledRoutinesList(getState())[0]?.uid ?? '';
  // Only the first time of the routine is used, in the form the editor works with, because
  // `upsertTimeSlot` is given a slot and not a schedule.
  const [slot] = getRoutineSchedules(getState(), routineUid).map(scheduleToTimeSlot);
  if (!slot) throw new Error('Homework has no time');

  // Kept before `cutOff` puts its own function in place. That function calls this one; if it
  // called `service.send` instead, it would call itself without end.
  const { send } = service;
  /** From now on no change is answered. */
  const cutOff = ({ isTaken }: { isTaken: boolean }) => {
    service.send = async (method, path, body) => {
      // Reads are still answered, so a change that got an error can look up what the service holds
      // by now. That is where the two runs differ.
      if (method === 'GET') return send(method, path, body);
      // When taken, the service carries the change out and only its answer is dropped. Both runs
      // end in the same error, the type with which fetch rejects when the network fails, so the
      // error alone doesn't tell them apart.
      if (isTaken) await send(method, path, body);
      throw new TypeError('Failed to fetch');
    };
  };
  const routine = { profileUid: jonas.uid, routineUid };
  return { dispatch, getState, failures, cutOff, jonas, student, device, routine, slot };
}

type Family = Awaited<ReturnType<typeof openFamily>>;
/**
 * A step is a function of the family because ids and slots are known only after the sandbox has
 * loaded, long after the table is built.
 */
type Step = (family: Family) => AppThunk<Promise<unknown>>;

const pause: Step = ({ jonas }) => schedulePause(30, jonas.id);

/** The last step is the one without an answer. */
const changes: Record<string, readonly Step[]> = {
  'a pause': [pause],
  'the end of a pause': [pause, ({ jonas }) => resumeInternet(jonas.id)],
  'a family pause': [() => startFamilyPause(30)],
  'the end of a family pause': [() => startFamilyPause(30), loadFamilyPause, finishFamilyPause],
  'the removal of extra time': [
    ({ jonas }) => grantExtraTime({ minutes: 30, profileId: jonas.id, origin: 'unifiedNowCard' }),
    ({ jonas }) => removeExtraTime(jonas.id),
  ],
  'a routine’s name': [({ routine }) => updateRoutineFromEditor(routine, { style: { name: 'M' } })],
  'a routine’s time': [({ routine, slot }) => upsertTimeSlot(routine, { ...slot, from: '15:30' })],
  'the removal of a routine': [({ routine }) => deleteRoutine(routine)],
  'the removal of a routine’s time': [
    ({ routine, slot }) => deleteSchedule({ ...routine, scheduleUid: slot.uid ?? '' }),
  ],
  'a device’s name': [({ device }) => saveDevice(device.id, { name: 'Old one' })],
  'a device’s setting': [
    ({ device }) => saveDeviceSettings(device.id, { lockAndroidSettings: true }),
  ],
  'a device’s protection': [
    ({ device }) => saveDeviceUserStatuses(device.id, { disableProtection: { status: true } }),
  ],
  'a device’s child': [({ device, jonas }) => updateDeviceAssignment(device.id, null, jonas.id)],
  'a rule': [
    ({ jonas }) =>
      updateProfileRules(jonas.id, (rules) => ({ ...rules, isAlertNewApps: false }), AT_ONCE),
  ],
  'the limits of one device': [
    ({ jonas: { id, deviceIds } }) =>
      updateTimeRestrictions(
        id,
        deviceIds[0] ?? 0,
        (limits) => ({ ...limits, isLockComputer: true }),
        AT_ONCE,
      ),
  ],
  'safe networks': [({ jonas }) => setDisableProtectionInSafeNetwork(jonas.uid, true)],
  'a school’s delegation': [({ student }) => setProfileDelegation(student.id, true)],
  'the parent’s name': [() => updateAccount({ name: 'Kathi' })],
  'an option of both parents': [() => updateSharedAccountOption('seen', 1)],
  'the removal of an invitation': [
    () => createInvitation('papa@brevanta.example'),
    () => async (dispatch, getState) => {
      // Looked up when the step runs, as the invitation comes into being in the step before. With
      // none there nothing would be sent, and the run that expects a failure would find none.
      const [invitation] = getInvitations(getState());
      if (invitation) await dispatch(removeInvitation(invitation));
    },
  ],
};

async function makeUnanswered(steps: readonly Step[], isTaken: boolean) {
  const family = await openFamily();
  for (const [index, step] of steps.entries()) {
    // With two steps, index 0 meets a service that answers, and before index 1 (2 - 1) the service
    // is cut off. So the earlier steps can prepare what the last one changes.
    if (index === steps.length - 1) family.cutOff({ isTaken });
    // Catching keeps a rejected step from ending the test before its expectation, and a rejection
    // in an earlier step counts too.
    await family.dispatch(step(family)).catch((error: unknown) => family.failures.push(error));
  }
  return family;
}

beforeEach(() => installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() }));

describe.each(Object.entries(changes))('%s', (_name, steps) => {
  it('is no failure when only the answer is lost', async () => {
    expect((await makeUnanswered(steps, true)).failures).toEqual([]);
  });

  it('is one when it never reached the service', async () => {
    expect((await makeUnanswered(steps, false)).failures).not.toEqual([]);
  });
});

it('a pause that is made longer doesn’t end because an answer is lost', async () => {
  const longer: Step = ({ jonas }) => schedulePause(90, jonas.id);
  // The pause of 30 minutes is answered, the one of 90 is taken without an answer. Falling back to
  // no pause at all would be wrong in both views, so the family's side must still be paused.
  const { getState, jonas } = await makeUnanswered([pause, longer], true);
  expect(getPausedSides(getState(), jonas.id).family).toBe(true);
});
