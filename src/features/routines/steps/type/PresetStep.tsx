/*
 * Offers the presets that the account's access level admits, followed by a custom row that doesn't
 * depend on it. A preset passes ready-made data on and leads to the time slot; custom calls
 * restart and leads to the rules with no changes of its own. Both then record in the store which
 * way was taken.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { makeNameUnique } from '~/features/routines/steps/name/makeNameUnique';
import { RoutineStepLayout } from '~/features/routines/steps/RoutineStepLayout';
import { RulesList, RulesListItem } from '~/features/routines/steps/RulesListItem';
import { useRoutineStep } from '~/features/routines/steps/stepContext';
import { AddCircle } from '~/shell/widgets/AddCircle';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { canAddRoutine, selectRoutinesAccessLevel } from '~/state/routines/accessSelectors';
import { ROUTINE_PRESET, type RoutinePreset } from '~/state/routines/editor/editorData';
import { createPresetRoutineData, ROUTINE_PRESETS } from '~/state/routines/editor/presets';
import { getEnabledRoutinesList } from '~/state/routines/routinesSelectors';
import { setTempRoutineCreationMode } from '~/state/routines/routinesSlice';

const TEST_ID = 'routines-select-preset-step';

/** Begins a new routine, with a ready-made one or with nothing. */
export function PresetStep() {
  const { next, restart } = useRoutineStep();
  const dispatch = useAppDispatch();
  const routines = useSelector(getEnabledRoutinesList);
  const accessLevel = useSelector(selectRoutinesAccessLevel);

  // A preset whose block is POLICY_BLOCK_TYPE_NONE counts as filtering, the others as blocking. If
  // canAddRoutine admits blocking but not filtering, the presets with that block drop out and the
  // rest stay.
  const presets = Object.values(ROUTINE_PRESET).filter((preset) => {
    const isFiltering = ROUTINE_PRESETS[preset].block === 'POLICY_BLOCK_TYPE_NONE';
    return canAddRoutine(accessLevel, isFiltering ? 'filtering' : 'blocking');
  });

  const choosePreset = (preset: RoutinePreset) => {
    const data = createPresetRoutineData(preset);
    const names = routines.map(({ name }) => name);
    // The other routines may still be loading at this point, so the name is unique only among
    // those known now. getChanges in useSaveNeeds runs it through makeNameUnique again with the
    // list it has then.
    const name = makeNameUnique(ROUTINE_PRESETS[preset].getName(), names);
    // The name comes last to replace the one in data.style, while the other style fields of the
    // preset stay.
    next({ ...data, style: { ...data.style, name } }, 'SCHEDULE_TIME_SLOT');
    dispatch(setTempRoutineCreationMode('preset'));
  };
  const chooseCustom = () => {
    // Has to run before next: the empty change passed there can't replace anything that an earlier
    // choice of a preset has put into the data.
    restart();
    next({}, 'EDIT_RULES');
    dispatch(setTempRoutineCreationMode('custom'));
  };

  return (
    <RoutineStepLayout
      title={translate('Choose a preset or create your own set of rules')}
      testId={TEST_ID}
    >
      <RulesList>
        {presets.map((preset) => {
          const { getName, getDescription, icon, color } = ROUTINE_PRESETS[preset];
          return (
            <RulesListItem
              key={preset}
              title={getName()}
              subtitle={getDescription()}
              icon={getRoutineIconType(icon)}
              iconColor={color}
              onClick={() => choosePreset(preset)}
              testId={`${TEST_ID}-option-${preset}`}
            />
          );
        })}
        <RulesListItem
          title={translate('Custom')}
          icon={<AddCircle />}
          onClick={chooseCustom}
          testId={`${TEST_ID}-option-custom`}
        />
      </RulesList>
    </RoutineStepLayout>
  );
}
