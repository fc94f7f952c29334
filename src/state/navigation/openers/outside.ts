import { tenant } from '~/config/tenant';
import { isWebAddress, parseUrl } from '~/config/text/parseUrl';
import { isBrowser } from '~/platform/platformId';
import type { AppThunk } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { getPersistentStorageItem } from '~/state/session/storage/persistedKeysSlice';
import { openModal, toModalPath } from './modals';

const { public_site } = tenant.tenant.marketing;

export function openExternal(url: string) {
  return navigate()({ type: 'external', src: url });
}

/** Leaves the app for a website. The phone's apps ask first, until the parent no longer wants that. */
export function openExternalUrl(url: string): AppThunk {
  return (dispatch, getState) => {
    if (!isWebAddress(url)) return;
    const isAccepted = getPersistentStorageItem(getState(), 'externalNavigationAccepted');
    if (isAccepted || isBrowser()) dispatch(openExternal(url));
    else dispatch(openModal(toModalPath('ExternalUrlNavigationModal', { url })));
  };
}

/** What the service links to outside the app are pages, mail and phone numbers only. */
export function isServiceLinkSafe(link: string): boolean {
  return /^(https?|mailto|tel):$/.test(parseUrl(link)?.protocol ?? '');
}

export function openNoActivityHelp() {
  return openExternal(public_site.help_no_activity);
}

export function openAntiTamperingHelp() {
  return openExternal(public_site.help_tampering_protection);
}
