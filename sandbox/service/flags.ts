/*
 * Holds the feature flags that the sandbox serves, checks proposed values against the app's
 * registry and packs them into the document that the app reads. A flag is either on or off, or one
 * of several texts. Flags left out of the document fall back to the registry's defaults, which
 * listFlags reproduces by merging.
 */
import { compile, type ServedFlagDocument } from '~/config/flags/flagDocument';
import { Flag } from '~/config/flags/flagClient';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { tenant } from '~/config/tenant';

type FlagName = keyof typeof FEATURE_FLAG_REGISTRY;

/** One that is not here answers the app's default. */
export type FlagValues = Readonly<Partial<Record<FlagName, boolean | string>>>;

export const DEFAULT_FLAGS: FlagValues = {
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

function isFlagName(name: string): name is FlagName {
  // Looks at own keys only, so an inherited name such as "toString" is not taken for a flag.
  return Object.hasOwn(FEATURE_FLAG_REGISTRY, name);
}

/** Why a flag cannot have a value. */
export function findFlagMistake(name: string, value: unknown): string | undefined {
  // Returns undefined when the value fits, so a caller must treat a text as the failure.
  const flag = isFlagName(name) ? FEATURE_FLAG_REGISTRY[name] : undefined;
  if (!flag) return 'unknown flag';
  if (flag instanceof Flag) return typeof value === 'boolean' ? undefined : 'is not true or false';
  const options: readonly string[] = flag.options;
  // An empty list of options accepts every text. String() only makes the lookup possible: the
  // number 1 may match the option "1" here, but the type check below still refuses it.
  const isKnown = options.length === 0 || options.includes(String(value));
  return typeof value === 'string' && isKnown ? undefined : `is none of ${options.join(', ')}`;
}

/** What each flag of the app answers once the document has arrived. */
export function listFlags(flags: FlagValues): Record<string, boolean | string> {
  const defaults = Object.entries(FEATURE_FLAG_REGISTRY).map(([name, flag]) => [
    name,
    flag.defaultValue,
  ]);
  // The given flags come last so that they win over the defaults.
  return { ...Object.fromEntries(defaults), ...flags } as Record<string, boolean | string>;
}

/** The document of these flags, as the flag service hands it out. */
export function makeFlagDocument(flags = DEFAULT_FLAGS): ServedFlagDocument {
  const { passphrase } = tenant.shared.common.feature_flags_platform;
  // A constant decision tree gives the same value whoever asks.
  const featureFlags = Object.entries(flags).map(([name, value]) => ({
    name,
    enabled: true,
    decisionTree: { type: 'const', value } as const,
  }));
  return compile({ version: '1', featureFlags, targetGroups: [] }, passphrase);
}
