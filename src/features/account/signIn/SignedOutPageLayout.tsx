import type { ReactNode } from 'react';
import { PageLayout } from '~/shell/layouts/standalone/PageLayout';
import { configureCardPage } from '~/shell/layouts/standalone/pageLayoutConfiguration';
import { useDocumentTitle } from '~/shell/layouts/usePageTitle';
import './SignedOutPageLayout.css';

const CONFIGURATION = configureCardPage({ hidePageTitle: true });

interface SignedOutPageLayoutProps {
  /** Names the browser's tab. */
  readonly name: string;
  /** Decorates a corner of the page. */
  readonly picture?: ReactNode;
  readonly children: ReactNode;
}

/** One narrow column: a card where there is room for one, the whole page on phones. */
export function SignedOutPageLayout({ name, picture, children }: SignedOutPageLayoutProps) {
  useDocumentTitle(name);
  return (
    <PageLayout configuration={CONFIGURATION} className="par-signed-out">
      {picture}
      <main className="par-signed-out__column">{children}</main>
    </PageLayout>
  );
}
