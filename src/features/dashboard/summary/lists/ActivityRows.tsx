import type { ReactNode } from 'react';
import { ListV2, type ListV2Props } from '~/kit/lists/ListV2';
import { RowsInSight } from '~/shell/scroll/rows/RowsInSight';
import './ActivityRows.css';

export interface SummaryActivityListProps {
  readonly profileId: number;
  /** Only the first few; without it all, of which a month can bring hundreds. */
  readonly limit?: number | undefined;
}

interface ActivityRowsProps<Item>
  extends Pick<SummaryActivityListProps, 'limit'>, Pick<ListV2Props, 'testId'> {
  readonly items: readonly Item[];
  readonly gap: '16' | '24' | '32';
  /** A first guess, in pixels and without the gap. */
  readonly rowHeight: number;
  readonly children: (item: Item, index: number) => ReactNode;
}

/** The rows of a list of the summary. */
export function ActivityRows<Item extends object>({
  items,
  limit,
  gap,
  rowHeight,
  testId,
  children,
}: ActivityRowsProps<Item>) {
  const renderList = (rows: readonly Item[]) => (
    <ListV2 gap={gap} testId={testId}>
      {rows.map(children)}
    </ListV2>
  );
  if (limit !== undefined) return renderList(items.slice(0, limit));
  return (
    <div className={`par-activity-rows par-activity-rows--gap-${gap}`}>
      <RowsInSight rows={items} rowHeight={rowHeight + Number(gap)}>
        {renderList}
      </RowsInSight>
    </div>
  );
}
