/*
 * Picks the component for the current step and draws it in the drawer, handing it the shared value
 * through context.
 */
import { type RoutineStep, RoutineStepContext } from '~/features/routines/steps/stepContext';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { useUnsavedInput } from '~/shell/router/browserBack';
import type { RoutineEditorData } from '~/state/routines/editor/editorData';
import type { RoutineEditorMode } from '~/state/routines/routinesSlice';
import { useRoutineStepValue } from './useRoutineStepValue';
import { WIZARD_STEPS } from './wizardSteps';
import './RoutineWizard.css';

interface RoutineWizardProps extends Pick<RoutineStep, 'profile' | 'source'> {
  readonly mode: RoutineEditorMode;
  readonly routine?: RoutineEditorData;
  /** False while it slides away. */
  readonly isOpen: boolean;
}

/** Draws the step at which the editor is. */
export function RoutineWizard({ isOpen, ...input }: RoutineWizardProps) {
  const { step, value, isUnsaved } = useRoutineStepValue(input);
  // Going back leads one step back where there is one, and closes otherwise; a click outside
  // closes at any step.
  useOpenLayer(isOpen, value.back ?? value.close);
  useUnsavedInput(isOpen && isUnsaved);
  // Stays below the hooks, which React needs in the same order at each render.
  if (step === 'idle') return null;
  // Keyed by step below, so local state doesn't carry over between steps that share a component.
  const Step = WIZARD_STEPS[step];
  return (
    <RoutineStepContext value={value}>
      <DrawerContainer className="par-routine-wizard" onClickOutside={value.close}>
        <Step key={step} />
      </DrawerContainer>
    </RoutineStepContext>
  );
}
