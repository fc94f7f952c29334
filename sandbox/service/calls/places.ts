/*
 * Lists, adds, changes and removes the places of the family that authorized hands to each route.
 * The changes are made on the family object itself, so later requests see them.
 */
import type { PlacePayload } from '~/api/payloads/places';
import type { Family } from '../family/makeFamily';
import { uidOf } from '../family/makeChildren';
import { bodyOf, json, noContent, type Call } from '../http';
import { route, type Route } from '../routes';
import { authorized, notFound } from './authorized';

function findPlace(call: Call, { places }: Family): PlacePayload | undefined {
  return places.find(({ uid }) => uid === call.params['placeUid']);
}

export const placeRoutes: readonly Route[] = [
  route(
    'GET v2/accounts/:accountUid/places',
    authorized((_call, { family }) => json(family.places)),
  ),
  route(
    'POST v2/accounts/:accountUid/places',
    authorized((call, { family }) => {
      const body = bodyOf<PlacePayload>(call);
      // An empty name is refused like a missing one, before the counter moves.
      if (!body.name) return json({ name: ['required'] }, 400);
      family.nextId += 1;
      // The uid comes after the body's fields, so one sent along by the caller is overwritten.
      const place = { ...body, uid: uidOf(14, family.nextId) };
      family.places.push(place);
      return json(place, 201);
    }),
  ),
  route(
    'PUT v2/accounts/:accountUid/places/:placeUid',
    authorized((call, { family }) => {
      const place = findPlace(call, family);
      if (!place) return notFound('The place');
      // Changes the stored place itself; fields missing from the body keep their value. The
      // arguments are evaluated before anything is copied, so place.uid is still the old one, and
      // coming last it wins over the body's.
      return json(Object.assign(place, bodyOf<PlacePayload>(call), { uid: place.uid }));
    }),
  ),
  route(
    'DELETE v2/accounts/:accountUid/places/:placeUid',
    authorized((call, { family }) => {
      const place = findPlace(call, family);
      // If no place was found, nothing equals undefined and the list keeps its content.
      family.places = family.places.filter((other) => other !== place);
      return place ? noContent() : notFound('The place');
    }),
  ),
];
