/*
 * Gathers the layout, the title and the title's action for the menu's page, all of them derived
 * from the screen size. Outside the desktop layout the title shows the logo and a bell leads to
 * the notifications; on a desktop both are left out.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { BrandLogoImage } from '~/shell/chrome/BrandLogo';
import {
  getBellLabel,
  notificationsBellIcon,
} from '~/shell/chrome/titles/notificationsTitleAction';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { shouldShowNotificationBadge } from '~/state/alerts/notifications/notificationsSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openNotificationsCenter } from '~/state/navigation/openers/alerts';
import './AccountMorePage.css';

/**
 * The heading is there for screen readers in both layouts, so the page keeps its name even without
 * the logo.
 */
function AccountMoreTitle({ hasLogo }: { readonly hasLogo: boolean }) {
  return (
    <div className="par-account-more__title">
      <h1 className="rck-screen-reader-text">{translate('More')}</h1>
      {hasLogo && <BrandLogoImage />}
    </div>
  );
}

/** What the menu's page has around it, with and without a child. A desktop has it in its top bar. */
export function useAccountMorePage() {
  const dispatch = useAppDispatch();
  const hasNews = useSelector(shouldShowNotificationBadge);
  const { isDesktop } = useScreenSize();

  // Built on each render, even on a desktop, where it is then dropped. The same flag drives the
  // icon and the label, so the badge is also put into words.
  const notifications: TitleAction = {
    icon: notificationsBellIcon({ shouldShowNotificationBadge: hasNews }),
    label: getBellLabel(hasNews),
    onClick: () => {
      trackButtonClick(GenericPageNames.MyFamily, ButtonNames.NotificationCenter);
      dispatch(openNotificationsCenter());
    },
  };
  // The const assertion keeps menuLayout as 'desktop' or 'mobile' instead of widening it to
  // string.
  return {
    isDesktop,
    menuLayout: isDesktop ? 'desktop' : 'mobile',
    title: <AccountMoreTitle hasLogo={!isDesktop} />,
    titleAction: isDesktop ? undefined : notifications,
  } as const;
}
