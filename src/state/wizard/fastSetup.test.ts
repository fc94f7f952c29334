/*
 * Runs the quick setup and the step-by-step wizard on a real store against a sandbox service.
 * openFamily loads an account with two children and returns helpers: some act as the parent
 * through the store, others go straight to the service, as another parent would. Faults posted to
 * the sandbox make requests fail or answer late. Tests that need a certain timing hold a save open
 * or leave a promise unawaited while something else happens.
 */
import { filter } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Fault, RecordedCall } from '~sandbox/service/steering';
import { createSandboxStore } from '~sandbox/service/testing';
import { api } from '~/api/client';
import type { OptionPayload } from '~/api/payloads/options';
import type { RoutinePayload } from '~/api/payloads/routines';
import type { ProfileRulesPayload } from '~/api/payloads/rules';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import * as setupTracking from '~/observers/helpers/setup';
import * as dialogs from '~/platform/dialogs';
import { installReporter } from '~/platform/report';
import { type Flow, tapNoEmit } from '~/state/core/flow';
import { receiveDevices } from '~/state/devices/devicesSlice';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { closeDrawer, getCurrentDrawer, openDrawer } from '~/state/navigation/drawerSlice';
import { routerLocationChanged } from '~/state/navigation/history';
import { showToast } from '~/state/navigation/toasts/toastSlice';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { mergeEditorData, type RoutineTimeSlot } from '~/state/routines/editor/editorData';
import { routineEditorDataToPayload } from '~/state/routines/editor/editorMapping';
import { createPresetRoutineData } from '~/state/routines/editor/presets';
import { saveWizardRoutines } from '~/state/routines/recommended/wizardRoutinesThunks';
import { setTempRoutineUid } from '~/state/routines/routinesSlice';
import { claimRoutinesFor } from '~/state/routines/routinesThunks';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { getWizardRoutineProposals } from '~/state/wizard/proposals/routineProposalSelectors';
import { confirmFastSetup } from './fastSetupThunks';
import { checkNextRulesWizardProfile, completeRulesWizardSteps } from './finishThunks';
import { loadRulesWizard } from './launchThunks';
import { openRulesWizard } from './openingThunks';
import { getRulesWizardRun } from './run';
import { getRulesWizardSaves } from './savesThunks';
import { confirmRulesWizardStep, goBackInRulesWizard } from './stepThunks';
import type { RulesWizardStep } from './steps';
import { getRulesWizardCompletedSteps } from './wizardSelectors';

// Restoring the mocks after each test also undoes the flag value, so both are set up anew before
// each one.
beforeEach(() => {
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
  vi.spyOn(FEATURE_FLAG_REGISTRY.useSimplifiedWizard, 'getValue').mockReturnValue('treatment');
});
afterEach(() => void vi.restoreAllMocks());

