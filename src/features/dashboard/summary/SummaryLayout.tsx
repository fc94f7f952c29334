import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import {
  BarsPlaceholder,
  PiePlaceholder,
} from '~/features/dashboard/screenTime/ScreenTimePlaceholders';
import { SchoolActivitySection } from '~/features/dashboard/school/SchoolActivitySection';
import { useSchoolRefusal } from '~/features/dashboard/school/useSchoolRefusal';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { describeSchoolRefusal } from '~/shell/school/describeSchoolRefusal';
import {
  PlaceholderCard,
  PlaceholderRows,
  PlaceholderText,
} from '~/shell/widgets/loading/Placeholders';
import { SchoolNote } from '~/shell/school/SchoolNote';
import { WaitingForActivity } from '~/shell/widgets/WaitingForActivity';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  getSchoolDataSharingTime,
  isCombinedProfile,
} from '~/state/school/policies/policySelectors';
import { ActivityCard, DESKTOP_CARDS, MOBILE_SLIDES, TABLET_SLIDES } from './activityCards';
import { InSight } from './InSight';
import { LatePart } from './LatePart';
import { hasNoFamilyActivity } from './noFamilyActivity';
import { CombinedFamilyNoActivityCard } from './CombinedFamilyNoActivityCard';
import './SummaryLayout.css';

const loadCarousel = async () => (await import('./SummaryCarousel')).SummaryCarousel;

const loadMobileScreenTime = async () =>
  (await import('~/features/dashboard/screenTime/ScreenTimeSummaryMobileCard'))
    .ScreenTimeSummaryMobileCard;
const loadScreenTimeTotal = async () =>
  (await import('~/features/dashboard/screenTime/total/TotalScreenTimeCard')).TotalScreenTimeCard;
const loadScreenTimeChart = async () =>
  (await import('~/features/dashboard/screenTime/bars/ScreenTimeChartCard')).ScreenTimeChartCard;

interface SummaryLayoutProps {
  readonly profileId: number;
}

/** On a phone one card holds all charts. */
function ScreenTimeCards({ profileId }: SummaryLayoutProps) {
  const { isMobile } = useScreenSize();
  const loads = isMobile ? [loadMobileScreenTime] : [loadScreenTimeTotal, loadScreenTimeChart];
  const shapes = [<PiePlaceholder key="pie" />, <BarsPlaceholder key="bars" />];
  return (
    <div className={isMobile ? undefined : 'par-summary-grid'}>
      {loads.map((load, index) => (
        <InSight key={index}>
          {(isNear) => (
            <LatePart
              load={isNear ? load : undefined}
              placeholder={
                <PlaceholderCard height={420}>
                  <PlaceholderText type="title" width="50%" />
                  {shapes[index]}
                </PlaceholderCard>
              }
              title={translate('Screen Time')}
            >
              {(Card) => <Card profileId={profileId} />}
            </LatePart>
          )}
        </InSight>
      ))}
    </div>
  );
}

function ActivityCards({ profileId }: SummaryLayoutProps) {
  const { isMobile, isDesktop } = useScreenSize();
  if (isDesktop) {
    return (
      <div className="par-summary-grid">
        {DESKTOP_CARDS.map((name) => (
          <ActivityCard key={name} name={name} profileId={profileId} />
        ))}
      </div>
    );
  }
  return (
    <InSight className="par-summary-carousel-place">
      {(isNear) => (
        <LatePart
          load={isNear ? loadCarousel : undefined}
          placeholder={
            <PlaceholderCard height={420}>
              <PlaceholderText type="title" width="50%" />
              <PlaceholderRows count={5} discSize={32} />
            </PlaceholderCard>
          }
          title={translate('Activity summary')}
        >
          {(SummaryCarousel) => (
            <SummaryCarousel
              // The engine counts its slides once.
              key={isMobile ? 'mobile' : 'tablet'}
              slides={isMobile ? MOBILE_SLIDES : TABLET_SLIDES}
              profileId={profileId}
            />
          )}
        </LatePart>
      )}
    </InSight>
  );
}

/** The cards of the summary: side by side on a desktop, to swipe through on a phone. */
export function SummaryLayout({ profileId }: SummaryLayoutProps) {
  const hasNothing = useSelector((state: RootState) => hasNoFamilyActivity(state, profileId));
  const isCombined = useSelector((state: RootState) => isCombinedProfile(state, profileId));
  const schoolRefusal = useSchoolRefusal(profileId);
  // The family's own summary has then what the school would share.
  const isToldByFamily = useSelector(
    (state: RootState) => getSchoolDataSharingTime(state, profileId) === 'off_school',
  );
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  if (hasNothing && !isCombined) return <WaitingForActivity profileName={name} />;

  return (
    <div className="par-summary-layout">
      <ScreenTimeCards profileId={profileId} />
      {hasNothing ? (
        <CombinedFamilyNoActivityCard profileId={profileId} />
      ) : (
        <ActivityCards profileId={profileId} />
      )}
      {isCombined && schoolRefusal !== 'notShared' && (
        <SchoolActivitySection profileId={profileId} />
      )}
      {isCombined && schoolRefusal === 'notShared' && !isToldByFamily && (
        <SchoolNote testId="school-sharing-note">
          {describeSchoolRefusal(schoolRefusal, name).text}
        </SchoolNote>
      )}
    </div>
  );
}
