/*
 * Shows the summary of a child's activity under a heading, with a choice of dates beside it. Both
 * parts are code that loads on demand, and neither is asked for until the page has painted once;
 * until then the cards have a placeholder and the date choice has none. Whether the child has a
 * device or is combined decides which cards are loaded. A refusal by the school also hides the
 * date choice for a child with school cards only.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import { PlaceholderCard, PlaceholderText } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { hasProfileDevices } from '~/state/profiles/profileSelectors';
import { isCombinedProfile } from '~/state/school/policies/policySelectors';
import { afterPaint } from './afterPaint';
import { useSchoolRefusal } from './school/useSchoolRefusal';
import { PiePlaceholder } from './screenTime/ScreenTimePlaceholders';
import { LatePart } from './summary/LatePart';
import './ActivitySummarySection.css';

/**
 * The imports stand inside functions, so nothing is fetched until one is called. Each picks the
 * component out of its module, as LatePart expects the component itself.
 */
const loadRange = async () => (await import('./dateRange/DateRangeSelector')).DateRangeSelector;
const loadSchoolSummary = async () =>
  (await import('./school/SchoolActivitySummary')).SchoolActivitySummary;
const loadLayout = async () => (await import('./summary/SummaryLayout')).SummaryLayout;

/** What a parent came for stands above: this waits until it has been painted. */
function useIsAfterPaint(): boolean {
  const [isPainted, setIsPainted] = useState(false);
  // Runs once per mount. The returned clean-up cancels the wait if the section goes away before it
  // has painted.
  useEffect(() => afterPaint(() => setIsPainted(true)), []);
  return isPainted;
}

interface ActivitySummarySectionProps {
  readonly profileId: number;
}

/** What a child did in the days that the parent chose. */
export function ActivitySummarySection({ profileId }: ActivitySummarySectionProps) {
  const isWanted = useIsAfterPaint();
  // Also of a child whom the school has just let go, so that the parent learns of it.
  const isSchoolOnly = useSelector(
    (state: RootState) =>
      !hasProfileDevices(state, profileId) && !isCombinedProfile(state, profileId),
  );
  // Undefined stands for no refusal. Alone it hides nothing: a child with a device keeps the date
  // choice even if the school refuses.
  const isRefused = useSchoolRefusal(profileId) !== undefined;
  // No device and not combined gives the school's cards; a device, or being combined, gives the
  // full layout.
  const loadCards = isSchoolOnly ? loadSchoolSummary : loadLayout;
  const title = translate('Activity summary');
  // An undefined load keeps a LatePart waiting. The key on the second one remounts it when the
  // kind of child changes, so that cards loaded for one kind don't stay for the other.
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
        {!(isSchoolOnly && isRefused) && (
          <LatePart load={isWanted ? loadRange : undefined} placeholder={null}>
            {(DateRangeSelector) => <DateRangeSelector profileId={profileId} />}
          </LatePart>
        )}
      </div>
      <LatePart
        key={String(isSchoolOnly)}
        load={isWanted ? loadCards : undefined}
        placeholder={
          <PlaceholderCard height={420}>
            <PlaceholderText type="title" width="50%" />
            {!isSchoolOnly && <PiePlaceholder />}
          </PlaceholderCard>
        }
        title={title}
      >
        {(Cards) => <Cards profileId={profileId} />}
      </LatePart>
    </section>
  );
}
