import { ACTIVITY_CARD_TYPE, type ActivityCardType } from '~/config/screens/summaryCards';
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { type LoadStatus, toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import {
  getSocialActivityCallsAndSms,
  getSocialActivitySearches,
} from '~/state/activity/summary/contactsAndSearchesSlice';
import {
  fetchCallsAndSms,
  fetchSearches,
} from '~/state/activity/summary/contactsAndSearchesThunks';
import {
  getAppsAndWebActivity,
  getBlockedWebActivity,
} from '~/state/activity/summary/summarySelectors';
import {
  fetchAppsAndWebActivity,
  fetchBlockedWebActivity,
  type SummaryLoad,
} from '~/state/activity/summary/summaryThunks';
import type { RootState } from '~/state/core/rootState';
import type { DrawerName } from '~/state/navigation/drawerNames';
import appsPicture from './illustrations/apps-and-web.svg';
import blockedPicture from './illustrations/blocked.svg';
import callsPicture from './illustrations/calls.svg';
import searchesPicture from './illustrations/searches.svg';

/** The cards that show the top of a list. */
export type SummaryListType = Extract<
  ActivityCardType,
  'appsAndWebActivity' | 'blockedWebs' | 'search' | 'callsAndSms'
>;

/** Something that the service sums up of a child. */
export interface SummarySource {
  readonly getStatus: (state: RootState) => LoadStatus;
  readonly load: SummaryLoad;
}

interface SummaryList extends SummarySource {
  readonly getTitle: () => string;
  readonly icon: IconType;
  /** For when there is nothing. */
  readonly picture: string;
  /** Holds the whole list. */
  readonly drawer: DrawerName;
  /** How the drawer is called in the analytics. */
  readonly trackedPage: string;
  readonly countItems: (state: RootState) => number;
}

export const SUMMARY_LISTS: Readonly<Record<SummaryListType, SummaryList>> = {
  [ACTIVITY_CARD_TYPE.AppsAndWebActivity]: {
    getTitle: () => translate('Apps and Web Activity'),
    icon: IconType.chartBar,
    picture: appsPicture,
    drawer: 'TopActivityFullSummary',
    trackedPage: 'Apps and web activity',
    countItems: (state) => getAppsAndWebActivity(state).length,
    getStatus: ({ summary }) =>
      toLoadStatus({
        isFetching: summary.isFetchingAppsAndWebActivity,
        hasError: summary.summaryAppAndWebError !== undefined,
      }),
    load: fetchAppsAndWebActivity,
  },
  [ACTIVITY_CARD_TYPE.BlockedWebs]: {
    getTitle: () => translate('Blocked web activity'),
    icon: IconType.globe,
    picture: blockedPicture,
    drawer: 'BlockedWebsActivityFullSummary',
    trackedPage: 'Blocked web activity',
    countItems: (state) => getBlockedWebActivity(state).length,
    getStatus: ({ summary }) =>
      toLoadStatus({
        isFetching: summary.isFetchingBlockedWebActivity,
        hasError: summary.summaryBlockedWebError !== undefined,
      }),
    load: fetchBlockedWebActivity,
  },
  [ACTIVITY_CARD_TYPE.Search]: {
    getTitle: () => translate('Search activity'),
    icon: IconType.search,
    picture: searchesPicture,
    drawer: 'SearchActivityFullSummary',
    trackedPage: 'Search Activity',
    countItems: (state) => getSocialActivitySearches(state).length,
    getStatus: ({ socialActivity }) =>
      toLoadStatus({
        isFetching: socialActivity.isFetchingSearches,
        hasError: socialActivity.searchesError !== undefined,
      }),
    load: fetchSearches,
  },
  [ACTIVITY_CARD_TYPE.CallsAndSms]: {
    getTitle: () => translate('Calls & messages'),
    icon: IconType.phoneAlt,
    picture: callsPicture,
    drawer: 'CallsAndSmsActivityFullSummary',
    trackedPage: 'Calls & SMS',
    countItems: (state) => getSocialActivityCallsAndSms(state).length,
    getStatus: ({ socialActivity }) =>
      toLoadStatus({
        isFetching: socialActivity.isFetchingCallAndSms,
        hasError: socialActivity.callAndSmsError !== undefined,
      }),
    load: fetchCallsAndSms,
  },
};
