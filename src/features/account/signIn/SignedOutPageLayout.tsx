import type { ReactNode } from 'react';
import { PageLayout } from '~/shell/layouts/PageLayout';
import type { PageLayoutConfiguration } from '~/shell/layouts/pageLayoutConfiguration';
import { ScreenSize } from '~/shell/screen/screenSize';
import './SignedOutPageLayout.css';

const CONFIGURATION: PageLayoutConfiguration = [
  { screenSize: ScreenSize.Desktop, columns: 2, mainInsideCard: true, hidePageTitle: true },
  {
    screenSize: ScreenSize.Tablet,
    columns: 1,
    mainInsideCard: true,
    fullHeightCard: true,
    hideHeader: true,
  },
  { screenSize: ScreenSize.Mobile, columns: 1, hideHeader: true },
];

interface SignedOutPageLayoutProps {
  /** Decorates a corner of the page. */
  readonly picture?: ReactNode;
  readonly children: ReactNode;
}

/** One narrow column: a card where there is room for one, the whole page on phones. */
export function SignedOutPageLayout({ picture, children }: SignedOutPageLayoutProps) {
  return (
    <PageLayout configuration={CONFIGURATION} className="par-signed-out">
      {picture}
      <main className="par-signed-out__column">{children}</main>
    </PageLayout>
  );
}
