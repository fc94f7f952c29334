/*
 * Walks the wizard's state machine along written roads and compares the steps reached with those
 * expected. In a road, steps and events take turns; `walk` sends the events and notes where each
 * one leads, so a wrong turn shows as a difference between two lists. The states met on the way
 * serve a second test, which asks at which steps an update, an exit or a reset gets through. The
 * remaining tests look at the data that is kept or forgotten. Blocking by category is a mocked
 * flag that a road can flip midway.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import {
  createNewRoutineEditorData,
  type RoutineEditorChanges,
} from '~/state/routines/editor/editorData';
import { ROUTINE_WIZARD_STEP } from '~/state/routines/editor/wizardSteps';
import { moveWizard, startWizard, type WizardEvent, type WizardState } from './machine';
import type { WizardTransition } from './wizardMoves';

/**
 * The two routines differ in type, which decides the moves open to them: `EDIT_RULES` leaves this
 * one at `editRoutine`, but takes `LOCK` to `selectBlockType`.
 */
const FILTER = { uid: 'r1', type: 'ROUTINE_TYPE_MANAGEMENT' } as const;
const LOCK = {
  uid: 'r2',
  type: 'ROUTINE_TYPE_BLOCKED',
  block: 'POLICY_BLOCK_TYPE_LOCK_DEVICE',
} as const;

/**
 * Functions rather than states, because starting already makes a move, and moves may ask for the
 * flag that `beforeEach` mocks.
 */
const STARTS = {
  create: () => startWizard({ mode: 'CREATE' }),
  'edit rules': () => startWizard({ mode: 'EDIT', routine: FILTER }),
  'edit a block': () => startWizard({ mode: 'EDIT', routine: LOCK }),
  'edit before it is loaded': () => startWizard({ mode: 'EDIT' }),
  // Without a mode no move leads out of `idle`, so the wizard stays there.
  nothing: () => startWizard({ mode: null }),
};
type Start = keyof typeof STARTS;

/**
 * The mock reads this at each call, so a change in the midst of a road counts from the next event
 * on.
 */
let byCategory = false;
beforeEach(() => {
  byCategory = false;
  const flag = FEATURE_FLAG_REGISTRY.useBlockAppsByCategory;
  vi.spyOn(flag, 'isEnabled').mockImplementation(() => byCategory);
});

/** Words that aren't the name of a transition. */
const EVENTS: Readonly<Record<string, WizardEvent>> = {
  BACK: { type: 'PREV' },
  EXIT: { type: 'EXIT' },
  RULES: { type: 'NEXT', data: { type: 'ROUTINE_TYPE_MANAGEMENT' } },
  BLOCK: { type: 'NEXT', data: { type: 'ROUTINE_TYPE_BLOCKED' } },
};

function send(state: WizardState, word: string): WizardState {
  // These two flip the flag without sending anything, which is why a road repeats the step after
  // them: `editRoutine CATEGORIES_ON editRoutine`.
  if (word === 'CATEGORIES_ON' || word === 'CATEGORIES_OFF') {
    byCategory = word === 'CATEGORIES_ON';
    return state;
  }
  // A word missing from `EVENTS` is taken for a transition. The cast keeps the type checker from
  // noticing a misspelt one, which would then lead nowhere or take a move that names no
  // transition.
  const next = { type: 'NEXT', data: {}, transition: word } as WizardEvent;
  return moveWizard(state, EVENTS[word] ?? next);
}

