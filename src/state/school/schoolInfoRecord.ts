export interface SchoolInfoRecord {
  readonly uid: string;
  readonly name: string;
  readonly logoImage: string | null;
  readonly schoolSafetyHubLink: string | null;
}
