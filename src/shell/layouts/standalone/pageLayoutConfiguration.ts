import type { ReactElement } from 'react';
import { ScreenSize, type ResolvedScreenSize } from '~/shell/screen/screenSize';
import type { PullRefreshProps } from '~/shell/scroll/PullRefresh';

export interface PageLayoutOptions {
  /** On desktops and tablets; phones have one column. */
  readonly columns?: 1 | 2;
  readonly mainInsideCard?: boolean;
  readonly cardCentered?: boolean;
  readonly addMarginTopToCenter?: boolean;
  /** Of a desktop; the other sizes have `hideHeader`. */
  readonly hidePageTitle?: boolean;
  readonly hideHeader?: boolean;
  /** Takes the place of the page's own title. */
  readonly title?: string;
  readonly titleCentered?: boolean;
  /** The title shows whose page it is. */
  readonly showProfile?: boolean;
  readonly mainReducedSize?: boolean;
  readonly mainExtendedSize?: boolean;
  readonly fullHeightCard?: boolean;
  readonly disableScroll?: boolean;
  readonly removePaddings?: boolean;
  readonly mainColumnBackgroundColor?: string;
  readonly useNonFlexLayout?: boolean;
  /** Gets the main content, and the element in which that scrolls. */
  readonly pullToRefresh?: ReactElement<PullRefreshProps>;
}

interface PageLayoutEntry extends PageLayoutOptions {
  /** The sizes that the options are for. */
  readonly screenSize?: ScreenSize;
}

export type PageLayoutConfiguration = readonly PageLayoutEntry[];

export const PAGE_WIDTH = { small: '584', fullWidth: '100%', big: '1000', reduced: '800' } as const;

const COVERED_BY: Readonly<Record<ResolvedScreenSize, readonly ScreenSize[]>> = {
  desktop: [ScreenSize.Desktop, ScreenSize.TabletOrDesktop, ScreenSize.All],
  tablet: [
    ScreenSize.Tablet,
    ScreenSize.TabletOrDesktop,
    ScreenSize.MobileOrTablet,
    ScreenSize.All,
  ],
  mobile: [ScreenSize.Mobile, ScreenSize.MobileOrTablet, ScreenSize.All],
};

export function isCoveredBy(size: ResolvedScreenSize, screenSize: ScreenSize): boolean {
  return COVERED_BY[size].includes(screenSize);
}

/** Of options given twice for a size, the later ones hold. */
export function mergeConfigurationForScreenSize(
  configuration: PageLayoutConfiguration,
  size: ResolvedScreenSize,
): PageLayoutOptions {
  const fitting = configuration.filter(
    ({ screenSize }) => screenSize && isCoveredBy(size, screenSize),
  );
  const { screenSize: _, ...options } = Object.assign({}, ...fitting) as PageLayoutEntry;
  return options;
}

/** One thing on a page: in a card where there is room for one, on the whole page on phones. */
export function configureCardPage(
  desktop: Partial<PageLayoutOptions> = {},
): PageLayoutConfiguration {
  return [
    { screenSize: ScreenSize.Desktop, columns: 2, mainInsideCard: true, ...desktop },
    {
      screenSize: ScreenSize.Tablet,
      columns: 1,
      mainInsideCard: true,
      fullHeightCard: true,
      hideHeader: true,
    },
    { screenSize: ScreenSize.Mobile, columns: 1, hideHeader: true },
  ];
}
