/*
 * Picks the place to edit an app's limit: a drawer on mobile, otherwise a modal with its own
 * address over the profile's rules.
 */
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';

interface AppLimitTarget {
  readonly profileId: string | number;
  readonly appKey: string;
  readonly isMobile: boolean;
}

/** Opens where the daily limits of one app are set. */
export function openAppTimeLimitEditor({ profileId, appKey, isMobile }: AppLimitTarget): AppThunk {
  return (dispatch) => {
    if (isMobile) {
      dispatch(openDrawer({ drawer: 'EditAppTimeLimit', params: { profileId, appKey } }));
      return;
    }
    const page = `/profiles/${profileId}/rules/appRules`;
    // Encoding keeps the key one segment of the path: "a/b" becomes "a%2Fb".
    dispatch(goTo(`${page}/modal/appDailyTimeLimit/${encodeURIComponent(appKey)}`));
  };
}
