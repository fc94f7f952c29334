/*
 * Builds a question with two buttons on top of InfoModal. Confirming runs the caller's handler,
 * while cancelling and the modal's own closing share one function.
 */
import { translate } from '~/config/translate';
import { Button, type ButtonProps } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { InfoModal, type InfoModalProps } from './InfoModal';

type Choice = Pick<
  ButtonProps,
  'label' | 'buttonType' | 'color' | 'loading' | 'disabled' | 'testId'
>;

interface ConfirmModalProps extends Omit<InfoModalProps, 'buttons' | 'buttonText'> {
  readonly confirm: Choice & { readonly onClick: () => void };
  /** Closes the modal, as its corner does. */
  readonly cancel?: Choice;
}

/** Asks before something is done. */
export function ConfirmModal({ confirm, cancel, onClose, ...modal }: ConfirmModalProps) {
  const dispatch = useAppDispatch();
  // Confirming does not call this, so confirm.onClick has to see to it that the modal goes away.
  const close = onClose ?? (() => dispatch(goBack()));
  // The order of the spreads decides what a caller can change: cancel may replace the label and
  // the button type, but its onClick comes after the spread and stays the closing one.
  return (
    <InfoModal
      {...modal}
      onClose={close}
      buttons={[
        <Button key="confirm" size={ButtonSize.medium} block {...confirm} />,
        <Button
          key="cancel"
          buttonType={ButtonType.plain}
          label={translate('Cancel')}
          size={ButtonSize.medium}
          block
          {...cancel}
          onClick={close}
        />,
      ]}
    />
  );
}
