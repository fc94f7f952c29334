import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import type { ProfileSection, RuleSection } from '~/config/screens/sections';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackEvent } from '~/observers/track';
import { trackGaEvent } from '~/observers/webAnalytics';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { getProfileDevicesByName } from '~/state/devices/deviceSelectors';
import { goTo } from '~/state/navigation/navigate';
import { isMultiDeviceTimeRestrictions } from '~/state/rules/ruleSelectors';
import {
  isSchoolOnlyProfile,
  isSchoolProfileDelegatedToThisAccount,
} from '~/state/school/policies/policySelectors';
import { updateCurrentTime } from '~/state/session/clockSlice';

type ProfileId = string | number;

interface Destination {
  /** Within the pages of the child. */
  readonly path: string | ((state: RootState, profileId: ProfileId) => string | null);
  readonly track: (profileId: ProfileId) => void;
  /** The page starts from what time it is. */
  readonly needsTime?: boolean;
}

/** Of the school's devices no single one is known, so their rules have none in the address. */
const NO_DEVICE = 0;

function findTimeRulesDevice(state: RootState, profileId: ProfileId): number | null {
  const [device] = getProfileDevicesByName(state, profileId);
  if (device) return device.id;
  const isAtSchoolOnly =
    isSchoolOnlyProfile(state, profileId) ||
    isSchoolProfileDelegatedToThisAccount(state, profileId);
  return isAtSchoolOnly && !isMultiDeviceTimeRestrictions(state, profileId) ? NO_DEVICE : null;
}

function rule(trackingName: string, path: Destination['path'], gaLabel?: string): Destination {
  const track = () => {
    const options = { rule_name: trackingName };
    trackButtonClick(GenericPageNames.ProfileRules, ButtonNames.Rule, format({ options }));
    if (gaLabel) trackGaEvent('rules-list', 'click', gaLabel);
  };
  return { path: typeof path === 'string' ? `/rules/${path}` : path, track };
}

function timeRule(trackingName: string, page: string): Destination {
  const findPath = (state: RootState, profileId: ProfileId) => {
    const deviceId = findTimeRulesDevice(state, profileId);
    return deviceId === null ? null : `/rules/${page}/devices/${deviceId}`;
  };
  return { ...rule(trackingName, findPath), needsTime: true };
}

function schoolSection(button: ButtonNames, path: string): Destination {
  const track = (profileId: ProfileId) =>
    trackButtonClick(GenericPageNames.LeftMenu, button, { profile_id: profileId });
  return { path, track };
}

const DESTINATIONS: Readonly<Record<RuleSection | ProfileSection, Destination>> = {
  webFiltering: rule('web_filtering', 'webFilters'),
  gamesAndApps: rule('games_and_apps', 'appRules'),
  dailyTimeLimits: timeRule('daily_time_limits', 'dailyTimeLimit'),
  restrictedTimes: timeRule('restricted_times', 'restrictedTimes'),
  location: rule('location', 'locationRules', 'location'),
  callsAndSms: rule('calls_and_messages', 'callsSMSRules', 'calls-sms'),
  panicButton: rule('panic_button', 'panicButtonRules'),
  youtube: rule('youtube', () =>
    FEATURE_FLAG_REGISTRY.useHideYoutubeRules.isEnabled()
      ? '/rules/appRules'
      : '/rules/youtube-rules',
  ),
  routines: rule('routines', () => '/routines'),
  smartMonitoring: rule('smart_monitoring', 'socialMonitoringRules'),
  summary: { path: '', track: () => undefined },
  familyAndSchoolSummary: { path: '/family-and-school', track: () => undefined },
  activityTimeline: {
    path: '/activity-timeline',
    track: () => trackEvent(EventNames.ClickedActivityTimelineLink),
  },
  rules: { path: '/rules', track: () => trackEvent(EventNames.BtnClickRules) },
  studentSummary: schoolSection(ButtonNames.StudentSummaryNavigation, '/school/summary'),
  studentActivityTimeline: schoolSection(ButtonNames.StudentTimelineNavigation, '/school/timeline'),
};

/** Where a rule or another section of a child stands; none for one that can't be opened. */
export function findSectionPath(
  state: RootState,
  profileId: ProfileId,
  section: RuleSection | ProfileSection,
): string | undefined {
  const { path } = DESTINATIONS[section];
  const found = typeof path === 'string' ? path : path(state, profileId);
  return found === null ? undefined : `/profiles/${profileId}${found}`;
}

/** Opens a rule or another section of a child. One that can't be opened leaves the parent here. */
export function openProfileSection(profileId: ProfileId) {
  return (section: RuleSection | ProfileSection): AppThunk =>
    (dispatch, getState) => {
      const { track, needsTime = false } = DESTINATIONS[section];
      track(profileId);
      if (needsTime) dispatch(updateCurrentTime());
      const path = findSectionPath(getState(), profileId, section);
      if (path) dispatch(goTo(path));
    };
}

/** Where every rule's page leads back to. */
export function goToProfileRules(profileId: ProfileId) {
  return goTo(`/profiles/${profileId}/rules`);
}
