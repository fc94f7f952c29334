import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { getNavSectionItems } from '~/shell/chrome/navSections';
import quietIllustration from '~/shell/illustrations/empty-timeline.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { getActiveNavSection, getMenuLabelForPath } from '~/state/navigation/routingSelectors';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { AccountLevelLayout } from './AccountLevelLayout';
import { KidLevelLayout } from './KidLevelLayout';

/** Keeps the place of a page that is still to come, with the ways to all others around it. */
export function Page() {
  const isAboutChild = useSelector(getCurrentProfileId) !== null;
  const section = useSelector(getActiveNavSection);
  const menuLabel = useSelector(getMenuLabelForPath);

  const content = (
    <EmptyScreen
      illustration={quietIllustration}
      title={translate('Not available yet')}
      text={translate('This will be here with one of the next updates.')}
    />
  );
  if (!isAboutChild) {
    return <AccountLevelLayout title={translate(menuLabel)}>{content}</AccountLevelLayout>;
  }
  const title = getNavSectionItems().find(({ key }) => key === section)?.title;
  return <KidLevelLayout title={title}>{content}</KidLevelLayout>;
}
