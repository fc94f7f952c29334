/*
 * Lays out the screen time page of one child: an explanation, a date range selector and the cards
 * with the total and the chart. The profile id comes from the route and is passed to the selector
 * and to both cards. The date range is not passed on from here.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { DateRangeSelector } from '~/features/dashboard/dateRange/DateRangeSelector';
import { Text } from '~/kit/text/Text';
import { PageNames } from '~/observers/names/pages';
import { KidLevelWiderContentLayout } from '~/shell/layouts/KidLevelWiderContentLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { isCombinedProfile } from '~/state/school/policies/policySelectors';
import { ScreenTimeChartCard } from './bars/ScreenTimeChartCard';
import { TotalScreenTimeCard } from './total/TotalScreenTimeCard';
import './ScreenTimePage.css';

/** How a child spent its time on devices, over a day or several. */
function ScreenTimePage({ params }: PageProps) {
  const dispatch = useAppDispatch();
  // Route params are text, while the selectors and cards work with a number.
  const profileId = Number(params['profileId']);
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const isCombined = useSelector((state: RootState) => isCombinedProfile(state, profileId));

  // The explanation depends on whether the profile is a combined one. The profile id is the key of
  // the cards' container, so switching to another child mounts the cards anew and no local state
  // carries over from the previous one.
  return (
    <KidLevelWiderContentLayout
      title={name}
      pageName={translate('Screen time')}
      onArrowBackClick={() => dispatch(goBack())}
    >
      <Text renderAs="p" className="par-screen-time-page__explanation">
        {isCombined
          ? translate('See how your child has spent their time on devices.')
          : translate('See how your child has spent their screen time on all devices')}
      </Text>
      <DateRangeSelector isWide profileId={profileId} />
      <div key={profileId} className="par-screen-time-page__cards">
        <TotalScreenTimeCard profileId={profileId} />
        <ScreenTimeChartCard profileId={profileId} />
      </div>
    </KidLevelWiderContentLayout>
  );
}

/**
 * The route params are handed to the page tracking as they are.
 */
export const Page = TrackablePage(
  ScreenTimePage,
  PageNames.ProfileScreenTimeDetails,
  ({ params }) => params,
);
