/*
 * Lists the children, each with a switch for extra time requests. Opening the drawer dispatches a
 * fetch of the rules of all profiles; the hook keeps just the status of that fetch, while the rows
 * are read from the store. A switch dispatches a save and holds no state here, so what it shows is
 * the store's value again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import type { DevicePlatform } from '~/config/codes/devices';
import { translate } from '~/config/translate';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { Text } from '~/kit/text/Text';
import { PlatformLabel } from '~/shell/apps/PlatformLabel';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileDevices } from '~/state/devices/deviceSelectors';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { fetchAllProfileRules } from '~/state/rules/loadRulesThunks';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import { saveExtraTimeRequestSetting } from './requestSettingThunks';
import './NotificationCenterSettingsDrawer.css';

/** The rules of all children, read anew with each opening. */
function useRulesOfAll() {
  const dispatch = useAppDispatch();
  const profiles = useSelector(getProfiles);
  // Drives the fetch as well as the display: 'loading' is the first value and at the same time the
  // request to load.
  const [status, setStatus] = useState<LoadStatus>('loading');
  // An effect event sees the profiles of the latest render without being a dependency, so a change
  // in the profiles alone doesn't start another fetch.
  const load = useEffectEvent(() => {
    dispatch(fetchAllProfileRules(profiles)).then(
      () => setStatus('success'),
      () => setStatus('error'),
    );
  });
  // On opening, 'loading' runs load, which ends in 'success' or 'error'; the effect runs for that
  // change too but does nothing. A retry turns 'error' back into 'loading', and since the status
  // has changed, the effect calls load once more.
  useEffect(() => {
    if (status === 'loading') load();
  }, [status]);
  return { status, onRetry: () => setStatus('loading') };
}

/**
 * Joins profile, devices and rules into one row per child. Each call builds new arrays and
 * objects, so whoever selects with it has to compare by value. A child whose rules aren't in the
 * store yet counts as off, since undefined ?? false gives false.
 */
function getRequestSettings(state: RootState) {
  return getProfiles(state).map((profile) => ({
    profile,
    platforms: getProfileDevices(state, profile.id).map(({ platform }) => platform),
    isOn: getProfileRules(state, profile.id)?.isRequestExtraScreenTimeEnabled ?? false,
  }));
}

/**
 * Draws one label per device and not per distinct system: a child with two devices of the same
 * system gets two labels. The row below leaves the subtitle out when a child has no devices.
 */
function Platforms({ platforms }: { readonly platforms: readonly DevicePlatform[] }) {
  return (
    <span className="par-notification-settings__platforms">
      {platforms.map((platform, index) => (
        // Of two devices with the same system, nothing else tells.
        // oxlint-disable-next-line react/no-array-index-key
        <PlatformLabel key={index} platform={platform} />
      ))}
    </span>
  );
}

/** Which children may ask for more time from their devices. */
export function NotificationCenterSettingsDrawer({ onDrawerClose, onDrawerGoBack }: DrawerProps) {
  const dispatch = useAppDispatch();
  // Compared by reference, the fresh array would re-render the drawer with every change of the
  // store, even one that has nothing to do with these rows. The rows come from the profiles and so
  // exist before the rules do, which lets the placeholder be as long as the list: three children,
  // a count of three.
  const settings = useSelector(getRequestSettings, sameValue);
  const { status, onRetry } = useRulesOfAll();
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader title={translate('Preferences')} onGoBack={onDrawerGoBack} />
      <DrawerBody className="par-notification-settings">
        <Text
          variant="title-3-semibold-responsive"
          renderAs="h1"
          testId="notification-center-settings-subtitle"
        >
          {translate('Requests')}
        </Text>
        <Text
          variant="body-1-semibold"
          renderAs="h2"
          marginTop="16"
          testId="notification-center-settings-extra-time-request-header"
        >
          {translate('Extra time requests')}
        </Text>
        <Text
          renderAs="p"
          marginBottom="24"
          testId="notification-center-settings-extra-time-request-description"
        >
          {translate(
            'Allow your family to send requests for extra screen time from their devices.',
          )}
        </Text>
        <Text variant="body-2-regular" renderAs="p">
          {translate('Allow requests from:')}
        </Text>
        <RulesFrame
          status={status}
          placeholder={<PlaceholderRows count={settings.length} discSize={40} />}
          onRetry={onRetry}
        >
          <SettingList showSeparator={false} testId="notification-center-settings-list">
            {settings.map(({ profile, platforms, isOn }) => (
              <SettingRow
                key={profile.id}
                title={profile.name}
                icon={<ProfileAvatar profile={profile} size={AvatarSize.small} />}
                subtitle={platforms.length > 0 && <Platforms platforms={platforms} />}
                isOn={isOn}
                switchId={`${profile.id}-extra-time-request`}
                switchTestId={`${profile.id}-extra-time-request-switch`}
                onChange={(isTurnedOn) =>
                  void dispatch(saveExtraTimeRequestSetting(profile, isTurnedOn))
                }
              />
            ))}
          </SettingList>
        </RulesFrame>
      </DrawerBody>
    </DrawerContainer>
  );
}
