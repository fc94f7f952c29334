/*
 * Tells which kinds of alert a child's devices can give, reads from the rules which are on, and
 * writes the parents' choice back. The reader and the final check judge social alerts differently:
 * one active service is enough to show them as on, while the check wants every monitored service
 * active. Writing compares the choice with what the reader returns and touches only kinds that are
 * available and differ. The rules passed in are copied, not changed.
 */
import {
  FLAGGED_GAMING_SERVICES,
  getGamingServiceFlag,
  getMonitoredSocialServices,
} from '~/state/alerts/alertServices';
import type { CallSmsMonitoringRecord } from '~/state/rules/contacts/callRulesRecord';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import type { SocialMonitoringRulesRecord } from '~/state/rules/smartAlerts/smartAlertRulesRecord';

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
  // An iOS device counts only when it is compatible with calls and SMS, and that holds for social
  // alerts too; for those, any Android or Windows device will do.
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

function areFlaggedGamesActive(rules: MaybeSocialRules): boolean {
  // A service whose flag is off can't fail the check. One whose flag is on fails it when it has no
  // entry or when there are no rules, since undefined is falsy.
  return Object.entries(FLAGGED_GAMING_SERVICES).every(
    ([name, flag]) => !flag.isEnabled() || rules?.services[name]?.active,
  );
}

function areSocialAlertsOn(rules: MaybeSocialRules): boolean {
  const services = getMonitoredSocialServices(rules);
  // The length is checked because every() is true for an empty list, which would report alerts as
  // on with no service monitored.
  return (
    Boolean(rules?.isNotifyAlerts && rules.isAlertsEnabled) &&
    services.length > 0 &&
    services.every(({ isActive }) => isActive) &&
    areFlaggedGamesActive(rules)
  );
}

function setSocialAlerts(rules: SocialMonitoringRulesRecord, isOn: boolean) {
  const listed = new Set(getMonitoredSocialServices(rules).map(({ name }) => name));
  // Only monitored services and gaming services whose flag is on follow the switch. Any other
  // entry keeps its own active value, so nothing is lost for services that aren't watched.
  const services = Object.entries(rules.services).map(([name, service]) => {
    const isWatched = listed.has(name) || getGamingServiceFlag(name)?.isEnabled();
    return [name, isWatched ? { ...service, active: isOn } : service] as const;
  });
  return {
    ...rules,
    isNotifyAlerts: isOn,
    isAlertsEnabled: isOn,
    services: Object.fromEntries(services),
  };
}

/** Message alerts need the monitoring of messages; without them it goes on, for the contact rules. */
function setMessageAlerts(rules: CallSmsMonitoringRecord, isOn: boolean): CallSmsMonitoringRecord {
  // From enabled false, switching on makes both true. Switching off again leaves enabled true and
  // clears the notifications, which is enough for getContentAlertValues to read messages as off.
  return { ...rules, enabled: isOn || rules.enabled, isChatAlertsNotificationsEnabled: isOn };
}

/** Which kinds of alert the parents want. */
export type ContentAlertValues = ContentAlertAvailability;

export function getContentAlertValues({
  web,
  callSmsMonitoring,
  socialMonitoring,
}: ProfileRulesRecord): ContentAlertValues {
  return {
    search: web.isSearchAlertsNotificationsEnabled,
    messages: callSmsMonitoring.enabled && callSmsMonitoring.isChatAlertsNotificationsEnabled,
    social:
      Boolean(socialMonitoring?.isNotifyAlerts && socialMonitoring.isAlertsEnabled) &&
      getMonitoredSocialServices(socialMonitoring).some(({ isActive }) => isActive),
  };
}

/**
 * Kinds that no device of the child can tell of stay as they are, and so do those that already are
 * as wanted: the parents may have left out single apps.
 */
export function applyContentAlertValues(
  rules: ProfileRulesRecord,
  values: ContentAlertValues,
  available: ContentAlertAvailability,
): ProfileRulesRecord {
  const { web, callSmsMonitoring, socialMonitoring } = rules;
  const current = getContentAlertValues(rules);
  // With one of five social services active, current.social is already true. Wanting true then
  // changes nothing and the other four stay off; wanting false switches all the monitored ones
  // off.
  const isChanged = (kind: keyof ContentAlertValues) =>
    available[kind] && values[kind] !== current[kind];
  return {
    ...rules,
    web: isChanged('search') ? { ...web, isSearchAlertsNotificationsEnabled: values.search } : web,
    callSmsMonitoring: isChanged('messages')
      ? setMessageAlerts(callSmsMonitoring, values.messages)
      : callSmsMonitoring,
    socialMonitoring:
      isChanged('social') && socialMonitoring
        ? setSocialAlerts(socialMonitoring, values.social)
        : socialMonitoring,
  };
}

/** Whether the parents hear of all that the child's devices can tell. */
export function areAvailableContentAlertsOn(
  rules: ProfileRulesRecord,
  available: ContentAlertAvailability,
): boolean {
  // Social is left out here because getContentAlertValues is content with a single active service.
  // A kind that isn't available counts as fulfilled, so with none available the result is true.
  const { search, messages } = getContentAlertValues(rules);
  return (
    (!available.search || search) &&
    (!available.messages || messages) &&
    (!available.social || areSocialAlertsOn(rules.socialMonitoring))
  );
}
