/*
 * Shows the distinct domains behind one event, with a sentence and icons that depend on whether it
 * was blocked. Page looks the event up in the store by its key and hands it on with the child's
 * name, while redirect makes the same lookup and turns to the timeline if there is no such event.
 * Nothing is fetched here, so the page lives on events that were loaded before.
 */
import { useSelector } from 'react-redux';
import { formatLocalTime } from '~/config/dates/dateTexts';
import { extractDomain } from '~/config/text/domains';
import { translate } from '~/config/translate';
import { Link } from '~/kit/buttons/Link';
import { BlockedActivityIcon, GlobeActivityIcon } from '~/shell/icons/ActivityIcons';
import { InternalPagesLayout } from '~/shell/layouts/InternalPagesLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { navigateToSchoolTimeline } from '~/state/navigation/openers/timeline';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getSchoolEvent } from '~/state/school/timeline/eventsSelectors';
import type { StudentEventRecord } from '~/state/school/timeline/studentEventRecord';
import { isBlockedAtSchool } from './describeSchoolEvent';
import { visitSchoolEventDomain } from './schoolEventActionsThunks';
import './SchoolEventDetailsPage.css';

interface DetailsProps {
  readonly event: StudentEventRecord;
  readonly profileName: string;
}

function SchoolEventDetails({ event, profileName }: DetailsProps) {
  const dispatch = useAppDispatch();
  const timezone = useSelector(getAccountTimezone);
  const locale = useSelector(getAccountLocale);
  const isBlocked = isBlockedAtSchool(event);
  // Fills both sentences below. An event without dt passes an empty string to formatLocalTime.
  const values = { profileName, time: formatLocalTime(event.dt ?? '', timezone, locale) };
  // The Set keeps the first of equal domains and their order: if three addresses yield a.com,
  // b.com and a.com, the list has a.com and b.com. This also lets the domain serve as the key of
  // its row.
  const domains = [...new Set(event.urls.map(extractDomain))];
  return (
    <InternalPagesLayout
      title={event.signatureName ?? ''}
      onArrowBackClick={() => dispatch(goBack())}
    >
      <p className="par-school-timeline-detail__text">
        {isBlocked
          ? translate('{{profileName}} tried to access the following websites at {{time}}:', values)
          : translate('{{profileName}} accessed the following websites at {{time}}:', values)}
      </p>
      <ul className="par-school-timeline-detail__hosts">
        {domains.map((domain) => (
          <li key={domain} className="par-school-timeline-detail__host-wrapper">
            {isBlocked ? (
              <BlockedActivityIcon color="danger" />
            ) : (
              <GlobeActivityIcon color="primary" />
            )}
            <Link onClick={() => dispatch(visitSchoolEventDomain(event, domain))}>{domain}</Link>
          </li>
        ))}
      </ul>
    </InternalPagesLayout>
  );
}

/** The websites behind one entry of the school's timeline. */
export function Page({ params: { profileId = '', eventKey = '' } }: PageProps) {
  const event = useSelector((state: RootState) => getSchoolEvent(state, eventKey));
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  // A missing event renders nothing, so SchoolEventDetails and its hooks can count on having one.
  return event && <SchoolEventDetails event={event} profileName={name} />;
}

/** A link from elsewhere finds no event: those of the child are only there after the timeline. */
export function redirect({ profileId = '', eventKey = '' }: RouteParams): AppThunk {
  return (dispatch, getState) => {
    // The state is read when the thunk runs and not when redirect is called. If the event is
    // found, nothing is dispatched and the page stays.
    if (!getSchoolEvent(getState(), eventKey)) dispatch(navigateToSchoolTimeline(profileId, true));
  };
}
