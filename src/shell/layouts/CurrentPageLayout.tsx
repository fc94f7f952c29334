/*
 * Chooses between the account and the child layout by whether a profile is current, and works out
 * the title from the routing state. The menu label serves account pages, the active section those
 * of a child.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { getNavSectionItems } from '~/shell/chrome/navigation/navSections';
import { getActiveNavSection, getMenuLabelForPath } from '~/state/navigation/routingSelectors';
import { getCurrentProfileId } from '~/state/profiles/profileSelectors';
import { AccountLevelLayout } from './AccountLevelLayout';
import { KidLevelLayout } from './KidLevelLayout';

interface CurrentPageLayoutProps {
  readonly hasMobileBackground?: boolean;
  readonly children: ReactNode;
}

/** Frames what stands in for a page, with the title of its address and the ways to all others. */
export function CurrentPageLayout({
  hasMobileBackground = false,
  children,
}: CurrentPageLayoutProps) {
  // Only null means that no child is current. The selectors all run before the branch, since hooks
  // must be called in the same order on each render.
  const isAboutChild = useSelector(getCurrentProfileId) !== null;
  const section = useSelector(getActiveNavSection);
  const menuLabel = useSelector(getMenuLabelForPath);

  if (!isAboutChild) {
    return (
      <AccountLevelLayout title={translate(menuLabel)} hasMobileBackground={hasMobileBackground}>
        {children}
      </AccountLevelLayout>
    );
  }
  // The dashboard is named here directly; other sections are looked up by key. Where no item
  // matches, the title is undefined.
  const title =
    section === 'dashboard'
      ? translate('Dashboard')
      : getNavSectionItems().find(({ key }) => key === section)?.title;
  return (
    <KidLevelLayout title={title} hasMobileBackground={hasMobileBackground}>
      {children}
    </KidLevelLayout>
  );
}
