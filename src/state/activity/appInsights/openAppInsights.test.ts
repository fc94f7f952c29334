/*
 * Checks two things around opening the insights of an app: that the drawer opens only when the
 * account's feature is available, and that app identifiers survive being joined into one text and
 * split again. The first test runs against a real store, so the thunk, the features and the drawer
 * state work together.
 */
import { expect, it } from 'vitest';
import { PLATFORM_ANDROID } from '~/config/codes/devices';
import { GenericPageNames } from '~/observers/names/pages';
import { Feature } from '~/state/account/features/featureRecord';
import { receiveFeatures } from '~/state/account/features/featuresSlice';
import { createAppStore } from '~/state/core/createAppStore';
import { getCurrentDrawer } from '~/state/navigation/drawerSlice';
import { hasAppInsights, joinAppIdentifiers, splitAppIdentifiers } from './appIdentifiers';
import { openAppInsightsDrawer } from './openAppInsights';

it('opens the insights of an app only for accounts that have them', () => {
  const store = createAppStore();
  // Every call uses the same store, so a status set by one call still holds in the next.
  const open = (status?: string) => {
    if (status) store.dispatch(receiveFeatures([Feature.create({ code: 'app_insights', status })]));
    store.dispatch(
      openAppInsightsDrawer({
        packageName: 'com.example',
        platform: PLATFORM_ANDROID,
        profileUid: 'emma',
        pageName: GenericPageNames.Timeline,
      }),
    );
    return getCurrentDrawer(store.getState())?.params;
  };
  // The first call comes before any feature was received, the second after one with another
  // status. Neither may leave a drawer open.
  expect([open(), open('not_available')]).toEqual([undefined, undefined]);
  // The platform is expected as the text code that the thunk converts it to, not as the constant
  // passed in.
  expect(open('available')).toMatchObject({
    packageName: 'com.example',
    platform: '2',
    profileUid: 'emma',
  });
});

it('carries the identifiers of an app as one text', () => {
  // The blank identifier in the middle must vanish on joining and on splitting, and alone it must
  // not count as an insight.
  const identifiers = ['a.b', ' ', 'c'].map((appIdentifier) => ({ appIdentifier }));
  expect(joinAppIdentifiers(identifiers)).toBe('a.b,c');
  expect(splitAppIdentifiers('a.b, ,c')).toEqual(['a.b', 'c']);
  expect(splitAppIdentifiers()).toEqual([]);
  expect(hasAppInsights({ hasReview: false, appIdentifiers: identifiers })).toBe(true);
  expect(hasAppInsights({ appIdentifiers: identifiers.slice(1, 2) })).toBe(false);
});
