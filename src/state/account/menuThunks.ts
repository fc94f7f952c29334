/*
 * Holds what happens when a parent picks help, support or logout in a menu. The help entries
 * navigate to external addresses from the tenant's settings, while the chat is loaded on demand.
 * Logout either opens a question or starts at once, depending on the platform.
 */
import { tenant } from '~/config/tenant';
import { setQueryParameter } from '~/config/text/urls';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { notifyLogout } from '~/state/session/frameMessages';
import { logout } from '~/state/session/logoutThunks';
import { getAccountLocale } from './accountSelectors';

const { general_help_link, help_contact } = tenant.tenant.marketing.public_site;

export function openHelpCenter(): AppThunk {
  return (dispatch) => void dispatch(navigate()({ type: 'external', src: general_help_link }));
}

export function openDedicatedSupportContact(): AppThunk {
  return (dispatch, getState) => {
    // The language is read when the entry is chosen, so a locale changed since the menu was drawn
    // counts.
    const src = setQueryParameter(help_contact, 'lang', getAccountLocale(getState()));
    dispatch(navigate()({ type: 'external', src }));
  };
}

export function openSupportChat(): AppThunk<Promise<void>> {
  return async () => (await import('./support/supportChat')).showSupportChat();
}

/** On a phone the parent is asked first: signing in again takes longer there. */
export function logoutFromMenu(): AppThunk {
  return (dispatch) => {
    if (!isBrowser()) {
      dispatch(navigate()({ type: 'inner', src: '/logout/modal/LogoutModal' }));
      return;
    }
    // Dispatched before logout starts, while the session is still there.
    dispatch(notifyLogout());
    void dispatch(logout());
  };
}
