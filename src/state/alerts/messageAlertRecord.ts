import type { DevicePlatform } from '~/config/codes/devices';

export interface AlertSocialContactRecord {
  readonly id: string;
  readonly name: string;
  readonly icon: string;
}

export interface AlertMessageRecord {
  readonly text: string;
  readonly inappropriate: boolean;
  readonly isOutbound: boolean;
  readonly timestamp: number | null;
  readonly threatAlertUid: string;
  readonly syncTimestamp: number | null;
  readonly contactName: string;
  readonly conversationMessageId: string;
  readonly displayedTime: string;
  readonly dateSeparatorBlock: string;
}

export interface AlertDeviceRecord {
  readonly id: number | null;
  readonly uid: string | null;
  readonly name: string;
  readonly platform: DevicePlatform | null;
}

export interface AlertCategoryRecord {
  readonly name: string;
  readonly prettyName: string;
  readonly severity: number;
}

/** A conversation in which something worrying was found. Times are milliseconds. */
export interface MessageAlertRecord {
  readonly alertType: string | null;
  readonly originalType: string | null;
  readonly threatAlertUid: string;
  readonly alertTimestamp: number | null;
  readonly syncTimestamp: number | null;
  readonly categories: readonly string[];
  readonly messages: readonly AlertMessageRecord[];
  readonly socialContact: AlertSocialContactRecord;
  readonly device: AlertDeviceRecord;
  readonly conversationMessageId: string | null;
  readonly group: { readonly name: string; readonly participants: string };
  readonly contactName: string | undefined;
  readonly conversationType: string | undefined;
  readonly socialNetworkPicture: string | undefined;
  readonly name: string | undefined;
  readonly thumbnail: string | undefined;
  readonly notificationCenterItemUid: string | undefined;
  readonly severity: number | null;
  readonly categoriesData: readonly AlertCategoryRecord[];
}
