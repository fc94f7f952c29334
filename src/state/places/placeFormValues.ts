import { translate } from '~/config/translate';
import type { LocationRecord } from '~/state/places/location/locationRecord';
import { metresToFeet, radiusToMetres } from './distance';
import type { PlaceFormValues } from './placeFormSelectors';
import { PlaceRecord } from './placeRecord';

const FEET = { min: 350, max: 650 };
const METRES = { min: 100, max: 200 };

/** The distances that a place can have, in the unit shown. */
export function getPlaceRadiusRange(isUsingFeet: boolean) {
  return isUsingFeet
    ? { ...FEET, unit: translate('f /feet/') }
    : { ...METRES, unit: translate('m /metres/') };
}

/** An empty place, or one where a child has been. */
export function newPlaceFormValues(
  isUsingFeet: boolean,
  location: LocationRecord | undefined,
): PlaceFormValues {
  const { min: radius } = getPlaceRadiusRange(isUsingFeet);
  return location
    ? PlaceRecord.fromLocationAndRadius({ location, radius })
    : PlaceRecord.create({ radius });
}

export function toEditPlaceFormValues(place: PlaceRecord, isUsingFeet: boolean): PlaceFormValues {
  const radius = isUsingFeet
    ? Math.min(Math.max(Math.round(metresToFeet(place.radius)), FEET.min), FEET.max)
    : Math.round(place.radius);
  return { ...place, radius };
}

/** A distance that the parent left alone is kept as it is saved, not as it was rounded to show it. */
export function fromEditPlaceFormValues(
  values: PlaceFormValues,
  place: PlaceRecord,
  isUsingFeet: boolean,
): PlaceRecord {
  const isSameRadius = values.radius === toEditPlaceFormValues(place, isUsingFeet).radius;
  const radius = isSameRadius ? place.radius : radiusToMetres(isUsingFeet, values.radius);
  return { ...values, radius };
}
