/*
 * Wraps the content of a wizard step in a drawer with header, progress dots and footer buttons,
 * and decides which ways out are open. The steps hand in their content and what happens on next;
 * the frame reads the current run itself to learn whether an action is under way and which step
 * follows. While one is, the header's buttons, clicks outside, the content and the footer are all
 * blocked, so that the step can't change or vanish before the action ends.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFixedContent } from '~/kit/overlay/drawer/DrawerFixedContent';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getNextRulesWizardStep, type RulesWizardRun } from '~/state/wizard/run';
import { goBackInRulesWizard, openRulesWizardContinueLater } from '~/state/wizard/stepThunks';
import type { RulesWizardStep } from '~/state/wizard/steps';
import { StepDots } from './StepDots';
import { useWizardRun } from './useWizardRun';
import './StepFrame.css';

/** What a step gets from the drawer that it is. */
export type StepProps = DrawerProps<object, RulesWizardRun>;

/**
 * Takes showBackButton under the name it has in the drawer's props, so a step can spread the props
 * it doesn't use straight into the frame.
 */
interface StepFrameProps extends Pick<StepProps, 'showBackButton'> {
  /**
   * Has to be the step's own name in the run, because both the dots and the search for the next
   * step look it up there.
   */
  readonly step: RulesWizardStep;
  /** The subject that this step shares with others. */
  readonly title: string;
  readonly onNext: () => void;
  /**
   * Has no effect while an action is under way, when the button stays enabled but ignores clicks.
   */
  readonly isNextDisabled?: boolean;
  /** False for a step that can only be gone through. */
  readonly hasContinueLater?: boolean;
  readonly children: ReactNode;
}

/** What all steps of the rules wizard have in common. Draws nothing outside a run of the wizard. */
export function StepFrame({
  step,
  title,
  onNext,
  isNextDisabled = false,
  hasContinueLater = true,
  showBackButton,
  children,
}: StepFrameProps) {
  const dispatch = useAppDispatch();
  // The run comes from the hook and not from the step's props, so the frame sees the busy flag
  // change while an action runs.
  const { run, isOpen } = useWizardRun();
  const isBusy = run?.isActionOngoing ?? false;
  const leave = () => dispatch(openRulesWizardContinueLater());
  // Where no back button is shown, going back on the open layer means the same as leaving: it
  // leads to the "Continue later" drawer.
  const goBack = showBackButton ? () => void dispatch(goBackInRulesWizard()) : leave;

  // Stands before the early return because React needs the same hooks in the same order on each
  // render. While busy, the layer gets no handler for going back.
  useOpenLayer(isOpen, isBusy ? undefined : goBack);
  if (!run) return null;

  // The step in front of 'WizardCompleted' is the last one with anything to fill in. There the
  // main button reads "Save & continue", and "Continue later" is gone even if hasContinueLater is
  // true.
  const isLast = getNextRulesWizardStep(run.steps, step) === 'WizardCompleted';
  // The dots leave out the last entry of the run's steps: a run with four entries shows three
  // dots.
  return (
    <DrawerContainer onClickOutside={isBusy ? () => undefined : leave}>
      <DrawerHeader
        title={title}
        onClose={isBusy ? undefined : leave}
        onGoBack={!isBusy && showBackButton ? goBack : undefined}
      />
      <DrawerFixedContent marginBottom="24">
        <StepDots steps={run.steps.slice(0, -1)} currentStep={step} />
      </DrawerFixedContent>
      <DrawerBody>
        <div className="par-wizard-step" inert={isBusy}>
          {children}
        </div>
      </DrawerBody>
      <DrawerFooter gap="12" testId="rules-wizard-footer">
        <Button
          block
          size={ButtonSize.medium}
          loading={isBusy}
          // While it saves, the button keeps the focus.
          disabled={isNextDisabled && !isBusy}
          onClick={isBusy ? undefined : onNext}
        >
          {isLast ? translate('Save & continue') : translate('Next')}
        </Button>
        {hasContinueLater && !isLast && (
          <Button
            block
            size={ButtonSize.medium}
            buttonType={ButtonType.plain}
            disabled={isBusy}
            onClick={leave}
          >
            {translate('Continue later')}
          </Button>
        )}
      </DrawerFooter>
    </DrawerContainer>
  );
}
