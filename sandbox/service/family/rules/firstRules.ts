/*
 * Derives a new child's rules from the ones makeRules gives, taking the limits and blocks back
 * out. Starting from the full set keeps the app list, location and the remaining settings in the
 * same shape as for other children. The result is built from copies, and what isn't overridden is
 * passed on as it was.
 */
import type { AccountPayload } from '~/api/payloads/account';
import type { DevicePayload } from '~/api/payloads/devices';
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { ProfileRulesPayload, SocialServicePayload } from '~/api/payloads/rules';
import { API_WEEKDAY_KEYS, FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { FLAGGED_GAMING_SERVICES } from '~/state/alerts/alertServices';
import { everyDay, makeRules } from './makeRules';

/**
 * One null for each weekday's quota field, spread over an app rule to wipe the minutes that
 * makeRules gave to games.
 */
const NO_LIMITS = Object.fromEntries(API_WEEKDAY_KEYS.map((day) => [`${day}_quota`, null]));

/** What the service gives a child before the parents have set anything: only alerts are on. */
export function makeFirstRules(
  profile: ProfilePayload,
  devices: readonly DevicePayload[],
  account: AccountPayload,
  now: number,
): ProfileRulesPayload {
  const rules = makeRules(profile, devices, account, now);
  const { time_restrictions, web, app_rules, social_monitoring } = rules;
  // Games are watched from the start, also those that no child here plays.
  const games = Object.keys(FLAGGED_GAMING_SERVICES).map((code) => [code, { package_names: {} }]);
  // The later spread wins: a game that the child's rules already describe keeps its full entry,
  // and the bare one stays for the other codes.
  const services: Record<string, SocialServicePayload> = {
    ...Object.fromEntries(games),
    ...social_monitoring?.services,
  };
  // A quota of a full day counts as no limit in isTimeUp, and an empty hour mask restricts no
  // hour.
  return {
    ...rules,
    time_restrictions: {
      ...time_restrictions,
      time_ranges: everyDay(0),
      quotas: everyDay(FULL_DAY_QUOTA_MINUTES),
      is_multi_devices: false,
    },
    web: { ...web, is_category_list: false, categories: [], domains: {} },
    app_rules: {
      is_application_list: false,
      application_list: app_rules.application_list?.map((app) => ({
        ...app,
        ...NO_LIMITS,
        action: null,
      })),
      category_list: [],
    },
    social_monitoring: {
      ...social_monitoring,
      services: Object.fromEntries(
        Object.entries(services).map(([code, service]) => [code, { ...service, active: true }]),
      ),
    },
  };
}
