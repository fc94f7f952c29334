/*
 * Fills the shared settings drawer with a single switch, for alerts about newly used apps. The
 * frame loads the rules and hands them to the render function, so the switch appears with a known
 * value.
 */
import { translate } from '~/config/translate';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { RuleSettingsDrawer, type RuleSettingsParams } from './RuleSettingsDrawer';
import { toggleAlertNewApps } from './ruleSettingThunks';

export function GamesAndAppsSettingsDrawer(props: DrawerProps<RuleSettingsParams>) {
  const dispatch = useAppDispatch();
  // The drawer props pass through untouched, so closing and going back are left to the frame.
  return (
    <RuleSettingsDrawer {...props}>
      {({ profile, isAlertNewApps }) => (
        <SettingList showSeparator={false} testId="AppRulesSettingsList">
          <SettingRow
            testId="isAlertNewApps"
            title={translate('Alert me')}
            subtitle={translate('Receive an alert when your child uses an app for the first time.')}
            switchId="isAlertNewApps"
            isOn={isAlertNewApps}
            onChange={(isOn) => void dispatch(toggleAlertNewApps(profile, isOn))}
          />
        </SettingList>
      )}
    </RuleSettingsDrawer>
  );
}
