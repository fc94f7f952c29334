/*
 * Builds the routines that a wizard step shows, one for each key of the preset and in that order.
 * A routine the child already has is recognised by its name in any language and turned into editor
 * data; otherwise the preset supplies the data, with a name and time of its own.
 */
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { mergeEditorData, type RoutineEditorData } from '~/state/routines/editor/editorData';
import { routineToEditorData } from '~/state/routines/editor/editorMapping';
import { getRoutineSchedules } from '~/state/routines/editor/editorSelectors';
import {
  allowBrowsers,
  createPresetRoutineData,
  needsBrowsers,
} from '~/state/routines/editor/presets';
import { getRoutinesRecords } from '~/state/routines/routinesSelectors';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { getRoutinePresetTimeSlot } from './ageDefaults';
import {
  getWizardRoutineName,
  isWizardRoutine,
  WIZARD_ROUTINES,
  type WizardRoutinePreset,
} from './routineNames';

/** The two routines that a step recommends; those that the child has already, as they are. */
export function getWizardRoutineProposals(
  state: RootState,
  profileId: string | number,
  preset: WizardRoutinePreset,
): readonly RoutineEditorData[] {
  const profile = getProfileOrEmpty(state, profileId);
  const apps = getProfileRules(state, profileId)?.appRules.applicationList ?? [];
  const routines = Object.values(getRoutinesRecords(state));
  return WIZARD_ROUTINES[preset].map((key) => {
    const known = routines.find((routine) => routine && isWizardRoutine(routine, [key]));
    const presetSlot = getRoutinePresetTimeSlot(key, profile);
    // Schedules are looked up by uid, so a match without one is treated as not found and gets the
    // preset.
    if (known?.uid) {
      const data = routineToEditorData(known, getRoutineSchedules(state, known.uid), apps);
      // One without a time never runs.
      return data.timeSlot.length > 0 ? data : { ...data, paused: true, timeSlot: [presetSlot] };
    }
    // The later object sets name and time over the preset's. When the preset needs no browsers,
    // the spread of false adds no contentFilter.
    return mergeEditorData(createPresetRoutineData(preset), {
      style: { name: getWizardRoutineName(key) },
      timeSlot: [presetSlot],
      ...(needsBrowsers(preset) && { contentFilter: allowBrowsers(apps) }),
    });
  });
}
