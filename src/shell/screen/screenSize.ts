import { BREAKPOINT } from '~/config/screens/sizes';

export const ScreenSize = {
  Mobile: 'mobile',
  Tablet: 'tablet',
  Desktop: 'desktop',
  DesktopSmall: 'desktopSmall',
  DesktopBig: 'desktopBig',
  MobileOrTablet: 'mobile-tablet',
  TabletOrDesktop: 'tablet-desktop',
  MobileOrDesktopBig: 'mobile-desktopBig',
  All: 'all',
} as const;
export type ScreenSize = (typeof ScreenSize)[keyof typeof ScreenSize];

/** The sizes of which a window always has exactly one. */
export type ResolvedScreenSize = 'mobile' | 'tablet' | 'desktop';

const { medium, large, extraLarge } = BREAKPOINT;

// A zoomed page can be some tenths of a pixel wide: between two ranges there must be no gap.
const JUST_BELOW = 0.02;

function query(from: number, below = Infinity): string {
  const least = from > 0 && `(min-width: ${from}px)`;
  const most = below < Infinity && `(max-width: ${below - JUST_BELOW}px)`;
  return [least, most].filter(Boolean).join(' and ');
}

const MOBILE = query(0, medium);
const TABLET = query(medium, large);
const DESKTOP = query(large);
const DESKTOP_BIG = query(extraLarge + 1);

/** The queries of one size never match together. */
export const SCREEN_SIZE_MEDIA_QUERIES: Readonly<Record<ScreenSize, readonly string[]>> = {
  mobile: [MOBILE],
  tablet: [TABLET],
  desktop: [DESKTOP],
  desktopSmall: [query(medium, extraLarge + 1)],
  desktopBig: [DESKTOP_BIG],
  'mobile-tablet': [MOBILE, TABLET],
  'tablet-desktop': [TABLET, DESKTOP],
  'mobile-desktopBig': [MOBILE, DESKTOP_BIG],
  all: [MOBILE, TABLET, DESKTOP],
};

/**
 * Whether the window has the size at this moment, for what is not drawn. A tablet's width is also a
 * desktop's here.
 */
export function isScreenSize(size: Exclude<ScreenSize, 'mobile-desktopBig' | 'all'>): boolean {
  const queries = SCREEN_SIZE_MEDIA_QUERIES[size === 'desktop' ? 'tablet-desktop' : size];
  return queries.some((query) => window.matchMedia(query).matches);
}
