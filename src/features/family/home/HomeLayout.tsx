/*
 * Wraps the family home in the account-level page frame, with a greeting as its title and a menu
 * button on the left. The greeting comes from the account name, the clock in the store and the
 * screen size. Both the loaded home and its placeholder use this layout, so title and menu are the
 * same in both.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { trackBurgerMenuClick } from '~/observers/helpers/menus';
import { AccountLevelLayout } from '~/shell/layouts/AccountLevelLayout';
import type { PullToRefresh } from '~/shell/layouts/usePullToRefreshContent';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { getAccount } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigate } from '~/state/navigation/navigate';
import { getFamilyGreeting, getTimeOfDay } from './familyGreeting';
import './HomeLayout.css';

function useGreeting(): string {
  const { name } = useSelector(getAccount);
  // The selector returns a part of the day and not the time itself, so a ticking clock causes a
  // new render only at a change such as 11:59 to 12:00.
  const timeOfDay = useSelector(({ times }: RootState) => getTimeOfDay(times.currentTime));
  const { isDesktop } = useScreenSize();
  // An empty name also picks the short greeting, so a desktop does not greet with a comma and
  // nothing after it.
  return getFamilyGreeting(timeOfDay, name, !isDesktop || !name);
}

interface HomeLayoutProps {
  /**
   * When left out, the prop is not passed on at all, rather than passed as undefined.
   */
  readonly pullToRefresh?: PullToRefresh;
  readonly topBarSlot?: ReactNode;
  readonly children: ReactNode;
}

/** Greets the parent above the home, and already while the family is still on its way. */
export function HomeLayout({ pullToRefresh, topBarSlot, children }: HomeLayoutProps) {
  const dispatch = useAppDispatch();
  const openMenu = () => {
    trackBurgerMenuClick('top_bar_navigation');
    dispatch(navigate()({ type: 'inner', src: '/account-more' }));
  };

  return (
    <AccountLevelLayout
      className="par-my-family-page"
      title={useGreeting()}
      topBarSlot={topBarSlot}
      {...(pullToRefresh && { pullToRefresh })}
      leftAction={{
        icon: <Icon type={IconType.bars} size={IconSize.sm} color={IconColor.black} />,
        label: translate('More'),
        onClick: openMenu,
      }}
    >
      <div className="par-my-family">{children}</div>
    </AccountLevelLayout>
  );
}
