/*
 * Loads the info of the schools that the profiles name, in parallel, and passes each answer on as
 * a record keyed by school uid. A failed request ends in the error action instead of a rejection,
 * so one school's failure doesn't keep the others from arriving.
 */
import { CACHE_TTL_1H } from '~/api/cache';
import { api } from '~/api/client';
import type { AppThunk } from '~/state/core/rootState';
import { getProfiles } from '~/state/profiles/profileSelectors';
import { SchoolInfoRecord } from './schoolInfoRecord';
import { receiveSchoolInfo, requestSchoolInfo, schoolInfoError } from './schoolInfoSlice';

function fetchOneSchool(schoolUid: string): AppThunk<Promise<void>> {
  return async (dispatch) => {
    dispatch(requestSchoolInfo());
    try {
      const school = await api.schoolInfo.withCache(CACHE_TTL_1H).get({ schoolUid });
      const schoolInfo = { [schoolUid]: SchoolInfoRecord.fromPayload(school) };
      dispatch(receiveSchoolInfo({ records: { schoolInfo } }));
    } catch {
      dispatch(schoolInfoError());
    }
  };
}

/** The names and logos of the children's schools. Screens do without one that can't be had. */
export function fetchSchoolInfo(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // An empty array adds nothing to flatMap, so profiles without a school drop out, and the Set
    // merges siblings: 'a', null, 'a' gives one request.
    const uids = new Set(getProfiles(getState()).flatMap(({ schoolUid }) => schoolUid || []));
    await Promise.all([...uids].map((uid) => dispatch(fetchOneSchool(uid))));
  };
}
