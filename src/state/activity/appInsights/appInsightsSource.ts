/*
 * Decides from what is known of an app which drawer content applies, going from the most exact
 * source to none. Nothing is loaded here, so the choice can be made again whenever the search
 * status changes.
 */
import type { LoadStatus } from './appInsightsSlice';

export type AppInsightsSource =
  | 'appInsights'
  | 'searchAppInsights'
  | 'openSignatureDrawer'
  | 'closeDrawer';

interface KnownOfApp {
  readonly packageName?: string | null | undefined;
  readonly appIdentifiers: readonly string[];
  readonly signatureId?: string | null | undefined;
  /** Nothing when it isn't known. */
  readonly hasReview: boolean | undefined;
  readonly searchStatus: LoadStatus;
  readonly hasSearchResult: boolean;
}

/** Where the insights come from, or what to do without any. */
export function chooseAppInsightsSource({
  packageName,
  appIdentifiers,
  signatureId,
  hasReview,
  searchStatus,
  hasSearchResult,
}: KnownOfApp): AppInsightsSource {
  if (packageName) return 'appInsights';
  // A search that is idle or loading may still find something; a finished one counts only with a
  // result.
  const canBeFound = searchStatus !== 'error' && (searchStatus !== 'success' || hasSearchResult);
  if (appIdentifiers.length > 0 && canBeFound) return 'searchAppInsights';
  // An unknown review still opens the signature drawer; only a definite false closes it.
  return signatureId && hasReview !== false ? 'openSignatureDrawer' : 'closeDrawer';
}
