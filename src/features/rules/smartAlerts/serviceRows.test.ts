/*
 * Checks how a service becomes rows, how rows are filtered and ordered, and which package stands
 * for a service. The first table feeds single services to mapServiceToRows, the middle test runs a
 * whole list through listServiceRows and then through the category helpers, and the last table
 * asks findServicePackage for a name. Services are built with the record's own create, so each
 * case states only the fields that matter to it.
 */
import { expect, it } from 'vitest';
import {
  type DevicePlatform,
  PLATFORM_ANDROID as ANDROID,
  PLATFORM_IOS as IOS,
  PLATFORM_MAC as MAC,
  PLATFORM_WINDOWS as WINDOWS,
} from '~/config/codes/devices';
import { SocialMonitoringServiceRecord as Service } from '~/state/rules/smartAlerts/smartAlertRulesRecord';
import { filterServiceRows, getConnectDeviceText } from './serviceCategories';
import { findServicePackage } from './servicePackage';
import { listServiceRows, mapServiceToRows } from './serviceRows';

/**
 * Shared by two row cases and by the package table. It has no entry for Mac, on which the last
 * package case relies.
 */
const onAll = { [ANDROID]: ['chat.android'], [IOS]: ['chat.ios'] };

// Each expected row reads: row id, availability, platform, needed platform. The cases that give
// only serviceAvailability have no availability by platform and so test the fallback for the
// service as a whole.
it.each<[string, Partial<Service>, unknown[]]>([
  [
    'works wherever the child has it',
    {
      packageNamesByPlatform: onAll,
      availabilityByPlatform: { [ANDROID]: 'available', [IOS]: 'available' },
    },
    [['chat', 'available', null, null]],
  ],
  [
    'works on one platform and is missing on the other',
    {
      packageNamesByPlatform: onAll,
      availabilityByPlatform: { [ANDROID]: 'available', [IOS]: 'notInstalled' },
    },
    [
      ['chat-android', 'available', ANDROID, null],
      ['chat-ios', 'notInstalled', IOS, null],
    ],
  ],
  [
    'exists for a platform that the child lacks',
    {
      packageNamesByPlatform: { [WINDOWS]: ['chat.exe'] },
      serviceAvailability: 'unsupportedPlatform',
    },
    [['chat', 'unsupportedPlatform', WINDOWS, WINDOWS]],
  ],
  [
    'can’t be watched on a Mac',
    {
      packageNamesByPlatform: { [MAC]: ['chat.app'], [ANDROID]: ['chat.android'] },
      serviceAvailability: 'unsupportedPlatform',
    },
    [
      ['chat-mac', 'unsupportedPlatform', MAC, null],
      ['chat-android', 'unsupportedPlatform', ANDROID, ANDROID],
    ],
  ],
  [
    'is to be set up on an iPhone',
    { serviceAvailability: 'needsKeyboardSetup' },
    [['chat', 'needsKeyboardSetup', IOS, null]],
  ],
  [
    'works on the one platform where it is installed',
    { serviceAvailability: 'available', installedPlatforms: [ANDROID] },
    [['chat', 'available', ANDROID, null]],
  ],
  ['says nothing of itself', {}, []],
])('an app that %s', (_case, service, expected) => {
  const rows = mapServiceToRows('chat', Service.create(service));
  expect(
    rows.map((row) => [row.rowId, row.availability, row.platform, row.neededPlatform]),
  ).toEqual(expected);
});

/**
 * Gives the name and icon without which listServiceRows drops a service. The empty name of
 * nameless makes it fall out for that reason.
 */
function named(prettyName: string, service: Partial<Service>) {
  return Service.create({ prettyName, iconUrl: 'icon', ...service });
}

it('lists what works first, games only where their flag is on, and says which device is missing', () => {
  const game = { categoryCode: 'gaming', serviceAvailability: 'unsupportedPlatform' } as const;
  const rows = listServiceRows(
    {
      pony: named('Pony', game),
      roblox: named('Roblox', game),
      zoo: named('Zoo', { serviceAvailability: 'available', categoryCode: 'zoos' }),
      ant: named('Ant', { serviceAvailability: 'notInstalled' }),
      bee: named('Bee', { serviceAvailability: 'available' }),
      nameless: named('', { serviceAvailability: 'available' }),
    },
    { hasGaming: true, compareTexts: (one, other) => one.localeCompare(other) },
  );
  // Bee and Zoo work and are ordered by name, Ant is not installed, and Pony is unsupported and
  // comes last. Roblox is missing although hasGaming is true, because its own flag must be on as
  // well.
  expect(rows.map(({ rowId }) => rowId)).toEqual(['bee', 'zoo', 'ant', 'pony']);
  // Under gaming only Pony is left, and it is unsupported, so a device is named. Zoo has an
  // unknown category and lands under other, where it works, so no text is due.
  const texts = (['all', 'gaming', 'other'] as const).map((filter) =>
    getConnectDeviceText(filterServiceRows(rows, filter), filter),
  );
  expect(texts).toEqual([
    undefined,
    'Connect a Windows device to enable gaming alerts.',
    undefined,
  ]);
});

// Columns: case, platform of the row, the child's apps, expected package name. With null the
// platform is chosen from the child's apps, so chat.ios alone leads to iOS and an empty list to
// Android.
it.each<
  [string, DevicePlatform | null, { exe: string; platform: DevicePlatform }[], string | undefined]
>([
  ['on the platform of the row', IOS, [], 'chat.ios'],
  ['that the child has', null, [{ exe: 'chat.ios', platform: IOS }], 'chat.ios'],
  ['for Android, while nothing is known', null, [], 'chat.android'],
  ['of no platform for which there is none', MAC, [], undefined],
])('tells of the app %s', (_case, platform, apps, packageName) => {
  expect(findServicePackage(onAll, platform, apps)?.packageName).toBe(packageName);
});
