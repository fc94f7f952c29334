/** A phone on which a parent uses the app. */
export interface ParentDeviceRecord {
  readonly account: number;
  readonly created: string;
  readonly enabled: boolean;
  readonly id: number;
  readonly modified: string;
  readonly name: string;
  readonly platform: number;
  readonly pushToken: string | null;
  readonly registrationId: string | null;
  readonly timezone: string;
  readonly version: string;
  readonly visits: number;
  readonly lastip: string;
  readonly lastseen: string;
}
