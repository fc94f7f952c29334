import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { ACTIVITY_CARD_TYPE } from '~/config/screens/summaryCards';
import { translate } from '~/config/translate';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  isCombinedProfile,
  isProfileDelegatedToThisAccount,
  pickProfileKindText,
} from '~/state/school/policies/policySelectors';
import type { SummaryListType } from './summaryLists';

type KindTexts = Parameters<typeof pickProfileKindText>[0]['texts'];

function getTexts(type: SummaryListType, profileName: string): KindTexts {
  const name = profileName;
  switch (type) {
    case ACTIVITY_CARD_TYPE.CallsAndSms:
      return {
        defaultText: translate('No calls & SMS activity for {{name}} during the specified period', {
          name,
        }),
        combinedProfileText: translate(
          "{{profileName}} hasn't made or received any calls or messages on personal devices",
          { profileName },
        ),
        delegatedText: translate("{{profileName}} hasn't made or received any calls or messages", {
          profileName,
        }),
      };
    case ACTIVITY_CARD_TYPE.Search:
      return {
        defaultText: translate(
          'No Search activity for {{name}} reported on Youtube, Google or Bing',
          { name },
        ),
        combinedProfileText: translate(
          "{{profileName}} hasn't searched for anything online on personal devices",
          { profileName },
        ),
        delegatedText: translate("{{profileName}} hasn't searched for anything online", {
          profileName,
        }),
      };
    case ACTIVITY_CARD_TYPE.BlockedWebs:
      return {
        defaultText: translate('No activity for {{name}} during the specified period', { name }),
        combinedProfileText: translate(
          "{{profileName}} hasn't tried to open any blocked websites on personal devices",
          { profileName },
        ),
        delegatedText: translate("{{profileName}} hasn't tried to open any blocked websites", {
          profileName,
        }),
      };
    case ACTIVITY_CARD_TYPE.AppsAndWebActivity:
      return {
        defaultText: translate('No activity for {{name}} during the specified period', { name }),
        combinedProfileText: translate(
          "{{profileName}} hasn't used any apps or websites on personal devices",
          { profileName },
        ),
        delegatedText: translate("{{profileName}} hasn't used any apps or websites", {
          profileName,
        }),
      };
  }
}

/** What stands in place of an empty list. Which devices it speaks of depends on whose rules hold. */
export function getNoActivityText(
  state: RootState,
  type: SummaryListType,
  profileId: number,
): string {
  const profile = getProfileOrEmpty(state, profileId);
  return pickProfileKindText({
    isCombinedProfile: isCombinedProfile(state, profileId),
    isDelegatedProfile: isProfileDelegatedToThisAccount(state, profile),
    texts: getTexts(type, profile.name),
  });
}

export function getYoutubeNoActivityText(
  state: RootState,
  range: DateRange,
  profileId: number,
): string {
  const profile = getProfileOrEmpty(state, profileId);
  const isPersonalOnly =
    isCombinedProfile(state, profileId) && !isProfileDelegatedToThisAccount(state, profile);
  if (isPersonalOnly) {
    return translate("{{profileName}} hasn't watched anything on YouTube on personal devices", {
      profileName: profile.name,
    });
  }
  return range === DATE_RANGE.Today
    ? translate('No video or search activity today')
    : translate('No video or search activity for this period');
}

export function getYoutubeNoSearchesText(range: DateRange): string {
  return range === DATE_RANGE.Today
    ? translate('No searches today')
    : translate('No searches on this period');
}

export function getYoutubeNoVideosText(range: DateRange): string {
  return range === DATE_RANGE.Today
    ? translate('No videos watched today')
    : translate('No videos watched on this period');
}
