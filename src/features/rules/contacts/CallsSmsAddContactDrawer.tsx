import { useSelector } from 'react-redux';
import { CALLSMS_RULES_ALLOW, CALLSMS_RULES_BLOCK } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { useDrawerForm } from '~/shell/forms/useDrawerForm';
import { FormTextField } from '~/shell/forms/FormTextField';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { ChoiceRows } from '~/shell/widgets/choiceSheet/ChoiceRows';
import { getAccountCountry } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { getCallSmsContacts } from '~/state/rules/contacts/callRuleSelectors';
import { checkName, checkPhone } from './contactChecks';
import { ContactDrawer } from './ContactDrawer';
import { addCallsSmsContact, type CallRuleValues } from './contactThunks';

const FORM = 'callsSMSRulesAddContact';
const NO_CONTACT: CallRuleValues = { name: '', phone: '', mode: CALLSMS_RULES_ALLOW };

/** Adds a number whose calls are always allowed or always blocked. */
export function CallsSmsAddContactDrawer({
  params: { profileId = '' },
  ...drawer
}: DrawerProps<{ profileId: string }>) {
  const country = useSelector(getAccountCountry);
  const contacts = useSelector((state: RootState) => getCallSmsContacts(state, profileId));
  const { form, isSaving } = useDrawerForm(FORM, {
    initialValues: NO_CONTACT,
    validate: ({ name, phone }) => ({
      name: checkName(name),
      phone: checkPhone(phone, country, {
        known: contacts.map((contact) => contact.phone),
        takenText: translate('This phone number already exists in your exceptions list'),
      }),
    }),
    save: (values) => addCallsSmsContact(profileId, values),
  });
  const mode = form.getField('mode');

  return (
    <ContactDrawer
      {...drawer}
      title={translate('Add Contact')}
      submitText={translate('Save')}
      formId={FORM}
      form={form}
      isSaving={isSaving}
    >
      <FormTextField
        field={form.getField('name')}
        name="name"
        label={translate('Name')}
        autoComplete="off"
      />
      <FormTextField
        field={form.getField('phone')}
        name="phone"
        type="tel"
        label={translate('Phone number')}
        autoComplete="off"
        autoCorrect="off"
        autoCapitalize="none"
        spellCheck={false}
      />
      <ChoiceRows
        aria-label={translate('Rule')}
        choices={[
          { key: CALLSMS_RULES_ALLOW, label: translate('Allow all calls') },
          { key: CALLSMS_RULES_BLOCK, label: translate('Block all calls') },
        ]}
        value={mode.value}
        onChange={mode.change}
      />
    </ContactDrawer>
  );
}
