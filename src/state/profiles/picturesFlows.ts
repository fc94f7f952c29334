/*
 * Answers each request for the pictures with one API call, cached for an hour unless the request
 * asks to purge it. A newer request replaces one still under way, and errors are caught inside the
 * inner stream, so a failed load doesn't end the flow for later requests.
 */
import { catchError, filter, from, map, of, switchMap } from 'rxjs';
import { CACHE_TTL_1H } from '~/api/cache';
import type { Flow } from '~/state/core/flow';
import { ProfilePicturesRecord } from './pictureRecord';
import {
  profilePicturesError,
  receiveProfilePictures,
  requestProfilePictures,
} from './picturesSlice';

/** The pictures that a parent can choose from for a child. */
const profilePicturesEpic: Flow = (action$, _state$, { api }) =>
  action$.pipe(
    filter(requestProfilePictures.match),
    switchMap(({ payload: { purgeCache } }) =>
      from(
        api.profilePictures.withCache(CACHE_TTL_1H, { removeWhen: () => purgeCache }).get(),
      ).pipe(
        map((pictures) => {
          // If this conversion throws, the error also ends in `profilePicturesError`, because
          // `catchError` comes after it.
          const profilePictures = ProfilePicturesRecord.fromPayload(pictures);
          return receiveProfilePictures({ records: { profilePictures } });
        }),
        catchError(() => of(profilePicturesError())),
      ),
    ),
  );

export const picturesFlows: readonly Flow[] = [profilePicturesEpic];
