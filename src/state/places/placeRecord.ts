import { DEFAULT_PLACE_RADIUS_METERS, NEW_PLACE_UID } from '~/config/codes/devices';
import { createRecord } from '~/state/core/createRecord';

/** A place that matters to the family, such as home or school. */
export interface PlaceRecord {
  readonly uid: string;
  readonly name: string;
  readonly latitude: number;
  readonly longitude: number;
  readonly radius: number;
  readonly address: string;
}

export const PlaceRecord = createRecord<PlaceRecord>({
  defaultFields: {
    uid: NEW_PLACE_UID,
    name: '',
    latitude: 0,
    longitude: 0,
    radius: DEFAULT_PLACE_RADIUS_METERS,
    address: '',
  },
});
