import { areAppsBlockedByCategory } from '~/state/rules/apps/blockingByCategory';

interface RoutinesQuery {
  readonly includeDisabled?: boolean;
  /** Whether the rules wizard asks, which makes routines of its own. */
  readonly isWizardRequest?: boolean;
  readonly preset?: string | undefined;
}

export function getRoutinesQueryParams({
  includeDisabled = false,
  isWizardRequest = false,
  preset,
}: RoutinesQuery = {}): Readonly<Record<string, string>> | null {
  const query = {
    ...(includeDisabled && { include_disabled: '1' }),
    ...(areAppsBlockedByCategory() && { filter_app_rules: 'false' }),
    ...(isWizardRequest && { source: 'onboarding_profile_rules_wizard' }),
    ...(preset && { preset: preset.toLowerCase() }),
  };
  return Object.keys(query).length > 0 ? query : null;
}
