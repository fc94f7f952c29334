import { expect, it } from 'vitest';
import { toRuleChange } from '~/features/routines/steps/rules/contentRules';
import {
  createRoutineEditorContext,
  mergeEditorData,
  type RoutineEditorData,
} from '~/state/routines/editor/editorData';
import { startWizard } from './machine';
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

const start = () => ({ state: startWizard({ mode: 'EDIT', routine: saved }), seen: saved });

it('goes on editing a time slot while the routine changes elsewhere', () => {
  const editing = sendToWizard(start(), {
    type: 'NEXT',
    data: { editedTimeSlotUid: 's1', style: { color: 'red' } },
    transition: 'SCHEDULE_TIME_SLOT',
  });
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
  const { state } = followRoutine(sendToWizard(inStep, { type: 'PREV' }), saved);
  expect(state).toMatchObject({
    step: 'editRoutine',
    data: { contentFilter: { appsException: [] } },
  });
});

it('changes only the exceptions of the rule that changes', () => {
  const { contentFilter } = mergeEditorData(saved, { contentFilter: { appsException: [CHAT] } });
  expect(toRuleChange('APP', 'POLICY_ACTION_ALLOWED', contentFilter)).toEqual({
    appRuleType: 'POLICY_ACTION_ALLOWED',
    appsException: [{ ...CHAT, action: 'POLICY_ACTION_BLOCKED' }],
  });
  const allowed = toRuleChange('WEB', 'POLICY_ACTION_ALLOWED', contentFilter);
  expect(allowed.websException).toHaveLength(10);
  expect(allowed).not.toHaveProperty('appsException');
  expect(toRuleChange('WEB', 'POLICY_ACTION_BLOCKED', contentFilter).websException).toEqual([]);
});
