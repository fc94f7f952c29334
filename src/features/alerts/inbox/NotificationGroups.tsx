/*
 * Splits the inbox entries by age and draws each group as a titled list. The current time and the
 * account's timezone come from the store and serve both the grouping and the time text of each
 * item, so the two can't disagree. What is exported is the list wrapped for endless scrolling.
 */
import { useId } from 'react';
import { useSelector } from 'react-redux';
import { Text } from '~/kit/text/Text';
import { InfiniteScroll } from '~/shell/scroll/InfiniteScroll';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import { getCurrentTime } from '~/state/account/accountTimeSelectors';
import type { InboxEntry } from './inboxSelectors';
import { formatNotificationTime, groupNotificationsByAge } from './notificationAge';
import { NotificationItem } from './NotificationItem';
import './NotificationGroups.css';

interface NotificationGroupsProps {
  readonly entries: readonly InboxEntry[];
  readonly onOpen: (entry: InboxEntry) => void;
}

function NotificationGroups({ entries, onOpen }: NotificationGroupsProps) {
  // Keeps the heading ids unique on the page. With the group's age appended, it ties each section
  // to its own heading.
  const id = useId();
  const now = useSelector(getCurrentTime);
  const timezone = useSelector(getAccountTimezone) || 'UTC';
  return groupNotificationsByAge(entries, now, timezone).map((group) => (
    <section
      key={group.age}
      // oxlint-disable-next-line jsx-a11y/prefer-tag-over-role -- a fieldset is for a form
      role="group"
      aria-labelledby={id + group.age}
      className="par-notification-group"
    >
      <Text id={id + group.age} variant="body-2-semibold" renderAs="h2">
        {group.title}
      </Text>
      <ul>
        {group.entries.map(({ item, profile }) => (
          <li key={item.uid}>
            <NotificationItem
              item={item}
              profile={profile}
              time={formatNotificationTime(item.createdAt, now, timezone)}
              onOpen={onOpen}
            />
          </li>
        ))}
      </ul>
    </section>
  ));
}

/**
 * Wrapped once, at module level. Wrapping during a render would make a new component type each
 * time and remount the whole list.
 */
export const EndlessNotifications = InfiniteScroll(NotificationGroups);
