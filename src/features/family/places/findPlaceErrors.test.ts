/*
 * Checks the errors for a place's address and name against a list that holds a single saved place.
 */
import { expect, it } from 'vitest';
import { PlaceRecord } from '~/state/places/placeRecord';
import { findPlaceErrors } from './findPlaceErrors';

const HOME = PlaceRecord.create({ uid: 'home', name: 'Home', address: 'Long Lane 3' });
/**
 * The shared end of both messages for doubles.
 */
const TAKEN = 'already exists in your places';

it.each([
  ['its own name and address', HOME, undefined, undefined],
  ['those of another place', { ...HOME, uid: '' }, `This address ${TAKEN}`, `This name ${TAKEN}`],
  ['another spelling', { ...HOME, uid: '', name: 'home', address: 'Lane' }, undefined, undefined],
  [
    'nothing',
    { ...HOME, name: '  ', address: '' },
    'Please enter an address',
    'Please enter a name',
  ],
])('a place with %s', (_case, values, address, name) => {
  // An empty uid differs from 'home', so those cases are compared with the saved place as if they
  // were new.
  expect(findPlaceErrors(values, [HOME])).toEqual({ address, name });
});
