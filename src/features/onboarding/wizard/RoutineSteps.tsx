/*
 * Holds the wizard steps for the bedtime and study routines, which share one component and differ
 * in preset, step name and description. The hook keeps the drafts and works out the overlaps and
 * invalid times; the cards report their edits to it by position. Next is blocked while a time is
 * invalid or routines overlap, and otherwise saves the routines as part of confirming the step.
 */
import { translate } from '~/config/translate';
import { AlertBox } from '~/kit/cards/AlertBox';
import { IconType } from '~/kit/icons/iconType';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { RoutineIcon } from '~/shell/widgets/RoutineIcon';
import { getRoutineIconType } from '~/shell/widgets/routineIconType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { toRoutineColor } from '~/state/routines/colours';
import { ROUTINE_PRESETS } from '~/state/routines/presets';
import { saveWizardRoutines } from '~/state/routines/wizardRoutinesThunks';
import type { WizardRoutinePreset } from '~/state/wizard/routineNames';
import type { RulesWizardRun } from '~/state/wizard/run';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import type { RulesWizardStep } from '~/state/wizard/steps';
import { RoutineCard } from './RoutineCard';
import { StepFrame } from './StepFrame';
import { StepIntro } from './StepIntro';
import { useRoutineDrafts } from './useRoutineDrafts';
import './RoutineSteps.css';

type StepProps = DrawerProps<object, RulesWizardRun>;

interface RoutineStepProps extends StepProps {
  /**
   * Chooses the drafts as well as the icon, colour and title, so the intro and the cards always
   * belong to the same routine.
   */
  readonly preset: WizardRoutinePreset;
  /**
   * Used for the frame, the drafts and the confirmation alike; it has to match the preset, which
   * nothing here checks.
   */
  readonly step: RulesWizardStep;
  readonly description: string;
}

/**
 * Not used directly by the wizard's other code: the two exported steps below fix its preset, step
 * and description.
 */
function RoutineStep({ preset, step, description, drawerState, ...frame }: RoutineStepProps) {
  const dispatch = useAppDispatch();
  const profileId = drawerState?.profileId ?? 0;
  // The drafts pair each routine with its recommended form for the cards, while routines is the
  // list that gets saved. The hook gets the step as well as the preset.
  const { drafts, routines, overlaps, hasInvalidTime, changeRoutine, setInvalid } =
    useRoutineDrafts(profileId, preset, step);
  const { icon, color, getName } = ROUTINE_PRESETS[preset];

  // Passes confirmRulesWizardStep a function that makes a thunk, so the saving starts when that
  // thunk runs and not when Next is pressed. The result of saveWizardRoutines is returned so that
  // the caller can follow it.
  const save = () =>
    dispatch(
      confirmRulesWizardStep(step, () => (_dispatch, getState) => {
        // The uid is read from the store at the time of saving, whereas the routines are those of
        // the render in which Next was pressed.
        const { uid } = getProfileOrEmpty(getState(), profileId);
        return dispatch(saveWizardRoutines(uid, routines));
      }),
    );

  // The cards are inert while an action is going on, so the times can't be edited during a save
  // that already holds its list. Each card has the recommended style name as its key, which
  // doesn't change when the routine is edited, so the card isn't mounted anew in the middle of an
  // edit. An overlap is explained in the notice; an invalid time only disables Next there.
  return (
    <StepFrame
      {...frame}
      step={step}
      title={translate('Manage screen time')}
      onNext={() => void save()}
      isNextDisabled={overlaps.length > 0 || hasInvalidTime}
      notice={
        overlaps.length > 0 && (
          <div role="alert" className="par-routine-steps__overlaps">
            {overlaps.map((names) => (
              <AlertBox key={names.routineName} fullWidth icon={IconType.exclamationCircle}>
                {translate(
                  "{{routineName}} can't be scheduled because it overlaps with {{overlappedRoutineName}}.",
                  names,
                )}
              </AlertBox>
            ))}
          </div>
        )
      }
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
      <div className="par-routine-steps" inert={drawerState?.isActionOngoing}>
        {drafts.map(({ routine, recommended }, index) => (
          <RoutineCard
            key={recommended.style.name}
            routine={routine}
            recommended={recommended}
            onChange={(changed) => changeRoutine(index, changed)}
            onValidationError={(key, isInvalid) => setInvalid(index, key, isInvalid)}
          />
        ))}
      </div>
    </StepFrame>
  );
}

/**
 * The props are spread first, so the preset, step and description set here win over any of the
 * same name.
 */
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

/**
 * Differs from the bedtime step only in its three fixed values; behaviour common to both belongs
 * in RoutineStep.
 */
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
