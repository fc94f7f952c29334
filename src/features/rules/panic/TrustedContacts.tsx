import { useSelector } from 'react-redux';
import { CONTACT_STATUS } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon, type IconProps } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { AllowIcon } from '~/shell/icons/RuleIcons';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { ContactRecord } from '~/state/rules/contacts/contactRecord';
import {
  areContactsLoaded,
  getContacts,
  hasContactsError,
} from '~/state/rules/contacts/contactSelectors';
import { selectContact } from '~/state/rules/contacts/contactsSlice';
import { fetchContactsIfNeeded } from '~/state/rules/contacts/contactsThunks';
import type { PanicRulesRecord } from '~/state/rules/profileRulesRecord';
import { explainAccountHolder } from './panicRulesThunks';
import { TrustedContactMenu } from './TrustedContactMenu';

/** Whether somebody hears this child's alarm: the colour, and the words for whoever can't see it. */
function getTrustedContactStatus(
  { contact, status }: ContactRecord,
  enabled: readonly ContactRecord[],
): Pick<IconProps, 'color' | 'ariaLabel'> {
  if (!enabled.some((other) => other.contact === contact)) {
    return {
      color: IconColor.neutral,
      ariaLabel: translate('Trusted contact is not selected and will not receive alerts'),
    };
  }
  return status === CONTACT_STATUS.Pending
    ? {
        color: IconColor.warning,
        ariaLabel: translate(
          'Trusted contact is invited, but will not receive alerts until confirmed',
        ),
      }
    : {
        color: IconColor.success,
        ariaLabel: translate('Trusted contact is confirmed and will receive panic alerts'),
      };
}

/** Stands for the contacts who are not known yet: the account's owner alone would look like all. */
function MissingContacts() {
  const dispatch = useAppDispatch();
  const isLoaded = useSelector(areContactsLoaded);
  const hasError = useSelector(hasContactsError);
  return (
    <LoadFrame
      size="card"
      status={toLoadStatus({ isFetching: !hasError, hasError })}
      hasData={isLoaded}
      placeholder={<PlaceholderRows count={2} discSize={38} />}
      errorText={translate(
        'The other trusted contacts could not be loaded. The rules keep running.',
      )}
      onRetry={() => void dispatch(fetchContactsIfNeeded()).catch(() => undefined)}
      className="par-panic-rules__missing-contacts"
    />
  );
}

interface TrustedContactsProps {
  readonly profileId: string;
  readonly rules: PanicRulesRecord;
}

/** The people whom the family trusts; the colour says who is told of this child's alarm. */
export function TrustedContacts({
  profileId,
  rules: { enabled, contacts: enabledContacts, accountHolder },
}: TrustedContactsProps) {
  const dispatch = useAppDispatch();
  const { isDesktop } = useScreenSize();
  const contacts = useSelector(getContacts);
  const area = useFocusAfterRemoval<HTMLDivElement>(contacts);
  return (
    <div ref={area}>
      <SettingList disabled={!enabled} testId="trusted-contacts">
        <SettingRow
          icon={<AllowIcon size={IconSize.lg} />}
          title={accountHolder.name}
          subtitle={accountHolder.contact}
          action={
            <TransparentButton
              className="par-panic-rules__lock"
              aria-label={translate('Account owner')}
              onClick={explainAccountHolder}
            >
              <Icon type={IconType.lockAlt} color={IconColor.primary} size={IconSize.lg} />
            </TransparentButton>
          }
        />
        {contacts.map((contact) => (
          <SettingRow
            key={contact.id}
            icon={
              <AllowIcon
                size={IconSize.lg}
                ariaHidden={false}
                {...getTrustedContactStatus(contact, enabledContacts)}
              />
            }
            title={contact.name}
            subtitle={
              <>
                {contact.contact}
                {contact.status === CONTACT_STATUS.Pending && (
                  <em className="par-panic-rules__pending">
                    {translate('Awaiting confirmation....')}
                  </em>
                )}
              </>
            }
            action={<TrustedContactMenu profileId={profileId} contact={contact} />}
            {...(!isDesktop && { onOpen: () => dispatch(selectContact(contact)) })}
          />
        ))}
      </SettingList>
      <MissingContacts />
    </div>
  );
}
