import { compile, type ServedFlagDocument } from '~/config/flags/flagDocument';
import type { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { tenant } from '~/config/tenant';

/** What the sandbox's flags answer. One that is not here answers the app's default. */
const FLAGS: Readonly<Partial<Record<keyof typeof FEATURE_FLAG_REGISTRY, boolean | string>>> = {
  tmp2FactorAuthSettings: true,
  tmpLogoutOnPasswordResetMessage: true,
  tmpSchoolOnboardingWithCoparent: true,
  useBlockAppsByCategory: true,
  useConversationAlertsNavigation: true,
  useDiscordSocialMonitoring: true,
  useFortniteSocialMonitoring: true,
  useRobloxSocialMonitoring: true,
  useRulesWizardLocation: true,
  useSteamSocialMonitoring: true,
  useValorantSocialMonitoring: true,
};

/** The document of these flags, as the flag service hands it out. */
export function makeFlagDocument(): ServedFlagDocument {
  const { passphrase } = tenant.shared.common.feature_flags_platform;
  const featureFlags = Object.entries(FLAGS).map(([name, value]) => ({
    name,
    enabled: true,
    decisionTree: { type: 'const', value } as const,
  }));
  return compile({ version: '1', featureFlags, targetGroups: [] }, passphrase);
}
