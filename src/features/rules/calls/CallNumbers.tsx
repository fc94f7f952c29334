import { useSelector } from 'react-redux';
import { CALLSMS_RULES_BLOCK } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { IconSize } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { AllowIcon, BlockIcon } from '~/shell/icons/RuleIcons';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { getCallSmsContacts } from '~/state/rules/contacts/callRuleSelectors';
import { setCallsSmsActiveContact } from '~/state/rules/profileRulesSlice';
import { CallRuleMenu } from './CallRuleMenu';

/** The numbers for which something else holds than for all calls. */
export function CallNumbers({ profileId }: { readonly profileId: string }) {
  const dispatch = useAppDispatch();
  const { isDesktop } = useScreenSize();
  const contacts = useSelector((state: RootState) => getCallSmsContacts(state, profileId));
  const area = useFocusAfterRemoval<HTMLElement>(contacts);

  return (
    <section ref={area} className="par-call-rules__numbers">
      <Text variant="title-3-semibold-responsive" color="neutral-500" renderAs="h2">
        {translate('Allow or block numbers')}
      </Text>
      <Text color="neutral-400" renderAs="p">
        {translate('Add phone numbers and set customized rules for them.')}
      </Text>
      {contacts.length > 0 && (
        <SettingList testId="call-numbers">
          {contacts.map((contact) => {
            const { name, phone, mode } = contact;
            const isBlocked = mode === CALLSMS_RULES_BLOCK;
            const ModeIcon = isBlocked ? BlockIcon : AllowIcon;
            return (
              <SettingRow
                key={phone}
                icon={
                  <ModeIcon
                    size={IconSize.lg}
                    ariaHidden={false}
                    ariaLabel={isBlocked ? translate('Blocked') : translate('Allowed')}
                  />
                }
                title={name || translate('Unknown')}
                subtitle={phone}
                action={<CallRuleMenu profileId={profileId} contact={contact} />}
                {...(!isDesktop && { onOpen: () => dispatch(setCallsSmsActiveContact(phone)) })}
              />
            );
          })}
        </SettingList>
      )}
      <Button
        size={ButtonSize.medium}
        className="par-call-rules__add"
        onClick={() =>
          dispatch(openDrawer({ drawer: 'CallsSMSRulesAddContact', params: { profileId } }))
        }
      >
        {translate('Add a number')}
      </Button>
    </section>
  );
}
