/*
 * Keeps the family's places, each a circle with a centre and a radius in meters, and serves the
 * address search beside them. A new or changed place is checked field by field and then against
 * the other places; an overlap is answered with 409 and the places in the way, and nothing is
 * saved.
 */
import type { PlacePayload } from '~/api/payloads/places';
import { anything, checkedBody, filledText, shape, text, within } from '../../checks';
import type { Family } from '../../family/makeFamily';
import { uidOf } from '../../family/makeChildren';
import { takeId } from '../../family/takeId';
import { json, noContent, type Call } from '../../http';
import { route, type Route } from '../../routes';
import { authorized, notFound } from '../authorized';
import { placeSearchRoutes } from './placeSearch';

/**
 * The uid may be anything because both handlers that save a place set it themselves.
 */
const isPlace = shape<PlacePayload>({
  uid: anything,
  name: filledText,
  latitude: within(-90, 90),
  longitude: within(-180, 180),
  radius: within(1, 100_000),
  address: text,
});

function findPlace(call: Call, { places }: Family): PlacePayload | undefined {
  return places.find(({ uid }) => uid === call.params['placeUid']);
}

const METERS_PER_DEGREE = 111_320;

/**
 * Treats the ground as flat, which is close enough for short distances. A degree of longitude
 * shrinks with the cosine of the latitude: at 52.5 degrees, 0.01 degrees of longitude is about 678
 * meters, against 1113 for latitude.
 */
function getMetersBetween(a: PlacePayload, b: PlacePayload): number {
  const narrowing = Math.cos((a.latitude * Math.PI) / 180);
  return (
    METERS_PER_DEGREE * Math.hypot(a.latitude - b.latitude, (a.longitude - b.longitude) * narrowing)
  );
}

/** Keeps places apart, so that each arrival belongs to one of them. */
function refuseOverlap(place: PlacePayload, others: readonly PlacePayload[]): Response | undefined {
  // Circles that just touch are allowed: with radii 100 and 150, a distance of 250 passes and 249
  // is refused.
  const overlappedPlaces = others.filter(
    (other) => getMetersBetween(other, place) < other.radius + place.radius,
  );
  return overlappedPlaces.length > 0 ? json({ overlappedPlaces }, 409) : undefined;
}

export const placeRoutes: readonly Route[] = [
  ...placeSearchRoutes,
  route(
    'GET v2/accounts/:accountUid/places',
    authorized((_call, { family }) => json(family.places)),
  ),
  route(
    'POST v2/accounts/:accountUid/places',
    authorized((call, { family }) => {
      const body = checkedBody<PlacePayload>(call, isPlace);
      const refusal = refuseOverlap(body, family.places);
      if (refusal) return refusal;
      // An id is taken only after the overlap check, so a refused place uses none up.
      const place = { ...body, uid: uidOf(14, takeId(family)) };
      family.places.push(place);
      return json(place, 201);
    }),
  ),
  route(
    'PUT v2/accounts/:accountUid/places/:placeUid',
    authorized((call, { family }) => {
      const place = findPlace(call, family);
      if (!place) return notFound('The place');
      const body = checkedBody<PlacePayload>(call, isPlace);
      // The place itself must be left out, or its old circle would block nearly every small move.
      const others = family.places.filter((other) => other !== place);
      // The assign runs only when there is no refusal, and the uid put last keeps the one in the
      // path.
      return refuseOverlap(body, others) ?? json(Object.assign(place, body, { uid: place.uid }));
    }),
  ),
  route(
    'DELETE v2/accounts/:accountUid/places/:placeUid',
    authorized((call, { family }) => {
      const place = findPlace(call, family);
      family.places = family.places.filter((other) => other !== place);
      return place ? noContent() : notFound('The place');
    }),
  ),
];
