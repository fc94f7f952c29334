/*
 * Decides whether a signature can open app insights and builds the function that does so. The
 * account has to allow insights and the signature has to have them.
 */
import { useSelector } from 'react-redux';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import { hasAppInsights } from '~/state/activity/appInsights/appIdentifiers';
import { openSummarySignatureAppInsights } from '~/state/activity/appInsights/openAppInsights';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { SignatureUsageRecord } from '~/state/school/summary/usageRecords';

/** Gives what opens the insights into an app or website; nothing where there are none. */
export function useSignatureInsights(profileId: number) {
  const dispatch = useAppDispatch();
  const isAvailable = useSelector(canShowAppInsights);
  // The hooks run once above, and this is a plain function, so it can be called for each row of a
  // list.
  return (signature: SignatureUsageRecord): (() => void) | undefined =>
    isAvailable && hasAppInsights(signature)
      ? () => dispatch(openSummarySignatureAppInsights({ profileId, signatureId: signature.id }))
      : undefined;
}
