export type GenderPayload = 'MALE' | 'FEMALE' | 'UNSPECIFIED';

export interface ProfilePayload {
  id: number;
  uid: string;
  name: string;
  picture_url: string | null;
  device_count: number;
  gender: GenderPayload;
  /** As in 2014-05-01; "-" when the parent gave none. */
  birth_date: string | null;
  lastseen: string;
  created: string;
  device_ids: number[];
  active_routine: string | null;
  is_corvadelstudent_linked: boolean;
  school_uid: string | null;
  place_name: string | null;
  status?: ProfileStatePayload;
}

interface ProfileStatePayload {
  is_online: boolean;
  location?: ProfileLocationPayload | null;
}

export interface ProfileLocationPayload {
  latitude: number | null;
  longitude: number | null;
  accuracy: number;
  time: string;
  type: number;
  device: number | string;
  /** JSON text of an `AddressPayload`. */
  address: string | null;
}

/** A postal address as the service keeps it inside a text, its keys in camelCase. */
export interface AddressPayload {
  addressLines: string | string[];
  locality: string;
}

export interface ProfileBody {
  /** Left out for a new profile. */
  id?: number;
  name: string;
  birth_date: string | null;
  gender: GenderPayload;
  picture_url: string | null;
}

export interface ProfilePicturesPayload {
  eligible_pictures: { url: string }[];
}

/** What the family's own devices say of one profile. */
export interface ProfileStatusPayload {
  id: number;
  uid: string;
  is_family_pausable: boolean;
  is_family_blocked: boolean;
  is_family_paused: boolean;
  devices_stats: { total: number; tampered: number } | null;
}

/** What the school's side says of one profile. */
export interface SchoolProfileStatusPayload {
  id: number;
  uid: string;
  is_corvadel_pausable: boolean;
  is_corvadel_paused: boolean;
}
