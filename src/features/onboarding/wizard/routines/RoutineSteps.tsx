/*
 * Builds the bedtime and study steps of the wizard from one shared component. Drafts, overlaps and
 * invalid times come from useRoutineDrafts; each card sends its edits back there by its index. An
 * overlap or an invalid time disables the next button, and the overlap is explained right under
 * the card it concerns. Saving runs inside confirmRulesWizardStep, with the function that lists
 * the routines rather than the list on screen.
 */
import { Fragment } from 'react';
import { translate } from '~/config/translate';
import { StepFrame, type StepProps } from '~/features/onboarding/wizard/StepFrame';
import { StepIntro } from '~/features/onboarding/wizard/StepIntro';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { toRoutineColor } from '~/state/routines/colours';
import { ROUTINE_PRESETS } from '~/state/routines/editor/presets';
import { saveWizardRoutines } from '~/state/routines/recommended/wizardRoutinesThunks';
import { WIZARD_ROUTINES, type WizardRoutinePreset } from '~/state/wizard/proposals/routineNames';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import type { RulesWizardStep } from '~/state/wizard/steps';
import { OverlapNotice } from './OverlapNotice';
import { RoutineCard } from './RoutineCard';
import { useRoutineDrafts } from './useRoutineDrafts';
import './RoutineSteps.css';

/**
 * The preset picks the routines, the icon and the title, while the step is what gets confirmed and
 * looked up among the completed ones. Their names differ for sleep: preset "Bedtime" goes with
 * step "SleepRoutine".
 */
interface RoutineStepProps extends StepProps {
  readonly preset: WizardRoutinePreset;
  readonly step: RulesWizardStep;
  readonly description: string;
}

/**
 * drawerState is taken out here and so isn't part of what is spread into StepFrame.
 */
function RoutineStep({ preset, step, description, drawerState, ...frame }: RoutineStepProps) {
  const dispatch = useAppDispatch();
  const profileId = drawerState?.profileId ?? 0;
  // While an action is under way the overlap notice stays hidden, even if the store changes
  // beneath the drafts.
  const isBusy = drawerState?.isActionOngoing ?? false;
  // Without an overlap the index is -1 and the name undefined, so no card matches and the button
  // isn't held back. What remains in drafts are the two functions that change them.
  const { recommended, routines, listRoutines, overlap, hasInvalidTime, ...drafts } =
    useRoutineDrafts(profileId, preset, step);
  const { icon, color, getName } = ROUTINE_PRESETS[preset];

  const save = () =>
    dispatch(
      confirmRulesWizardStep(step, () => (_dispatch, getState) => {
        // The profile is read when the save runs, not when the step was drawn.
        const { uid } = getProfileOrEmpty(getState(), profileId);
        // Passing listRoutines itself lets the drafts be laid over a newer state, where a routine
        // may have got its uid in the meantime.
        return dispatch(saveWizardRoutines(uid, listRoutines));
      }),
    );

  return (
    <StepFrame
      {...frame}
      step={step}
      title={translate('Manage screen time')}
      onNext={() => void save()}
      isNextDisabled={overlap.name !== undefined || hasInvalidTime}
    >
      <StepIntro
        picture={
          <RoutineIcon
            icon={getRoutineIconType(icon)}
            size="xlarge"
            color={toRoutineColor(color)}
          />
        }
        title={getName()}
      >
        {description}
      </StepIntro>
      <div className="par-routine-steps">
        {routines.map((routine, index) => (
          <Fragment key={WIZARD_ROUTINES[preset][index]}>
            <RoutineCard
              routine={routine}
              recommended={recommended[index] ?? routine}
              onChange={(changed) => drafts.changeRoutine(index, changed)}
              onValidationError={(key, isInvalid) => drafts.setInvalid(index, key, isInvalid)}
            />
            {!isBusy && overlap.index === index && (
              <OverlapNotice
                routineName={routine.style.name ?? ''}
                nameInTheWay={overlap.name ?? ''}
              />
            )}
          </Fragment>
        ))}
      </div>
    </StepFrame>
  );
}

export function SleepRoutineStep(props: StepProps) {
  return (
    <RoutineStep
      {...props}
      preset="Bedtime"
      step="SleepRoutine"
      description={translate("Confirm your child's bedtime to block their device at night.")}
    />
  );
}

export function StudyRoutineStep(props: StepProps) {
  return (
    <RoutineStep
      {...props}
      preset="Study"
      step="StudyRoutine"
      description={translate(
        'Set study hours to block distractions and allow educational websites only.',
      )}
    />
  );
}
