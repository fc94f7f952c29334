import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { getShownTimeLimits } from '~/features/rules/shownTimeLimits';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { Text } from '~/kit/text/Text';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileDevicesByName } from '~/state/devices/deviceSelectors';
import { SettingsGroupTitle } from './SettingsGroupTitle';
import { TimeLimitDeviceBar } from './TimeLimitDeviceBar';
import { RuleSettingsDrawer, type RuleSettingsParams } from './RuleSettingsDrawer';
import {
  countActiveTimeLimitActions,
  showLastActionToast,
  type TimeLimitAction,
  toggleTimeLimitSetting,
} from './timeLimitSettingThunks';

interface TimeLimitSettingsParams extends RuleSettingsParams {
  readonly deviceId: string | number;
}

type Ids = { readonly profileId: number; readonly deviceId: number };

function useActionRow({ profileId, deviceId }: Ids) {
  const dispatch = useAppDispatch();
  const limits = useSelector((state: RootState) => getShownTimeLimits(state, profileId, deviceId));
  return (action: TimeLimitAction) => {
    const isOn = limits?.[action] ?? false;
    return {
      switchId: action,
      isOn,
      isLocked: !limits || (isOn && countActiveTimeLimitActions(limits) <= 1),
      ...(limits && { onPressLocked: () => dispatch(showLastActionToast()) }),
      onChange: (willBeOn: boolean) =>
        void dispatch(toggleTimeLimitSetting(profileId, deviceId, action, willBeOn)),
    };
  };
}

function TimeLimitSettings(ids: Ids) {
  const getActionRow = useActionRow(ids);
  return (
    <>
      <TimeLimitDeviceBar {...ids} />
      <Text variant="body-1-regular" renderAs="p" marginBottom="8">
        {translate('Choose what happens when time is up.')}
      </Text>
      <SettingList showSeparator={false}>
        <SettingRow
          title={translate('Lock navigation')}
          subtitle={translate('Prevents web browsing and internet access.')}
          {...getActionRow('isLockNavigation')}
        />
        <SettingRow
          title={translate('Lock device')}
          subtitle={translate(
            'Disables most apps on mobile, logs you out of your session on desktop.',
          )}
          {...getActionRow('isLockComputer')}
        />
      </SettingList>
      <ContentSeparator color="light" spacing="16" />
      <SettingsGroupTitle>{translate('Notifications')}</SettingsGroupTitle>
      <SettingList showSeparator={false}>
        <SettingRow
          title={translate('Alert me')}
          subtitle={translate('Sends you an alert when your child reaches his or her limit.')}
          {...getActionRow('isReportAlerts')}
        />
      </SettingList>
    </>
  );
}

/** What happens when a child's daily time is up. */
export function TimeLimitSettingsDrawer(props: DrawerProps<TimeLimitSettingsParams>) {
  const { profileId, deviceId } = props.params;
  // A link may name no device, or one that is gone.
  const shownDeviceId = useSelector((state: RootState) => {
    const devices = getProfileDevicesByName(state, profileId);
    return (devices.find(({ id }) => id === Number(deviceId)) ?? devices[0])?.id ?? 0;
  });
  return (
    <RuleSettingsDrawer {...props} testId="TimeLimitSettingsDrawer">
      {({ profile }) => <TimeLimitSettings profileId={profile} deviceId={shownDeviceId} />}
    </RuleSettingsDrawer>
  );
}
