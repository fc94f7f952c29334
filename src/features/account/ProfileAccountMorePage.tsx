/*
 * Shows the same account menu as the account-level page, but in the kid-level layout and without
 * an onboarding mode.
 */
import { AccountMenuListContainer } from '~/shell/chrome/accountMenu/AccountMenuList';
import { KidLevelNarrowContentLayout } from '~/shell/layouts/KidLevelNarrowContentLayout';
import { useAccountMorePage } from './useAccountMorePage';

export function Page() {
  // `isDesktop` decides here whether the kid selector is shown; on smaller screens it is left out.
  const { isDesktop, title, titleAction, menuLayout } = useAccountMorePage();
  return (
    <KidLevelNarrowContentLayout
      title={title}
      titleAction={titleAction}
      withKidSelector={isDesktop}
      hasMobileBackground
    >
      <AccountMenuListContainer layout={menuLayout} />
    </KidLevelNarrowContentLayout>
  );
}
