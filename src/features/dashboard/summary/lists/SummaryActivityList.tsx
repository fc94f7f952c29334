import type { ComponentType } from 'react';
import { ACTIVITY_CARD_TYPE } from '~/config/screens/summaryCards';
import type { SummaryListType } from '~/features/dashboard/summary/summaryLists';
import type { SummaryActivityListProps } from './ActivityRows';
import { AppsAndWebActivityList } from './AppsAndWebActivityList';
import { BlockedWebsActivityList } from './BlockedWebsActivityList';
import { CallsAndSmsActivityList } from './CallsAndSmsActivityList';
import { SearchActivityList } from './SearchActivityList';

const LISTS: Readonly<Record<SummaryListType, ComponentType<SummaryActivityListProps>>> = {
  [ACTIVITY_CARD_TYPE.AppsAndWebActivity]: AppsAndWebActivityList,
  [ACTIVITY_CARD_TYPE.BlockedWebs]: BlockedWebsActivityList,
  [ACTIVITY_CARD_TYPE.Search]: SearchActivityList,
  [ACTIVITY_CARD_TYPE.CallsAndSms]: CallsAndSmsActivityList,
};

interface Props extends SummaryActivityListProps {
  readonly type: SummaryListType;
}

/** What a child did of one kind, the most first. */
export function SummaryActivityList({ type, ...list }: Props) {
  const List = LISTS[type];
  return <List {...list} />;
}
