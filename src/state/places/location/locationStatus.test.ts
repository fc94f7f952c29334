/*
 * Checks how one child's location and tracking rule become a status, how the children's locations
 * add up to a family state, and which children get a map marker. Each case builds its own store,
 * fills it with a single RECEIVE_PROFILES action and calls the selectors on the resulting state,
 * so no case depends on another.
 */
import { expect, it } from 'vitest';
import { PLATFORM_ANDROID, PLATFORM_WINDOWS } from '~/config/codes/devices';
import { createAppStore } from '~/state/core/createAppStore';
import { DeviceRecord } from '~/state/devices/deviceRecord';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { LocationRulesRecord, ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { LOCATION_EVENT_TYPE, LocationRecord } from './locationRecord';
import { getFamilyLocationState, getProfileMarkers } from './locationStatusSelectors';
import { getProfileLocationStatus } from './profileLocationSelectors';

const { LOCATION_SERVICES_DISABLED, PERMISSIONS_REVOKED } = LOCATION_EVENT_TYPE;

/**
 * Each location becomes a child whose id is its index, and all of them share device 30. Rules are
 * stored for child 0 alone, and only if isTracked is given: leaving it out means that no rules are
 * known, which is not the same as false.
 */
function makeState(
  locations: readonly Partial<LocationRecord>[],
  isTracked?: boolean,
  platform: DeviceRecord['platform'] = PLATFORM_ANDROID,
) {
  const { dispatch, getState } = createAppStore();
  const profiles = locations.map((location, id) =>
    ProfileRecord.create({ id, deviceIds: [30], location: LocationRecord.create(location) }),
  );
  const rules = ProfileRulesRecord.create({
    location: LocationRulesRecord.create({ enabled: isTracked ?? false }),
  });
  const records = {
    profiles: Object.fromEntries(profiles.map((profile) => [profile.id, profile])),
    devices: { 30: DeviceRecord.create({ id: 30, platform }) },
    profileRules: isTracked === undefined ? {} : { 0: rules },
  };
  dispatch({
    type: 'RECEIVE_PROFILES',
    payload: { result: profiles.map(({ id }) => id), records },
  });
  return getState();
}

const addressLines = ['Main Street 1'];

// The rows pin the order of the checks: missing rules win over a known address, tracking that is
// off wins over revoked permissions, and these win over an address.
it.each([
  ['UNKNOWN_STATUS', { addressLines }, undefined],
  ['LOCATION_TRACKING_OFF', { type: PERMISSIONS_REVOKED }, false],
  ['LOCATION_SERVICES_DISABLED', { type: LOCATION_SERVICES_DISABLED }, true],
  ['PERMISSIONS_REVOKED', { type: PERMISSIONS_REVOKED, addressLines }, true],
  ['LAST_LOCATION_ADDRESS_VALID', { addressLines }, true],
  ['LAST_LOCATION_ADDRESS_UNAVAILABLE', {}, true],
])('%s for %o with tracking %s', (status, location, isTracked) => {
  // The id goes in as a string although the record holds the number 0, so the lookup has to take
  // both.
  expect(getProfileLocationStatus(makeState([location], isTracked), '0')).toBe(status);
});

it('a child who was removed while the rules are still there has no location', () => {
  expect(getProfileLocationStatus(makeState([]), 0)).toBe('UNKNOWN_STATUS');
});

it.each([
  ['enabled', []],
  ['enabled', [{}, {}]],
  ['partial', [{ type: PERMISSIONS_REVOKED }, {}]],
  ['disabled', [{ type: PERMISSIONS_REVOKED }, { type: LOCATION_SERVICES_DISABLED }]],
])('the family’s location is %s for %o', (state, locations) => {
  expect(getFamilyLocationState(makeState(locations))).toBe(state);
});

// Only child 0 is left of the three, as neither -1, -1 nor a pair of nulls counts as a position.
// On a Windows device not even child 0 is shown.
it('the map shows the children with a phone and a position', () => {
  const locations = [
    { latitude: 52.5, longitude: 13.4 },
    { latitude: -1, longitude: -1 },
    { latitude: null, longitude: null },
  ];
  const markedIds = (state: ReturnType<typeof makeState>) =>
    getProfileMarkers(state).map(({ id }) => id);
  expect(markedIds(makeState(locations))).toEqual([0]);
  expect(markedIds(makeState(locations, true, PLATFORM_WINDOWS))).toEqual([]);
});
