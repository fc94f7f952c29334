import { useSelector } from 'react-redux';
import { capitalize } from '~/config/text/texts';
import { BaseListItem } from '~/kit/lists/items/BaseListItem';
import { Quote } from '~/kit/text/Quote';
import { Text } from '~/kit/text/Text';
import { getSocialActivitySearches } from '~/state/activity/summary/contactsAndSearchesSlice';
import { ActivityRows, type SummaryActivityListProps } from './ActivityRows';
import { getCountText } from './countText';
import './ActivityListRow.css';

export function SearchActivityList({ limit }: SummaryActivityListProps) {
  const items = useSelector(getSocialActivitySearches);
  return (
    <ActivityRows items={items} limit={limit} gap="16" rowHeight={38} testId="SearchActivity">
      {({ id, term, count }, index) => (
        <BaseListItem key={id || index} variant="single-row" testId={term}>
          <BaseListItem.Middle className="par-activity-list-item__middle par-search-term">
            {/* In the whole list, each can be read to its end. */}
            <Quote maxLines={limit === undefined ? 'none' : 'one'}>{capitalize(term)}</Quote>
          </BaseListItem.Middle>
          <BaseListItem.Right className="par-activity-list-item__right">
            <Text variant="body-2-semibold" color="neutral-500" renderAs="span">
              {getCountText(count)}
            </Text>
          </BaseListItem.Right>
        </BaseListItem>
      )}
    </ActivityRows>
  );
}
