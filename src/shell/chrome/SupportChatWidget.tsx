/*
 * Renders nothing; it ties the support chat to the life of the component. One effect listens for
 * window messages and removes the widget on unmount, the other passes on the details of the
 * account, its profiles and devices whenever they change.
 */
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
  removeSupportChatWidget,
  updateSupportChat,
} from '~/state/account/support/supportChat';
import {
  getSupportChatDevices,
  getSupportChatProfiles,
} from '~/state/account/support/supportChatDetailsSelectors';

/** Keeps the support chat loaded with what is known of the family; the menu opens it. */
export function SupportChatWidget() {
  const devices = useSelector(getSupportChatDevices);
  const profiles = useSelector(getSupportChatProfiles);
  const accountId = useSelector(getAccountId);
  const email = useSelector(getAccountEmail);
  const fullname = useSelector(getAccountFullname);
  const language = useSelector(getAccountLocale);

  // Runs once per mount. Adding and removing must name the same function, or the listener would
  // outlive the component.
  useEffect(() => {
    window.addEventListener('message', handleSupportChatMessage);
    return () => {
      window.removeEventListener('message', handleSupportChatMessage);
      removeSupportChatWidget();
    };
  }, []);
  // Sends the full set each time, even if a single value changed. The selectors should return the
  // same reference for unchanged data, since a new array would run this again.
  useEffect(() => {
    const appVersion = getAppVersion();
    updateSupportChat({ devices, profiles, fullname, email, language, appVersion, accountId });
  }, [devices, profiles, fullname, email, language, accountId]);

  return null;
}
