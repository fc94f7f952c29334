import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { getNavSectionItems } from '~/shell/chrome/navigation/navSections';
import { getActiveNavSection, getMenuLabelForPath } from '~/state/navigation/routingSelectors';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { AccountLevelLayout } from './AccountLevelLayout';
import { KidLevelLayout } from './KidLevelLayout';

/** Frames what stands in for a page, with the title of its address and the ways to all others. */
export function CurrentPageLayout({ children }: { readonly children: ReactNode }) {
  const isAboutChild = useSelector(getCurrentProfileId) !== null;
  const section = useSelector(getActiveNavSection);
  const menuLabel = useSelector(getMenuLabelForPath);

  if (!isAboutChild) {
    return <AccountLevelLayout title={translate(menuLabel)}>{children}</AccountLevelLayout>;
  }
  const title = getNavSectionItems().find(({ key }) => key === section)?.title;
  return <KidLevelLayout title={title}>{children}</KidLevelLayout>;
}
