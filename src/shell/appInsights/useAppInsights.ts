/*
 * Decides where the insights of an app come from, starts loading them and returns the record with
 * its status. Two small hooks read the store, one for installed apps and one for searched ones,
 * and the chosen source settles which result is handed out. An effect starts the load when the
 * source or the app changes and resets the status afterwards. Some sources lead elsewhere: the
 * drawer is then replaced or closed.
 */
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { getPlatformFromCode } from '~/state/devices/platforms';
import type { AppDetailsRecord } from '~/state/activity/appInsights/appDetailsRecord';
import { splitAppIdentifiers } from '~/state/activity/appInsights/appIdentifiers';
import {
  findSearchedAppInsights,
  getAppInsightsForApp,
  getAppInsightsStatus,
} from '~/state/activity/appInsights/appInsightsSelectors';
import {
  type LoadStatus,
  resetAppInsightsStatus,
} from '~/state/activity/appInsights/appInsightsSlice';
import {
  type AppInsightsSource,
  chooseAppInsightsSource,
} from '~/state/activity/appInsights/appInsightsSource';
import {
  fetchAppInsights,
  fetchSearchAppInsights,
  replaceInsightsWithSignature,
  showInsightsError,
} from '~/state/activity/appInsights/appInsightsThunks';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getSignatureHasReview } from '~/state/school/summary/studentSummarySelectors';

/** An app on a child's device, or what a school saw of one. */
export interface AppInsightsParams {
  readonly profileUid: string;
  readonly packageName?: string | undefined;
  /** The platform's code. */
  readonly platform?: string | undefined;
  readonly name?: string | undefined;
  readonly iconUrl?: string | undefined;
  /** As `joinAppIdentifiers` writes them. */
  readonly appIdentifiers?: string | undefined;
  readonly signatureId?: string | undefined;
}

interface ShownInsights {
  readonly load: () => void;
  readonly source: AppInsightsSource;
  readonly status: LoadStatus;
  readonly appInsight: AppDetailsRecord | undefined;
}

/**
 * Reads the record kept for the profile and package, but gives it out only if its platform is the
 * one asked for. If the store holds the Android record and the code stands for another platform,
 * the result is undefined.
 */
function useInstalledApp({ profileUid, packageName = '', platform }: AppInsightsParams) {
  const status = useSelector(getAppInsightsStatus);
  const known = useSelector((state: RootState) =>
    getAppInsightsForApp(state, profileUid, packageName),
  );
  // One package may stand for the apps of several platforms.
  const isSame = known?.platform === getPlatformFromCode(platform);
  // Without a platform code load requests nothing, so the status is set to error here instead of
  // waiting for an answer.
  return { status: platform ? status : 'error', appInsight: isSame ? known : undefined } as const;
}

function useSearchedApp({ profileUid, appIdentifiers }: AppInsightsParams) {
  const status = useSelector((state: RootState) => state.searchAppInsights.status);
  const appInsight = useSelector((state: RootState) =>
    findSearchedAppInsights(state, profileUid, splitAppIdentifiers(appIdentifiers)),
  );
  return { status, appInsight };
}

interface Leaving {
  /** Closes the drawer. Where there is none, what has no insights stays empty. */
  readonly onDrawerClose?: (() => void) | undefined;
}

/** Finds the insights of an app wherever they are. */
export function useAppInsights({
  onDrawerClose,
  ...params
}: AppInsightsParams & Leaving): ShownInsights {
  const dispatch = useAppDispatch();
  const { profileUid, packageName, platform, name, iconUrl, signatureId } = params;
  // Both lookups run on every render, since hooks can't be called conditionally; the source picks
  // between them at the end.
  const installed = useInstalledApp(params);
  const searched = useSearchedApp(params);
  const hasReview = useSelector((state: RootState) => getSignatureHasReview(state, signatureId));
  const appIdentifiers = splitAppIdentifiers(params.appIdentifiers);
  // The outcome of the search is among the inputs, so the source may change once a search has
  // finished. The effect below then runs again with the new source.
  const source = chooseAppInsightsSource({
    packageName,
    appIdentifiers,
    signatureId,
    hasReview,
    searchStatus: searched.status,
    hasSearchResult: searched.appInsight !== undefined,
  });

  const load = () => {
    switch (source) {
      case 'appInsights':
        // Both are needed for the request; with either one empty nothing is sent.
        if (packageName && platform) {
          void dispatch(fetchAppInsights({ profileUid, packageName, platform }));
        }
        break;
      case 'searchAppInsights':
        void dispatch(
          fetchSearchAppInsights({ profileUid, prettyName: name, iconUrl, appIdentifiers }),
        );
        break;
      case 'openSignatureDrawer':
        // Needs a drawer that can be left; without onDrawerClose the insights stay where they are.
        if (signatureId && onDrawerClose) dispatch(replaceInsightsWithSignature(signatureId));
        break;
      default:
        // No source is left. With a drawer to close, an error is shown first if there were
        // identifiers to search for, and then the drawer closes.
        if (!onDrawerClose) break;
        if (appIdentifiers.length > 0) dispatch(showInsightsError());
        onDrawerClose();
    }
  };
  // Lets the effect call the latest load without depending on it. A new name or iconUrl alone
  // therefore does not load again.
  const start = useEffectEvent(load);
  // The cleanup runs before each new start as well as on unmount, so the reset for the old app is
  // dispatched before the load for the next.
  useEffect(() => {
    start();
    return () => void dispatch(resetAppInsightsStatus());
  }, [dispatch, source, packageName, platform, params.appIdentifiers]);

  if (source === 'appInsights') return { source, ...installed, load };
  if (source === 'searchAppInsights') return { source, ...searched, load };
  // While a drawer is about to close or be replaced it goes on as loading, so no error flashes up.
  // Without a way out, error is the final state.
  return { source, status: onDrawerClose ? 'loading' : 'error', appInsight: undefined, load };
}
