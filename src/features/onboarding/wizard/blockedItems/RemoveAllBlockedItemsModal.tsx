/*
 * Asks the parent to confirm before all blocked items are removed, and warns that they will then
 * be allowed in free screen time. It keeps no state and removes nothing itself: the answer goes to
 * one of two callbacks.
 */
import { translate } from '~/config/translate';
import { ButtonColor, ButtonType } from '~/kit/buttons/buttonType';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { ConfirmModal } from '~/shell/dialogs/ConfirmModal';

interface RemoveAllBlockedItemsModalProps {
  /**
   * When left out, the texts speak of apps. Someone adding a third kind of item would need more
   * than this flag.
   */
  readonly isBlockedWebCategoriesStep?: boolean | undefined;
  /**
   * The caller has to take the modal down as well as remove the items, as BlockedItemsPanel does.
   */
  readonly onClickRemove: () => void;
  readonly onClickClose: () => void;
}

export function RemoveAllBlockedItemsModal({
  isBlockedWebCategoriesStep = false,
  onClickRemove,
  onClickClose,
}: RemoveAllBlockedItemsModalProps) {
  return (
    <ConfirmModal
      title={
        isBlockedWebCategoriesStep
          ? translate('Remove blocked web categories?')
          : translate('Remove blocked apps?')
      }
      icon={IconType.trashAlt}
      iconColor={IconColor.error}
      onClose={onClickClose}
      confirm={{
        label: translate('Remove'),
        color: ButtonColor.error,
        onClick: onClickRemove,
      }}
      cancel={{ buttonType: ButtonType.secondary }}
    >
      {isBlockedWebCategoriesStep
        ? translate('All web categories will be allowed during free screen time.')
        : translate('All apps will be allowed during free screen time.')}
    </ConfirmModal>
  );
}
