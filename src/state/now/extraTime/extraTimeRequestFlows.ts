import { catchError, filter, from, map, of, switchMap, takeUntil } from 'rxjs';
import { reportError } from '~/platform/report';
import type { Flow } from '~/state/core/flow';
import { ExtraTimeRequestStatusRecord } from './extraTimeRequestRecord';
import {
  extraTimeStatusError,
  receiveExtraTimeStatus,
  requestExtraTimeStatus,
  resetExtraTimeStatus,
} from './extraTimeRequestSlice';

const extraTimeRequestStatusEpic: Flow = (action$, _state$, { api }) =>
  action$.pipe(
    filter(requestExtraTimeStatus.match),
    switchMap(({ payload: { profileUid } }) =>
      from(api.extraTimeRequestStatus.get({ profileUid })).pipe(
        map((status) => receiveExtraTimeStatus(ExtraTimeRequestStatusRecord.fromPayload(status))),
        catchError((error: unknown) => {
          reportError(error);
          return of(extraTimeStatusError());
        }),
        takeUntil(action$.pipe(filter(resetExtraTimeStatus.match))),
      ),
    ),
  );

export const extraTimeRequestFlows: readonly Flow[] = [extraTimeRequestStatusEpic];
