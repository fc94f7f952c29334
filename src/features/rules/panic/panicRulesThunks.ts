/*
 * Holds the actions behind the panic button's rules: switching the button, inviting a trusted
 * contact, explaining the account holder's entry and receiving a parent on the page. The
 * explanation is a plain function that needs no store; the others are thunks that take the
 * profile's id. Receiving is a chain of checks, first the device, then the address, then the
 * stored mark of the tour, and it stops at the first that fails.
 */
import { translate } from '~/config/translate';
import { requireDevice } from '~/features/rules/addDevice/addDeviceThunks';
import { trackPanicButtonRuleSetup } from '~/observers/helpers/ruleChanges';
import { PanicButtonRuleChanges } from '~/observers/names/options';
import { trackGaEvent } from '~/observers/webAnalytics';
import { showAlertDialog } from '~/platform/dialogs';
import type { AppThunk } from '~/state/core/rootState';
import { getProfileAndroidDevices } from '~/state/devices/deviceSelectors';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';
import { toModalPath } from '~/state/navigation/openers/modals';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import { admitTrustedContact } from '~/state/rules/contacts/contactActionsThunks';
import { updateProfileRules } from '~/state/rules/saveRulesThunks';
import { getPersistentStorageItem, setItem } from '~/state/session/storage/persistedKeysSlice';

export function togglePanicButton(profileId: string, enabled: boolean): AppThunk {
  return (dispatch) => {
    // The updater returns a copy in which only panic.enabled differs, so the other rules and panic
    // settings are kept. Nothing waits for the save: the events below don't depend on its outcome.
    void dispatch(
      updateProfileRules(profileId, (rules) => ({ ...rules, panic: { ...rules.panic, enabled } })),
    );
    trackGaEvent('panic-button', enabled ? 'on' : 'off', 'switch');
    trackPanicButtonRuleSetup(
      enabled
        ? PanicButtonRuleChanges.ENABLE_PANIC_BUTTON
        : PanicButtonRuleChanges.DISABLE_PANIC_BUTTON,
    );
  };
}

export function openTrustedContactInvitation(profileId: string): AppThunk {
  return (dispatch) => {
    // A refusal ends here, and the drawer stays closed.
    if (!dispatch(admitTrustedContact(profileId))) return;
    dispatch(openDrawer({ drawer: 'PanicButtonRulesInviteContact', params: { profileId } }));
  };
}

export function explainAccountHolder(): void {
  const text = translate(
    "This trusted contact is the owner of the account and can't be edited or removed from the list.",
  );
  void showAlertDialog('', text, translate('I got it'));
}

/** Explains the page on the first visit, and what is needed to a child without an Android phone. */
export function receiveOnPanicPage(profileId: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const page = `/profiles/${profileId}/rules/panicButtonRules`;
    const isStaying = await dispatch(
      requireDevice(profileId, {
        page,
        path: `${page}/connectDeviceFlyover`,
        // Only Android devices count, so a child with other devices alone is treated as having
        // none.
        hasDevice: (state) => getProfileAndroidDevices(state, profileId).length > 0,
      }),
    );
    // A notice isn't pushed aside: when it closes, the parent is received again.
    if (!isStaying || getLocationPathname(getState()) !== page) return;
    if (getPersistentStorageItem(getState(), 'panicRulesTourShown')) return;
    // The mark is set before the tour opens, so a tour that is broken off doesn't come back on the
    // next visit.
    dispatch(setItem('panicRulesTourShown', 'true'));
    dispatch(goTo(`${page}/${toModalPath('PanicRulesTourModal')}`, true));
  };
}
