import {
  CALLSMS_RULES_REMOVE,
  type ContactMode,
  PANIC_MAX_TRUSTED_CONTACTS,
  PANIC_RULES_ALLOW,
  PANIC_RULES_REMOVE,
  type PANIC_RULES_DISABLE,
} from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { trackCallsSmsRuleSetup } from '~/observers/helpers/ruleChanges';
import { CallsSmsRuleChanges } from '~/observers/names/options';
import { showAlertDialog } from '~/platform/dialogs';
import type { AppThunk } from '~/state/core/rootState';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { getPanicContacts } from './callRuleSelectors';
import type { CallSmsContactRuleRecord } from './callRulesRecord';
import type { ContactRecord } from './contactRecord';
import { changePanicContacts, setContactCallSmsMode } from './contactRuleChanges';
import { deleteContact } from './contactsThunks';

type ProfileId = string | number;

/** Changes or removes what holds for calls with one number. */
export function applyCallsSmsExceptionAction(
  profileId: ProfileId,
  contact: CallSmsContactRuleRecord,
  action: ContactMode | typeof CALLSMS_RULES_REMOVE,
): AppThunk<Promise<void>> {
  return async (dispatch) => {
    trackCallsSmsRuleSetup(CallsSmsRuleChanges.INDIVIDUAL_PHONE_NUMBERS_CHANGE);
    const change = setContactCallSmsMode(contact, action);
    const isSaved = await dispatch(updateProfileRules(profileId, change));
    if (!isSaved || action !== CALLSMS_RULES_REMOVE) return;
    const name = contact.name || contact.phone;
    dispatch(showToast(translate('Calling rule removed for {{name}}.', { name }), TOAST_ICON_TICK));
  };
}

/** Whether the child may have one more trusted contact; if not, the parent reads why. */
export function admitTrustedContact(profileId: ProfileId): AppThunk<boolean> {
  return (_dispatch, getState) => {
    // The account's owner is one of them and not in the list.
    const known = getPanicContacts(getState(), profileId) ?? [];
    if (known.length < PANIC_MAX_TRUSTED_CONTACTS - 1) return true;
    const { name } = getProfileOrEmpty(getState(), profileId);
    const text = translate(
      'You already have {{maxContacts}} trusted contacts activated for {{name}}. To add new one, first disable or remove an existing contact.',
      { maxContacts: PANIC_MAX_TRUSTED_CONTACTS, name },
    );
    void showAlertDialog(translate("You're maxed out!"), text, translate('I got it'));
    return false;
  };
}

function enableTrustedContact(profileId: ProfileId, contact: ContactRecord): AppThunk {
  return (dispatch, getState) => {
    const isKnown = getPanicContacts(getState(), profileId)?.some(
      (other) => other.contact === contact.contact,
    );
    if (isKnown || !dispatch(admitTrustedContact(profileId))) return;
    const change = changePanicContacts((contacts) => [...contacts, contact]);
    void dispatch(updateProfileRules(profileId, change));
  };
}

function disableTrustedContact(profileId: ProfileId, { contact }: ContactRecord) {
  const change = changePanicContacts((contacts) =>
    contacts.filter((other) => other.contact !== contact),
  );
  return updateProfileRules(profileId, change);
}

function removeTrustedContact(
  profileId: ProfileId,
  contact: ContactRecord,
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isSame = (other: ContactRecord) => other.contact === contact.contact;
    const told = getPanicContacts(getState(), profileId)?.find(isSame);
    void dispatch(disableTrustedContact(profileId, contact));
    if (!(await dispatch(deleteContact(contact)))) {
      if (!told) return;
      // Who stays a trusted contact goes on hearing the alarm.
      const restore = changePanicContacts((contacts) =>
        contacts.some(isSame) ? contacts : [...contacts, told],
      );
      await dispatch(updateProfileRules(profileId, restore));
      return;
    }
    const text = translate('{{name}} is no longer a trusted contact.', { name: contact.name });
    dispatch(showToast(text, TOAST_ICON_TICK));
  };
}

/** Says whether one of the family's trusted contacts is told of this child's alarm. */
export function applyTrustedContactAction(
  profileId: ProfileId,
  contact: ContactRecord,
  action: typeof PANIC_RULES_ALLOW | typeof PANIC_RULES_DISABLE | typeof PANIC_RULES_REMOVE,
): AppThunk {
  return (dispatch) => {
    if (action === PANIC_RULES_ALLOW) {
      dispatch(enableTrustedContact(profileId, contact));
      return;
    }
    if (action === PANIC_RULES_REMOVE) void dispatch(removeTrustedContact(profileId, contact));
    else void dispatch(disableTrustedContact(profileId, contact));
  };
}
