/*
 * Decides which services count as games behind a flag and which other apps are offered for message
 * monitoring. The map of flagged games serves both: it yields a game's flag, and it keeps those
 * games out of the list of social apps.
 */
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { isNonEmptyString } from '~/config/text/texts';
import type { SocialMonitoringRulesRecord } from '~/state/rules/smartAlerts/smartAlertRulesRecord';

/** Games are watched only where their flag is on. */
export const FLAGGED_GAMING_SERVICES = {
  discord: FEATURE_FLAG_REGISTRY.useDiscordSocialMonitoring,
  steam: FEATURE_FLAG_REGISTRY.useSteamSocialMonitoring,
  roblox: FEATURE_FLAG_REGISTRY.useRobloxSocialMonitoring,
  valorant: FEATURE_FLAG_REGISTRY.useValorantSocialMonitoring,
  fortnite: FEATURE_FLAG_REGISTRY.useFortniteSocialMonitoring,
} as const;
type FlaggedGame = keyof typeof FLAGGED_GAMING_SERVICES;

function isFlaggedGame(service: string): service is FlaggedGame {
  // Looks at own keys, so an inherited name such as "toString" isn't taken for a game.
  return Object.hasOwn(FLAGGED_GAMING_SERVICES, service);
}

export function getGamingServiceFlag(service: string) {
  return isFlaggedGame(service) ? FLAGGED_GAMING_SERVICES[service] : undefined;
}

type MaybeSocialRules = Pick<SocialMonitoringRulesRecord, 'services'> | null | undefined;

/** The apps, other than games, whose messages can be watched. */
export function getMonitoredSocialServices(
  rules: MaybeSocialRules,
): readonly { readonly name: string; readonly isActive: boolean }[] {
  return Object.entries(rules?.services ?? {}).flatMap(([name, service]) => {
    // Either sign is enough: a flagged game stays out even if its category says something else.
    const isGame = service.categoryCode === 'gaming' || isFlaggedGame(name);
    const isListed =
      service.serviceAvailability &&
      isNonEmptyString(service.prettyName) &&
      isNonEmptyString(service.iconUrl);
    // An inactive service is still listed, with isActive false; without rules the list is empty.
    return isListed && !isGame ? [{ name, isActive: service.active }] : [];
  });
}
