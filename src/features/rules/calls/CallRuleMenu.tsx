import {
  CALLSMS_RULES_ALLOW,
  CALLSMS_RULES_BLOCK,
  CALLSMS_RULES_REMOVE,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { MoreActionsMenu } from '~/shell/actions/MoreActionsMenu';
import { useOpenItem } from '~/shell/actions/useOpenItem';
import { AllowIcon, BlockIcon } from '~/shell/icons/RuleIcons';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { CallSmsContactRuleRecord } from '~/state/rules/contacts/callRulesRecord';
import { applyCallsSmsExceptionAction } from '~/state/rules/contacts/contactActionsThunks';
import { setCallsSmsActiveContact } from '~/state/rules/profileRulesSlice';
import { getCallsSmsActiveContact } from '~/state/rules/rulePageSelectors';

interface CallRuleMenuProps {
  readonly profileId: string;
  readonly contact: CallSmsContactRuleRecord;
}

/** What can hold for calls with one number. */
export function CallRuleMenu({ profileId, contact }: CallRuleMenuProps) {
  const dispatch = useAppDispatch();
  const openState = useOpenItem({
    isOpen: (state) => getCallsSmsActiveContact(state) === contact.phone,
    open: () => setCallsSmsActiveContact(contact.phone),
    close: () => setCallsSmsActiveContact(null),
  });
  const apply = (action: Parameters<typeof applyCallsSmsExceptionAction>[2]) => () =>
    void dispatch(applyCallsSmsExceptionAction(profileId, contact, action));
  return (
    <MoreActionsMenu
      {...openState}
      title={contact.name || contact.phone}
      minWidth={300}
      options={[
        {
          index: 'Always-allow-calls',
          icon: <AllowIcon />,
          label: translate('Always allow calls'),
          onClick: apply(CALLSMS_RULES_ALLOW),
        },
        {
          index: 'Always-block-calls',
          icon: <BlockIcon />,
          label: translate('Always block calls'),
          onClick: apply(CALLSMS_RULES_BLOCK),
        },
        {
          index: 'Remove-contact',
          icon: <Icon type={IconType.trashAlt} />,
          label: translate('Remove contact'),
          onClick: apply(CALLSMS_RULES_REMOVE),
        },
      ]}
    />
  );
}
