/*
 * Answers the calls that read and save a child's rules: the whole set, the limits of one device,
 * the video rules and the safe network settings. Rules are kept in family.rules by the child's id,
 * limits in family.timeLimits by device id, and safe network settings in family.safeNetworks by
 * the child's uid. Saving the whole set replaces what was stored, except for the app rules, which
 * are merged with the known ones.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import type {
  AppRulePayload,
  AppRulesPayload,
  ProfileRulesPayload,
  SafeNetworkSettingsPayload,
  TimeRestrictionsPayload,
  VideoRulesPayload,
} from '~/api/payloads/rules';
import { checkedBody, flag, partial, refuseField } from '../../checks';
import type { Family } from '../../family/makeFamily';
import { limitsOf, rulesOf } from '../../family/rules/rules';
import { takeId } from '../../family/takeId';
import { json, type Call, type Handler } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { notFound } from '../authorized';
import { ofChild } from '../children/child';
import { isProfileRules, isTimeRestrictions, isVideoRules } from './rulesShape';

/**
 * Leaves only the is_application_list flag of the app rules, so neither the apps nor the category
 * list are sent.
 */
function withoutApps({ app_rules, ...rules }: ProfileRulesPayload): object {
  return { ...rules, app_rules: { is_application_list: app_rules.is_application_list } };
}

/**
 * Used for reading and for saving alike, so the answer to a PUT also lacks the apps unless
 * app_rules=1 is in the query.
 */
function sendRules(call: Call, rules: ProfileRulesPayload): Response {
  return json(call.query.get('app_rules') === '1' ? rules : withoutApps(rules));
}

/** Apps are what the child has, so a list without one of them removes nothing. */
function mergeApps(
  family: Family,
  known: AppRulePayload[],
  sent: AppRulePayload[],
): AppRulePayload[] {
  // The platform may arrive as text or as a number, so '3' and 3 have to compare as equal. Without
  // a platform Number gives NaN, which equals nothing, and only the id can match.
  const isSameApp = (one: AppRulePayload, other: AppRulePayload) =>
    one.id === other.id ||
    (one.exe === other.exe && Number(one.platform) === Number(other.platform));
  // An app that matches no known one gets a fresh id, whatever id was sent with it.
  const added = sent
    .filter((app) => !known.some((other) => isSameApp(app, other)))
    .map((app) => ({ ...app, id: takeId(family) }));
  // Known apps keep their place and their id. A matching sent app replaces all other fields, so a
  // field it leaves out is gone afterwards.
  const kept = known.map((app) => {
    const changed = sent.find((other) => isSameApp(app, other));
    return changed ? { ...changed, id: app.id } : app;
  });
  // Platforms are stored as numbers: '3' becomes 3, while a missing one stays missing instead of
  // turning into NaN.
  return [...kept, ...added].map((app) =>
    app.platform === undefined ? app : { ...app, platform: Number(app.platform) },
  );
}

function mergeAppRules(
  family: Family,
  known: AppRulesPayload,
  sent?: AppRulesPayload,
): AppRulesPayload {
  // A body without app rules leaves the stored ones untouched.
  if (!sent) return known;
  // Fields that weren't sent, such as category_list, survive from the known rules. The application
  // list is set last, or the sent list would replace the merged one.
  return {
    ...known,
    ...sent,
    application_list: mergeApps(family, known.application_list ?? [], sent.application_list ?? []),
  };
}

function saveRules(family: Family, known: ProfileRulesPayload, sent: ProfileRulesPayload) {
  // The sent domains are the complete new list. With one domain at 1 and another at -1, only the
  // first is stored.
  const domains = Object.entries(sent.web.domains ?? {}).filter(([, action]) => action >= 0);
  const rules: ProfileRulesPayload = {
    ...sent,
    profile: known.profile,
    web: { ...sent.web, domains: Object.fromEntries(domains) },
    app_rules: mergeAppRules(family, known.app_rules, sent.app_rules),
  };
  family.rules.set(known.profile, rules);
  return rules;
}