/** Jonas and Mila have no rules yet; the page of Jonas is open. */
async function openFamily(fault?: Fault) {
  const told = vi.fn();
  const toastFlow: Flow = (action$) => action$.pipe(filter(showToast.match), tapNoEmit(told));
  const { store, service } = await createSandboxStore({ account: 'new', flows: [toastFlow] });
  const { dispatch, getState } = store;
  // Posted before the first load, so that even the requests of that load meet the fault.
  if (fault) await service.post('sandbox/faults', fault);
  await dispatch(loadInitialData());
  const [jonas, mila] = getProfiles(getState());
  if (!jonas || !mila) throw new Error('The children are gone');
  const page = { pathname: `/profiles/${jonas.id}`, search: '', query: {}, key: 'a' } as const;
  dispatch(routerLocationChanged({ ...page, action: 'PUSH' }));
  const rulesPath = `v1/~/profiles/${jonas.id}/rules?app_rules=1`;
  const optionsPath = `v2/~/profiles/${jonas.uid}/options`;
  const routinesPath = `v2/~/profiles/${jonas.uid}/routines`;
  return {
    told,
    jonas,
    mila,
    service,
    // Gives the drawer that shows once loading has ended, which is undefined if it was closed
    // meanwhile.
    open: async () => {
      dispatch(openRulesWizard(jonas.id));
      await dispatch(loadRulesWizard(jonas.id));
      return getCurrentDrawer(getState())?.drawer;
    },
    /** As on a child's page that has only the list so far. */
    forgetDeviceDetails: async () => {
      // Clearing the cache comes last, because the reads before it could fill it again. What the
      // wizard then needs to know of a device has to be asked of the service.
      await dispatch(fetchDevices());
      dispatch(receiveDevices(await api.devices.get()));
      api.clearCache();
    },
    // Puts a temporary routine id in the store, as if the parent had already begun a routine by
    // hand.
    beginOwnRoutine: () => dispatch(setTempRoutineUid('begun')),
    close: () => dispatch(closeDrawer()),
    // Makes the routines in the store belong to Mila, while work begun for Jonas may still be
    // running.
    goToMila: () => {
      dispatch(closeDrawer());
      dispatch(claimRoutinesFor(mila.uid));
    },
    confirm: () => dispatch(confirmFastSetup()),
    /** As a parent who goes step by step. */
    beginSteps: () => {
      // The list of steps is fixed and the drawer is opened directly, so these tests don't depend
      // on what loading would have proposed.
      const steps = ['BlockedApps', 'ContentAlerts', 'DailyTimeLimit', 'WizardCompleted'];
      const initialState = { profileId: jonas.id, steps, isActionOngoing: false };
      dispatch(openDrawer({ drawer: 'BlockedAppsRulesWizard', initialState }));
    },
    // The save is a plain function wrapped as a thunk, so a test can decide when it settles and
    // with what answer.
    confirmStep: (step: RulesWizardStep, save: () => Promise<boolean>) =>
      dispatch(confirmRulesWizardStep(step, () => save)),
    goBack: () => dispatch(goBackInRulesWizard()),
    // Saves the bedtime proposals without going through a wizard step, choosing them from the
    // state that the save hands over.
    saveBedtime: () =>
      dispatch(
        saveWizardRoutines(jonas.uid, (state) =>
          getWizardRoutineProposals(state, jonas.id, 'Bedtime'),
        ),
      ),
    getRoutinesOwner: () => getState().routines.profileUid,
    findNext: () => dispatch(checkNextRulesWizardProfile()),
    getRun: () => getRulesWizardRun(getState()),
    getDrawer: () => getCurrentDrawer(getState())?.drawer,
    getCompleted: () => getRulesWizardCompletedSteps(getState(), jonas.id),
    // Goes past the store, so this parent's screens know nothing of the steps written here.
    storeCompleted: (steps: readonly string[]) =>
      service.put(`${optionsPath}/onboarding_profile_rules_wizard_completed_steps`, {
        value: JSON.stringify(steps),
      }),
    // Reads at the service, to show what is really stored and not what this parent's store
    // believes.
    readOptions: () => service.get<OptionPayload[]>(optionsPath),
    complete: (steps: readonly RulesWizardStep[]) =>
      dispatch(completeRulesWizardSteps(jonas.id, steps)),
    readRules: () => service.get<ProfileRulesPayload>(rulesPath),
    saveRules: (rules: ProfileRulesPayload) => service.put(rulesPath, rules),
    // The preset fills in whatever a routine needs besides its name and time slot, which are the
    // two things the tests vary.
    addRoutine: (name: string, timeSlot: RoutineTimeSlot) => {
      const preset = createPresetRoutineData('Bedtime');
      const routine = mergeEditorData(preset, { style: { name }, timeSlot: [timeSlot] });
      return service.post(routinesPath, routineEditorDataToPayload(routine, '2026-01-01'));
    },
    // Sorted, so that expectations don't depend on the order in which routines were made or
    // listed.
    readRoutineNames: async () =>
      (await service.get<{ items_list: RoutinePayload[] }>(routinesPath)).items_list
        .map(({ name }) => name)
        .toSorted(),
  };
}

