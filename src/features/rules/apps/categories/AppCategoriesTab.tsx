/*
 * Lists the app categories, each with its current rule and, where there are any, the apps that
 * deviate from it. The categories come from the store and the rules from the parent, and both are
 * joined into groups that the rows are drawn from. A new status goes from a row's sheet to a
 * thunk, which may ask about the exceptions before it saves. A press on the exceptions opens a
 * drawer that gets only the ids of the profile and the category and reads the rules for itself.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { APPLICATION_ALLOWED } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import {
  type AppCategoryRecord,
  getAppCategories,
  getAppCategoriesStatus,
} from '~/state/rules/apps/appCategoriesSlice';
import { fetchAppCategories } from '~/state/rules/apps/appCategoriesThunks';
import {
  type AppCategoryGroup,
  getCategoryDisplayAction,
  getCategoryGroups,
} from '~/state/rules/apps/appCategoryRules';
import type { AppRulesRecord } from '~/state/rules/apps/appRulesRecord';
import { getAlwaysAllowSupport } from '~/state/rules/apps/appStatusSelectors';
import { AppCategoryRuleActionSheet } from './AppCategoryRuleActionSheet';
import { selectAppCategoryStatus } from './appCategoryThunks';
import { AppExceptionsInfoBlock } from './AppExceptionsInfoBlock';
import './AppCategoriesTab.css';
import '~/features/rules/apps/statusColumn.css';

/**
 * The group's own categoryId is left out because the row takes the id from the category record,
 * which leaves one source for it.
 */
interface CategoryRowProps extends Omit<AppCategoryGroup, 'categoryId'> {
  readonly profileId: string;
  readonly category: AppCategoryRecord;
}

function CategoryRow({ profileId, category, categoryAction, apps }: CategoryRowProps) {
  const dispatch = useAppDispatch();
  const { categoryId, name, icon } = category;
  const openExceptions = () =>
    dispatch(
      openDrawer({ drawer: 'AppExceptionToCategoryRules', params: { profileId, categoryId } }),
    );

  // The status is worked out from the category's action alone; the deviating apps don't change
  // what the row shows for the category. The exceptions block is left out when there are none, so
  // its button can't lead to a drawer that starts empty.
  return (
    <li className="par-app-category" data-testid={`app-rules-category-item-${categoryId}`}>
      <div className="par-app-category__row par-status-column">
        <img className="par-app-category__icon" src={icon} alt="" />
        <span className="par-app-category__name">{name}</span>
        <AppCategoryRuleActionSheet
          category={category}
          status={getCategoryDisplayAction({ categoryAction })}
          onChange={(status) => dispatch(selectAppCategoryStatus(profileId, categoryId, status))}
        />
      </div>
      {apps.length > 0 && (
        <AppExceptionsInfoBlock categoryId={categoryId} apps={apps} onClick={openExceptions} />
      )}
    </li>
  );
}

interface AppCategoriesTabProps {
  readonly profileId: string;
  readonly appRules: AppRulesRecord;
}

/** What holds for whole categories, with the apps that don't follow. */
export function AppCategoriesTab({
  profileId,
  appRules: { applicationList, categoryList },
}: AppCategoriesTabProps) {
  const dispatch = useAppDispatch();
  const categories = useSelector(getAppCategories);
  const isFetching = useSelector(getAppCategoriesStatus) === 'LOADING';
  const { hasValidDevice } = useSelector((state: RootState) =>
    getAlwaysAllowSupport(state, profileId),
  );
  // The memo depends on the two lists inside the rules and not on the whole record, so a change
  // elsewhere in the rules doesn't regroup the apps.
  const groups = useMemo(
    () =>
      getCategoryGroups({
        categories,
        appCategoryList: categoryList,
        applicationList,
        hasValidAndroidDeviceForAlwaysAllowAction: hasValidDevice,
      }),
    [categories, categoryList, applicationList, hasValidDevice],
  );

  // Whatever isn't a running fetch is passed on as an error, even after a load that went well, so
  // hasData has to tell the frame whether there are rows to show. The fetch is dispatched here
  // only on retry.
  return (
    <LoadFrame
      status={toLoadStatus({ isFetching, hasError: !isFetching })}
      hasData={categories.length > 0}
      placeholder={<PlaceholderRows count={6} discSize={40} lines={1} />}
      errorText={translate('The app categories could not be loaded. The rules keep running.')}
      onRetry={() => void dispatch(fetchAppCategories())}
    >
      <ul className="par-app-categories" data-testid="app-rules-categories">
        {categories.map((category, index) => {
          // Groups are matched to categories by position, so getCategoryGroups has to return them
          // in the order of the categories it was given. Sorting or filtering one of the two lists
          // alone would put a rule on the wrong row. A category without a group counts as allowed,
          // with no exceptions.
          const { categoryAction = APPLICATION_ALLOWED, apps = [] } = groups[index] ?? {};
          return (
            <CategoryRow
              key={category.categoryId}
              {...{ profileId, category, categoryAction, apps }}
            />
          );
        })}
      </ul>
    </LoadFrame>
  );
}
