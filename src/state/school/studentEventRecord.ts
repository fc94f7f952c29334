/**
 * Describes the entries of a student's school timeline and the app identifiers nested in them.
 * Many fields can be null, so readers must cope with their absence, whereas the two lists can be
 * empty but not null.
 */
export interface AppIdentifierRecord {
  readonly appIdentifier: string;
  readonly storeUrl: string;
}

/** One entry of a student's school timeline. */
export interface StudentEventRecord {
  readonly key: string | null;
  readonly dt: string | null;
  readonly type: number | null;
  readonly action: number | null;
  readonly urls: readonly string[];
  readonly categoryName: string | null;
  readonly categoryId: string | number | null;
  readonly signatureName: string | null;
  /**
   * Can be a number or a string, so compare it after String().
   */
  readonly signatureId: string | number | null;
  readonly atSchoolHours: boolean;
  readonly signatureIdentifiedAsApp: boolean;
  /**
   * Null means not known, which is different from false.
   */
  readonly hasReview: boolean | null;
  readonly icon: string | null;
  readonly searchTerms: string | null;
  readonly title: string | null;
  readonly url: string | null;
  readonly thumbnail: string | null;
  readonly appIdentifiers: readonly AppIdentifierRecord[];
}
