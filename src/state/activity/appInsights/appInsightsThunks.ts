/*
 * Loads details about apps and puts them into the store, for one app on a child's device or for
 * apps found by identifiers in the catalogue. Both loaders are thunks that run in the same order:
 * dispatch a request action that marks what is wanted, ask the service, check that the store still
 * wants this, then dispatch the answer or an error. That check after the wait keeps a slow answer
 * from overwriting a newer request. The two smaller functions at the end serve the case where
 * there are no insights to show.
 */
import { CACHE_TTL_10S } from '~/api/cache';
import { api } from '~/api/client';
import { APIError } from '~/api/errors';
import { translate } from '~/config/translate';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { getPlatformFromCode } from '~/state/devices/platforms';
import { drawerGoBack, openDrawer } from '~/state/navigation/drawerSlice';
import { showToast, TOAST_ICON_WARNING } from '~/state/navigation/toasts/toastSlice';
import { AppDetailsRecord } from './appDetailsRecord';
import {
  appInsightsError,
  type InstalledAppTarget,
  receiveAppInsights,
  requestAppInsights,
  searchAppInsightsError,
  searchAppInsightsReceive,
  searchAppInsightsRequest,
} from './appInsightsSlice';

/** Loads what is known of an app on a child's device. */
export function fetchAppInsights(target: InstalledAppTarget): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Compares by reference, not by content: a second request for the same app with a new object
    // makes the first one outdated.
    const isCurrent = () => getState().appInsights.requested === target;
    const { profileUid, packageName, platform } = target;
    dispatch(requestAppInsights(target));
    try {
      const answer = await api.appInsights.withCache(CACHE_TTL_10S).get({ ...target });
      if (!isCurrent()) return;
      // Null and {} both end here. The throw leads into the catch below, so an empty answer is
      // reported and shown as an error, not stored as an app without details.
      if (Object.keys(answer ?? {}).length === 0) throw new TypeError('The answer tells nothing');
      // The app's name and platform come after the spread, so those of the target win over
      // whatever the payload says.
      const insight = AppDetailsRecord.create({
        ...AppDetailsRecord.fromPayload(answer),
        packageName,
        platform: getPlatformFromCode(platform),
      });
      dispatch(receiveAppInsights(insight, profileUid));
    } catch (error) {
      // Runs before the check for a newer request, so a failure of an outdated request drops the
      // cache and is reported as well. It only leaves the state alone.
      api.appInsights.removeCache();
      // A 404 is an answer, not a failure: it is stored as null for this child, without a report.
      // Any other error sets the error state.
      const isUnknownApp = APIError.is(error) && error.status === 404;
      if (!isUnknownApp) reportError(error);
      if (!isCurrent()) return;
      dispatch(isUnknownApp ? receiveAppInsights(null, profileUid) : appInsightsError());
    }
  };
}

interface SearchTarget {
  readonly profileUid: string;
  /** As the page showed them: they win over those of the catalogue. */
  readonly prettyName?: string | undefined;
  readonly iconUrl?: string | undefined;
  readonly appIdentifiers: readonly string[];
}

/** Looks for an app that a school saw in the catalogue of apps. */
export function fetchSearchAppInsights({
  profileUid,
  prettyName,
  iconUrl,
  appIdentifiers,
}: SearchTarget): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const identifiers = appIdentifiers.join(',');
    // For the child 'emma' and the identifiers 'a.b' and 'c' the key is 'emma|a.b,c'. It is
    // compared by value, so repeating the same search keeps the earlier one current, while another
    // order of identifiers counts as another search.
    const requestKey = `${profileUid}|${identifiers}`;
    const isCurrent = () => getState().searchAppInsights.requestKey === requestKey;
    dispatch(searchAppInsightsRequest({ requestKey }));
    try {
      const query = { app_identifier__in: identifiers };
      const { app_insights } = await api.searchAppInsight.get({ profileUid }, query);
      if (!isCurrent()) return;
      const found = app_insights.map((payload) => {
        const insight = AppDetailsRecord.fromPayload(payload);
        // An empty name or icon from the page counts as none because of ||, and the one of the
        // catalogue stays.
        return AppDetailsRecord.create({
          ...insight,
          prettyName: prettyName || insight.prettyName,
          fileIconUrl: iconUrl || insight.fileIconUrl,
        });
      });
      // When two records share a package name, the later one wins. An empty list gives an empty
      // table, which still counts as received.
      const byPackage = Object.fromEntries(found.map((insight) => [insight.packageName, insight]));
      dispatch(
        searchAppInsightsReceive({ records: { searchAppInsights: { [profileUid]: byPackage } } }),
      );
    } catch {
      // Unlike the loader above, this one reports nothing, and a failed search that is no longer
      // wanted passes silently.
      if (isCurrent()) dispatch(searchAppInsightsError());
    }
  };
}

/** Shows what the school's experts say in the place of the insights, which have nothing. */
export function replaceInsightsWithSignature(signatureId: string): AppThunk {
  return (dispatch) => {
    // Going back comes first: after the opening it would concern the new drawer instead of the
    // insights.
    dispatch(drawerGoBack());
    dispatch(openDrawer({ drawer: 'SignatureDetails', params: { signatureId } }));
  };
}

/**
 * Only builds the toast action; the caller has to dispatch it.
 */
export function showInsightsError() {
  const texts = [translate('Something went wrong.'), translate('Please try again.')];
  return showToast(texts, TOAST_ICON_WARNING);
}
