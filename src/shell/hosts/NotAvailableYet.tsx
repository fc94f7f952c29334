import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { Modal } from '~/kit/overlay/modal/Modal';
import quietIllustration from '~/shell/illustrations/empty-timeline.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import type { DrawerProps } from './drawerRegistry';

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

/** Keeps the place of a drawer that is still to come. */
export function NotAvailableDrawer({ showBackButton, onDrawerClose, onDrawerGoBack }: DrawerProps) {
  const { title, text } = getTexts();
  const titleId = useDrawerTitleId();
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onClose={onDrawerClose} {...(showBackButton && { onGoBack: onDrawerGoBack })} />
      <DrawerBody>
        <EmptyScreen
          illustration={quietIllustration}
          title={<span id={titleId}>{title}</span>}
          text={text}
        />
      </DrawerBody>
    </DrawerContainer>
  );
}
