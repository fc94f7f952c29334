import { answers, type EndpointFactory, takes } from '~/api/endpoint';
import type { ItemsPayload } from '~/api/payloads/lists';
import type { PlacePayload } from '~/api/payloads/places';
import type { RoutinePayload, RoutineSchedulePayload } from '~/api/payloads/routines';

const PLACES = 'v2/accounts/{accountUid}/places';
const ROUTINES = 'v2/accounts/{accountUid}/profiles/{profileUid}/routines';
const SCHEDULES = `${ROUTINES}/{routineUid}/schedules` as const;

/** Where and when: the family's places, the children's routines and their schedules. */
export function createRoutineEndpoints(endpoint: EndpointFactory) {
  return {
    places: endpoint('places', PLACES, {
      get: answers<PlacePayload[]>(),
      post: takes<object, PlacePayload>(),
    }),
    place: endpoint('place', `${PLACES}/{placeUid}`, {
      delete: answers<null>(),
      put: takes<object, PlacePayload>(),
    }),
    routines: endpoint('routines', ROUTINES, {
      get: answers<ItemsPayload<RoutinePayload>>(),
      post: takes<object, RoutinePayload>(),
    }),
    routinesDetails: endpoint('routinesDetails', `${ROUTINES}/{routineUid}`, {
      get: answers<RoutinePayload>(),
      patch: takes<object, RoutinePayload>(),
      delete: answers<null>(),
    }),
    routinesSchedules: endpoint('routinesSchedules', SCHEDULES, {
      get: answers<ItemsPayload<RoutineSchedulePayload>>(),
      post: takes<object, RoutineSchedulePayload>(),
    }),
    routinesSchedulesDetails: endpoint('routinesSchedulesDetails', `${SCHEDULES}/{scheduleUid}`, {
      patch: takes<object, RoutineSchedulePayload>(),
      delete: answers<null>(),
    }),
  };
}
