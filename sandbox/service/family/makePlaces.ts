/*
 * Builds fresh records of the family's home, school and sports ground from the shared spots, with
 * fixed numbers for their uids and radii that grow from 100 to 200.
 */
import type { PlacePayload } from '~/api/payloads/places';
import { HOME, SCHOOL, SPORTS, type Spot } from './households';
import { uidOf } from './makeChildren';

function makePlace(name: string, spot: Spot, radius: number, index: number): PlacePayload {
  return {
    uid: uidOf(14, index),
    name,
    latitude: spot.latitude,
    longitude: spot.longitude,
    radius,
    address: `${spot.street}, Berlin`,
  };
}

export function makePlaces(): PlacePayload[] {
  return [
    makePlace('Home', HOME, 100, 1),
    makePlace('School', SCHOOL, 150, 2),
    makePlace('Sports ground', SPORTS, 200, 3),
  ];
}
