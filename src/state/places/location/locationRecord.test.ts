import { expect, it, vi } from 'vitest';
import { installReporter } from '~/platform/report';
import {
  formatLocationAddress,
  fromEventResponse,
  fromProfileResponse,
  getAddressState,
  hasValidCoordinates,
  needsMapImage,
} from './locationRecord';

it.each([
  ['{"addressLines":["Calle 1","Piso 2"],"locality":"Lugo"}', 'Calle 1, Lugo', 'available'],
  ['{"addressLines":"Calle 1"}', 'Calle 1', 'available'],
  ['{"addressLines":5}', 'Address is unavailable', 'pending'],
  ['null', 'Address is unavailable', 'pending'],
  [undefined, 'Address is unavailable', 'pending'],
])('reads the address %s', (locationAddress, text, state) => {
  const location = fromEventResponse({ latitude: 41, longitude: 2, locationAddress });
  expect(formatLocationAddress(location)).toBe(text);
  expect(getAddressState(location)).toBe(state);
});

it('reports an unreadable address without telling it', () => {
  const reportError = vi.fn();
  installReporter({ reportError, addBreadcrumb: vi.fn() });
  const location = fromEventResponse({ locationAddress: 'Calle Mayor 1' });
  expect(location.addressLines).toEqual([]);
  expect(reportError).toHaveBeenCalledOnce();
  expect(JSON.stringify(reportError.mock.calls)).not.toContain('Mayor');
});

it('tells coordinates from none', () => {
  expect(fromEventResponse({ latitude: 0, locationLatitude: 41.4 }).latitude).toBe(41.4);
  const equator = { latitude: 0, longitude: 0 };
  const at = (location: object) => fromProfileResponse({ status: { location } });
  expect([equator, { ...equator, latitude: -1 }, {}].map(at).map(hasValidCoordinates)).toEqual([
    true,
    false,
    false,
  ]);
  expect([needsMapImage(at(equator)), needsMapImage(fromProfileResponse({}))]).toEqual([
    true,
    false,
  ]);
});
