import { tenant } from '~/config/tenant';
import { EventNames } from '~/observers/names/events';
import { trackEvent } from '~/observers/track';
import { getPlatform, PLATFORM_ID } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { goBack } from '~/state/navigation/historyThunks';
import { openExternal } from '~/state/navigation/openers/outside';
import { logout } from '~/state/session/logoutThunks';

export function getKidsAppDownloadLink(): string {
  const { android, ios, adjust_track } = tenant.tenant.common.downloads;
  const platform = getPlatform();
  if (platform === PLATFORM_ID.android) return adjust_track.parent_app_redirect_to_kid || android;
  if (platform === PLATFORM_ID.ios) return adjust_track.ios_parent_app_redirect_to_kid || ios;
  throw new Error(`There is no download link for this platform: ${platform}`);
}

export function trackWrongAppBack(): void {
  trackEvent(EventNames.ClickedWrongAppButton, { button: 'back' });
}

export function goBackFromWrongApp(): AppThunk {
  return (dispatch) => {
    trackWrongAppBack();
    dispatch(goBack());
  };
}

/** The phone is a child's, so no parent stays signed in on it. */
export function getKidsApp(): AppThunk<Promise<void>> {
  return async (dispatch) => {
    trackEvent(EventNames.ClickedWrongAppButton, { button: 'get_app' });
    dispatch(openExternal(getKidsAppDownloadLink()));
    await dispatch(logout());
  };
}
