/*
 * Draws the list with the switch for the family map and, on some set-ups, a row for the app lock.
 * The map's switch reads its state from the store and sends changes back through a thunk, while
 * the row of the app lock gets its behaviour from its own hook.
 */
import { useSelector } from 'react-redux';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { translate } from '~/config/translate';
import { useAppLockSetting } from '~/features/account/appLock/useAppLockSetting';
import { trackAccountSettingChange } from '~/observers/helpers/settings';
import { isBrowser } from '~/platform/platformId';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { isParentsHomeMapShown } from '~/state/account/options/sharedOptionsSlice';
import { updateSharedAccountOption } from '~/state/account/options/saveSharedOptionThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';

/** What the app shows all parents of the family, and how this phone guards it. */
export function FamilySettings() {
  const dispatch = useAppDispatch();
  const isShown = useSelector(isParentsHomeMapShown);
  // Called even when the row stays hidden, since a hook must not depend on a condition.
  const appLock = useAppLockSetting();
  // Beside the other means of security, where there is a page for them.
  const hasAppLock = !isBrowser() && !FEATURE_FLAG_REGISTRY.tmp2FactorAuthSettings.isEnabled();

  // One setting goes by two names here: the tracked one and the stored option's key. The switch
  // holds no state of its own, so it shows what the store says after the update.
  const showMap = (isOn: boolean) => {
    trackAccountSettingChange('isMyFamilyMapEnabled', isOn);
    void dispatch(updateSharedAccountOption('showParentsHomeMap', isOn));
  };

  return (
    <SettingList>
      <SettingRow
        title={translate('Show map')}
        subtitle={translate("See your family's locations on the My family screen.")}
        isOn={isShown}
        onChange={showMap}
        switchId="enableMyFamilyMapSettings"
        switchTestId="enableMyFamilyMapSettingsToggle"
      />
      {hasAppLock && <SettingRow {...appLock} testId="settings-biometric-listitem" />}
    </SettingList>
  );
}
