import type { PlacePayload } from '~/api/payloads/places';
import { DEFAULT_PLACE_RADIUS_METERS, NEW_PLACE_UID } from '~/config/codes/devices';
import { createRecord } from '~/state/core/records/createRecord';
import type { LocationRecord } from '~/state/places/location/locationRecord';

/** A place that matters to the family, such as home or school. */
export interface PlaceRecord {
  readonly uid: string;
  readonly name: string;
  readonly latitude: number;
  readonly longitude: number;
  readonly radius: number;
  readonly address: string;
}

const place = createRecord<PlaceRecord, PlacePayload>({
  defaultFields: {
    uid: NEW_PLACE_UID,
    name: '',
    latitude: 0,
    longitude: 0,
    radius: DEFAULT_PLACE_RADIUS_METERS,
    address: '',
  },
});

/** A new place around a position. */
function fromLocationAndRadius({
  location,
  radius,
}: {
  location: LocationRecord;
  radius: number;
}): PlaceRecord {
  return place.create({
    latitude: location.latitude ?? 0,
    longitude: location.longitude ?? 0,
    radius,
    address: location.addressLines[0] ?? '',
  });
}

export const PlaceRecord = { ...place, fromLocationAndRadius };

/** What a parent changed of a place, as analytics wants to hear it. */
export function getPlaceChangeFlags(before: PlaceRecord, after: PlaceRecord) {
  return {
    address_updated: before.address !== after.address,
    name_updated: before.name !== after.name,
    radius_updated: before.radius !== after.radius,
  };
}
