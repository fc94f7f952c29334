import { CACHE_TTL_3S } from '~/api/cache';
import { api } from '~/api/client';
import { createInOrder } from '~/api/inOrder';
import type { CalendarRestrictionPayload } from '~/api/payloads/rules';
import { SECONDS_PER_MINUTE } from '~/config/dates/units';
import { getAccountUid } from '~/state/account/accountSelectors';
import { getAccountNowDtstart } from '~/state/account/accountTimeSelectors';
import { fetchTodayScreenTime } from '~/state/activity/summary/summaryThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { lookAgain } from '~/state/core/saving/changeSurely';
import { getChildDay } from '~/state/now/card/childDaySelectors';
import { createLatestRequest } from '~/state/now/latestRequest';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  type ExtraTimeRecord,
  receiveExtraTime,
  requestExtraTime,
  requestExtraTimeError,
  saveExtraTimeFailed,
  saveExtraTimeStarted,
  saveExtraTimeSucceeded,
} from './extraTimeSlice';

/** The service's code of extra time. */
const EXTRA_TIME = 2;

type Given = Pick<CalendarRestrictionPayload, 'uid' | 'duration' | 'rrule'>;

const startRequest = createLatestRequest();
const inOrder = createInOrder();

async function readNewestExtraTime(
  profileUid: string,
): Promise<CalendarRestrictionPayload | undefined> {
  const { items_list } = await api.calendarRestrictions
    .withCache(CACHE_TTL_3S)
    .get({ profileUid, filter: 'newest_today_extra_time' });
  return items_list[0];
}

/** Loads what a child was given on top today. */
export function fetchExtraTime(profileUid: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const isCurrent = startRequest(profileUid);
    const isLatest = () => isCurrent() && !getState().extraTime.isSaving;
    dispatch(requestExtraTime({ profileUid }));
    try {
      const newest = await readNewestExtraTime(profileUid);
      const item = newest ? toExtraTime(newest) : null;
      if (isLatest()) dispatch(receiveExtraTime({ profileUid, item }));
    } catch (error) {
      if (isLatest()) dispatch(requestExtraTimeError({ profileUid }));
      throw error;
    }
  };
}

function toExtraTime({ uid, duration }: Given): ExtraTimeRecord {
  return { uid: uid ?? '', seconds: duration };
}

/** While it is still being read for a child whom the parent has seen before, what was known then. */
function getKnownItem(state: RootState, { id, uid }: ProfileRecord): ExtraTimeRecord | null {
  const { profileUid, item, isFetching } = state.extraTime;
  if (profileUid === uid && (item || !isFetching)) return item;
  const { extraMinutes } = getChildDay(state, id);
  return extraMinutes > 0 ? { uid: '', seconds: extraMinutes * SECONDS_PER_MINUTE } : null;
}

function createBody(state: RootState, profileUid: string, minutes: number) {
  return {
    account_uid: getAccountUid(state),
    profile_uid: profileUid,
    restriction_type: EXTRA_TIME,
    usage_type: 0,
    duration: minutes * SECONDS_PER_MINUTE,
    rrule: `DTSTART:${getAccountNowDtstart(state)}\nFREQ=DAILY;COUNT=1`,
  };
}

/** Only the answer may have been lost: a parent who tries again would give the time twice. */
function lookForTotal(profileUid: string, seconds: number, sentRule?: string) {
  const read = async (): Promise<Given> => {
    api.calendarRestrictions.removeCache();
    return (await readNewestExtraTime(profileUid)) ?? { uid: '', duration: 0, rrule: '' };
  };
  // With what the other parent gave meanwhile it is more: then the moment of the newest tells whose it is.
  return lookAgain(
    read,
    ({ duration, rrule }) => duration === seconds || (duration > seconds && rrule === sentRule),
  );
}

interface ExtraTimeChange {
  readonly minutes: number;
  readonly profileId: string | number;
  /** Takes away all that the child was given today. */
  readonly removing?: boolean;
}

/**
 * Gives a child more minutes today, on top of those given already, and shows them at once. Fails
 * when the service refuses; what held before is back then.
 */
export function saveExtraTime({
  minutes,
  profileId,
  removing = false,
}: ExtraTimeChange): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const profile = getProfileOrEmpty(getState(), profileId);
    const { uid: profileUid } = profile;
    await inOrder(profileUid, async () => {
      startRequest(profileUid);
      const earlier = getKnownItem(getState(), profile);
      const body = createBody(getState(), profileUid, minutes);
      const seconds = body.duration + (earlier?.seconds ?? 0);
      dispatch(saveExtraTimeStarted({ profileUid, item: { uid: earlier?.uid ?? '', seconds } }));
      try {
        // Sent before anything else is asked: the parent may leave the page right now.
        const saving = removing
          ? api.calendarRestrictions.put({ profileUid }, body).catch(lookForTotal(profileUid, 0))
          : api.calendarRestrictions
              .post(body, null, { profileUid })
              .catch(lookForTotal(profileUid, seconds, body.rrule));
        // What remains of the day shows beside it; without that the child still gets the time.
        dispatch(fetchTodayScreenTime(profileUid)).catch(() => undefined);
        const saved = await saving;
        // An answer that doesn't tell what the child has now confirms nothing.
        const isConfirmed = typeof saved?.duration === 'number';
        if (!isConfirmed) throw new Error('The service has confirmed no time');
        dispatch(saveExtraTimeSucceeded({ profileUid, item: toExtraTime(saved) }));
      } catch (cause) {
        dispatch(saveExtraTimeFailed({ profileUid, item: earlier }));
        throw new Error('Transaction failed. Reverted to previous Extra Time.', { cause });
      } finally {
        startRequest(profileUid);
        api.calendarRestrictions.removeCache();
      }
    });
  };
}
