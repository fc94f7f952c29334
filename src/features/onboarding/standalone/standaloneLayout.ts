import type { PageLayoutConfiguration } from '~/shell/layouts/pageLayoutConfiguration';
import { ScreenSize } from '~/shell/screen/screenSize';

export const STANDALONE_LAYOUT: PageLayoutConfiguration = [
  {
    screenSize: ScreenSize.Desktop,
    columns: 2,
    mainInsideCard: true,
    cardCentered: true,
    hidePageTitle: true,
  },
  {
    screenSize: ScreenSize.Tablet,
    columns: 1,
    mainInsideCard: true,
    fullHeightCard: true,
    hideHeader: true,
  },
  { screenSize: ScreenSize.Mobile, columns: 1, hideHeader: true },
];
