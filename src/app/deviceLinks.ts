/*
 * Receives links from the phone and sends them one of two ways. A link of the live activity is
 * only tracked as a tap; any other goes to the store as a deep link. Discarding the live activity
 * comes in as a plugin event and is tracked along the same path as a tap.
 */
import { reportError } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import type { AppStore } from '~/state/core/growingStore';
import type { AppThunk } from '~/state/core/rootState';
import { deepLinkReceived } from '~/state/navigation/deepLinks/deepLink';

declare global {
  /** Called by the phone with each link that it hands to the app. */
  var handleOpenURL: ((link: string) => void) | undefined;
}

const LIVE_ACTIVITY_LINK = /^[^:/]+:\/\/live-activity\//;

/** Only new families on iPhones have one: what it takes loads with the first event. */
function trackLiveActivity(action: 'tap' | 'discard'): AppThunk<Promise<void>> {
  return async (_dispatch, getState) => {
    const [{ trackLiveActivityDiscarded, trackLiveActivityTapped }, { getLiveActivityProfileId }] =
      await Promise.all([
        import('~/observers/helpers/liveActivity'),
        import('~/state/devices/liveActivity/liveActivitySelectors'),
      ]);
    const track = action === 'tap' ? trackLiveActivityTapped : trackLiveActivityDiscarded;
    track(getLiveActivityProfileId(getState()));
  };
}

export function installLinkHandler({ dispatch }: Pick<AppStore, 'dispatch'>): void {
  // Set before universal links are enabled below, so that a link handed over at once finds its
  // handler.
  globalThis.handleOpenURL = (link) => {
    if (LIVE_ACTIVITY_LINK.test(link)) {
      dispatch(trackLiveActivity('tap')).catch(reportError);
    } else {
      dispatch(deepLinkReceived(link));
    }
  };
  getPlugin('BrevantaPlugin')?.enableUniversalLinks();
  // Either the plugin or its addEventListener may be absent; then discards go untracked and
  // nothing fails.
  getPlugin('BrevantaLiveActivityOnboarding')?.addEventListener?.(({ type }) => {
    if (type === 'discard') dispatch(trackLiveActivity('discard')).catch(reportError);
  });
}
