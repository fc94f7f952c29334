import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { isNonEmptyString } from '~/config/text/texts';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';

/** Of which kinds of content a child's devices can tell the parents. */
export interface ContentAlertAvailability {
  readonly search: boolean;
  readonly messages: boolean;
  readonly social: boolean;
}

interface ContentAlertFacts {
  readonly isSearchAlertsEnabled: boolean;
  readonly isMessageAlertsFeatureEnabled: boolean;
  readonly areAllSocialAppAlertsFeaturesDisabled: boolean;
  readonly hasCompatibleAndroidDeviceWithCallsSMS: boolean;
  readonly hasCompatibleIOSDeviceWithCallsSMS: boolean;
  readonly hasAndroidDevice: boolean;
  readonly hasAnyWindowsDevice: boolean;
}

export function getAvailableContentAlerts(facts: ContentAlertFacts): ContentAlertAvailability {
  const { hasCompatibleIOSDeviceWithCallsSMS: hasIos } = facts;
  return {
    search: facts.isSearchAlertsEnabled,
    messages:
      facts.isMessageAlertsFeatureEnabled &&
      (facts.hasCompatibleAndroidDeviceWithCallsSMS || hasIos),
    social:
      !facts.areAllSocialAppAlertsFeaturesDisabled &&
      (facts.hasAndroidDevice || hasIos || facts.hasAnyWindowsDevice),
  };
}

type MaybeSocialRules = ProfileRulesRecord['socialMonitoring'];

/** Games are watched only where their flag is on. */
const FLAGGED_GAMING_SERVICES = {
  discord: FEATURE_FLAG_REGISTRY.useDiscordSocialMonitoring,
  steam: FEATURE_FLAG_REGISTRY.useSteamSocialMonitoring,
  roblox: FEATURE_FLAG_REGISTRY.useRobloxSocialMonitoring,
  valorant: FEATURE_FLAG_REGISTRY.useValorantSocialMonitoring,
  fortnite: FEATURE_FLAG_REGISTRY.useFortniteSocialMonitoring,
};

/** The apps, other than games, whose messages can be watched. */
export function getMonitoredSocialServices(
  rules: MaybeSocialRules,
): readonly { readonly name: string; readonly isActive: boolean }[] {
  return Object.entries(rules?.services ?? {}).flatMap(([name, service]) => {
    const isGame =
      service.categoryCode === 'gaming' || Object.hasOwn(FLAGGED_GAMING_SERVICES, name);
    const isListed =
      service.serviceAvailability &&
      isNonEmptyString(service.prettyName) &&
      isNonEmptyString(service.iconUrl);
    return isListed && !isGame ? [{ name, isActive: service.active }] : [];
  });
}

function areFlaggedGamesActive(rules: MaybeSocialRules): boolean {
  return Object.entries(FLAGGED_GAMING_SERVICES).every(
    ([name, flag]) => !flag.isEnabled() || rules?.services[name]?.active,
  );
}

function areSocialAlertsOn(rules: MaybeSocialRules): boolean {
  const services = getMonitoredSocialServices(rules);
  return (
    Boolean(rules?.isNotifyAlerts && rules.isAlertsEnabled) &&
    services.length > 0 &&
    services.every(({ isActive }) => isActive) &&
    areFlaggedGamesActive(rules)
  );
}

/** Whether the parents hear of all that the child's devices can tell. */
export function areAvailableContentAlertsOn(
  { web, callSmsMonitoring, socialMonitoring }: ProfileRulesRecord,
  available: ContentAlertAvailability,
): boolean {
  const areMessagesOn =
    callSmsMonitoring.enabled && callSmsMonitoring.isChatAlertsNotificationsEnabled;
  return (
    (!available.search || web.isSearchAlertsNotificationsEnabled) &&
    (!available.messages || areMessagesOn) &&
    (!available.social || areSocialAlertsOn(socialMonitoring))
  );
}
