/*
 * Shows the account menu within the account-level layout, in one of two modes read from the
 * address. Title, title action and menu layout come from the shared hook, while the onboarding
 * mode is passed on to the menu and takes the title action away.
 */
import { useSelector } from 'react-redux';
import { AccountMenuListContainer } from '~/shell/chrome/accountMenu/AccountMenuList';
import { AccountLevelNarrowContentLayout } from '~/shell/layouts/AccountLevelNarrowContentLayout';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { useAccountMorePage } from './useAccountMorePage';

function isOpenedByOnboarding(state: RootState): boolean {
  // Needs the exact text "true"; a missing parameter or a value such as "1" counts as not
  // onboarding.
  return getQueryParam(state, 'isOnboarding') === 'true';
}

export function Page() {
  const dispatch = useAppDispatch();
  const isOnboarding = useSelector(isOpenedByOnboarding);
  const { title, titleAction, menuLayout } = useAccountMorePage();
  return (
    <AccountLevelNarrowContentLayout
      title={title}
      titleAction={isOnboarding ? undefined : titleAction}
      onArrowBackClick={() => dispatch(goBack())}
      hasMobileBackground
    >
      <AccountMenuListContainer layout={menuLayout} isOnboarding={isOnboarding} />
    </AccountLevelNarrowContentLayout>
  );
}
