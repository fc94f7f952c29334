import { useSelector } from 'react-redux';
import { joinNames } from '~/config/text/languageForms';
import { getBlockedWebActivity } from '~/state/activity/summary/summarySelectors';
import { getWebCategoryLabels } from '~/state/rules/web/webCategories';
import { ActivityListRow } from './ActivityListRow';
import { ActivityRows, type SummaryActivityListProps } from './ActivityRows';
import { getCountText } from './countText';

export function BlockedWebsActivityList({ limit }: SummaryActivityListProps) {
  const items = useSelector(getBlockedWebActivity);
  return (
    <ActivityRows items={items} limit={limit} gap="16" rowHeight={40}>
      {({ host, categories, blockedPages }) => (
        <ActivityListRow
          key={host}
          title={host}
          subtitle={joinNames(getWebCategoryLabels(categories))}
          rightSubtitle={getCountText(blockedPages)}
        />
      )}
    </ActivityRows>
  );
}
