import { createRecord } from '~/state/core/records/createRecord';

export interface ProfilePictureRecord {
  readonly url: string;
}

/** The pictures that a parent can choose from for a child. */
export interface ProfilePicturesRecord {
  readonly eligiblePictures: readonly ProfilePictureRecord[];
}

export const ProfilePictureRecord = createRecord<ProfilePictureRecord>({
  defaultFields: { url: '' },
});

export const ProfilePicturesRecord = createRecord<ProfilePicturesRecord>({
  defaultFields: { eligiblePictures: [] },
});
