import { getPlatformDisplayName } from '~/config/codes/devices';
import type { ListedApp } from './listedApp';

type NamedApp = Pick<ListedApp, 'name' | 'platform'>;

const namesakes = new WeakMap<readonly NamedApp[], ReadonlySet<string>>();

/** The names that apps of several platforms share. */
function getSharedNames(apps: readonly NamedApp[]): ReadonlySet<string> {
  const known = namesakes.get(apps);
  if (known) return known;
  const platforms = new Map<string, NamedApp['platform']>();
  const shared = new Set<string>();
  for (const { name, platform } of apps) {
    if ((platforms.get(name) ?? platform) !== platform) shared.add(name);
    platforms.set(name, platform);
  }
  namesakes.set(apps, shared);
  return shared;
}

/** Names the controls of an app: with its platform, where the list has the same app on another. */
export function getAppLabel(app: NamedApp, apps: readonly NamedApp[] = []): string {
  const platform = getSharedNames(apps).has(app.name) && getPlatformDisplayName(app);
  return platform ? `${app.name}, ${platform}` : app.name;
}
