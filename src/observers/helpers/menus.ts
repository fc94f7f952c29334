/*
 * Builds the click trackers for menus, bars and the family page. Two small factories fix the
 * button, and one of them the page too, so that callers pass only what varies. Options go through
 * `format` before `trackButtonClick`, except in the notification center's tracker, which hands its
 * properties over as they are.
 */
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

/**
 * For a button with a single page: callers cannot name a wrong one, and give only the options.
 */
function createPageClickTracker(page: GenericPageNames, button: ButtonNames) {
  return (options: Options): void => trackButtonClick(page, button, format({ options }));
}

/**
 * These six take the page first and then the options, because the same bar or selector appears on
 * several pages.
 */
export const trackMobileBottomBarItemClick = createClickTracker(ButtonNames.MobileBottomBarItem);
export const trackKidSidebarItemClick = createClickTracker(ButtonNames.KidSidebarBarItem);
export const trackPaginationNavigation = createClickTracker(ButtonNames.PaginationNavigation);
export const trackKidSelectorProfile = createClickTracker(ButtonNames.KidSelectorProfile);
export const trackKidSelectorMyFamily = createClickTracker(ButtonNames.KidSelectorMyFamily);
export const trackKidSelectorAddProfile = createClickTracker(ButtonNames.KidSelectorAddProfile);

/**
 * Logged under `All`, so the click itself does not say on which page the bar was used, unless the
 * options do.
 */
export const trackDesktopTopbarItemClick = createPageClickTracker(
  GenericPageNames.All,
  ButtonNames.DesktopTopbarItem,
);
/**
 * From here on the trackers share the `MyFamily` page and differ only in the button, so a wrong
 * button name would mix up two of them without any type error.
 */
export const trackMyFamilyGetStarted = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyGetStarted,
);
export const trackMyFamilyMapProfile = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyMapProfile,
);
export const trackMyFamilyListChild = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyListChild,
);
export const trackMyFamilyMapListToggle = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyMapListToggle,
);
export const trackMyFamilyAlerts = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyAlerts,
);
export const trackMyFamilyAlertsProfile = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyAlertsProfile,
);
export const trackMyFamilyRequests = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyRequests,
);
export const trackMyFamilyShortcut = createPageClickTracker(
  GenericPageNames.MyFamily,
  ButtonNames.MyFamilyShortcut,
);

export function trackMainMenuItemClick(
  options: Options & { readonly layout: 'mobile' | 'desktop' },
): void {
  // The layout picks the page and also stays in the options: `mobile` is logged under
  // `ProfileMore`, `desktop` under `All`.
  const page = options.layout === 'mobile' ? GenericPageNames.ProfileMore : GenericPageNames.All;
  trackButtonClick(page, ButtonNames.MainMenuItem, format({ options }));
}

/**
 * Takes finished event properties, not options, so a caller has to do any formatting itself.
 */
export function trackNotificationCenterClick(extra?: EventProperties): void {
  trackButtonClick(GenericPageNames.All, ButtonNames.NotificationCenter, extra);
}

export function trackBurgerMenuClick(location: BurgerMenuLocations): void {
  // The location is wrapped in an object to give `format` the same shape as the other trackers do.
  trackButtonClick(GenericPageNames.All, ButtonNames.BurgerMenu, format({ options: { location } }));
}
