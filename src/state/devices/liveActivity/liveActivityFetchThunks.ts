import { toError } from '~/config/values';
import {
  countLiveActivityError,
  countOnboardingBackgroundTaskStatus,
} from '~/observers/telemetry/liveActivityErrors';
import { reportError } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import type { AppThunk } from '~/state/core/rootState';
import { backgroundFetchTick } from './liveActivityFetch';
import { isOnboardingLiveActivityWanted } from './liveActivitySelectors';

const FETCH_INTERVAL_MINUTES = 6 * 60;

export function stopLiveActivityBackgroundFetch(): AppThunk<Promise<void>> {
  return async () => {
    try {
      await getPlugin('BackgroundFetch')?.stop();
    } catch (error) {
      reportError(toError(error));
    }
  };
}

/** Lets the phone wake the app now and then, so that the live activity stays true. */
export function configureLiveActivityBackgroundFetch(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const plugin = getPlugin('BackgroundFetch');
    if (!plugin) return;

    const refresh = (taskId: string) => {
      try {
        dispatch(backgroundFetchTick(taskId));
        if (!isOnboardingLiveActivityWanted(getState())) {
          void dispatch(stopLiveActivityBackgroundFetch());
        }
      } catch (error) {
        reportError(error);
      } finally {
        // An app that leaves tasks open is woken less and less.
        plugin.finish(taskId);
      }
    };

    try {
      await plugin.configure({ minimumFetchInterval: FETCH_INTERVAL_MINUTES }, refresh, (taskId) =>
        plugin.finish(taskId),
      );
    } catch (status) {
      if (status === plugin.statusRestricted) {
        countOnboardingBackgroundTaskStatus({ status: 'restricted' });
      } else if (status === plugin.statusDenied) {
        countOnboardingBackgroundTaskStatus({ status: 'denied' });
      } else {
        countLiveActivityError({ type: 'onboarding_bg_task_config_error' });
      }
    }
  };
}