/** Events are in capitals, each before the step that it leads to. */
const ROADS: readonly (readonly [name: string, start: Start, road: string])[] = [
  [
    'a preset',
    'create',
    `selectPreset CONTINUE selectPreset SCHEDULE_TIME_SLOT scheduleATimeSlot BACK selectPreset
     SCHEDULE_TIME_SLOT scheduleATimeSlot CONTINUE idle`,
  ],
  [
    'own rules, and all the way back',
    'create',
    `selectPreset EDIT_RULES selectRoutineType CONTINUE selectRoutineType RULES chooseAppRules
     CONTINUE chooseWebRules CONTINUE chooseTimeLimitOption APP chooseTimeLimitOption
     CONTINUE chooseNameAndStyle CONTINUE scheduleATimeSlot BACK chooseNameAndStyle
     BACK chooseTimeLimitOption BACK chooseWebRules BACK chooseAppRules BACK selectRoutineType
     BACK selectPreset BACK selectPreset`,
  ],
  [
    'a block, after a change of mind',
    'create',
    `selectPreset EDIT_RULES selectRoutineType RULES chooseAppRules BACK selectRoutineType
     BLOCK selectBlockType CONTINUE chooseNameAndStyle BACK selectBlockType BACK selectRoutineType
     BLOCK selectBlockType CONTINUE chooseNameAndStyle CONTINUE scheduleATimeSlot
     BACK chooseNameAndStyle CONTINUE scheduleATimeSlot CONTINUE idle`,
  ],
  [
    'exceptions never stand in the way back',
    'create',
    `selectPreset EDIT_RULES selectRoutineType RULES chooseAppRules WEB chooseAppRules
     APP selectAppsException VIEW_APP_INSIGHTS appInsight CONTINUE appInsight
     BACK selectAppsException CONTINUE chooseAppRules APP selectAppsException BACK chooseAppRules
     CONTINUE chooseWebRules APP chooseWebRules WEB selectWebsException CONTINUE chooseWebRules
     CONTINUE chooseTimeLimitOption CONTINUE chooseNameAndStyle BACK chooseTimeLimitOption
     BACK chooseWebRules WEB selectWebsException BACK chooseWebRules BACK chooseAppRules
     BACK selectRoutineType`,
  ],
  [
    'own rules by category',
    'create',
    `selectPreset CATEGORIES_ON selectPreset EDIT_RULES selectRoutineType
     RULES chooseAppCategoryRules ADD_CATEGORY_EXCEPTION addAppCategoryExceptions
     RESET_APP_EXCEPTIONS addAppCategoryExceptions BACK chooseAppCategoryRules
     ADD_CATEGORY_EXCEPTION addAppCategoryExceptions CONTINUE chooseAppCategoryRules
     RESET_APP_EXCEPTIONS chooseAppCategoryRules CONTINUE appExceptions
     ADD_INDIVIDUAL_APP_EXCEPTIONS addIndividualAppExceptions VIEW_APP_INSIGHTS appInsight
     BACK addIndividualAppExceptions CONTINUE appExceptions CONTINUE chooseWebRules
     BACK appExceptions BACK chooseAppCategoryRules BACK selectRoutineType`,
  ],
  [
    'each part of its rules',
    'edit rules',
    `editRoutine CONTINUE editRoutine EDIT_RULES editRoutine
     EDIT_APP_RULES chooseAppRules APP selectAppsException CONTINUE chooseAppRules BACK editRoutine
     STYLE chooseNameAndStyle BACK editRoutine STYLE chooseNameAndStyle CONTINUE editRoutine
     EDIT_APP_RULES chooseAppRules CONTINUE editRoutine
     EDIT_WEB_RULES chooseWebRules WEB selectWebsException BACK chooseWebRules CONTINUE editRoutine
     EDIT_WEB_RULES chooseWebRules BACK editRoutine
     SCHEDULE_TIME_SLOT scheduleATimeSlot BACK editRoutine
     SCHEDULE_TIME_SLOT scheduleATimeSlot CONTINUE editRoutine BACK editRoutine`,
  ],
  [
    'its rules by category',
    'edit rules',
    `editRoutine CATEGORIES_ON editRoutine EDIT_APP_RULES chooseAppCategoryRules BACK editRoutine
     EDIT_APP_RULES chooseAppCategoryRules EDIT_CATEGORY_EXCEPTIONS editAppCategoryRules
     ADD_CATEGORY_EXCEPTION addAppCategoryExceptions BACK editAppCategoryRules
     ADD_CATEGORY_EXCEPTION addAppCategoryExceptions CONTINUE editAppCategoryRules
     RESET_APP_EXCEPTIONS editAppCategoryRules CONTINUE chooseAppCategoryRules
     EDIT_CATEGORY_EXCEPTIONS editAppCategoryRules BACK chooseAppCategoryRules
     EDIT_APP_EXCEPTIONS appExceptions ADD_INDIVIDUAL_APP_EXCEPTIONS addIndividualAppExceptions
     BACK appExceptions CONTINUE chooseAppCategoryRules EDIT_APP_EXCEPTIONS appExceptions
     BACK chooseAppCategoryRules CONTINUE editRoutine`,
  ],
  [
    'its rules, when categories go off meanwhile',
    'edit rules',
    `editRoutine CATEGORIES_ON editRoutine EDIT_APP_RULES chooseAppCategoryRules
     EDIT_APP_EXCEPTIONS appExceptions CATEGORIES_OFF appExceptions CONTINUE editRoutine
     EDIT_APP_RULES chooseAppRules`,
  ],
  [
    'what it blocks',
    'edit a block',
    `editRoutine EDIT_APP_RULES editRoutine EDIT_WEB_RULES editRoutine EDIT_RULES selectBlockType
     BACK editRoutine EDIT_RULES selectBlockType CONTINUE editRoutine`,
  ],
  ['no rules yet', 'edit before it is loaded', 'editRoutine EDIT_RULES editRoutine EXIT idle'],
  ['no step', 'nothing', 'idle CONTINUE idle BACK idle'],
];