it('sets everything but what another parent has set meanwhile, and goes on with the next child', async () => {
  const family = await openFamily();
  expect(await family.open()).toBe('FastSetupRulesWizard');
  const before = await family.readRules();
  // The same quota on each day is easy to recognise afterwards: it is stored after the wizard has
  // opened, and the setup has to leave it as it is.
  const quotas = { mon: 15, tue: 15, wed: 15, thr: 15, fri: 15, sat: 15, sun: 15 };
  const time_restrictions = { ...before.time_restrictions, quotas };
  await family.saveRules({ ...before, time_restrictions });
  await family.addRoutine('School nights', { from: '18:00', to: '07:00', days: ['MO', 'TU'] });
  // Piano takes the last half hour of Friday and so stands in the way of the proposed Weekends
  // routine. The School nights routine made above has the name of a proposal, which is then not
  // made a second time.
  await family.addRoutine('Piano', { from: '23:30', to: '00:00', days: ['FR'] });

  // What is asked in one go shares an answer.
  await new Promise((resolve) => setTimeout(resolve));
  const alert = vi.spyOn(dialogs, 'showAlertDialog').mockResolvedValue();
  await family.confirm();
  expect(await family.readRules()).toMatchObject({
    time_restrictions: { quotas },
    app_rules: { is_application_list: true },
    web: { is_category_list: true },
  });
  // Homework and School are the two that the setup adds. School nights appears once, and Weekends
  // is absent because of Piano.
  const names = await family.readRoutineNames();
  expect(names).toEqual(['Homework', 'Piano', 'School', 'School nights']);
  const text = "Weekends can't be scheduled because it overlaps with Piano.";
  expect(alert.mock.lastCall).toContain(text);

  // Both study routines exist, so that step is done. One missing bedtime routine is enough to keep
  // the whole sleep step open.
  expect(family.getCompleted()).toContain('StudyRoutine');
  expect(family.getCompleted()).not.toContain('SleepRoutine');

  expect(family.getDrawer()).toBe('WizardCompletedRulesWizard');
  // The last screen opens without knowing the next child; the search is a call of its own that
  // writes its result into the run.
  await family.findNext();
  expect(family.getRun()).toMatchObject({ nextProfileId: family.mila.id, isActionOngoing: false });
});

it('waits for an iPhone to say whether it can tell of messages', async () => {
  const body = [{ key: 'enabledCallsAndMessagesMonitoring', value: 'True' }];
  // The answer that switches message monitoring on comes a second late, so the drawer expected
  // below shows that opening waited for it.
  const fault = { path: '*/users/1/options', status: 200, body, delayMs: 1_000 };
  const family = await openFamily(fault);
  const rules = await family.readRules();
  await family.saveRules({
    ...rules,
    call_sms_monitoring: { ...rules.call_sms_monitoring, enabled: false },
  });
  // Then the parents have switched something off, and the rules are not as they were at first.
  expect(await family.open()).toBe('BlockedAppsRulesWizard');
});

it('counts as done only once all is saved, and then does what is missing', async () => {
  const family = await openFamily();
  await family.open();
  // With times set to 1, a single routine request is refused and the second confirmation meets a
  // working service.
  await family.service.post('sandbox/faults', {
    method: 'POST',
    path: '*/routines',
    status: 400,
    times: 1,
  });
  await family.confirm();
  // The refused routine makes the confirmation stop before it remembers any step, even if the
  // rules were saved. The drawer stays and is no longer busy, so the parent can press again.
  expect(family.getDrawer()).toBe('FastSetupRulesWizard');
  expect(family.getRun()?.isActionOngoing).toBe(false);
  expect(family.getCompleted()).toEqual([]);

  // The second press makes what the first didn't: four routines in the end, none of them twice.
  await family.confirm();
  expect(family.getCompleted()).toContain('WizardCompleted');
  expect(await family.readRoutineNames()).toEqual([
    'Homework',
    'School',
    'School nights',
    'Weekends',
  ]);
});

it('makes all routines also when the parent goes on to another child meanwhile', async () => {
  const family = await openFamily();
  await family.open();
  // Not awaited, so that the drawer closes and the store's routines pass to Mila while the setup
  // is running. The run handed to the confirmation still holds the id of Jonas, and his four
  // routines are expected in full.
  const confirming = family.confirm();
  family.goToMila();
  await confirming;
  expect(await family.readRoutineNames()).toHaveLength(4);
  expect(family.getCompleted()).toContain('WizardCompleted');
});

