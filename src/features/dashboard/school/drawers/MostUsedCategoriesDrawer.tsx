/*
 * Shows how a child's school usage spreads over categories, inside the frame that the school
 * drawers share. The frame gets a list source to load from, a check for emptiness and a function
 * that renders the rows. The check and the rows read the same category selector, and the profile
 * id that the frame hands to its content is not needed here.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ListV2 } from '~/kit/lists/ListV2';
import { PageNames } from '~/observers/names/pages';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { RootState } from '~/state/core/rootState';
import { getStudentSummaryCategories } from '~/state/school/summary/studentSummarySelectors';
import { CategoryRow } from './CategoryRow';
import { SchoolActivityDrawer, type SchoolDrawerParams } from './SchoolActivityDrawer';
import { CATEGORIES } from './schoolLists';

/**
 * Also true for an empty array, since every holds when there are no elements. It has to match the
 * filter in the list below: if that left out more than this counts as unused, the drawer would
 * show a bare list instead of the placeholder.
 */
const hasNoUsage = (state: RootState) =>
  getStudentSummaryCategories(state).every(({ usagePercentage }) => usagePercentage === 0);

function CategoryUsageList() {
  const categories = useSelector(getStudentSummaryCategories);
  return (
    <ListV2>
      {categories
        .filter(({ usagePercentage }) => usagePercentage > 0)
        .map(({ categoryName, parentCategoryIcon, usagePercentage }) => (
          <li key={categoryName}>
            <CategoryRow
              name={categoryName}
              iconUrl={parentCategoryIcon}
              usagePercentage={usagePercentage}
            />
          </li>
        ))}
    </ListV2>
  );
}

function Drawer(props: DrawerProps<SchoolDrawerParams>) {
  return (
    <SchoolActivityDrawer
      {...props}
      title={translate('Most used categories')}
      list={CATEGORIES}
      isEmpty={hasNoUsage}
    >
      {() => <CategoryUsageList />}
    </SchoolActivityDrawer>
  );
}

export const MostUsedCategoriesDrawer = TrackablePage(
  Drawer,
  PageNames.ProfileSchoolActivityAllCategories,
);
