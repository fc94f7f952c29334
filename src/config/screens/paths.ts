export const BASE_ROUTE = { lockScreen: '/lockScreen', root: '/' } as const;

export const ACCOUNT_SETTINGS_PATH = '/account-settings';
export const ACCOUNT_SECURITY_PATH = '/account-security';
export const PROFILES_LIST_PATH = '/profiles-list';
export const DEVICES_PATH = '/devices';
export const FAMILY_LOCATOR_PATH = '/familyLocator';
export const SCHOOL_ONBOARDING_PATH = '/onboarding-schools/link-students';
export const SCHOOL_ONBOARDING_ERROR_PATH = '/onboarding-schools/error';
export const PARENTS_APP_STANDALONE_CONFIRMATION_PATH = '/parents-app-standalone-confirmation';
export const PARENTS_APP_STANDALONE_WRONG_APP_PATH = '/parents-app-standalone-wrong-app';

interface NavSectionRoutes {
  /** A path that one of these finds a match in belongs to the section. */
  readonly patterns: readonly RegExp[];
  readonly destination: (profileId?: string | number) => string;
}

function toProfilePage(page: string): NavSectionRoutes['destination'] {
  return (profileId) => (profileId ? `/profiles/${profileId}${page}` : BASE_ROUTE.root);
}

/** The sections of the bottom navigation; the first that matches the path is the current one. */
export const NAV_SECTION_ROUTES = {
  dashboard: {
    patterns: [/^\/$/, /profiles\/[^/]+$/],
    destination: toProfilePage(''),
  },
  timeline: {
    patterns: [/profiles\/[^/]+\/activity-timeline/, /profiles\/[^/]+\/school\/timeline/],
    destination: toProfilePage('/activity-timeline'),
  },
  rules: {
    patterns: [/profiles\/[^/]+\/rules/, /profiles\/[^/]+\/routines/],
    destination: toProfilePage('/rules'),
  },
  more: {
    patterns: [/profiles\/[^/]+\/account-more/],
    destination: toProfilePage('/account-more'),
  },
} as const satisfies Record<string, NavSectionRoutes>;
export type NavSection = keyof typeof NAV_SECTION_ROUTES;

/** What a link to a section of a child says; without a child it leads to the family's home. */
export function getSectionHref(section: NavSection, profileId?: number): string {
  return `#${NAV_SECTION_ROUTES[section].destination(profileId)}`;
}
