/*
 * Loads the insights of an app through useAppInsights, adds the app's category from the store, and
 * passes both to AppInsightsView. It also reports a view once an app has loaded.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getAppCategories } from '~/state/rules/apps/appCategoriesSlice';
import { fetchAppCategories } from '~/state/rules/apps/appCategoriesThunks';
import { trackAppInsightsDrawerView } from './appInsightsTracking';
import { AppInsightsView, type AppInsightsViewProps } from './AppInsightsView';
import { type AppInsightsParams, useAppInsights } from './useAppInsights';

interface AppInsightsContainerProps
  extends AppInsightsParams, Pick<AppInsightsViewProps, 'onGoBack' | 'showAlwaysBack'> {
  /** Only a drawer of its own closes when there is nothing to show. */
  readonly onDrawerClose?: () => void;
}

export function AppInsightsContainer({
  onGoBack,
  showAlwaysBack,
  ...params
}: AppInsightsContainerProps) {
  const { packageName, platform } = params;
  const dispatch = useAppDispatch();
  const { source, status, appInsight, load } = useAppInsights(params);
  const categories = useSelector(getAppCategories);
  const hasCategories = categories.length > 0;

  // The dependency is whether there are categories, not the list itself. A fetch that brings back
  // an empty list therefore does not start another one.
  useEffect(() => {
    if (!hasCategories) void dispatch(fetchAppCategories());
  }, [dispatch, hasCategories]);

  // Stays undefined until loading succeeds, so loading and failed states are not reported as
  // views.
  const shownPackage = status === 'success' ? appInsight?.packageName : undefined;
  useEffect(() => {
    // The platform is passed along only when the app was asked for by package name.
    if (shownPackage) trackAppInsightsDrawerView(shownPackage, packageName && platform);
  }, [shownPackage, packageName, platform]);

  // The category is undefined while the list is loading or has no match. Retry is offered only for
  // the appInsights source with a known platform.
  return (
    <AppInsightsView
      status={status}
      appInsight={appInsight}
      category={categories.find(({ categoryId }) => categoryId === appInsight?.appCategoryId)}
      isSearchResult={source === 'searchAppInsights'}
      trackingData={{ packageName, platform }}
      onGoBack={onGoBack}
      onRetry={source === 'appInsights' && platform ? load : undefined}
      showAlwaysBack={showAlwaysBack}
    />
  );
}
