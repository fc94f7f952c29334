import { ButtonNames } from '~/observers/names/buttons';
import type { BurgerMenuLocations } from '~/observers/names/options';
import { GenericPageNames } from '~/observers/names/pages';
import { type EventProperties, format, trackButtonClick } from '~/observers/track';

type Options = Readonly<Record<string, unknown>>;

/** For a button that stands on more than one page. */
function createClickTracker(button: ButtonNames) {
  return (page: GenericPageNames, options: Options): void =>
    trackButtonClick(page, button, format({ options }));
}

function createPageClickTracker(page: GenericPageNames, button: ButtonNames) {
  return (options: Options): void => trackButtonClick(page, button, format({ options }));
}

export const trackMobileBottomBarItemClick = createClickTracker(ButtonNames.MobileBottomBarItem);
export const trackKidSidebarItemClick = createClickTracker(ButtonNames.KidSidebarBarItem);
export const trackPaginationNavigation = createClickTracker(ButtonNames.PaginationNavigation);
export const trackKidSelectorProfile = createClickTracker(ButtonNames.KidSelectorProfile);
export const trackKidSelectorMyFamily = createClickTracker(ButtonNames.KidSelectorMyFamily);
export const trackKidSelectorAddProfile = createClickTracker(ButtonNames.KidSelectorAddProfile);

const { All, MyFamily, ProfileMore } = GenericPageNames;

export const trackDesktopTopbarItemClick = createPageClickTracker(
  All,
  ButtonNames.DesktopTopbarItem,
);
export const trackMyFamilyGetStarted = createPageClickTracker(
  MyFamily,
  ButtonNames.MyFamilyGetStarted,
);
export const trackMyFamilyMapProfile = createPageClickTracker(
  MyFamily,
  ButtonNames.MyFamilyMapProfile,
);
export const trackMyFamilyListChild = createPageClickTracker(
  MyFamily,
  ButtonNames.MyFamilyListChild,
);
export const trackMyFamilyMapListToggle = createPageClickTracker(
  MyFamily,
  ButtonNames.MyFamilyMapListToggle,
);
export const trackMyFamilyAlerts = createPageClickTracker(MyFamily, ButtonNames.MyFamilyAlerts);
export const trackMyFamilyAlertsProfile = createPageClickTracker(
  MyFamily,
  ButtonNames.MyFamilyAlertsProfile,
);
export const trackMyFamilyRequests = createPageClickTracker(MyFamily, ButtonNames.MyFamilyRequests);
export const trackMyFamilyShortcut = createPageClickTracker(MyFamily, ButtonNames.MyFamilyShortcut);

export function trackMainMenuItemClick(
  options: Options & { readonly layout: 'mobile' | 'desktop' },
): void {
  const page = options.layout === 'mobile' ? ProfileMore : All;
  trackButtonClick(page, ButtonNames.MainMenuItem, format({ options }));
}

export function trackNotificationCenterClick(extra?: EventProperties): void {
  trackButtonClick(All, ButtonNames.NotificationCenter, extra);
}

export function trackBurgerMenuClick(location: BurgerMenuLocations): void {
  trackButtonClick(All, ButtonNames.BurgerMenu, format({ options: { location } }));
}
