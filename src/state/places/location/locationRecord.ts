import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import { createRecord } from '~/state/core/records/createRecord';

export const MAP_IMAGE_STATE = { EMPTY: 0, LOADED: 1, ERROR: 2 } as const;
type MapImageState = (typeof MAP_IMAGE_STATE)[keyof typeof MAP_IMAGE_STATE];

export const LOCATION_EVENT_TYPE = {
  ENTER_PLACE: 10,
  LEAVE_PLACE: 11,
  PERMISSIONS_REVOKED: 12,
  LOCATION_SERVICES_DISABLED: 13,
} as const;

export const LOCATION_UNAVAILABLE_TYPES: readonly number[] = [
  LOCATION_EVENT_TYPE.PERMISSIONS_REVOKED,
  LOCATION_EVENT_TYPE.LOCATION_SERVICES_DISABLED,
];

export const ADDRESS_STATE = {
  none: 'none',
  /** There is a position, and its address is still being looked up. */
  pending: 'pending',
  available: 'available',
} as const;
type AddressState = (typeof ADDRESS_STATE)[keyof typeof ADDRESS_STATE];

export interface MapImageRecord {
  readonly url: string | null;
  readonly state: MapImageState;
}

/** Where a child's device was, as it last told. */
export interface LocationRecord {
  readonly longitude: number | null | undefined;
  readonly latitude: number | null | undefined;
  readonly accuracy: number;
  readonly addressLines: readonly string[];
  readonly locality: string;
  readonly deviceId: number | string;
  readonly time: string | null;
  readonly map: MapImageRecord;
  /** A `LOCATION_EVENT_TYPE`, or 0. */
  readonly type: number;
  /** The family place in which the position lies. */
  readonly placeName: string;
}

const NO_MAP_IMAGE: MapImageRecord = Object.freeze({ url: null, state: MAP_IMAGE_STATE.EMPTY });

export const LocationRecord = createRecord<LocationRecord>({
  defaultFields: {
    longitude: 0,
    latitude: 0,
    accuracy: 0,
    addressLines: [],
    locality: '',
    deviceId: '',
    time: null,
    map: NO_MAP_IMAGE,
    type: 0,
    placeName: '',
  },
});

type Address = Pick<LocationRecord, 'addressLines' | 'locality'>;

const NO_ADDRESS: Address = { addressLines: [], locality: '' };

/** The service sends an address as JSON inside a text. */
function parseLocationAddress(text: string | null | undefined): Address {
  if (!text) return NO_ADDRESS;
  let decoded: { addressLines?: unknown; locality?: string | null } | null;
  try {
    decoded = JSON.parse(text);
  } catch (error) {
    // The text itself would tell where a child is.
    reportError(error, { extra: { length: text.length } });
    return NO_ADDRESS;
  }
  const lines = decoded?.addressLines;
  if (typeof lines !== 'string' && !Array.isArray(lines)) return NO_ADDRESS;
  return {
    addressLines: typeof lines === 'string' ? [lines] : lines,
    locality: decoded?.locality ?? '',
  };
}

/** What the three sources of a position hold of it, their keys in camelCase. */
interface EventLocationFields {
  readonly latitude?: number | null;
  readonly longitude?: number | null;
  readonly locationLatitude?: number | null;
  readonly locationLongitude?: number | null;
  readonly locationAccuracy?: number;
  readonly locationType?: number;
  readonly locationAddress?: string | null;
  readonly placeName?: string | null;
  readonly deviceId?: number | string;
  readonly dt?: string;
}

interface DeviceLocationFields {
  readonly id?: number;
  readonly locationLatitude?: number | null;
  readonly locationLongitude?: number | null;
  readonly locationTime?: string | null;
  readonly locationType?: number;
  readonly locationAddress?: string | null;
}

interface ProfileLocationFields {
  readonly placeName?: string | null;
  readonly status?: {
    readonly location?: {
      readonly latitude?: number | null;
      readonly longitude?: number | null;
      readonly accuracy?: number;
      readonly time?: string | null;
      readonly type?: number;
      readonly device?: number | string;
      readonly address?: string | null;
    } | null;
  } | null;
}

export function fromEventResponse(event: EventLocationFields): LocationRecord {
  return LocationRecord.create({
    latitude: event.latitude || event.locationLatitude,
    longitude: event.longitude || event.locationLongitude,
    accuracy: event.locationAccuracy ?? 0,
    type: event.locationType ?? 0,
    placeName: event.placeName ?? '',
    deviceId: event.deviceId ?? '',
    time: event.dt ?? null,
    ...parseLocationAddress(event.locationAddress),
  });
}

export function fromProfileResponse({ placeName, status }: ProfileLocationFields): LocationRecord {
  const position = status?.location ?? {};
  return LocationRecord.create({
    latitude: position.latitude,
    longitude: position.longitude,
    accuracy: position.accuracy ?? 0,
    type: position.type ?? 0,
    placeName: placeName ?? '',
    deviceId: position.device ?? '',
    time: position.time ?? null,
    ...parseLocationAddress(position.address),
  });
}

export function fromDeviceResponse(device: DeviceLocationFields): LocationRecord {
  return LocationRecord.create({
    latitude: device.locationLatitude,
    longitude: device.locationLongitude,
    type: device.locationType ?? 0,
    deviceId: device.id ?? '',
    time: device.locationTime ?? null,
    ...parseLocationAddress(device.locationAddress),
  });
}

export function formatLocationAddress({ addressLines, locality }: Address): string {
  const [firstLine] = addressLines;
  if (firstLine === undefined) return translate('Address is unavailable');
  return locality ? `${firstLine}, ${locality}` : firstLine;
}

export function mapImageFromResult(result: string | Error | null | undefined): MapImageRecord {
  if (result instanceof Error) return { url: null, state: MAP_IMAGE_STATE.ERROR };
  return result ? { url: result, state: MAP_IMAGE_STATE.LOADED } : NO_MAP_IMAGE;
}

export function isMapImageLoaded({ state }: MapImageRecord): boolean {
  return state === MAP_IMAGE_STATE.LOADED;
}

type Coordinates = Pick<LocationRecord, 'latitude' | 'longitude'>;

function hasCoordinates({ latitude, longitude }: Coordinates): boolean {
  return latitude != null && longitude != null;
}

export function hasValidCoordinates(location: Coordinates): boolean {
  return hasCoordinates(location) && location.latitude !== -1 && location.longitude !== -1;
}

export function needsMapImage(location: LocationRecord): boolean {
  return hasCoordinates(location) && !isMapImageLoaded(location.map);
}

export function isLocationAvailable({ type }: Pick<LocationRecord, 'type'>): boolean {
  return !LOCATION_UNAVAILABLE_TYPES.includes(type);
}

export function getAddressState({
  addressLines,
  latitude,
}: Pick<LocationRecord, 'addressLines' | 'latitude'>): AddressState {
  if (addressLines[0]) return ADDRESS_STATE.available;
  return latitude === null ? ADDRESS_STATE.none : ADDRESS_STATE.pending;
}

export function isAddressAvailable(location: LocationRecord): boolean {
  return getAddressState(location) === ADDRESS_STATE.available;
}
