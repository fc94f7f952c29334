/*
 * Two fixed explanations of how computer user accounts are assigned: all accounts to one child, or
 * each account individually. Neither takes props or reads state; {{shortName}} gets no value here,
 * so the text relies on translate to fill it.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { InfoModal } from '~/shell/dialogs/InfoModal';

export function HowToAssignUsersModal() {
  return (
    <InfoModal
      title={translate('Assign all computer user accounts to a child')}
      icon={IconType.laptop}
    >
      {translate(
        'Select a child and {{shortName}} will apply their rules to all computer accounts, including new and guest accounts.',
      )}
    </InfoModal>
  );
}

export function HowToAssignProfileToAccountModal() {
  return (
    <InfoModal
      title={translate('Assign individual computer user accounts to a child')}
      icon={IconType.userFriends}
    >
      {translate(
        'You can assign an individual computer account to a child, or leave it unprotected.',
      )}
    </InfoModal>
  );
}
