/*
 * Draws the filter chips of the inbox and turns loose names into a known filter. The chosen tab is
 * held by the parent: a click goes through findTab to onSelect and comes back as the selected
 * prop.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Chip } from '~/kit/chips/Chip';
import { ChipGroup } from '~/kit/chips/ChipGroup';
import { NotificationFilter } from '~/state/alerts/notifications/notificationFilters';
import { getUnreadCountByFilter } from '~/state/alerts/notifications/notificationsSelectors';

/**
 * The order here is the order on screen. The labels are functions, so that they are translated at
 * each render and not once when the module loads.
 */
const NOTIFICATION_CENTER_TABS = [
  { id: NotificationFilter.All, getLabel: () => translate('All') },
  { id: NotificationFilter.Alerts, getLabel: () => translate('Alerts') },
  { id: NotificationFilter.Requests, getLabel: () => translate('Requests') },
  { id: NotificationFilter.Other, getLabel: () => translate('Other') },
];

/** The tab that a link or a button asks for. */
export function findTab(name: unknown): NotificationFilter {
  // Compared strictly, so undefined or an unknown name finds no tab and ends at All. The same goes
  // for an empty selection from the chips.
  const tab = NOTIFICATION_CENTER_TABS.find(({ id }) => id === name);
  return tab?.id ?? NotificationFilter.All;
}

interface NotificationTabsProps {
  readonly selected: NotificationFilter;
  readonly isDisabled: boolean;
  readonly onSelect: (tab: NotificationFilter) => void;
}

export function NotificationTabs({ selected, isDisabled, onSelect }: NotificationTabsProps) {
  // Unread counts by filter id. A count of 0 spreads false, which adds no prop and so no badge; a
  // count of 3 passes badgeCount 3.
  const unread = useSelector(getUnreadCountByFilter);
  return (
    <ChipGroup
      size="small"
      isRequired
      scrollable
      selectedIds={[selected]}
      className="par-notifications__tabs"
      onSelectionChange={([id]) => onSelect(findTab(id))}
    >
      {NOTIFICATION_CENTER_TABS.map(({ id, getLabel }) => (
        <Chip
          key={id}
          id={id}
          label={getLabel()}
          disabled={isDisabled}
          testId={`notifications-drawer--filter-${id}`}
          {...(unread[id] > 0 && { badgeCount: unread[id] })}
        />
      ))}
    </ChipGroup>
  );
}
