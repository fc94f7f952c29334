/** The review of one app or website that a student used. */
export interface SignatureDetailsRecord {
  readonly name: string;
  readonly id: string;
  readonly iconUrl: string;
  readonly hubLink: string;
  readonly playStoreUrl: string;
  readonly appStoreUrl: string;
  readonly categoryName: string;
  /**
   * Not optional: a details object needs a review with a reviewer, so absence has to be shown by
   * the object as a whole being null.
   */
  readonly review: {
    readonly recommendation: string;
    readonly review: string;
    readonly reviewDate: string;
    /**
     * The values are unknown, so narrow them before use.
     */
    readonly risks: readonly Readonly<Record<string, unknown>>[];
    readonly ageRating: number | undefined;
    readonly reviewer: {
      readonly name: string;
      readonly description: string;
      readonly profileImageUrl: string;
    };
  };
}
