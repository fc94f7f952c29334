/*
 * Decides what one inbox tab shows: placeholders, an error, an empty screen, the list, or a mix
 * such as the list with a failure card. It combines the store's load status with two local hooks,
 * one that asks for further pages and notices when they bring nothing, and one that waits for the
 * delegations. As all tabs share the loaded pages, a tab can be empty while its unread items lie
 * further down; it then goes on waiting instead of claiming that there is nothing.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import allDoneIllustration from '~/shell/illustrations/all-done-smile.svg';
import noDeviceIllustration from '~/shell/illustrations/no-device.svg';
import { EmptyScreen } from '~/shell/widgets/EmptyScreen';
import { CardFailure } from '~/shell/widgets/loading/CardFailure';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { getLoadPhase } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { NotificationFilter } from '~/state/alerts/notifications/notificationFilters';
import {
  getNotificationCenterItems,
  getNotificationCenterStatus,
  getUnreadCountByFilter,
  hasMoreNotificationCenterItems,
  isTwoStepVerificationOffered,
} from '~/state/alerts/notifications/notificationsSelectors';
import {
  loadFirstNotificationPage,
  loadMoreNotifications,
} from '~/state/alerts/notifications/notificationsThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { hasAnyProfileWithDevice } from '~/state/profiles/profileSelectors';
import { getInboxEntriesOf, type InboxEntry, isNobodyProtected } from './inboxSelectors';
import { loadDelegations } from './inboxThunks';
import { EndlessNotifications } from './NotificationGroups';
import { TwoStepBanner } from './TwoStepBanner';

function useMoreNotifications() {
  const dispatch = useAppDispatch();
  const items = useSelector(getNotificationCenterItems);
  const status = useSelector(getNotificationCenterStatus);
  // Undefined until the first request for more, so a fresh list never counts as stuck.
  const [itemsBefore, setItemsBefore] = useState<typeof items>();
  return {
    // A page that brought nothing new would be asked for again and again.
    isStuck: status === 'success' && items === itemsBefore,
    // Remembers the list by reference right before asking. If the status is 'success' afterwards
    // and the store still holds that very array, the page has added nothing. This relies on the
    // store replacing the array when items arrive.
    loadMore: () => {
      setItemsBefore(items);
      dispatch(loadMoreNotifications());
    },
  };
}

/** Whether it is still to be found out if the school shares the protection of a child. */
function useAwaitedDelegations(): boolean {
  const dispatch = useAppDispatch();
  // With at least one protected device the question doesn't arise, so nothing is loaded and the
  // result is false.
  const isNeeded = !useSelector(hasAnyProfileWithDevice);
  // Starts as true, so that the very first render already waits; otherwise the screen for
  // unprotected families would flash up before the answer.
  const [isAwaited, setIsAwaited] = useState(true);
  useEffect(() => {
    if (!isNeeded) return undefined;
    // Cleared by the cleanup, so an answer that arrives after unmounting, or after the need has
    // gone, no longer sets the state.
    let isShown = true;
    void dispatch(loadDelegations()).then(() => isShown && setIsAwaited(false));
    return () => void (isShown = false);
  }, [dispatch, isNeeded]);
  return isNeeded && isAwaited;
}

function NobodyProtected() {
  const dispatch = useAppDispatch();
  return (
    <EmptyScreen
      illustration={noDeviceIllustration}
      title={translate('No notifications yet')}
      text={translate('Protect your first device and see notifications here.')}
      button={
        <Button
          buttonType={ButtonType.plain}
          size={ButtonSize.large}
          onClick={() => dispatch(openDrawer({ drawer: 'ProtectADevice' }))}
        >
          {translate('Protect a device')}
        </Button>
      }
    />
  );
}

interface NotificationsContentProps {
  readonly tab: NotificationFilter;
  readonly onOpen: (entry: InboxEntry) => void;
}

/** The notifications of one tab, or why there are none. */
export function NotificationsContent({ tab, onOpen }: NotificationsContentProps) {
  const dispatch = useAppDispatch();
  const entries = useSelector((state: RootState) => getInboxEntriesOf(state, tab));
  // Looks at all loaded items, whereas hasEntries below looks at this tab alone. The two differ
  // when pages have come but hold nothing for the tab.
  const hasLoadedAny = useSelector(getNotificationCenterItems).length > 0;
  const status = useSelector(getNotificationCenterStatus);
  // The filter ids are the keys of the counts, so the tab picks its own number.
  const unreadCount = useSelector(getUnreadCountByFilter)[tab];
  const canLoadMore = useSelector(hasMoreNotificationCenterItems);
  const isTwoStepOffered = useSelector(isTwoStepVerificationOffered);
  const isNobody = useSelector(isNobodyProtected);
  const areDelegationsAwaited = useAwaitedDelegations();
  const { isStuck, loadMore } = useMoreNotifications();

  const hasEntries = entries.length > 0;
  // What is unread may be further down than the pages that have come.
  const hasMore = hasLoadedAny && canLoadMore && (hasEntries || unreadCount > 0);
  // Ends in one of three ways: an entry turns up, the store has no more pages, or a page brings
  // nothing new. In the last two cases the empty screen can take over.
  const isSearching = !hasEntries && hasMore && !isStuck;
  const isAwaited = isSearching || (isNobody && areDelegationsAwaited);
  // While something is awaited, the frame is told that it is loading and has no data, even if the
  // store has finished a page. This gives placeholders instead of a premature empty screen.
  const load = {
    status: isAwaited ? 'loading' : status,
    hasData: hasLoadedAny && !isAwaited,
  } as const;
  const hasFailed = status === 'error';
  const errorText = translate('Please try again later.');

  // A function, so that the element is built only when the frame needs it. Families without
  // protection are led to protect a device; the others read that they are up to date.
  const renderNothingHere = () =>
    isNobody ? (
      <NobodyProtected />
    ) : (
      <EmptyScreen
        illustration={allDoneIllustration}
        title={translate("You're all caught up")}
        text={translate('Notifications and updates that need your attention will appear here.')}
        testId="notifications-drawer--empty-state"
      />
    );

  // The list stands outside the frame, so it stays mounted and can ask for pages while the frame
  // waits. Its key is the tab, which gives each tab a fresh list. A stuck list is passed on as
  // failed, which keeps it from asking again. There are two ways to retry: the frame loads the
  // first page anew, while the card at the end, shown when earlier pages are there, asks for the
  // next one.
  return (
    <>
      {tab === NotificationFilter.All &&
        isTwoStepOffered &&
        getLoadPhase(load.status, load.hasData) !== 'waiting' && <TwoStepBanner />}
      <LoadFrame
        {...load}
        placeholder={<PlaceholderRows count={5} discSize={40} />}
        errorText={errorText}
        onRetry={() => dispatch(loadFirstNotificationPage())}
      >
        {(isNobody || !(hasEntries || hasFailed)) && renderNothingHere()}
      </LoadFrame>
      {!isNobody && (
        <EndlessNotifications
          key={tab}
          entries={entries}
          onOpen={onOpen}
          hasMore={hasMore}
          isFetching={status === 'loading'}
          hasFailed={hasFailed || isStuck}
          handleMore={loadMore}
        />
      )}
      {hasLoadedAny && hasFailed && <CardFailure text={errorText} onRetry={loadMore} />}
    </>
  );
}
