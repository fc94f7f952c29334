import { weakMapMemoize } from 'reselect';
import type { ApplicationAction } from '~/config/codes/rules';
import type { RootState } from '~/state/core/rootState';
import { getProfileAndroidDevices } from '~/state/devices/deviceSelectors';
import { getCategoryAction, getCategoryDisplayAction } from './appCategoryRules';
import {
  type AppRuleDisplayAction,
  getAlwaysAllowDeviceSupport,
  getAppRuleDisplayAction,
} from './appRules';
import { getAppCategoryList } from './appRuleSelectors';
import type { AppRuleRecord } from './appRulesRecord';

type ProfileId = string | number;
type Devices = ReturnType<typeof getProfileAndroidDevices>;

const readSupport = weakMapMemoize((androidDevices: Devices) =>
  getAlwaysAllowDeviceSupport({ androidDevices }),
);

/** Which of a child's Android devices can always allow an app. */
export function getAlwaysAllowSupport(state: RootState, profileId: ProfileId) {
  return readSupport(getProfileAndroidDevices(state, profileId));
}

export function getAppCategoryAction(
  state: RootState,
  profileId: ProfileId,
  categoryId: string,
): ApplicationAction {
  return getCategoryAction({ appCategoryList: getAppCategoryList(state, profileId), categoryId });
}

/** The word for what holds for an app of a child. */
export function getAppStatus(
  state: RootState,
  profileId: ProfileId,
  app: AppRuleRecord,
): AppRuleDisplayAction {
  const categoryAction = getAppCategoryAction(state, profileId, app.categoryId);
  const { hasValidDevice } = getAlwaysAllowSupport(state, profileId);
  return getAppRuleDisplayAction({
    ...app,
    categoryRuleAction: getCategoryDisplayAction({ categoryAction }),
    hasValidAndroidDeviceForAlwaysAllowAction: hasValidDevice,
  });
}
