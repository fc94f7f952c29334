import type { SignatureDetailsRecord } from '~/state/school/summary/signatureDetailsRecord';
import type { SignatureUsageRecord } from '~/state/school/summary/usageRecords';

export interface SignatureInfo extends Pick<
  SignatureUsageRecord,
  'name' | 'iconUrl' | 'categoryName' | 'recommendation'
> {
  readonly ageRating?: number | null | undefined;
}

/** The service may answer for an app of which it knows nothing, and review one without naming it. */
export function hasSignatureDetails({ name, review }: SignatureDetailsRecord): boolean {
  return Boolean(name || review.review || review.risks.length > 0);
}

/** The list that the parent comes from knows the app before its review is there, and without one. */
export function getSignatureInfo(
  signature: SignatureDetailsRecord | undefined,
  listed: SignatureUsageRecord | undefined,
): SignatureInfo | undefined {
  if (!signature) return listed;
  const named = signature.name ? signature : listed;
  if (!named) return undefined;
  const { name, iconUrl, categoryName } = named;
  const { recommendation, ageRating } = signature.review;
  return { name, iconUrl, categoryName, recommendation, ageRating };
}
