/*
 * Decides two things about a child's content alerts: which kinds the devices and feature switches
 * allow, and whether the rules have those kinds switched on. The first answer is passed into the
 * second, so a kind that can't be had never counts as missing.
 */
import { FLAGGED_GAMING_SERVICES, getMonitoredSocialServices } from '~/state/alerts/alertServices';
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

/**
 * Messages need a phone that can pass on calls and SMS, while for social alerts an Android or
 * Windows device will do. With both features enabled and one Windows device alone, messages is
 * false and social is true.
 */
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

/**
 * A game whose flag is off is passed over. One whose flag is on must be active, so absent rules or
 * an absent entry give false.
 */
function areFlaggedGamesActive(rules: MaybeSocialRules): boolean {
  return Object.entries(FLAGGED_GAMING_SERVICES).every(
    ([name, flag]) => !flag.isEnabled() || rules?.services[name]?.active,
  );
}

/**
 * The length check is needed because every() is true for an empty list: without it, having no
 * monitored services could count as having them on.
 */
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
  // A chat alert setting left on doesn't count while the monitoring itself is off.
  const areMessagesOn =
    callSmsMonitoring.enabled && callSmsMonitoring.isChatAlertsNotificationsEnabled;
  return (
    (!available.search || web.isSearchAlertsNotificationsEnabled) &&
    (!available.messages || areMessagesOn) &&
    (!available.social || areSocialAlertsOn(socialMonitoring))
  );
}
