/*
 * Frames the inbox: a title with a settings button, the filter tabs, the list and a footer to mark
 * all as read. The chosen tab lives here and is passed down to the tabs and the content. Before a
 * notification or the settings are opened, the tab is written to the drawer's shared state, so
 * that on the way back the drawer starts with that tab and refreshes instead of loading afresh.
 */
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { announce } from '~/kit/announce';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconButton } from '~/kit/buttons/IconButton';
import { focusText } from '~/kit/focusText';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerFooter } from '~/kit/overlay/drawer/DrawerFooter';
import { Text } from '~/kit/text/Text';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { ScrolledDrawerHeader } from '~/shell/scroll/ScrolledDrawerHeader';
import { PullRefresh } from '~/shell/scroll/PullRefresh';
import type { NotificationFilter } from '~/state/alerts/notifications/notificationFilters';
import {
  getNotificationCenterItems,
  getNotificationCenterStatus,
  getUnreadCountByFilter,
} from '~/state/alerts/notifications/notificationsSelectors';
import {
  loadFirstNotificationPage,
  refreshNotifications,
} from '~/state/alerts/notifications/notificationsThunks';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { InboxEntry } from './inboxSelectors';
import { markAllAsRead, openNotification } from './inboxThunks';
import { NotificationsContent } from './NotificationsContent';
import { findTab, NotificationTabs } from './NotificationTabs';
import './NotificationsCenterDrawer.css';

interface Params {
  /**
   * Any string will do, as findTab turns an unknown name into the All filter.
   */
  readonly initialFilter: string;
}

interface Shared {
  /** Where the parent was before another drawer opened on top. */
  readonly inboxTab?: NotificationFilter;
}

const { NotificationCenter } = GenericPageNames;

/** Everything that parents were told of: alerts, requests and what else needs them. */
export function NotificationsCenterDrawer({
  params,
  drawerState,
  onDrawerOpen,
  onDrawerClose,
  onDrawerUpdateState,
}: DrawerProps<Params, Shared>) {
  const dispatch = useAppDispatch();
  // Marks the title row for three uses: the header of the drawer receives it, the scroll container
  // is looked up from it, and the focus is moved to the heading inside it.
  const titleRef = useRef<HTMLDivElement>(null);
  // Read once and then frozen. keepTab later writes inboxTab to the same drawer state; if this
  // value followed, the layout effect would see a change and load again just as another drawer
  // opens.
  const [lastTab] = useState(drawerState?.inboxTab);
  // A remembered tab wins over the one asked for: if the parent left from Requests, the drawer
  // comes back on Requests even though the params still say Alerts.
  const [tab, setTab] = useState(() => lastTab ?? findTab(params.initialFilter));
  // Together with isLoading this locks the tabs: they are disabled when there are no items at all
  // and no load is under way, whatever the chosen tab holds.
  const isEmpty = useSelector(getNotificationCenterItems).length === 0;
  const isLoading = useSelector(getNotificationCenterStatus) === 'loading';
  // Counts over all filters and not just the chosen tab, so the footer may show while the current
  // list has nothing unread.
  const hasUnread = useSelector(getUnreadCountByFilter).all > 0;
  const title = translate('Notification center');

  // Before the first paint, which would show the list of the last visit.
  useLayoutEffect(() => {
    dispatch(lastTab ? refreshNotifications() : loadFirstNotificationPage());
  }, [dispatch, lastTab]);

  // Spreads what is already shared, so that other keys of the drawer state survive.
  const keepTab = useCallback(() => {
    onDrawerUpdateState((shared: Shared) => ({ ...shared, inboxTab: tab }));
  }, [onDrawerUpdateState, tab]);
  // Memoised because it reaches the memoised items as onOpen; a new function at each render would
  // redraw them all. It does change with the tab, through keepTab. The tab is kept first, before
  // the thunk can lead away from here.
  const open = useCallback(
    (entry: InboxEntry) => {
      keepTab();
      dispatch(openNotification(entry));
    },
    [dispatch, keepTab],
  );
  // The tab has to be kept before the settings drawer opens on top, or the way back would start
  // from the initial filter.
  const openSettings = () => {
    trackButtonClick(NotificationCenter, ButtonNames.NotificationCenterSettings);
    keepTab();
    onDrawerOpen({ drawer: 'NotificationCenterSettings' });
  };
  const readAll = () => {
    // The button goes.
    const heading = titleRef.current?.querySelector('h1');
    // Comes before the dispatch: once nothing is unread, the footer unmounts with the button that
    // was just pressed, and the keyboard focus would be lost with it.
    if (heading) focusText(heading);
    announce(translate('All notifications are marked as read.'));
    dispatch(markAllAsRead());
  };

  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <ScrolledDrawerHeader title={title} titleRef={titleRef} onGoBack={onDrawerClose} />
      <DrawerBody className="par-notifications">
        <PullRefresh
          isFetching={false}
          onRefresh={() => dispatch(loadFirstNotificationPage())}
          getScrollContainer={() => titleRef.current?.closest('.rck-drawer__body') ?? null}
        >
          <div ref={titleRef} className="par-notifications__title">
            <Text variant="title-2-semibold" renderAs="h1" testId="notification-center-list-title">
              {title}
            </Text>
            <IconButton
              aria-label={translate('Settings')}
              testId="notification-center-header-settings"
              onClick={openSettings}
            >
              <Icon type={IconType.cog} size={IconSize.lg} square />
            </IconButton>
          </div>
          <NotificationTabs selected={tab} isDisabled={isEmpty && !isLoading} onSelect={setTab} />
          <NotificationsContent tab={tab} onOpen={open} />
        </PullRefresh>
      </DrawerBody>
      {hasUnread && (
        <DrawerFooter>
          <Button buttonType={ButtonType.plain} size={ButtonSize.xLarge} onClick={readAll}>
            {translate('Mark all as read')}
          </Button>
        </DrawerFooter>
      )}
    </DrawerContainer>
  );
}
