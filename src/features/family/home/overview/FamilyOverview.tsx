import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { IconType } from '~/kit/icons/iconType';
import { getPanelAttributes } from '~/kit/steps/TabPanel';
import { trackMyFamilyGetStarted, trackMyFamilyMapListToggle } from '~/observers/helpers/menus';
import { getPlugin } from '~/platform/shell';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getAccountDevices } from '~/state/devices/deviceSelectors';
import { openModal } from '~/state/navigation/openers/modals';
import { openAddChild, openProtectADevice } from '~/state/navigation/openers/profiles';
import { getProfilesCount, hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { hasSchoolProfileWithoutFamilyDevice } from '~/state/school/policies/policySelectors';
import { FamilyNativeMap } from './FamilyNativeMap';
import { FamilyProfilesList } from './FamilyProfilesList';
import { GetStartedHero } from './GetStartedHero';
import { MapListTabs } from './MapListTabs';
import { MapPlaceholderCard } from './MapPlaceholderCard';
import { getInitialMapTab, getMapViewStatus, type MapTab } from './mapViewStatus';
import './FamilyOverview.css';

function shouldShowGetStartedHero(state: RootState): boolean {
  return !hasAnyProfileWithDevice(state) && !hasSchoolProfileWithoutFamilyDevice(state);
}

function openGetStarted(): AppThunk {
  return (dispatch, getState) => {
    const numOfProfiles = getProfilesCount(getState());
    trackMyFamilyGetStarted({
      numOfDevices: getAccountDevices(getState()).length,
      numOfProfiles,
    });
    dispatch(numOfProfiles === 0 ? openAddChild() : openProtectADevice());
  };
}

function MissingPermissions({ rounded }: { readonly rounded: boolean }) {
  const dispatch = useAppDispatch();
  const renderButton = (content: string) => (
    <TransparentButton
      inline
      className="par-my-family-overview__warning-button"
      onClick={() => dispatch(openModal('modal/AllowMissingPermissionsModal'))}
    >
      {content}
    </TransparentButton>
  );
  return (
    <AlertBox
      type={AlertBoxType.warning}
      icon={IconType.exclamationTriangle}
      fullWidth
      rounded={rounded}
    >
      {translate('Permissions missing! Some protection may not work - {1}Allow permissions{/1}', {
        1: renderButton,
      })}
    </AlertBox>
  );
}

function MapAndList() {
  const status = useSelector(getMapViewStatus);
  const hasNativeMaps = getPlugin('NativeMaps') !== undefined;
  const [activeTab, setActiveTab] = useState(() => getInitialMapTab(status, hasNativeMaps));
  const { isMobile } = useScreenSize();
  const isMapShown = activeTab === 'map-view';
  const isMissingSome = status === 'some_devices_with_missing_permissions';

  const changeTab = (tab: MapTab) => {
    trackMyFamilyMapListToggle({ target: tab === 'map-view' ? 'map' : 'list' });
    setActiveTab(tab);
  };

  return (
    <div className="par-my-family-overview">
      <div className="par-my-family-overview__card">
        {isMissingSome && !isMobile && <MissingPermissions rounded={false} />}
        <div className="par-my-family-overview__views">
          {/* Gives the card its height also while it is hidden, so that nothing moves. */}
          <FamilyProfilesList isVisible={!isMapShown} />
          {/* Stays while the list shows: the phone would have to draw it anew. */}
          <div
            {...getPanelAttributes('map-view')}
            className="par-my-family-overview__map"
            hidden={!isMapShown}
          >
            {hasNativeMaps && (status === null || isMissingSome) ? (
              <FamilyNativeMap isVisible={isMapShown} />
            ) : (
              <MapPlaceholderCard status={status} />
            )}
          </div>
        </div>
        <MapListTabs activeTab={activeTab} onChange={changeTab} />
      </div>
      {isMissingSome && isMobile && <MissingPermissions rounded />}
    </div>
  );
}

/** How each child is, on a map or in a list. */
export function FamilyOverview() {
  const dispatch = useAppDispatch();
  return useSelector(shouldShowGetStartedHero) ? (
    <GetStartedHero onClickGetStarted={() => dispatch(openGetStarted())} />
  ) : (
    <MapAndList />
  );
}
