/*
 * Explains the routine switch when there is nothing to switch to, and offers a way to the routines
 * page. The access level decides the alert: a guest reads that it is not available, others that
 * they should create a routine. Navigation and closing are left to the callbacks of the parent
 * component.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { ModalInfo } from '~/kit/overlay/modal/ModalInfo';
import { LazyImage } from '~/shell/pictures/LazyImage';
import { selectRoutinesAccessLevel } from '~/state/routines/accessSelectors';

interface RoutineSwitchInfoModalProps {
  /**
   * Called alone by the button, without onClose.
   */
  readonly onGoToRoutines: () => void;
  readonly onClose: () => void;
}

/** For a child without a routine to switch to. */
export function RoutineSwitchInfoModal({ onGoToRoutines, onClose }: RoutineSwitchInfoModalProps) {
  // Changes only the alert text; the button to the routines page is there for a guest too.
  const canAdd = useSelector(selectRoutinesAccessLevel) !== 'guest';
  return (
    <ModalInfo
      size="medium"
      testId="RoutineSwitchInfoModal"
      header={{ illustration: <LazyImage src="/illustrations/switch-routine.svg" alt="" /> }}
      title={translate('Switch routine')}
      alertBoxText={
        canAdd ? translate('Create a routine to use this feature.') : translate('Not available')
      }
      onClickClose={onClose}
      buttons={[
        <Button
          key="routines"
          size={ButtonSize.medium}
          block
          testId="go-to-routines"
          onClick={onGoToRoutines}
        >
          {translate('Go to routines')}
        </Button>,
      ]}
    >
      {translate(
        'Change your rules at the touch of a button when something unexpected happens - and change them back when you need.',
      )}
    </ModalInfo>
  );
}
