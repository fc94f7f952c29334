import { translate } from '~/config/translate';
import quietIllustration from '~/shell/illustrations/empty-timeline.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { CurrentPageLayout } from './CurrentPageLayout';

/** Keeps the place of a page that is still to come. */
export function Page() {
  return (
    <CurrentPageLayout hasMobileBackground>
      <EmptyScreen
        illustration={quietIllustration}
        title={translate('Not available yet')}
        text={translate('This will be here with one of the next updates.')}
      />
    </CurrentPageLayout>
  );
}
