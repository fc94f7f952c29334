import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import type { RootState } from '~/state/core/rootState';
import { isSchoolOnlyProfile } from '~/state/school/policySelectors';
import { afterPaint } from './now/afterPaint';
import { LatePart } from './summary/LatePart';
import { PlaceholderCard } from '~/shell/widgets/loading/Placeholders';
import './ActivitySummarySection.css';

const loadRange = async () => (await import('./dateRange/DateRangeSelector')).DateRangeSelector;
const loadLayout = async () => (await import('./summary/SummaryLayout')).SummaryLayout;

/** What a parent came for stands above: this waits until it has been painted. */
function useIsAfterPaint(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => afterPaint(() => setIsPainted(true)), []);
  return isPainted;
}

interface ActivitySummarySectionProps {
  readonly profileId: number;
}

/** What a child did in the days that the parent chose. */
export function ActivitySummarySection({ profileId }: ActivitySummarySectionProps) {
  const isWanted = useIsAfterPaint();
  const isSchoolOnly = useSelector((state: RootState) => isSchoolOnlyProfile(state, profileId));
  if (isSchoolOnly) return null;

  const title = translate('Activity summary');
  return (
    <section className="par-activity-summary">
      <div className="par-activity-summary__header">
        <Text
          variant="title-3-semibold"
          renderAs="h2"
          color="neutral-500"
          parentTestId="studentSummaryTitle"
        >
          {title}
        </Text>
        <LatePart load={isWanted ? loadRange : undefined} placeholder={null}>
          {(DateRangeSelector) => <DateRangeSelector profileId={profileId} />}
        </LatePart>
      </div>
      <LatePart
        load={isWanted ? loadLayout : undefined}
        placeholder={<PlaceholderCard height={420} />}
        title={title}
      >
        {(SummaryLayout) => <SummaryLayout profileId={profileId} />}
      </LatePart>
    </section>
  );
}