it('tells the service that the wizard asks, and counts no routine as made by hand', async () => {
  const family = await openFamily();
  // The spy lets calls through and just records them. The routine begun by hand is already in the
  // store, which is what could make a wizard routine look like the parent's own.
  const tracked = vi.spyOn(setupTracking, 'trackSaveNewRoutine');
  family.beginOwnRoutine();
  await family.open();
  await family.confirm();
  await family.findNext();
  const calls = await family.service.get<RecordedCall[]>('sandbox/calls');
  // Reads count here as well as saves. One call without the wizard's source would add a second
  // value to the set and fail the test.
  const sources = calls.flatMap(({ path, query }) =>
    path.endsWith('/routines') ? [query['source']] : [],
  );
  expect(new Set(sources)).toEqual(new Set(['onboarding_profile_rules_wizard']));
  expect(tracked).not.toHaveBeenCalled();
});

it('keeps what another parent has completed since', async () => {
  const family = await openFamily();
  await family.open();
  await family.storeCompleted(['DailyTimeLimit', 'WizardCompleted']);
  // Two completions overlap, and neither may lose the other's step or the two written at the
  // service beforehand. Each one joins the store's steps with the stored ones after its read, so
  // the later save holds all four.
  await Promise.all([family.complete(['BlockedApps']), family.complete(['ContentAlerts'])]);
  const [option] = await family.readOptions();
  expect(JSON.parse(option?.value ?? '').toSorted()).toEqual([
    'BlockedApps',
    'ContentAlerts',
    'DailyTimeLimit',
    'WizardCompleted',
  ]);
});

it('ends also when nothing can be learnt of the next child', async () => {
  const family = await openFamily();
  await family.open();
  // The fault is posted after opening, so it hits the search for the next child and not the wizard
  // of Jonas.
  const path = `*/profiles/${family.mila.id}/rules`;
  await family.service.post('sandbox/faults', { path, status: 500 });
  await family.confirm();
  expect(family.getDrawer()).toBe('WizardCompletedRulesWizard');
  await family.findNext();
  // Null says that the search is over and found nobody, whereas undefined would mean that it
  // hasn't ended.
  expect(family.getRun()).toMatchObject({ nextProfileId: null });
});

it('begins nowhere while it isn’t known what is set', async () => {
  const family = await openFamily();
  // Without the routines it can't be told which ones the child lacks, so opening has to fail and
  // leave the entry screen where it is.
  await family.service.post('sandbox/faults', { path: '*/routines', status: 500 });
  await expect(family.open()).rejects.toThrow('500');
  expect(family.getDrawer()).toBe('SimplifiedWizardEntryRulesWizard');
});

it('stays closed when the parent closes it while it loads', async () => {
  const family = await openFamily();
  // The drawer is opened before the first await inside open(), so there is already something to
  // close on the next line.
  const opening = family.open();
  family.close();
  expect(await opening).toBeUndefined();
});

// The columns after the answer are the drawer at the end and the steps done besides the two that
// save at once. After a yes, the blocked apps are tried again and succeed; after a no, the drawer
// closes and that step stays undone.
it.each([
  [
    'tries again',
    dialogs.CONFIRM_YES,
    'WizardCompletedRulesWizard',
    ['BlockedApps', 'WizardCompleted'],
  ],
  ['gives up', dialogs.CONFIRM_NO, undefined, []],
] as const)(
  'saves the steps in turn behind the parent, who after a failure %s',
  async (_name, answer, lastDrawer, alsoDone) => {
    const family = await openFamily();
    const question = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(answer);
    // The promise runs its callback at once, so refuse is replaced before anyone calls it. It lets
    // the test choose the moment at which the first save fails.
    let refuse = () => {};
    const refusal = new Promise<boolean>((resolve) => (refuse = () => resolve(false)));
    const saveApps = vi.fn().mockReturnValueOnce(refusal).mockResolvedValue(true);
    const saveOther = vi.fn().mockResolvedValue(true);
    family.beginSteps();
    // These awaits return although the first save is still open, since the parent moves on without
    // waiting. The last step does wait for the saves before it, so its promise is kept and awaited
    // only after refuse().
    await family.confirmStep('BlockedApps', saveApps);
    await family.confirmStep('ContentAlerts', saveOther);
    const ending = family.confirmStep('DailyTimeLimit', saveOther);
    // The first save holds up the queue: the other steps must not begin, the last step stays on
    // screen, and nothing counts as done.
    await expect.poll(() => saveApps).toHaveBeenCalled();
    expect(family.getDrawer()).toBe('DailyTimeLimitRulesWizard');
    expect(saveOther).not.toHaveBeenCalled();
    expect(family.getCompleted()).toEqual([]);

    refuse();
    await ending;
    expect(question.mock.lastCall?.[0]).toBe('Not saved: Blocked apps');
    expect(family.getDrawer()).toBe(lastDrawer);
    expect(new Set(family.getCompleted())).toEqual(
      new Set(['ContentAlerts', 'DailyTimeLimit', ...alsoDone]),
    );
  },
);

