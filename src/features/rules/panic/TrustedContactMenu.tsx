import {
  CONTACT_STATUS,
  PANIC_RULES_ALLOW,
  PANIC_RULES_DISABLE,
  PANIC_RULES_REMOVE,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { MoreActionsMenu } from '~/shell/actions/MoreActionsMenu';
import { useOpenItem } from '~/shell/actions/useOpenItem';
import { AllowIcon } from '~/shell/icons/RuleIcons';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { applyTrustedContactAction } from '~/state/rules/contacts/contactActionsThunks';
import type { ContactRecord } from '~/state/rules/contacts/contactRecord';
import { getSelectedContact } from '~/state/rules/contacts/contactSelectors';
import { selectContact } from '~/state/rules/contacts/contactsSlice';

interface TrustedContactMenuProps {
  readonly profileId: string;
  readonly contact: ContactRecord;
}

/** Whether somebody is told of this child's alarm. */
export function TrustedContactMenu({ profileId, contact }: TrustedContactMenuProps) {
  const dispatch = useAppDispatch();
  const openState = useOpenItem({
    isOpen: (state) => getSelectedContact(state)?.id === contact.id,
    open: () => selectContact(contact),
    close: () => selectContact(null),
  });
  const apply = (action: Parameters<typeof applyTrustedContactAction>[2]) => () =>
    dispatch(applyTrustedContactAction(profileId, contact, action));
  const isPending = contact.status === CONTACT_STATUS.Pending;
  return (
    <MoreActionsMenu
      {...openState}
      title={translate("{{name}}'s Alerts", { name: contact.name })}
      options={[
        {
          index: isPending ? 'Enable-waiting' : 'Enable',
          icon: <AllowIcon />,
          label: isPending ? translate('Enable (waiting)') : translate('Enable'),
          onClick: apply(PANIC_RULES_ALLOW),
        },
        {
          index: 'Disable',
          icon: (
            <Icon
              type={IconType.times}
              family={IconFamily.solid}
              color={IconColor.neutral}
              square
            />
          ),
          label: translate('Disable'),
          onClick: apply(PANIC_RULES_DISABLE),
        },
        {
          index: 'Remove-contact',
          icon: <Icon type={IconType.trashAlt} />,
          label: translate('Remove contact'),
          onClick: apply(PANIC_RULES_REMOVE),
        },
      ]}
    />
  );
}
