/*
 * Shows two tabs that switch a profile between its family and school timelines. The current path
 * decides which tab is active, so no choice is stored here: picking the other tab navigates, and
 * the new path moves the mark. Selectors decide whether placeholders, nothing or the tabs appear,
 * and how the tabs are worded.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { TabPanel } from '~/kit/steps/TabPanel';
import { Tabs } from '~/kit/steps/Tabs';
import { Placeholders } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  navigateToActivityTimeline,
  navigateToSchoolTimeline,
} from '~/state/navigation/openers/timeline';
import { getLocationPathname } from '~/state/navigation/routingSelectors';
import {
  canChooseTimeline,
  hasTimelinesByHours,
  isTimelineChoiceAwaited,
} from '~/state/school/sharingSelectors';
import './TimelineSelector.css';

/**
 * Matches "/profiles/12/school/" and what lies below it; the closing slash is required.
 */
const SCHOOL_PAGE = /^\/profiles\/\d+\/school\//;

/** Leads from what the family's devices tell to what the school tells, and back. */
export function TimelineSelector({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const isShown = useSelector((state: RootState) => canChooseTimeline(state, profileId));
  const isAwaited = useSelector((state: RootState) => isTimelineChoiceAwaited(state, profileId));
  const isByHours = useSelector((state: RootState) => hasTimelinesByHours(state, profileId));
  // The selectors all run before the first return, since React needs the same hooks in the same
  // order on each render.
  const isSchool = SCHOOL_PAGE.test(useSelector(getLocationPathname));
  // Waiting is checked before `isShown`, so the placeholder appears whatever that one says in the
  // meantime.
  if (isAwaited) {
    return (
      <Placeholders className="par-timeline-selector">
        <div className="par-timeline-selector__waiting" />
      </Placeholders>
    );
  }
  if (!isShown) return null;

  const choose = (name: string) => {
    // Picking the active tab does nothing: "school" on a school page compares true with true. Past
    // this line the pick is the other timeline, so `isSchool` alone tells where to go.
    if ((name === 'school') === isSchool) return;
    dispatch(
      isSchool
        ? navigateToActivityTimeline({ profileId, replaceNavigation: true })
        : navigateToSchoolTimeline(profileId, true),
    );
  };
  return (
    <div className="par-timeline-selector">
      <Tabs testId="timeline-selector" onChange={choose}>
        <TabPanel
          name="family"
          content={isByHours ? translate('Outside school hours') : translate('Family activity')}
          active={!isSchool}
        />
        <TabPanel
          name="school"
          content={isByHours ? translate('During school hours') : translate('School activity')}
          active={isSchool}
        />
      </Tabs>
    </div>
  );
}
