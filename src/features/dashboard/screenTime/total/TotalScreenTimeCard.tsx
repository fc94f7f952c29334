/*
 * Frames the screen time of a child in a card and decides which of two views fills it. Tabs exist
 * only for a child with routines and a range shown by hours; otherwise the ring is the one view.
 * The choice of tab lives in this component, while loading state and retry come from
 * useScreenTimeLoad and go straight to the frame.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { PiePlaceholder } from '~/features/dashboard/screenTime/ScreenTimePlaceholders';
import { useScreenTimeLoad } from '~/features/dashboard/screenTime/useScreenTimeLoad';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { SummaryCard } from '~/features/dashboard/summary/SummaryCard';
import { getPanelAttributes } from '~/kit/steps/TabPanel';
import {
  getSummaryEffectiveDateRange,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openTotalScreenTimeInfo } from '~/state/navigation/openers/now';
import { ScreenTimeCardTabs, type ScreenTimeCardTab } from './ScreenTimeCardTabs';
import { ScreenTimeDetails } from './ScreenTimeDetails';
import { hasAnyRoutine } from '~/state/routines/routinesSelectors';
import { TotalScreenTime } from './TotalScreenTime';

interface TotalScreenTimeCardProps {
  readonly profileId: number;
}

/** The total as a ring; for a single day of a child with routines, also as a list of them. */
export function TotalScreenTimeCard({ profileId }: TotalScreenTimeCardProps) {
  const dispatch = useAppDispatch();
  const range = useSelector(getSummaryEffectiveDateRange);
  // The hook stands before the && on purpose: behind it, it would be skipped for longer ranges,
  // and React needs the same hooks at every render.
  const hasTabs = useSelector(hasAnyRoutine) && showsHours(range);
  // The range is kept with the tab, so a choice needs no reset. Details chosen for today give way
  // to the ring at 7 days and return with today, unless another tab was chosen meanwhile. Past
  // days share one range, so moving between them keeps the tab.
  const [chosen, setChosen] = useState<{ tab: ScreenTimeCardTab; range: number }>();
  // Another range starts with the ring again.
  const tab = hasTabs && chosen?.range === range ? chosen.tab : 'chart';
  const isDetails = tab === 'details';

  // The spread below calls a hook, so no early return may come before this one.
  return (
    <SummaryCard
      title={isDetails ? translate('Screen time details') : translate('Total screen time')}
      onInfo={() => dispatch(openTotalScreenTimeInfo())}
      infoTestId="par-total-screen-time-card-link__action"
      tabs={
        hasTabs ? (
          <ScreenTimeCardTabs
            selectedTab={tab}
            onChange={(name) => setChosen({ tab: name, range })}
          />
        ) : undefined
      }
      {...useScreenTimeLoad(profileId)}
      placeholder={isDetails ? <PlaceholderRows discSize={40} lines={1} /> : <PiePlaceholder />}
      testId="par-total-screen-time-card"
    >
      <div className="par-total-screen-time-card__body" {...(hasTabs && getPanelAttributes(tab))}>
        {isDetails ? (
          <ScreenTimeDetails profileId={profileId} />
        ) : (
          <TotalScreenTime profileId={profileId} />
        )}
      </div>
    </SummaryCard>
  );
}
