/*
 * Checks how an open wizard takes in changes made to the saved routine elsewhere, and how a new
 * rule rewrites its exceptions. The wizard is paired with `seen`, the saved version it followed
 * last: `sendToWizard` applies the parent's event to the pair, and `followRoutine` brings in the
 * newer version. Unsaved input has to last while the parent is within a step, and to give way to
 * the saved version back at the whole routine.
 */
import { expect, it, vi } from 'vitest';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { toRuleChange } from '~/features/routines/steps/rules/contentRules';
import {
  createRoutineEditorContext,
  mergeEditorData,
  type RoutineAppException,
  type RoutineEditorData,
} from '~/state/routines/editor/editorData';
import { startWizard, type WizardEvent } from './machine';
import { followRoutine, sendToWizard } from './useRoutineWizard';

const SLOT = { uid: 's1', from: '16:00', to: '17:00', days: ['MO'] } as const;
const CHAT = { name: 'Chat', exe: 'chat', platform: 'PLATFORM_IOS', action: null } as const;

const saved: RoutineEditorData = createRoutineEditorContext({
  uid: 'r1',
  mode: 'EDIT',
  type: 'ROUTINE_TYPE_MANAGEMENT',
  style: { name: 'Homework', color: 'yellow' },
  timeSlot: [SLOT],
}).data;

const start = (): ReturnType<typeof followRoutine> => ({
  state: startWizard({ mode: 'EDIT', routine: saved }),
  seen: saved,
});

it('goes on editing a time slot while the routine changes elsewhere', () => {
  const editing = sendToWizard(start(), {
    type: 'NEXT',
    data: { editedTimeSlotUid: 's1', style: { color: 'red' } },
    transition: 'SCHEDULE_TIME_SLOT',
  });
  // Still carries the yellow of `saved`. As that is no change, it must not replace the red just
  // chosen.
  const renamed = mergeEditorData(saved, { style: { name: 'Maths' }, paused: true });
  const { state } = followRoutine(editing, renamed);
  expect(state.data).toMatchObject({
    editedTimeSlotUid: 's1',
    paused: true,
    style: { name: 'Maths', color: 'red' },
  });
});

it('drops what was not saved once the parent is back at the whole routine', () => {
  const inStep = sendToWizard(start(), {
    type: 'NEXT',
    data: { contentFilter: { appsException: [CHAT] } },
    transition: 'EDIT_APP_RULES',
  });
  // The version followed is the one already seen, so Chat has to go merely because the parent is
  // back at `editRoutine`.
  const { state } = followRoutine(sendToWizard(inStep, { type: 'PREV' }), saved);
  expect(state).toMatchObject({
    step: 'editRoutine',
    data: { contentFilter: { appsException: [] } },
  });
});

it('keeps a removed exception away while the parent looks at an app, whoever saves meanwhile', () => {
  vi.spyOn(FEATURE_FLAG_REGISTRY.useBlockAppsByCategory, 'isEnabled').mockReturnValue(true);
  const withExceptions = (...appsException: RoutineAppException[]) =>
    mergeEditorData(saved, { contentFilter: { appsException } });
  const removal = { contentFilter: { appsException: [] } };
  // With categories on, these lead through `chooseAppCategoryRules`, `appExceptions` and
  // `addIndividualAppExceptions` to `appInsight`.
  const events: readonly WizardEvent[] = [
    { type: 'NEXT', transition: 'EDIT_APP_RULES' },
    { type: 'NEXT', transition: 'EDIT_APP_EXCEPTIONS' },
    { type: 'NEXT', transition: 'ADD_INDIVIDUAL_APP_EXCEPTIONS', data: removal },
    { type: 'NEXT', transition: 'VIEW_APP_INSIGHTS' },
  ];
  // It was added, and saved, a moment ago.
  const looking = events.reduce(
    (wizard, event) => followRoutine(sendToWizard(wizard, event), withExceptions(CHAT)),
    start(),
  );
  // `appInsight` isn't one of the `UNDISTURBED_STEPS`, so the machine itself would take an update
  // here; the removal has to last all the same.
  expect(looking.state).toMatchObject({ step: 'appInsight', data: removal });

  const byOther = withExceptions(CHAT, { ...CHAT, exe: 'game' });
  expect(followRoutine(looking, byOther).state.data).toMatchObject(removal);
  // One for each of the four steps forward, which ends at `editRoutine`.
  const back = Array.from({ length: 4 }, (): WizardEvent => ({ type: 'PREV' }));
  const { state } = followRoutine(back.reduce(sendToWizard, looking), byOther);
  expect(state).toMatchObject({ step: 'editRoutine', data: byOther });
});

it('changes only the exceptions of the rule that changes', () => {
  const { contentFilter } = mergeEditorData(saved, { contentFilter: { appsException: [CHAT] } });
  // Exceptions take the opposite of the rule: allowing apps turns Chat's `null` into blocked.
  expect(toRuleChange('APP', 'POLICY_ACTION_ALLOWED', contentFilter)).toEqual({
    appRuleType: 'POLICY_ACTION_ALLOWED',
    appsException: [{ ...CHAT, action: 'POLICY_ACTION_BLOCKED' }],
  });
  const allowed = toRuleChange('WEB', 'POLICY_ACTION_ALLOWED', contentFilter);
  // Allowing the web brings ten exceptions of its own, though none was set above.
  expect(allowed.websException).toHaveLength(10);
  expect(allowed).not.toHaveProperty('appsException');
  expect(toRuleChange('WEB', 'POLICY_ACTION_BLOCKED', contentFilter).websException).toEqual([]);
});
