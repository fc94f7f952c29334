/** The pictures that a parent can choose from for a child. */
export interface ProfilePicturesRecord {
  readonly eligiblePictures: readonly { readonly url: string }[];
}