/** Goes the road by its events alone, and tells the road that it was. */
function walk(start: Start, road: string) {
  // Some roads end with categories on, and one test walks them all without `beforeEach` in
  // between.
  byCategory = false;
  // Roads run over several lines, so line breaks and indents have to count as a single gap.
  const planned = road.split(/\s+/);
  let state = STARTS[start]();
  const states = [state];
  // Laid out like `planned`: the first step, then pairs of event and step, such as `idle CONTINUE
  // idle BACK idle`.
  const taken: string[] = [state.step];
  // Events are at the odd places: in `selectPreset CONTINUE selectPreset`, index 1 is `CONTINUE`.
  // The steps at even places are left to the comparison.
  for (const event of planned.filter((_, index) => index % 2 === 1)) {
    state = send(state, event);
    states.push(state);
    taken.push(event, state.step);
  }
  return { planned, taken, states };
}

it.each(ROADS)('%s (%s)', (_, start, road) => {
  const { taken, planned } = walk(start, road);
  expect(taken).toEqual(planned);
});

it('can be left, changed and begun anew from outside only in some steps', () => {
  const states = ROADS.flatMap(([, start, road]) => walk(start, road).states);
  // Keyed by step, so one state remains for each, the last one met.
  const reached = [...new Map(states.map((state) => [state.step, state])).values()];
  // Names the steps whose state passes the check, sorted to compare with written lists. A preset
  // is put into each state first, so that a reset can be told by its absence.
  const steps = (holds: (state: WizardState) => boolean) =>
    reached
      .filter(({ data, ...state }) => holds({ ...state, data: { ...data, preset: 'Study' } }))
      .map(({ step }) => step)
      .sort();
  // The roads together have to reach each known step. One that is added without a road to it fails
  // here, rather than slipping past the checks below.
  const all = Object.keys(ROUTINE_WIZARD_STEP).sort();
  expect(steps(() => true)).toEqual(all);

  const paused: WizardEvent = { type: 'UPDATE_CONTEXT', data: { paused: true } };
  const anew: WizardEvent = { type: 'RESET_DATA_CONTEXT_IN_CREATE_MODE' };
  // Written out instead of taken from `UNDISTURBED_STEPS`, so that a change to that list shows up
  // here. It has to stay in alphabetical order, as `steps` sorts.
  const withUnsaved = [
    'addAppCategoryExceptions',
    'addIndividualAppExceptions',
    'appExceptions',
    'chooseAppCategoryRules',
    'editAppCategoryRules',
  ];
  // No road sets `paused`, so where it is still off after the update, the step has refused it.
  expect(steps((state) => !moveWizard(state, paused).data.paused)).toEqual(withUnsaved);
  // `appInsight` differs from the others: it takes an update but can't be left by an exit. `idle`
  // isn't listed, since an exit there ends at `idle` as well.
  expect(steps((state) => moveWizard(state, { type: 'EXIT' }).step !== 'idle')).toEqual(
    [...withUnsaved, 'appInsight'].sort(),
  );
  // The preset vanishes at `selectPreset` alone; elsewhere the reset changes nothing.
  expect(steps((state) => !moveWizard(state, anew).data.preset)).toEqual(['selectPreset']);
});

