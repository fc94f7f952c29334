/*
 * Shows the first items of one kind of activity in a card, with an info button, a retry and a way
 * to the full list. SUMMARY_LISTS supplies all that depends on the type, from the title to the
 * selectors and the loader, so one component serves every list.
 */
import { useSelector } from 'react-redux';
import { ACTIVITY_CARD_TYPE } from '~/config/screens/summaryCards';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize } from '~/kit/icons/iconType';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { SummaryActivityList } from './lists/SummaryActivityList';
import { getNoActivityText } from './noActivityText';
import { SummaryCard } from './SummaryCard';
import { SummaryPicture } from './SummaryPicture';
import { openActivityFullSummary, openSummaryCardInfo, retry } from './summaryCardThunks';
import { SUMMARY_LISTS, type SummaryListType } from './summaryLists';

/**
 * Shared by the list and its placeholder, so a full card keeps its number of rows when loading
 * ends.
 */
const ITEMS_ON_CARD = 5;

interface SummaryActivityCardProps {
  readonly type: SummaryListType;
  readonly profileId: number;
}

/** The top of a list of what a child did, with the way to the whole of it. */
export function SummaryActivityCard({ type, profileId }: SummaryActivityCardProps) {
  const dispatch = useAppDispatch();
  // getStatus and countItems are selectors and load is what retry runs again; all three come from
  // one entry and so concern the same list.
  const { getTitle, icon, picture, countItems, getStatus, load } = SUMMARY_LISTS[type];
  const status = useSelector(getStatus);
  const isEmpty = useSelector(countItems) === 0;
  const emptyText = useSelector((state: RootState) => getNoActivityText(state, type, profileId));
  // Blocked sites get the header in the error colour, whether or not there are any.
  const isBlocked = type === ACTIVITY_CARD_TYPE.BlockedWebs;

  // The way to the full list is left out while loading, after a failure and when there are no
  // items, so it can't open onto nothing.
  return (
    <SummaryCard
      title={getTitle()}
      icon={<Icon type={icon} size={IconSize.lg} color={IconColor.secondary} />}
      headerColor={isBlocked ? 'error' : 'default'}
      onInfo={() => dispatch(openSummaryCardInfo(type))}
      status={status}
      placeholder={<PlaceholderRows count={ITEMS_ON_CARD} discSize={24} gap={16} />}
      onRetry={() => void dispatch(retry(load, profileId))}
      empty={isEmpty ? { icon: <SummaryPicture src={picture} />, text: emptyText } : undefined}
      onSeeMore={
        isEmpty || status !== 'success'
          ? undefined
          : () => dispatch(openActivityFullSummary(type, profileId))
      }
      testId={`summary-card-${type}`}
    >
      <SummaryActivityList type={type} profileId={profileId} limit={ITEMS_ON_CARD} />
    </SummaryCard>
  );
}
