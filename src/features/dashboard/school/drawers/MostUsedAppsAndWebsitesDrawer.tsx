/*
 * Fills a drawer with the apps and websites the school saw, each with its category, share and
 * rating. Drawer gives SchoolActivityDrawer the title, the list to use, a test for emptiness and a
 * function that draws the content for a profile's id. SignatureUsageList then reads the same
 * signatures that the test looks at.
 */
import { useSelector } from 'react-redux';
import { formatPercent } from '~/config/text/languageForms';
import { translate } from '~/config/translate';
import { SignaturePicture } from '~/features/dashboard/school/SignaturePicture';
import { ActivityListRow } from '~/features/dashboard/summary/lists/ActivityListRow';
import { ActivityRows } from '~/features/dashboard/summary/lists/ActivityRows';
import { PageNames } from '~/observers/names/pages';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { RecommendationIcon } from '~/shell/icons/RecommendationIcon';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { RootState } from '~/state/core/rootState';
import { getStudentSummarySignatures } from '~/state/school/summary/studentSummarySelectors';
import { SchoolActivityDrawer, type SchoolDrawerParams } from './SchoolActivityDrawer';
import { SIGNATURES } from './schoolLists';
import { useSignatureInsights } from './useSignatureInsights';
import './MostUsedAppsAndWebsitesDrawer.css';

/**
 * Also true for an empty list. It must agree with the filter in SignatureUsageList: shares of 0
 * and 30 are not empty and give one row, while 0 and 0 are empty.
 */
const hasNoUsage = (state: RootState) =>
  getStudentSummarySignatures(state).every(({ usagePercentage }) => usagePercentage === 0);

function SignatureUsageList({ profileId }: { readonly profileId: number }) {
  // Filtered below rather than in the selector, which would then give a new array on each run and
  // cause needless renders.
  const signatures = useSelector(getStudentSummarySignatures);
  // Called once here, since a hook can't run inside the callback for each row. What getInsights
  // gives for a signature becomes that row's click handler.
  const getInsights = useSignatureInsights(profileId);
  return (
    <ActivityRows
      items={signatures.filter(({ usagePercentage }) => usagePercentage > 0)}
      gap="16"
      rowHeight={44}
    >
      {(signature) => (
        <ActivityListRow
          key={signature.id}
          icon={<SignaturePicture signature={signature} size={24} />}
          title={signature.name}
          subtitle={signature.categoryName}
          rightSubtitle={
            <span className="par-school-share">
              {formatPercent(signature.usagePercentage)}
              <span className="par-school-share__rating">
                <RecommendationIcon recommendation={signature.recommendation} />
              </span>
            </span>
          }
          onInfoActionClick={getInsights(signature)}
        />
      )}
    </ActivityRows>
  );
}

/**
 * The props are spread first, so the title, list and test set here win over any of the same name.
 */
function Drawer(props: DrawerProps<SchoolDrawerParams>) {
  return (
    <SchoolActivityDrawer
      {...props}
      title={translate('Most used apps & websites')}
      list={SIGNATURES}
      isEmpty={hasNoUsage}
    >
      {(profileId) => <SignatureUsageList profileId={profileId} />}
    </SchoolActivityDrawer>
  );
}

/**
 * Wrapped once at module level; wrapping during a render would make a new component each time and
 * mount the drawer afresh.
 */
export const MostUsedAppsAndWebsitesDrawer = TrackablePage(
  Drawer,
  PageNames.ProfileSchoolActivityAllAppsAndWebsites,
);
