/*
 * Builds the timeline page of one child. Page resolves the profile id, SchoolTimeline draws the
 * layout with its pull to refresh, and SchoolTimelineContent picks what goes inside according to
 * getSchoolTimelineView: a prompt to add a device, placeholders, or the filter and the list. View,
 * filter and status come from the store, and what the user does goes back to it as thunks.
 * redirect works apart from the components and sends children without a school to their profile.
 */
import { useSelector } from 'react-redux';
import { formatLocalTime } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { Card } from '~/kit/cards/Card';
import { AddPersonalDevicePrompt } from '~/features/school/addDevice/AddPersonalDevicePrompt';
import { KidLevelNarrowContentLayout } from '~/shell/layouts/KidLevelNarrowContentLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAddressedProfileId } from '~/shell/router/useAddressedProfileId';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import {
  TimelineFilterDropdown,
  type TimelineFilterOption,
} from '~/shell/timeline/TimelineFilterDropdown';
import { TimelineSelector } from '~/shell/timeline/TimelineSelector';
import { TimelineSubtitle } from '~/shell/timeline/TimelineSubtitle';
import { describeSchoolRefusal } from '~/shell/school/describeSchoolRefusal';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { PlaceholderRows, Placeholders } from '~/shell/widgets/loading/Placeholders';
import { SchoolNote } from '~/shell/school/SchoolNote';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { readServiceTime } from '~/state/core/serviceTime';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigateToProfile } from '~/state/navigation/openers/profiles';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  getSchoolEventsFilter,
  getSchoolEventsLastUpdated,
  getSchoolEventsStatus,
} from '~/state/school/timeline/eventsSelectors';
import {
  SCHOOL_EVENTS_FILTER,
  SCHOOL_EVENTS_STATUS,
  type SchoolEventsFilter,
} from '~/state/school/timeline/eventsSlice';
import { refreshSchoolTimeline } from '~/state/school/timeline/eventsThunks';
import { isWithoutSchool } from '~/state/school/policies/policySelectors';
import { chooseSchoolEventsFilter } from './schoolEventActionsThunks';
import { SchoolTimelineList } from './SchoolTimelineList';
import { getSchoolTimelineView } from './schoolTimelineView';
import './SchoolTimelinePage.css';

/**
 * Called during render, so the labels follow the language in use then. A constant of the module
 * would be translated once, on import.
 */
function getFilterOptions(): readonly TimelineFilterOption<SchoolEventsFilter>[] {
  return [
    { filter: SCHOOL_EVENTS_FILTER.All, label: translate('All activity') },
    { filter: SCHOOL_EVENTS_FILTER.Videos, label: translate('Videos') },
    { filter: SCHOOL_EVENTS_FILTER.WebAndApps, label: translate('Websites & apps') },
    { filter: SCHOOL_EVENTS_FILTER.Searches, label: translate('Searches') },
    { filter: SCHOOL_EVENTS_FILTER.Blocked, label: translate('Blocked /event/') },
  ];
}

function SchoolTimelineLastUpdated() {
  const lastUpdated = useSelector(getSchoolEventsLastUpdated);
  // Hides the line if there is no time yet or if it can't be read, which readServiceTime reports
  // as NaN. The first test keeps empty values away from it.
  if (!lastUpdated || Number.isNaN(readServiceTime(lastUpdated))) return null;
  return (
    <p className="par-school-timeline-page__last-update">
      {translate('Last updated {1}time{/1}', {
        // Belongs to the {1}time{/1} mark. What the function returns stands in place of the word
        // between the marks, so a translation can put the time anywhere in its sentence.
        1: () => <TimeLabel time={lastUpdated} format={formatLocalTime} />,
      })}
    </p>
  );
}

interface SchoolTimelineProps {
  readonly profileId: number;
}

function SchoolTimelineContent({ profileId }: SchoolTimelineProps) {
  const dispatch = useAppDispatch();
  const filter = useSelector(getSchoolEventsFilter);
  const view = useSelector((state: RootState) => getSchoolTimelineView(state, profileId));
  // In this view and in 'awaited' the list isn't mounted, so its effect doesn't open the timeline.
  // The change to another view has to come from elsewhere in the store.
  if (view === 'addDevice') return <AddPersonalDevicePrompt profileId={profileId} />;
  if (view === 'awaited') {
    return (
      <>
        <LoadingStatus />
        <Placeholders>
          <PlaceholderRows count={6} discSize={40} />
        </Placeholders>
      </>
    );
  }
  // Reached by any other view. Mounting SchoolTimelineList is what gets the events loaded, so it
  // has to be here even while there are none.
  return (
    <>
      <TimelineSelector profileId={profileId} />
      <TimelineFilterDropdown
        testId="school-timeline-filter"
        options={getFilterOptions()}
        filter={filter}
        onChange={(chosen) => dispatch(chooseSchoolEventsFilter(profileId, chosen))}
      />
      <SchoolTimelineLastUpdated />
      <SchoolTimelineList profileId={profileId} />
    </>
  );
}

function SchoolTimeline({ profileId }: SchoolTimelineProps) {
  const dispatch = useAppDispatch();
  const { isMobile } = useScreenSize();
  // True for the Refresh status alone. Loading the next page while scrolling therefore doesn't
  // count as a refresh by pulling.
  const isFetching = useSelector(
    (state: RootState) => getSchoolEventsStatus(state) === SCHOOL_EVENTS_STATUS.Refresh,
  );
  // The same test that brings up the prompt in the content, so the note above it and the prompt
  // come and go together. Selecting the boolean spares a render when the view moves between its
  // other values.
  const isRefused = useSelector(
    (state: RootState) => getSchoolTimelineView(state, profileId) === 'addDevice',
  );
  const profileName = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).name);
  // The key remounts the content for another child, so that nothing local, such as a waiting timer
  // in the list, is carried over. Crossing the mobile width remounts it as well, since its parent
  // changes, and a list that is shown then opens the timeline again.
  const content = <SchoolTimelineContent key={profileId} profileId={profileId} />;
  return (
    <KidLevelNarrowContentLayout
      title={translate('Activity Timeline')}
      hasMobileBackground
      topBarSlot={
        isRefused && (
          <SchoolNote testId="school-sharing-note">
            {describeSchoolRefusal('notShared', profileName).text}
          </SchoolNote>
        )
      }
      pullToRefresh={{
        isFetching,
        onRefresh: () => void dispatch(refreshSchoolTimeline(profileId)),
      }}
    >
      <div className="par-school-timeline">
        <TimelineSubtitle profileId={profileId} />
        {isMobile ? content : <Card fullWidth>{content}</Card>}
      </div>
    </KidLevelNarrowContentLayout>
  );
}

/** A link may lead here for a child who was never at a school. */
export function redirect({ profileId = '' }: RouteParams): AppThunk {
  return (dispatch, getState) => {
    if (!isWithoutSchool(getState(), profileId)) return;
    dispatch(navigateToProfile({ profileId, replaceNavigation: true }));
  };
}

/** What a child did on the devices that the school gave out, the newest first. */
export function Page({ params }: PageProps) {
  // Compared with undefined and not tested for truth, so that an id of 0 would still show a
  // timeline. SchoolTimeline can rely on a number.
  const profileId = useAddressedProfileId(params);
  return profileId === undefined ? null : <SchoolTimeline profileId={profileId} />;
}
