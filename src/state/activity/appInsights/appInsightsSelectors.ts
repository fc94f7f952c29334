import type { RootState } from '~/state/core/rootState';
import type { AppDetailsRecord } from './appDetailsRecord';

export function getAppInsightsStatus(state: RootState): RootState['appInsights']['status'] {
  return state.appInsights.status;
}

/** What is known of an app that a child has installed. */
export function getAppInsightsForApp(
  state: RootState,
  profileUid: string,
  packageName: string,
): AppDetailsRecord | undefined {
  const ofProfile = state.appInsights.appInsights[profileUid];
  return ofProfile && Object.hasOwn(ofProfile, packageName) ? ofProfile[packageName] : undefined;
}

/** What the search found for a child; the first of the identifiers that is known wins. */
export function findSearchedAppInsights(
  state: RootState,
  profileUid: string,
  appIdentifiers: readonly string[],
): AppDetailsRecord | undefined {
  const found = state.records.searchAppInsights[profileUid] ?? {};
  const identifier = appIdentifiers.find((name) => Object.hasOwn(found, name));
  return identifier === undefined ? undefined : found[identifier];
}
