import type { DevicePlatform } from '~/config/codes/devices';
import { ButtonNames } from '~/observers/names/buttons';
import type { GenericPageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { getPlatformCode } from '~/state/devices/platforms';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { getDashboardPageName } from '~/state/now/trackingPageSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getStudentSummarySignatures } from '~/state/school/summary/studentSummarySelectors';
import { joinAppIdentifiers, type AppIdentifier } from './appIdentifiers';

interface AppInsightsTarget {
  /** The page on which it was asked for. */
  readonly pageName: GenericPageNames;
  readonly profileUid: string | null | undefined;
  /** An app that is on one of the child's devices. */
  readonly packageName?: string;
  readonly platform?: DevicePlatform;
  /** What a school saw: the texts of `joinAppIdentifiers`. */
  readonly appIdentifiers?: string;
  readonly signatureId?: string;
  /** As the page showed them. */
  readonly name?: string | undefined;
  readonly iconUrl?: string | undefined;
}

/** Tells a parent about an app, where the account has that. */
export function openAppInsightsDrawer({
  pageName,
  platform,
  ...target
}: AppInsightsTarget): AppThunk {
  return (dispatch, getState) => {
    if (!canShowAppInsights(getState())) return;
    trackButtonClick(pageName, ButtonNames.AppInsights);
    const params = { ...target, platform: getPlatformCode(platform) };
    dispatch(openDrawer({ drawer: 'AppInsights', params }));
  };
}

interface SignatureTarget extends Pick<AppInsightsTarget, 'pageName' | 'name' | 'iconUrl'> {
  readonly profileId: string | number;
  readonly signatureId: string;
  readonly appIdentifiers: readonly AppIdentifier[];
}

/** The same for an app or website that a school saw. */
export function openSignatureAppInsights({
  profileId,
  appIdentifiers,
  ...target
}: SignatureTarget): AppThunk {
  return (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    dispatch(
      openAppInsightsDrawer({
        ...target,
        profileUid: uid,
        appIdentifiers: joinAppIdentifiers(appIdentifiers),
      }),
    );
  };
}

/** The same for one that stands in the summary of a child's school activity. */
export function openSummarySignatureAppInsights({
  profileId,
  signatureId,
}: Pick<SignatureTarget, 'profileId' | 'signatureId'>): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const signature = getStudentSummarySignatures(state).find(({ id }) => id === signatureId);
    dispatch(
      openSignatureAppInsights({
        profileId,
        signatureId,
        pageName: getDashboardPageName(state, profileId),
        appIdentifiers: signature?.appIdentifiers ?? [],
        name: signature?.name,
        iconUrl: signature?.iconUrl,
      }),
    );
  };
}
