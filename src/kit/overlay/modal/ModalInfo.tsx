import type { ReactNode } from 'react';
import { Button } from '~/kit/buttons/Button';
import { ButtonColor, ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { Text } from '~/kit/text/Text';
import { Modal, type ModalProps } from './Modal';

type OwnModalProps =
  | 'type'
  | 'width'
  | 'height'
  | 'isFullScreen'
  | 'buttonsAlignment'
  | 'fixedContent';

interface ModalInfoProps extends Omit<ModalProps, OwnModalProps> {
  addCancelButton?: boolean;
  cancelButtonText?: ReactNode;
  alertBoxText?: ReactNode;
  alertBoxType?: AlertBoxType;
}

export function ModalInfo({
  addCancelButton,
  cancelButtonText,
  alertBoxText,
  alertBoxType = AlertBoxType.info,
  buttons = [],
  ...modalProps
}: ModalInfoProps) {
  const cancelButton = (
    <Button
      key="cancel_button"
      buttonType={ButtonType.plain}
      color={ButtonColor.secondary}
      size={ButtonSize.medium}
      block
      onClick={modalProps.onClickClose}
    >
      {cancelButtonText}
    </Button>
  );

  return (
    <Modal
      {...modalProps}
      buttons={addCancelButton ? [...buttons, cancelButton] : buttons}
      fixedContent={
        alertBoxText && (
          <AlertBox type={alertBoxType}>
            <Text variant="caption-1-semibold">{alertBoxText}</Text>
          </AlertBox>
        )
      }
    />
  );
}
