/*
 * Reports changes of rules as events, with the change itself carried in the rule_name property. A
 * factory makes most of the trackers: it ties one event name to the set of changes that may go
 * with it. Functions written out by hand take over where an event needs more properties or a
 * translated name. Three routes end in SetupRuleApp, and the extra properties tell them apart.
 * Restoring defaults goes another way, as a button click with formatted options.
 */
import { debounce } from '~/config/async/timers';
import type { VideoProvider } from '~/config/codes/events';
import { DEBOUNCE_DELAY_MS } from '~/config/screens/timings';
import { toSnakeCase } from '~/config/text/keyCase';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import type {
  AppRuleChanges,
  CallsSmsRuleChanges,
  LocationRuleChanges,
  PanicButtonRuleChanges,
  SocialMonitoringRuleChanges,
  TimeRuleChanges,
  VideoRuleChanges,
  WebRuleChanges,
} from '~/observers/names/options';
import type { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackEvent } from '~/observers/track';

/**
 * Any text fits in the middle, so a new network needs no change here; only the ends are checked by
 * the compiler.
 */
type SocialMonitoringRuleName = `${'enable' | 'disable'}_${string}_monitoring`;

/**
 * The type parameter works at compile time alone: it limits what callers may pass, while at run
 * time the string is forwarded as it is.
 */
function createRuleTracker<Change extends string>(event: EventNames): (change: Change) => void {
  return (change) => trackEvent(event, { rule_name: change });
}

export const trackWebRuleSetup = createRuleTracker<WebRuleChanges>(EventNames.SetupRuleWeb);
export const trackTimeRuleSetup = createRuleTracker<TimeRuleChanges>(EventNames.SetupRuleTime);
export const trackCallsSmsRuleSetup = createRuleTracker<CallsSmsRuleChanges>(
  EventNames.SetupRuleCallsAndSMS,
);
/**
 * Accepts the fixed changes and also the names that getSocialMonitoringRuleName builds, since the
 * fixed set lists no single network.
 */
export const trackSocialMonitoringRuleSetup = createRuleTracker<
  SocialMonitoringRuleChanges | SocialMonitoringRuleName
>(EventNames.SetupRuleSocialMonitoring);
export const trackLocationRuleSetup = createRuleTracker<LocationRuleChanges>(
  EventNames.SetupRuleLocation,
);
export const trackPanicButtonRuleSetup = createRuleTracker<PanicButtonRuleChanges>(
  EventNames.SetupRulePanicButton,
);
export const trackAppRuleSetup = createRuleTracker<AppRuleChanges>(EventNames.SetupRuleApp);

/** One event for changes that follow each other closely, wherever they were made. */
export const trackTimeRuleSetupDebounced = debounce(trackTimeRuleSetup, DEBOUNCE_DELAY_MS);

/**
 * A caller that leaves the platform out, or passes undefined, still sends video_platform, as
 * 'unknown'.
 */
export function trackVideoRuleSetup(
  change: VideoRuleChanges,
  platform: VideoProvider = 'unknown',
): void {
  trackEvent(EventNames.VideoSetupRules, { rule_name: change, video_platform: platform });
}

export function trackTimelineAppRuleSetup(change: AppRuleChanges): void {
  trackEvent(EventNames.SetupRuleApp, { rule_name: change, screen: 'Activity Timeline' });
}

interface AppRuleDetails {
  readonly ruleName: AppRuleChanges;
  readonly appName: string;
  readonly platform: string;
  /**
   * Passed on as given: a quota of 0 stays 0 and is not mixed up with null or a missing one.
   */
  readonly quota?: number | null;
  readonly dayOfTheWeek?: string | number | null;
  readonly isSetWithinAppCategories?: boolean;
}

export function trackAppRuleDetailsSetup(details: AppRuleDetails): void {
  trackEvent(EventNames.SetupRuleApp, {
    rule_name: details.ruleName,
    app_name: details.appName,
    app_platform: details.platform,
    quota: details.quota,
    day_of_the_week: details.dayOfTheWeek,
    is_set_within_app_categories: details.isSetWithinAppCategories,
  });
}

interface AppCategoryRule {
  /** The category's new action, as rules name it. */
  readonly ruleName: string;
  readonly categoryId: string | number;
  /** Null where there were none. */
  readonly overrideExceptions: boolean | null;
  readonly profileId: string | number;
}

/**
 * Only the exact action 'APPLICATION_BLOCKED' is told as 'block_category'; every other action is
 * told as 'allow_category'.
 */
export function trackAppCategoryRuleSetup(rule: AppCategoryRule): void {
  trackEvent(EventNames.SetupRuleAppCategory, {
    rule_name: rule.ruleName === 'APPLICATION_BLOCKED' ? 'block_category' : 'allow_category',
    category_id: rule.categoryId,
    override_exceptions: rule.overrideExceptions,
    profile_id: rule.profileId,
  });
}

export function trackRestoreDefaultRules(
  page: GenericPageNames,
  appName: string,
  defaultValue: unknown,
): void {
  const options = { appName, defaultValue };
  trackButtonClick(page, ButtonNames.RestoreDefaultRules, format({ options }));
}

/** "whatsapp", on, gives "enable_whatsapp_monitoring". */
export function getSocialMonitoringRuleName(
  network: string,
  isEnabled: boolean,
): SocialMonitoringRuleName {
  // The messenger is counted as its parent network, so 'facebookMessenger', off, gives
  // "disable_facebook_monitoring". The comparison comes before the case change because it expects
  // the camel-case spelling.
  const name = toSnakeCase(network === 'facebookMessenger' ? 'facebook' : network);
  return `${isEnabled ? 'enable' : 'disable'}_${name}_monitoring`;
}
