/*
 * Provides the frame for choosing blocked items: a drawer with title, description and a save
 * button around whatever list the caller puts inside. It holds no selection itself, so the caller
 * keeps the ticks and writes them away in onSave. Each way out ends in onGoBack, and the save
 * button calls onSave just before it.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { useWizardRun } from '~/features/onboarding/wizard/useWizardRun';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';

interface BlockedItemsPickerProps {
  readonly title: string;
  readonly description: ReactNode;
  /**
   * Must not store anything, because it also serves for leaving without saving.
   */
  readonly onGoBack: () => void;
  readonly onSave: () => void;
  readonly saveTestId?: string;
  readonly children: ReactNode;
}

/** Chooses for a step what it blocks. Only "Save" takes the choice over. */
export function BlockedItemsPicker({
  title,
  description,
  onGoBack,
  onSave,
  saveTestId,
  children,
}: BlockedItemsPickerProps) {
  const { run } = useWizardRun();
  // Without a run of the wizard there is no choice to edit, so nothing is drawn.
  if (!run) return null;

  // The close button, the back button and a click outside all do the same here, so closing the
  // picker doesn't end in the "Continue later" question that StepFrame asks.
  return (
    <DrawerContainer onClickOutside={onGoBack}>
      <DrawerHeader onGoBack={onGoBack} onClose={onGoBack} />
      <DrawerBody>
        <DrawerTitle
          title={title}
          description={description}
          titleRenderAs="h1"
          titleNoWrap={false}
        />
        {children}
      </DrawerBody>
      <DrawerFooter>
        <Button
          block
          size={ButtonSize.medium}
          testId={saveTestId}
          onClick={() => {
            // Saves before going back, so the choice is handed over while the picker is still
            // there and the step can show it when it returns.
            onSave();
            onGoBack();
          }}
        >
          {translate('Save')}
        </Button>
      </DrawerFooter>
    </DrawerContainer>
  );
}