const ALLOWED = 'POLICY_ACTION_ALLOWED';
const block = (name: string) =>
  ({ name, exe: name, platform: 'PLATFORM_ANDROID', action: 'POLICY_ACTION_BLOCKED' }) as const;
const EVENING = { from: '21:00', to: '07:00', days: ['MO'] } as const;
const BACK: WizardEvent = { type: 'PREV' };
const next = (data: RoutineEditorChanges, transition: WizardTransition = 'CONTINUE') =>
  ({ type: 'NEXT', data, transition }) as const;

// Unlike in `ROADS`, the road here is made of events alone and just leads to the step where the
// listed events begin. In the first case a list is replaced, not joined: `a` and `b` followed by
// `b` leaves `b`, while `appRuleType` beside it stays. In the last, an explicit `undefined` has to
// overwrite `s1`, since going back keeps the data.
it.each<[string, Start, string, readonly WizardEvent[], object]>([
  [
    'a list as it was sent last, and the rules beside it',
    'create',
    'EDIT_RULES RULES',
    [
      next({ contentFilter: { appRuleType: ALLOWED, appsException: [block('a'), block('b')] } }),
      { type: 'UPDATE_CONTEXT', data: { contentFilter: { appsException: [block('b')] } } },
    ],
    { contentFilter: { appRuleType: ALLOWED, appsException: [block('b')], websException: [] } },
  ],
  [
    'nothing of an event that leads nowhere',
    'create',
    'EDIT_RULES RULES CONTINUE CONTINUE',
    [next({ paused: true }, 'APP')],
    { paused: false },
  ],
  [
    'what was chosen, on the way back',
    'create',
    'EDIT_RULES BLOCK',
    [next({ block: 'POLICY_BLOCK_TYPE_LOCK_DEVICE' }), BACK],
    { type: 'ROUTINE_TYPE_BLOCKED', block: 'POLICY_BLOCK_TYPE_LOCK_DEVICE' },
  ],
  [
    'all that is needed to save, when finished',
    'create',
    'SCHEDULE_TIME_SLOT',
    [next({ finished: true, timeSlot: [EVENING] })],
    { mode: 'CREATE', finished: true, timeSlot: [EVENING] },
  ],
  [
    'no slot to edit, when one is added after another was edited',
    'edit rules',
    'STYLE BACK',
    [
      next({ editedTimeSlotUid: 's1' }, 'SCHEDULE_TIME_SLOT'),
      BACK,
      next({ editedTimeSlotUid: undefined }, 'SCHEDULE_TIME_SLOT'),
    ],
    { uid: 'r1', editedTimeSlotUid: undefined },
  ],
])('keeps %s (%s)', (_, start, road, events, data) => {
  const there = road.split(' ').reduce(send, STARTS[start]());
  // Matches in part: fields that a case doesn't name may hold anything.
  expect(events.reduce(moveWizard, there).data).toMatchObject(data);
});

it('forgets a preset that was given up, and a routine that was left', () => {
  // Going back keeps what was entered, so `Study` is still there at `selectPreset` until the
  // reset. Without `BACK` the reset would have no effect, as `scheduleATimeSlot` ignores it.
  const preset = next({ preset: 'Study', style: { name: 'Study' } }, 'SCHEDULE_TIME_SLOT');
  const events = [preset, BACK, { type: 'RESET_DATA_CONTEXT_IN_CREATE_MODE' }] as const;
  expect(events.reduce(moveWizard, STARTS.create()).data).toEqual(createNewRoutineEditorData());
  // Leaving gives the very state of a wizard without a mode: `idle`, fresh data, and a way that
  // holds `idle` alone.
  expect(moveWizard(STARTS['edit a block'](), { type: 'EXIT' })).toEqual(STARTS.nothing());
});
