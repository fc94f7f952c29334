/*
 * Shows one switch per child that has a device, each of which turns protection off or on inside
 * safe networks. The outermost component decides whether the section exists at all. The section
 * fetches the settings of all children when it mounts and keeps a placeholder, or an error with a
 * retry, in place of the switches until they are known. The switches then read from the store and
 * write back through a thunk per child.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { IconButton } from '~/kit/buttons/IconButton';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openModal } from '~/state/navigation/openers/modals';
import { getProfilesWithDevice, hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import {
  getSafeNetworkSettings,
  hasAnySafeNetworkStatus,
  hasSafeNetworkSettingsError,
} from '~/state/rules/safeNetworks/safeNetworkSelectors';
import {
  fetchAllSafeNetworkSettings,
  setDisableProtectionInSafeNetwork,
} from '~/state/rules/safeNetworks/safeNetworksThunks';

/**
 * Known means known for every child with a device. With children 1 and 2 and settings for 1 alone,
 * this is false. An empty list of children counts as known. The result is a plain boolean, so
 * useSelector renders anew only when the answer flips.
 */
function areSettingsKnown(state: RootState): boolean {
  return getProfilesWithDevice(state).every(({ uid }) => getSafeNetworkSettings(state, uid));
}

/**
 * A child without a settings entry shows as off, not as an error. The child's uid ties together
 * the row's key, the lookup of its settings and the change that is dispatched.
 */
function ChildrenSwitches() {
  const dispatch = useAppDispatch();
  const profiles = useSelector(getProfilesWithDevice);
  // The whole record is selected once, because a hook cannot be called for each child inside the
  // map below.
  const settings = useSelector((state: RootState) => state.records.safeNetworkSettings);
  return (
    <SettingList>
      {profiles.map((profile) => (
        <SettingRow
          key={profile.uid}
          title={profile.name}
          icon={<ProfileAvatar profile={profile} size={AvatarSize.extraExtraSmall} />}
          isOn={settings[profile.uid]?.disableProtectionInSafeNetwork ?? false}
          onChange={(isOn) => void dispatch(setDisableProtectionInSafeNetwork(profile.uid, isOn))}
          switchId={profile.uid}
          switchTestId="safe-networks-settings-switch"
          testId="safe-networks-settings-list-item"
        />
      ))}
    </SettingList>
  );
}

function SafeNetworks() {
  const dispatch = useAppDispatch();
  const isKnown = useSelector(areSettingsKnown);
  // This flag stands in for a fetching flag too: as long as there is no error, the frame is told
  // that fetching goes on, even after the settings have arrived. It is therefore isKnown, passed
  // as hasData, that tells the frame there is something to show.
  const hasError = useSelector(hasSafeNetworkSettingsError);
  const load = () => void dispatch(fetchAllSafeNetworkSettings());
  // The void matters: React takes what an effect returns for its clean-up function, so the result
  // of the dispatch must not be returned.
  useEffect(() => void dispatch(fetchAllSafeNetworkSettings()), [dispatch]);

  return (
    <div className="par-safe-networks">
      <div className="par-safe-networks__title">
        <Text variant="body-1-semibold" color="neutral-500">
          {translate('School Safe Networks')}
        </Text>
        <IconButton
          aria-label={translate('School Safe Networks')}
          testId="safe-networks-settings__Button--info"
          onClick={() => dispatch(openModal('modal/SafeNetworkSettingsInfoModal'))}
        >
          <Icon
            type={IconType.infoCircle}
            size={IconSize.lg}
            color={IconColor.secondary}
            testId="safe-networks-settings-info"
          />
        </IconButton>
      </div>
      <Text variant="body-2-regular" renderAs="p">
        {translate('Improve security and connectivity on protected devices while on school Wi-Fi.')}
      </Text>
      <LoadFrame
        size="card"
        status={toLoadStatus({ isFetching: !hasError, hasError })}
        hasData={isKnown}
        placeholder={<PlaceholderRows discSize={24} lines={1} />}
        errorText={translate('The settings could not be loaded.')}
        onRetry={load}
      >
        <ChildrenSwitches />
      </LoadFrame>
    </div>
  );
}

/** Only for families whose devices have met a network that protects by itself. */
export function SafeNetworksSetting() {
  // Both selectors run before the condition, as hooks must. While either is false nothing is
  // rendered, and the fetch that SafeNetworks starts on mounting does not happen.
  const hasDevice = useSelector(hasAnyProfileWithDevice);
  const hasStatus = useSelector(hasAnySafeNetworkStatus);
  return hasDevice && hasStatus && <SafeNetworks />;
}
