/*
 * Combines total, details and chart on a single card, with chips to switch between them. The date
 * range and the presence of routines decide which tabs exist, and the chosen tab is local state
 * checked against that list on every render. A change of range mounts the tabs anew, which resets
 * the choice to the total.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { SummaryCard } from '~/features/dashboard/summary/SummaryCard';
import { hasAnyRoutine } from '~/state/routines/routinesSelectors';
import { Chip } from '~/kit/chips/Chip';
import { ChipGroup } from '~/kit/chips/ChipGroup';
import {
  getSummaryEffectiveDateRange,
  showsHours,
} from '~/state/activity/summary/summarySelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openTotalScreenTimeInfo } from '~/state/navigation/openers/now';
import { ScreenTimeSummaryChart } from './bars/ScreenTimeSummaryChart';
import { PiePlaceholder } from './ScreenTimePlaceholders';
import { ScreenTimeDetails } from './total/ScreenTimeDetails';
import { TotalScreenTime } from './total/TotalScreenTime';
import { useScreenTimeLoad } from './useScreenTimeLoad';
import './ScreenTimeSummaryMobileCard.css';

type TabId = 'total' | 'details' | 'byHour' | 'byDay';

function useTabs(): readonly { readonly id: TabId; readonly label: string }[] {
  const isOneDay = showsHours(useSelector(getSummaryEffectiveDateRange));
  const hasRoutines = useSelector(hasAnyRoutine);
  // A single day with routines gives total, details and by hour; without routines, details is left
  // out. Several days give total and by day, with or without routines.
  return [
    { id: 'total', label: translate('Total') },
    ...(isOneDay && hasRoutines ? [{ id: 'details', label: translate('Details') } as const] : []),
    isOneDay
      ? { id: 'byHour', label: translate('By hour') }
      : { id: 'byDay', label: translate('By day') },
  ];
}

function Chart({ tab, profileId }: { readonly tab: TabId; readonly profileId: number }) {
  // Both time tabs render the same chart component, which is not told which of the two was chosen.
  switch (tab) {
    case 'total':
      return <TotalScreenTime profileId={profileId} isMobileView />;
    case 'details':
      return <ScreenTimeDetails profileId={profileId} />;
    case 'byHour':
    case 'byDay':
      return <ScreenTimeSummaryChart profileId={profileId} isMobileView />;
  }
}

function ScreenTimeTabs({ profileId }: { readonly profileId: number }) {
  const tabs = useTabs();
  const [chosen, setChosen] = useState<TabId>('total');
  // A chosen tab can disappear, for instance details once there are no routines left. The total is
  // shown then, while the choice itself stays in state and applies again if the tab returns.
  const tab = tabs.some(({ id }) => id === chosen) ? chosen : 'total';
  return (
    <div className="par-screen-time-mobile">
      <ChipGroup
        isRequired
        size="small"
        selectedIds={[tab]}
        onSelectionChange={([id]) => {
          // Looking the id up among the tabs narrows it to a known tab id. An empty selection
          // yields undefined, matches nothing and leaves the choice alone.
          const next = tabs.find((other) => other.id === id);
          if (next) setChosen(next.id);
        }}
        className="par-screen-time-mobile__tabs"
        testId="par-chart-selector-tabs"
      >
        {tabs.map(({ id, label }) => (
          <Chip key={id} id={id} label={label} />
        ))}
      </ChipGroup>
      <div className="par-screen-time-mobile__chart">
        <Chart tab={tab} profileId={profileId} />
      </div>
    </div>
  );
}

/** All about a child's screen time on one card, for where there is room for one. */
export function ScreenTimeSummaryMobileCard({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const range = useSelector(getSummaryEffectiveDateRange);
  return (
    <SummaryCard
      title={translate('Screen Time')}
      onInfo={() => dispatch(openTotalScreenTimeInfo())}
      infoTestId="par-mobile-screen-summary-card-link"
      {...useScreenTimeLoad(profileId)}
      placeholder={
        <div className="par-screen-time-mobile__placeholder">
          <PiePlaceholder />
        </div>
      }
      testId="par-screen-time-summary-mobile-card"
    >
      {/* Other days begin with their total. */}
      <ScreenTimeTabs key={range} profileId={profileId} />
    </SummaryCard>
  );
}
