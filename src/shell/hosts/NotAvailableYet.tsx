import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { Modal } from '~/kit/overlay/modal/Modal';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';

function getTexts() {
  return {
    title: translate('Not available yet'),
    text: translate('This will be here with one of the next updates.'),
  };
}

interface NotAvailableDialogProps {
  readonly onClose: () => void;
}

/** Keeps the place of an overlay that its page opens itself. */
export function NotAvailableDialog({ onClose }: NotAvailableDialogProps) {
  const { title, text } = getTexts();
  return (
    <Modal
      size="small"
      title={title}
      onClickClose={onClose}
      buttons={[
        <Button key="ok" block onClick={onClose}>
          {translate('Ok')}
        </Button>,
      ]}
    >
      {text}
    </Modal>
  );
}

/** Keeps the place of a modal that is still to come. */
export function NotAvailableModal() {
  const dispatch = useAppDispatch();
  return <NotAvailableDialog onClose={() => dispatch(goBack())} />;
}