it('saves a step once for two presses, and goes back to it only when it is saved', async () => {
  const family = await openFamily();
  let accept = () => {};
  const answer = new Promise<boolean>((resolve) => (accept = () => resolve(true)));
  // Stays open until accept() is called, so the second press comes while the first save is still
  // running.
  const save = vi.fn(() => answer);
  family.beginSteps();
  await family.confirmStep('BlockedApps', save);
  await family.confirmStep('BlockedApps', save);
  // Going back waits for the save, so it can't be awaited before accept(). Until then the drawer
  // stays on the later step.
  const goingBack = family.goBack();
  await expect.poll(() => save).toHaveBeenCalled();
  expect(family.getDrawer()).toBe('ContentAlertsRulesWizard');
  accept();
  await goingBack;
  expect(family.getDrawer()).toBe('BlockedAppsRulesWizard');
  expect(save).toHaveBeenCalledTimes(1);
});

it('stays at a last step that is not saved, which is not done', async () => {
  const family = await openFamily();
  family.beginSteps();
  await family.confirmStep('ContentAlerts', async () => true);
  // Nothing but the end follows this step, so its outcome decides whether the wizard may finish. A
  // false keeps the drawer open and leaves the step out of the completed ones.
  await family.confirmStep('DailyTimeLimit', async () => false);
  expect(family.getDrawer()).toBe('DailyTimeLimitRulesWizard');
  expect(family.getRun()?.isActionOngoing).toBe(false);
  expect(family.getCompleted()).toEqual(['ContentAlerts']);
});

it('asks no more about the steps that wait, once the parent has put the setup off', async () => {
  const family = await openFamily();
  const question = vi.spyOn(dialogs, 'showConfirmDialog').mockResolvedValue(dialogs.CONFIRM_NO);
  const refuse = vi.fn().mockResolvedValue(false);
  // Both saves are refused in each round, but only one question is asked: two calls and one
  // question after the first round, four and two after the second. The second round shows that an
  // earlier no doesn't silence a setup begun afresh.
  for (const round of [1, 2]) {
    family.beginSteps();
    void family.confirmStep('BlockedApps', refuse);
    void family.confirmStep('ContentAlerts', refuse);
    // The presses aren't awaited themselves; this waits until the saves queued for the child have
    // ended.
    await getRulesWizardSaves(family.jonas.id);
    expect(refuse).toHaveBeenCalledTimes(2 * round);
    expect(question).toHaveBeenCalledTimes(round);
  }
});

it('leaves another child’s routines on screen when a step’s turn comes late', async () => {
  const family = await openFamily();
  await family.open();
  family.goToMila();
  // The save is for Jonas while the store holds Mila's routines. His two bedtime routines have to
  // reach the service, and the store has to stay hers.
  expect(await family.saveBedtime()).toBe(true);
  expect(await family.readRoutineNames()).toEqual(['School nights', 'Weekends']);
  expect(family.getRoutinesOwner()).toBe(family.mila.uid);
});

it("knows that an iPhone's message alerts were set, although the page has not read its options yet", async () => {
  const family = await openFamily();
  await family.forgetDeviceDetails();
  const body = [{ key: 'enabledCallsAndMessagesMonitoring', value: 'True' }];
  await family.service.post('sandbox/faults', { path: '*/users/1/options', status: 200, body });
  const rules = await family.readRules();
  // The iPhone can tell of messages, yet their alerts are off. The wizard is expected to take that
  // as already decided, and so to leave out the content alerts step.
  const off = { ...rules.call_sms_monitoring, is_chat_alerts_notifications_enabled: false };
  await family.saveRules({ ...rules, call_sms_monitoring: off });

  expect(await family.open()).toBe('BlockedAppsRulesWizard');
  expect(family.getRun()?.steps).not.toContain('ContentAlerts');
});
