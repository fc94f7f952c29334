import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';

/** Apps then follow the action of their category until they have one of their own. */
export function areAppsBlockedByCategory(): boolean {
  return FEATURE_FLAG_REGISTRY.useBlockAppsByCategory.isEnabled();
}
