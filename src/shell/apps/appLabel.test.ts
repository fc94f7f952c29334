/*
 * Checks that `getAppLabel` adds the platform just to names that the list has on more than one
 * platform.
 */
import { expect, it } from 'vitest';
import { PLATFORM_ANDROID, PLATFORM_IOS } from '~/config/codes/devices';
import { getAppLabel } from './appLabel';

// Chess is there twice, but both times on iOS, so its name stays bare; Spotify is on two platforms
// and gets each one's name.
it('names the platform of an app only where the list has it on another, too', () => {
  const apps = [
    { name: 'Spotify', platform: PLATFORM_ANDROID },
    { name: 'Chess', platform: PLATFORM_IOS },
    { name: 'Spotify', platform: PLATFORM_IOS },
    { name: 'Chess', platform: PLATFORM_IOS },
  ] as const;
  expect(apps.map((app) => getAppLabel(app, apps))).toEqual([
    'Spotify, Android',
    'Chess',
    'Spotify, iOS',
    'Chess',
  ]);
});
