import {
  type DevicePlatform,
  PLATFORM_ANDROID,
  PLATFORM_IOS,
  PLATFORM_MAC,
  PLATFORM_WINDOWS,
} from '~/config/codes/devices';
import {
  type AppsFilter,
  FILTER_APPS_ALLOWED,
  FILTER_APPS_ALWAYS_ALLOWED,
  FILTER_APPS_ANDROID,
  FILTER_APPS_BLOCKED,
  FILTER_APPS_HASLIMIT,
  FILTER_APPS_IOS,
  FILTER_APPS_MAC,
  FILTER_APPS_WINDOWS,
} from '~/config/codes/rules';
import { getCategoryAction, getCategoryDisplayAction } from './appCategoryRules';
import { type AppRuleDisplayAction, getAppRuleDisplayAction } from './appRules';
import type { AppCategoryRuleRecord, AppRuleRecord } from './appRulesRecord';

const PLATFORMS: Readonly<Partial<Record<AppsFilter, DevicePlatform>>> = {
  [FILTER_APPS_ANDROID]: PLATFORM_ANDROID,
  [FILTER_APPS_IOS]: PLATFORM_IOS,
  [FILTER_APPS_WINDOWS]: PLATFORM_WINDOWS,
  [FILTER_APPS_MAC]: PLATFORM_MAC,
};

/** An app stands under the word that its row shows. */
const DISPLAY_ACTIONS: Readonly<Partial<Record<AppsFilter, AppRuleDisplayAction>>> = {
  [FILTER_APPS_ALLOWED]: 'Allowed',
  [FILTER_APPS_ALWAYS_ALLOWED]: 'AlwaysAllow',
  [FILTER_APPS_BLOCKED]: 'Blocked',
  [FILTER_APPS_HASLIMIT]: 'SetLimits',
};

interface AppListQuery<App> {
  readonly filter: AppsFilter;
  readonly list: readonly App[];
  readonly search?: string;
  readonly categoryList?: readonly AppCategoryRuleRecord[] | undefined;
  readonly hasValidAndroidDeviceForAlwaysAllowAction?: boolean;
}

/** The apps that match both a filter and what is typed into the search field. */
export function filterAppList<App extends AppRuleRecord>({
  filter,
  list,
  search = '',
  categoryList,
  hasValidAndroidDeviceForAlwaysAllowAction = false,
}: AppListQuery<App>): readonly App[] {
  const platform = PLATFORMS[filter];
  const displayAction = DISPLAY_ACTIONS[filter];
  const needle = search.toLowerCase();

  const getDisplayAction = (app: App) => {
    const categoryAction = getCategoryAction({
      appCategoryList: categoryList,
      categoryId: app.categoryId,
    });
    return getAppRuleDisplayAction({
      ...app,
      categoryRuleAction: categoryList && getCategoryDisplayAction({ categoryAction }),
      hasValidAndroidDeviceForAlwaysAllowAction,
    });
  };

  if (!platform && !displayAction && !needle) return list;
  return list.filter(
    (app) =>
      (!needle || app.name.toLowerCase().includes(needle)) &&
      (!platform || app.platform === platform) &&
      (!displayAction || getDisplayAction(app) === displayAction),
  );
}
