import {
  trackLiveActivityDiscarded,
  trackLiveActivityTapped,
} from '~/observers/helpers/liveActivity';
import { getPlugin } from '~/platform/shell';
import type { AppStore } from '~/state/core/createAppStore';
import type { RootState } from '~/state/core/rootState';
import { deepLinkReceived } from '~/state/navigation/deepLink';
import { getProfiles } from '~/state/profiles/profileSelectors';

declare global {
  /** Called by the phone with each link that it hands to the app. */
  var handleOpenURL: ((link: string) => void) | undefined;
}

const LIVE_ACTIVITY_LINK = '://live-activity/';
const NO_PROFILE = -1;

/** The live activity is about the child that was set up last. */
function getLiveActivityProfileId(state: RootState): number {
  return Number(getProfiles(state).at(-1)?.id ?? NO_PROFILE);
}

export function installLinkHandler({
  dispatch,
  getState,
}: Pick<AppStore, 'dispatch' | 'getState'>): void {
  globalThis.handleOpenURL = (link) => {
    if (link.includes(LIVE_ACTIVITY_LINK)) {
      trackLiveActivityTapped(getLiveActivityProfileId(getState()));
    } else {
      dispatch(deepLinkReceived(link));
    }
  };
  getPlugin('BrevantaPlugin')?.enableUniversalLinks();
  getPlugin('BrevantaLiveActivityOnboarding')?.addEventListener?.(({ type }) => {
    if (type === 'discard') trackLiveActivityDiscarded(getLiveActivityProfileId(getState()));
  });
}
