import { api } from '~/api/client';
import { splitMinutes } from '~/config/dates/days';
import { translate } from '~/config/translate';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { format, trackButtonClick, trackEvent } from '~/observers/track';
import { whileOpen } from '~/platform/whileOpen';
import { getAccountNowDtstart } from '~/state/account/accountTimeSelectors';
import type { AppThunk } from '~/state/core/rootState';
import {
  showToast,
  TOAST_ICON_INFO,
  TOAST_ICON_TICK,
  TOAST_ICON_WARNING,
} from '~/state/navigation/toasts/toastSlice';
import { getChildDay } from '~/state/now/card/childDaySelectors';
import { getTodayTimeQuota } from '~/state/now/card/nowCardContextSelectors';
import { getChangeNewsTitle } from '~/state/now/changeNewsSelectors';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { refreshProfileStatuses } from '~/state/profiles/profileStatusSlice';
import { EXTRA_TIME_ORIGIN, type ExtraTimeOrigin, isKidRequestOrigin } from './extraTimeOrigins';
import { ALREADY_RESOLVED, ExtraTimeRequestStatusRecord } from './extraTimeRequestRecord';
import { fetchExtraTime, saveExtraTime } from './extraTimeThunks';

type ProfileId = string | number;

interface Grant {
  readonly minutes: number;
  readonly profileId: ProfileId;
  readonly origin: ExtraTimeOrigin;
}

function trackSetExtraTime({ minutes, profileId, origin }: Grant): AppThunk {
  return (_dispatch, getState) => {
    const state = getState();
    const totalQuota = getTodayTimeQuota(state, profileId);
    const { spentMinutes, extraMinutes } = getChildDay(state, profileId);
    const remaining = totalQuota + extraMinutes - spentMinutes;
    trackEvent(EventNames.SetExtraTime, {
      profileId: Number(profileId),
      totalQuota,
      remainingQuota: Math.max(0, remaining),
      extraTime: minutes,
      date: getAccountNowDtstart(state),
      quickAction: origin === EXTRA_TIME_ORIGIN.NowCard,
      origin,
    });
  };
}

export function getExtraTimeToastText(profileName: string, total: number): string {
  const { hours, minutes } = splitMinutes(total);
  if (hours > 0 && minutes > 0) {
    return translate("You've given {{profileName}} {{hours}}h {{minutes}}m extra screen time", {
      profileName,
      hours,
      minutes,
    });
  }
  if (hours === 1) {
    return translate("You've given {{profileName}} 1 hour extra screen time", { profileName });
  }
  if (hours > 0) {
    return translate("You've given {{profileName}} {{hours}} hours extra screen time", {
      profileName,
      hours,
    });
  }
  return minutes === 1
    ? translate("You've given {{profileName}} 1 minute extra screen time", { profileName })
    : translate("You've given {{profileName}} {{minutes}} minutes extra screen time", {
        profileName,
        minutes,
      });
}

/** Whether a refused change reached the service after all, or another parent's did. */
function readTruth(profileId: ProfileId): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    dispatch(refreshProfileStatuses());
    await dispatch(fetchExtraTime(uid)).catch(() => undefined);
  };
}

/** How a child's request stands by now: its modal may have been open for a long while. */
async function readRequest(profileUid: string) {
  const asking = api.extraTimeRequestStatus.get({ profileUid });
  const answer = await whileOpen(asking).catch(() => undefined);
  return answer && ExtraTimeRequestStatusRecord.fromPayload(answer);
}

/** Why it can't be granted any more. */
async function findObstacle(profileUid: string): Promise<string | undefined> {
  const request = await readRequest(profileUid);
  // A parent who leaves right now, which breaks the question off, has still said yes.
  if (!request || request.canResolve) return undefined;
  return request.reason === ALREADY_RESOLVED
    ? translate('This request has already been answered.')
    : translate('The internet is paused or a routine is in progress.');
}

/** Gives a child extra time and tells the parent how it went. */
export function grantExtraTime(grant: Grant): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { minutes, profileId, origin } = grant;
    try {
      const { uid } = getProfileOrEmpty(getState(), profileId);
      const obstacle = isKidRequestOrigin(origin) && (await findObstacle(uid));
      if (obstacle) {
        dispatch(showToast(obstacle, TOAST_ICON_INFO, translate('Extra time unavailable')));
        api.calendarRestrictions.removeCache();
        return await dispatch(readTruth(profileId));
      }
      await dispatch(saveExtraTime({ minutes, profileId }));
    } catch {
      const text = translate('Oops! Extra time was not applied. Try again.');
      const whose = getChangeNewsTitle(getState(), profileId);
      dispatch(showToast(text, TOAST_ICON_WARNING, whose));
      await dispatch(readTruth(profileId));
      return;
    }
    dispatch(trackSetExtraTime(grant));
    const { name } = getProfileOrEmpty(getState(), profileId);
    const title = translate('Extra time approved');
    dispatch(showToast(getExtraTimeToastText(name, minutes), TOAST_ICON_TICK, title));
  };
}

/** Takes today's extra time away. Gives whether that worked; the parent knows then. */
export function removeExtraTime(profileId: ProfileId): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    try {
      await dispatch(saveExtraTime({ minutes: 0, profileId, removing: true }));
    } catch {
      const texts = [translate('Something went wrong.'), translate('Please try again.')];
      const whose = getChangeNewsTitle(getState(), profileId);
      dispatch(showToast(texts, TOAST_ICON_WARNING, whose));
      await dispatch(readTruth(profileId));
      return false;
    }
    dispatch(trackSetExtraTime({ minutes: 0, profileId, origin: EXTRA_TIME_ORIGIN.NowCard }));
    dispatch(showToast(translate('Extra time removed'), TOAST_ICON_TICK));
    return true;
  };
}

/** The child isn't told; the request just stays without an answer, unless the other parent gave one. */
export function denyExtraTime({
  profileId,
  origin,
}: Omit<Grant, 'minutes'>): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const page = getTrackingPageName(getState());
    trackButtonClick(page, ButtonNames.DenyKidRequest, format({ options: { origin } }));
    const { uid, name: childName } = getProfileOrEmpty(getState(), profileId);
    if ((await readRequest(uid))?.reason === ALREADY_RESOLVED) {
      dispatch(showToast(translate('This request has already been answered.'), TOAST_ICON_INFO));
      api.calendarRestrictions.removeCache();
      return dispatch(readTruth(profileId));
    }
    const text = translate("{{childName}}'s screen time limit won't change", { childName });
    dispatch(showToast(text, TOAST_ICON_INFO, translate('Request denied')));
  };
}
