import type { SignatureDetailsRecord } from '~/state/school/summary/signatureDetailsRecord';
import type { SignatureUsageRecord } from '~/state/school/summary/usageRecords';

export interface SignatureInfo extends Pick<
  SignatureUsageRecord,
  'name' | 'iconUrl' | 'categoryName' | 'recommendation'
> {
  readonly ageRating?: number | null | undefined;
}

/** The list that the parent comes from knows the app before its review is there, and without one. */
export function getSignatureInfo(
  signature: SignatureDetailsRecord | undefined,
  listed: SignatureUsageRecord | undefined,
): SignatureInfo | undefined {
  if (!signature) return listed;
  const { name, iconUrl, categoryName, review } = signature;
  const { recommendation, ageRating } = review;
  return { name, iconUrl, categoryName, recommendation, ageRating };
}
