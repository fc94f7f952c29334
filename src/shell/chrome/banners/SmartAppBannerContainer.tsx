/*
 * Connects the app banner to the store. A selector decides whether it shows, closing it stores a
 * flag, and following the link stores the same flag before the browser is sent to the download
 * address from the tenant's settings.
 */
import { tenant } from '~/config/tenant';
import { getMobileOS, MobileOS } from '~/platform/userAgent';
import { isSmartAppBannerVisible } from '~/state/account/promotions/smartAppBannerSelectors';
import type { AppDispatch, RootState } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { setItemsIfNotExist } from '~/state/session/storage/persistedKeysSlice';
import { SmartAppBanner } from './SmartAppBanner';
import { useBinding } from '~/shell/chrome/useBinding';

const { ios_parents_app, android_parents_app } = tenant.application.downloads;

function mapState(state: RootState) {
  return { isVisible: isSmartAppBannerVisible(state) };
}

function mapDispatch(dispatch: AppDispatch) {
  const onClose = () => {
    dispatch(setItemsIfNotExist({ userClosedSmartAppBanner: 'true' }));
  };
  return {
    onClose,
    onNavigate: () => {
      // The system is read at the click. Whatever isn't iOS gets the Android address, an
      // unrecognised system included.
      const src = getMobileOS() === MobileOS.IOS ? ios_parents_app : android_parents_app;
      // Kept first: the page may be gone once the address is set.
      onClose();
      dispatch(navigate()({ type: 'location:href', src }));
    },
  };
}

export function SmartAppBannerContainer() {
  return <SmartAppBanner {...useBinding(mapState, mapDispatch)} />;
}
