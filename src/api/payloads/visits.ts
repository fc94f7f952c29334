/** Where an installation came from. */
export interface AttributionBody {
  type: string;
  [detail: string]: unknown;
}
