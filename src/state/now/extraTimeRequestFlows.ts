/*
 * Turns a request for the status of an extra time request into one answer from the service,
 * received or failed. A newer request drops the answer still awaited for an earlier one, whichever
 * child that was about.
 */
import { catchError, filter, from, map, of, switchMap } from 'rxjs';
import { reportError } from '~/platform/report';
import type { Flow } from '~/state/core/flow';
import { ExtraTimeRequestStatusRecord } from './extraTimeRequestRecord';
import {
  extraTimeStatusError,
  receiveExtraTimeStatus,
  requestExtraTimeStatus,
} from './extraTimeRequestSlice';

const extraTimeRequestStatusEpic: Flow = (action$, _state$, { api }) =>
  action$.pipe(
    filter(requestExtraTimeStatus.match),
    switchMap(({ payload: { profileUid } }) =>
      from(api.extraTimeRequestStatus.get({ profileUid })).pipe(
        map((status) => receiveExtraTimeStatus(ExtraTimeRequestStatusRecord.fromPayload(status))),
        catchError((error: unknown) => {
          // Caught within the inner stream, so the outer one goes on and answers later requests.
          reportError(error);
          return of(extraTimeStatusError());
        }),
      ),
    ),
  );

export const extraTimeRequestFlows: readonly Flow[] = [extraTimeRequestStatusEpic];
