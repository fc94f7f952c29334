import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { getAppVersion } from '~/config/build';
import {
  getAccountEmail,
  getAccountFullname,
  getAccountId,
  getAccountLocale,
} from '~/state/account/accountSelectors';
import {
  handleSupportChatMessage,
  loadSupportChatWidget,
  removeSupportChatWidget,
  sendToSupportChat,
} from '~/state/account/supportChat';
import {
  getSupportChatDevices,
  getSupportChatProfiles,
  isSupportChatReady,
} from '~/state/account/supportChatSelectors';

/** Keeps the support chat loaded with what is known of the family; the menu opens it. */
export function SupportChatWidget() {
  const isReady = useSelector(isSupportChatReady);
  const devices = useSelector(getSupportChatDevices);
  const profiles = useSelector(getSupportChatProfiles);
  const accountId = useSelector(getAccountId);
  const email = useSelector(getAccountEmail);
  const fullname = useSelector(getAccountFullname);
  const language = useSelector(getAccountLocale);

  useEffect(() => {
    sendToSupportChat('hide');
    if (!isReady) return undefined;
    const appVersion = getAppVersion();
    loadSupportChatWidget({
      devices,
      profiles,
      fullname,
      email,
      language,
      appVersion,
      accountId,
    });
    window.addEventListener('message', handleSupportChatMessage);
    return () => {
      window.removeEventListener('message', handleSupportChatMessage);
      removeSupportChatWidget();
    };
  }, [isReady, devices, profiles, fullname, email, language, accountId]);

  return null;
}
