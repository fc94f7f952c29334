import type { ReactNode } from 'react';
import { PageLayout } from '~/shell/layouts/standalone/PageLayout';
import { configureCardPage } from '~/shell/layouts/standalone/pageLayoutConfiguration';
import './SignedOutPageLayout.css';

const CONFIGURATION = configureCardPage({ hidePageTitle: true });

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
