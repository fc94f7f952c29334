export interface PlacePayload {
  uid: string;
  name: string;
  latitude: number;
  longitude: number;
  /** In metres. */
  radius: number;
  address: string;
}