/**
 * Sent for a child without stored settings, and the base that a first change is laid upon.
 */
const DEFAULT_SAFE_NETWORKS: SafeNetworkSettingsPayload = {
  is_eligible_for_opt_in_campaign: true,
  is_campaign_dismissed: false,
  disable_protection_in_safe_network: false,
};

const isSafeNetworkChange = partial<SafeNetworkSettingsPayload>({
  is_eligible_for_opt_in_campaign: flag,
  is_campaign_dismissed: flag,
  disable_protection_in_safe_network: flag,
});

/** For the limits of one of the child's devices, which the address names by its id. */
function ofOwnDevice(
  handler: (call: Call, world: World, profile: ProfilePayload, deviceId: number) => Response,
): Handler {
  return ofChild((call, world, profile) => {
    // The address gives text while device_ids holds numbers, so '42' has to become 42 before
    // includes can find it.
    const deviceId = Number(call.params['deviceId']);
    return profile.device_ids.includes(deviceId)
      ? handler(call, world, profile, deviceId)
      : notFound('The device');
  });
}

const RULES = 'v1/accounts/:accountId/profiles/:profileId/rules';
const RULES_BY_UID = 'v2/accounts/:accountUid/profiles/:profileUid/rules';

export const ruleRoutes: readonly Route[] = [
  route(
    `GET ${RULES}`,
    ofChild((call, world, profile) => sendRules(call, rulesOf(world.family, profile, world.now()))),
  ),
  route(
    `PUT ${RULES}`,
    ofChild((call, world, profile) => {
      const sent = checkedBody<ProfileRulesPayload>(call, isProfileRules);
      // The child named in the body must be the one in the address. This comes before saveRules,
      // so that nothing is stored for a mismatch.
      if (sent.profile !== profile.id) refuseField('profile', 'is another child');
      return sendRules(
        call,
        saveRules(world.family, rulesOf(world.family, profile, world.now()), sent),
      );
    }),
  ),
  route(
    `GET ${RULES}/time_restrictions/:deviceId`,
    ofOwnDevice((_call, { family, now }, profile, deviceId) =>
      json(limitsOf(family, profile, deviceId, now())),
    ),
  ),
  route(
    `PUT ${RULES}/time_restrictions/:deviceId`,
    ofOwnDevice((call, { family }, _profile, deviceId) => {
      const limits = checkedBody<TimeRestrictionsPayload>(call, isTimeRestrictions);
      // The sent limits replace the earlier ones of this device as a whole; nothing is merged.
      family.timeLimits.set(deviceId, limits);
      return json(limits);
    }),
  ),
  route(
    `PUT ${RULES_BY_UID}/videos/:source`,
    ofChild((call, world, profile) => {
      const rules = rulesOf(world.family, profile, world.now());
      const youtube = checkedBody<VideoRulesPayload>(call, isVideoRules);
      // Stores a copy in which only videos.youtube is new; all other rules carry over.
      world.family.rules.set(profile.id, { ...rules, videos: { ...rules.videos, youtube } });
      return json(youtube);
    }),
  ),
  route(
    `GET ${RULES_BY_UID}/safe-networks`,
    ofChild((_call, { family }, { uid }) =>
      json(family.safeNetworks.get(uid) ?? DEFAULT_SAFE_NETWORKS),
    ),
  ),
  route(
    `PATCH ${RULES_BY_UID}/safe-networks`,
    ofChild((call, { family }, { uid }) => {
      // Later spreads win: defaults, then stored settings, then the sent change. A first change
      // that only sets is_campaign_dismissed to true keeps the other two at their defaults, true
      // for eligibility and false for disabling protection.
      const settings = {
        ...DEFAULT_SAFE_NETWORKS,
        ...family.safeNetworks.get(uid),
        ...checkedBody<Partial<SafeNetworkSettingsPayload>>(call, isSafeNetworkChange),
      };
      family.safeNetworks.set(uid, settings);
      return json(settings);
    }),
  ),
];
