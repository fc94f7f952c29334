import { ACTIVITY_CARD_TYPE, type ActivityCardType } from '~/config/screens/summaryCards';
import { EventNames } from '~/observers/names/events';
import { GenericPageNames } from '~/observers/names/pages';
import { trackEvent } from '~/observers/track';
import { openAppInsightsDrawer } from '~/state/activity/appInsights/openAppInsights';
import type { AppUsageRecord } from '~/state/activity/summary/summaryRecords';
import type { AppThunk } from '~/state/core/rootState';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { openModal, toModalPath } from '~/state/navigation/openers/modals';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { isCombinedProfile } from '~/state/school/policies/policySelectors';
import { SUMMARY_LISTS, type SummaryListType, type SummarySource } from './summaryLists';

/** As the analytics know the cards. */
const TRACKED_CARDS: Readonly<Partial<Record<ActivityCardType, string>>> = {
  [ACTIVITY_CARD_TYPE.AppsAndWebActivity]: 'Apps and Web Activity',
  [ACTIVITY_CARD_TYPE.BlockedWebs]: 'Blocked Webs Activity',
  [ACTIVITY_CARD_TYPE.Search]: 'Search Activity',
  [ACTIVITY_CARD_TYPE.CallsAndSms]: 'Calls & SMS Activity',
  [ACTIVITY_CARD_TYPE.Youtube]: 'Youtube Activity',
};

export const ACTIVITY_CARDS = 'Activity cards';

export function openSummaryCardInfo(type: ActivityCardType): AppThunk {
  return (dispatch) => {
    trackEvent(EventNames.ClickedInfoButtonInSummaryCard, { card: TRACKED_CARDS[type] });
    dispatch(openModal(toModalPath('SummaryCardInfoModal', { type })));
  };
}

/** Opens the whole list of which a card shows the top. */
export function openActivityFullSummary(type: SummaryListType, profileId: number): AppThunk {
  return (dispatch) => {
    const { drawer, trackedPage } = SUMMARY_LISTS[type];
    dispatch(openDrawer({ drawer, params: { profileId } }));
    trackEvent(EventNames.ClickedSeeAllButton, { page: trackedPage, category: ACTIVITY_CARDS });
  };
}

export function openYoutubeFullSummary(profileId: number): AppThunk {
  return (dispatch, getState) => {
    const { uid: profileUid } = getProfileOrEmpty(getState(), profileId);
    const params = { profileId, profileUid };
    dispatch(openDrawer({ drawer: 'YoutubeActivityFullSummary', params }));
    trackEvent(EventNames.ClickedSeeAllButton, {
      page: 'Youtube Summary',
      category: ACTIVITY_CARDS,
    });
  };
}

export function openSummaryAppInsights(
  { exe: packageName, platform }: AppUsageRecord,
  profileId: number,
): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    dispatch(
      openAppInsightsDrawer({
        packageName,
        platform,
        profileUid: getProfileOrEmpty(state, profileId).uid,
        pageName: isCombinedProfile(state, profileId)
          ? GenericPageNames.ProfileUnifiedActivity
          : GenericPageNames.Profile,
      }),
    );
  };
}

/** Asks again for what a card could not show. The card tells by itself how that ends. */
export function retry(load: SummarySource['load'], profileId: number) {
  const loadAgain: AppThunk<Promise<void>> = async (dispatch, getState) => {
    const { uid } = getProfileOrEmpty(getState(), profileId);
    // An answer that could not be used is still in the cache.
    await dispatch(load(uid, { isForced: true })).catch(() => undefined);
  };
  return loadAgain;
}
