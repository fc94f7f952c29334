/*
 * Supplies what the timeline says when it has no rows to show. SchoolRefusalMessage covers a
 * school that gives no data, NoSchoolActivity an answer without events. Both take the child's name
 * from the store, choose an icon and a text, and leave the drawing to TimelineStateMessage, so the
 * two cases look alike.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { describeSchoolRefusal } from '~/shell/school/describeSchoolRefusal';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  isProfileDelegatedToThisAccount,
  isSchoolProfileWithDevices,
} from '~/state/school/policies/policySelectors';
import { getSchoolEventsFilter } from '~/state/school/timeline/eventsSelectors';
import {
  SCHOOL_EVENTS_FILTER,
  SCHOOL_EVENTS_STATUS,
  type SchoolEventsFilter,
  type SchoolRefusal,
} from '~/state/school/timeline/eventsSlice';
import './SchoolTimelineMessages.css';

interface TimelineStateMessageProps {
  readonly icon: IconType;
  readonly family?: IconFamily;
  /**
   * Without a title, or with an empty one, the heading is left out and only the paragraph remains.
   */
  readonly title?: string | undefined;
  readonly children: ReactNode;
}

function TimelineStateMessage({ icon, family, title, children }: TimelineStateMessageProps) {
  return (
    <div className="par-time-line-state__wrapper">
      <Icon type={icon} family={family} size={IconSize.x4} color={IconColor.grayLight} />
      {title && (
        <Text variant="body-1-semibold" color="neutral-500" renderAs="h2">
          {title}
        </Text>
      )}
      <p>{children}</p>
    </div>
  );
}

interface RefusalProps {
  readonly profileId: number;
  readonly status: SchoolRefusal;
}

/** Says that the school tells nothing, which is not the same as a quiet child. */
export function SchoolRefusalMessage({ profileId, status }: RefusalProps) {
  // Selects just the name, so other changes to the profile don't render the message again.
  const profileName = useSelector((state: RootState) => getProfileOrEmpty(state, profileId).name);
  // Only this status is tested. Every other refusal, ReportDisabled among them, gets the
  // 'notShared' text and the chart icon, and so would a kind that is added later.
  const isUnlinked = status === SCHOOL_EVENTS_STATUS.ChildUnlinked;
  const { title, text } = describeSchoolRefusal(isUnlinked ? 'unlinked' : 'notShared', profileName);
  return (
    <TimelineStateMessage
      icon={isUnlinked ? IconType.exclamationCircle : IconType.chartBar}
      title={title}
    >
      {text}
    </TimelineStateMessage>
  );
}

/**
 * Gives an icon and a text for a filter that narrows the timeline. For other values, such as All,
 * it returns undefined and leaves the wording to NoSchoolActivity, which knows more about the
 * profile.
 */
function describeNothing(filter: SchoolEventsFilter, profileName: string) {
  // The key 1 belongs to the {1} and {/1} marks in the texts below: renderStrong gets the words
  // between them. The marks have to survive any rewording.
  const names = { profileName, 1: renderStrong };
  switch (filter) {
    case SCHOOL_EVENTS_FILTER.Searches:
      return {
        icon: IconType.search,
        text: translate(
          "If your school has enabled timeline monitoring, you'll see {{profileName}}'s {1}search activity{/1} here",
          names,
        ),
      };
    // The one case that names a family, since this icon is a brand logo and belongs to the brands
    // set.
    case SCHOOL_EVENTS_FILTER.Videos:
      return {
        icon: IconType.youtube,
        family: IconFamily.brands,
        text: translate(
          "If your school has enabled timeline monitoring, you'll see {{profileName}}'s {1}video activity{/1} here",
          names,
        ),
      };
    case SCHOOL_EVENTS_FILTER.WebAndApps:
      return {
        icon: IconType.globe,
        text: translate(
          "If your school has enabled timeline monitoring, you'll see {{profileName}}'s {1}website & app activity{/1} here",
          names,
        ),
      };
    case SCHOOL_EVENTS_FILTER.Blocked:
      return {
        icon: IconType.ban,
        text: translate(
          "If your school has enabled timeline monitoring, you'll see {{profileName}}'s attempts to access {1}blocked websites and apps{/1} here",
          names,
        ),
      };
    default:
      return undefined;
  }
}

/** The school has answered, and there was nothing. */
export function NoSchoolActivity({ profileId }: { readonly profileId: number }) {
  // The whole record is needed and not just the name, because isProfileDelegatedToThisAccount
  // takes the profile itself.
  const profile = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const filter = useSelector(getSchoolEventsFilter);
  // The family's rules then hold out of school, and the other timeline tells of that time.
  const isForSchoolHours = useSelector(
    (state: RootState) =>
      isSchoolProfileWithDevices(state, profileId) &&
      isProfileDelegatedToThisAccount(state, profile),
  );
  const { name: profileName } = profile;
  // The rest object holds all props but the text, so a family travels along with the icon. For
  // Videos it is the youtube icon with the brands family, for All just the chart icon.
  // isForSchoolHours matters in the fallback alone: with a narrowing filter the text doesn't
  // depend on it.
  const { text, ...icon } = describeNothing(filter, profileName) ?? {
    icon: IconType.chartBar,
    text: isForSchoolHours
      ? translate("{{profileName}} hasn't accessed anything during school hours yet", {
          profileName,
        })
      : translate("{{profileName}} hasn't accessed anything yet", { profileName }),
  };
  return <TimelineStateMessage {...icon}>{text}</TimelineStateMessage>;
}
