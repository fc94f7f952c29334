/*
 * Tells the parent, in a fixed text under a warning icon, to allow the missing permissions on the
 * child's device; it takes no props and reads no state.
 */
import { translate } from '~/config/translate';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { InfoModal } from '~/shell/dialogs/InfoModal';

export function AllowMissingPermissionsModal() {
  return (
    <InfoModal
      title={translate('Allow missing permissions')}
      icon={IconType.exclamationTriangle}
      iconColor={IconColor.error}
      size="medium"
    >
      {translate(
        "Go to your child's device and open the Kids App. Then, follow the instructions on-screen to allow the missing permissions.",
      )}
    </InfoModal>
  );
}
