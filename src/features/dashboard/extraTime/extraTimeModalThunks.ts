import { ButtonNames } from '~/observers/names/buttons';
import { format, trackButtonClick } from '~/observers/track';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { closeWithRedirect } from '~/state/navigation/historyThunks';
import { goTo } from '~/state/navigation/navigate';
import { openNotificationsCenter } from '~/state/navigation/openers/alerts';
import { getPathnameWithoutModal, getQueryParam } from '~/state/navigation/routingSelectors';
import {
  EXTRA_TIME_ORIGIN,
  type ExtraTimeOrigin,
  isKidRequestOrigin,
} from '~/state/now/extraTime/extraTimeOrigins';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';

/** Where the address of the modal says that the parent came from. */
export function getExtraTimeOrigin(state: RootState): ExtraTimeOrigin {
  const named = getQueryParam(state, 'origin');
  const known = Object.values(EXTRA_TIME_ORIGIN).find((origin) => origin === named);
  return known ?? EXTRA_TIME_ORIGIN.NowCard;
}

/** A request leads to the child's page, and to the other notifications if it was one of them. */
export function closeExtraTimeModal(origin: ExtraTimeOrigin): AppThunk {
  return (dispatch, getState) => {
    const page = getPathnameWithoutModal(getState());
    if (origin === EXTRA_TIME_ORIGIN.NotificationCenter) {
      // The way back takes a moment, and would close the list again.
      dispatch(goTo(page, true));
      dispatch(openNotificationsCenter());
    } else {
      dispatch(closeWithRedirect(isKidRequestOrigin(origin) ? page : undefined));
    }
  };
}

export function dismissExtraTimeModal(origin: ExtraTimeOrigin): AppThunk {
  return (dispatch, getState) => {
    const { reason } = getState().extraTimeRequest.status;
    const page = getTrackingPageName(getState());
    trackButtonClick(
      page,
      ButtonNames.DismissExtraTimeModal,
      format({ options: { origin, reason } }),
    );
    dispatch(closeExtraTimeModal(origin));
  };
}
