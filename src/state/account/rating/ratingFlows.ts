import { filter, mergeMap } from 'rxjs';
import type { Flow } from '~/state/core/flow';
import { receivePushNotification } from '~/state/devices/push/pushSlice';

/** The service asks by a push message, whether the parent opens it or has the app open. */
export const askAppRatingOnPushEpic: Flow = (action$) =>
  action$.pipe(
    filter(receivePushNotification.match),
    filter(({ payload }) => payload.additionalData?.pn_type === 'ask_app_rating'),
    mergeMap(async () => (await import('./ratingRequestThunks')).openNativeAppRating()),
  );
