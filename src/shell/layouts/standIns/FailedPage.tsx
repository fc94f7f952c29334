import { translate } from '~/config/translate';
import { ScreenBoundary } from '~/shell/router/ScreenBoundary';
import { ErrorScreen } from '~/shell/widgets/loading/ErrorScreen';
import { CurrentPageLayout } from './CurrentPageLayout';

interface FailedPageProps {
  /** Leaves the parent the ways to all other pages. */
  readonly hasNavigation: boolean;
  readonly onRetry: () => void;
}

/** Stands in for a page that could not be shown. */
export function FailedPage({ hasNavigation, onRetry }: FailedPageProps) {
  const notice = (
    <ErrorScreen
      text={translate('The page could not be loaded. Your rules keep running.')}
      onRetry={onRetry}
    />
  );
  if (!hasNavigation) return notice;
  // What broke the page may have been the navigation.
  return (
    <ScreenBoundary resetKey="" renderFailure={() => notice}>
      <CurrentPageLayout hasMobileBackground>{notice}</CurrentPageLayout>
    </ScreenBoundary>
  );
}
