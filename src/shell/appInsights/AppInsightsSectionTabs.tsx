/*
 * Draws one tab for each visible section and marks the active one, while the state and the
 * reaction to a change come from useAppInsightsSectionTabs.
 */
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import {
  type AppInsightsSectionTabsState,
  getAppInsightsSectionId,
} from './useAppInsightsSectionTabs';

type AppInsightsSectionTabsProps = Pick<
  AppInsightsSectionTabsState,
  'visibleSections' | 'activeSectionId' | 'handleTabChange'
>;

/** The sections hold the panels themselves. */
export function AppInsightsSectionTabs({
  visibleSections,
  activeSectionId,
  handleTabChange,
}: AppInsightsSectionTabsProps) {
  // The name must come from getAppInsightsSectionId, because handleTabChange looks a section up by
  // that same string.
  return (
    <Tabs showSeparator onChange={handleTabChange} testId="app-insights">
      {visibleSections.map(({ id, label }) => (
        <TabPanel
          key={id}
          name={getAppInsightsSectionId(id)}
          content={label}
          active={id === activeSectionId}
        />
      ))}
    </Tabs>
  );
}
