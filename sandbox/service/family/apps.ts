/*
 * Holds the catalogue of apps and finds an app by its package name. Each entry is built by app(),
 * which turns a short tuple of ids into a map by platform code. Other code depends on the entries'
 * text: habits refer to apps by name and pick study apps by category, and events look up the id
 * for a device's platform.
 */
import { pictureOf } from './pictures';

/**
 * These codes are also the keys of App.ids. Windows is 0, so a platform must not be tested for
 * truthiness.
 */
export const PLATFORM = { windows: 0, mac: 1, android: 2, ios: 4, chromebook: 5 } as const;

export interface App {
  name: string;
  /** Package or executable names, by platform code. */
  ids: Partial<Record<number, string>>;
  category: string;
  ageRating: number;
  icon: string;
  /** How smart alerts know it, and among what they list it. */
  service?: { code: string; category: string };
}

/**
 * Being const, the list gives app() a union type, so that a misspelt category fails to compile.
 */
export const APP_CATEGORIES = [
  'Games',
  'Social',
  'Entertainment',
  'Education',
  'Music',
  'Tools',
  'Other',
] as const;

/**
 * The position tells the platform. A null skips one in the middle, as for Fortnite, which has no
 * iOS id; those at the end can be left out.
 */
type Ids = readonly [android: string | null, ios?: string | null, windows?: string];

function app(
  name: string,
  category: (typeof APP_CATEGORIES)[number],
  ageRating: number,
  [android, ios, windows]: Ids,
  service?: App['service'],
): App {
  // Absent ids get no key at all, so findApp sees strings alone. Chess Club ends up with the keys
  // 4 and 0 and none for Android.
  return {
    name,
    category,
    ageRating,
    icon: pictureOf('app', name),
    ids: {
      ...(android && { [PLATFORM.android]: android }),
      ...(ios && { [PLATFORM.ios]: ios }),
      ...(windows && { [PLATFORM.windows]: windows }),
    },
    ...(service && { service }),
  };
}

/**
 * These categories are separate from APP_CATEGORIES: Discord is Social there, but gaming for smart
 * alerts.
 */
const messaging = (code: string) => ({ code, category: 'messaging' });
const social = (code: string) => ({ code, category: 'social_media' });
const gaming = (code: string) => ({ code, category: 'gaming' });

/**
 * Renaming an app here also means renaming it in the habits, which find it by exact name.
 */
export const APPS: readonly App[] = [
  app('WhatsApp', 'Social', 13, ['com.whatsapp', 'net.whatsapp.WhatsApp'], messaging('whatsapp')),
  app(
    'Instagram',
    'Social',
    13,
    ['com.instagram.android', 'com.burbn.instagram'],
    social('instagram'),
  ),
  app(
    'Snapchat',
    'Social',
    13,
    ['com.snapchat.android', 'com.toyopagroup.picaboo'],
    social('snapchat'),
  ),
  app('Discord', 'Social', 13, ['com.discord', 'com.hammerandchisel.discord', 'Discord.exe'], {
    code: 'discord',
    category: 'gaming',
  }),
  app(
    'Roblox',
    'Games',
    9,
    ['com.roblox.client', 'com.roblox.robloxmobile', 'RobloxPlayer.exe'],
    gaming('roblox'),
  ),
  app(
    'Fortnite',
    'Games',
    12,
    ['com.epicgames.fortnite', null, 'FortniteClient.exe'],
    gaming('fortnite'),
  ),
  app('ChatGPT', 'Tools', 12, ['com.openai.chatgpt', 'com.openai.chat'], {
    code: 'chatgpt',
    category: 'ai_chatbot',
  }),
  app('YouTube', 'Entertainment', 12, ['com.google.android.youtube', 'com.google.ios.youtube']),
  app('Spotify', 'Music', 12, ['com.spotify.music', 'com.spotify.client', 'Spotify.exe']),
  app('Pony Farm', 'Games', 4, ['com.sandbox.ponyfarm']),
  app('Block Builder', 'Games', 7, ['com.sandbox.blocks', 'com.sandbox.blocks', 'Blocks.exe']),
  app('Vocabulary Trainer', 'Education', 4, ['com.sandbox.vocabulary', 'com.sandbox.vocabulary']),
  app('Maths Monsters', 'Education', 4, ['com.sandbox.maths']),
  app('Paint Box', 'Entertainment', 4, ['com.sandbox.paint']),
  app('Chess Club', 'Games', 4, [null, 'com.sandbox.chess', 'Chess.exe']),
  app('Calculator', 'Tools', 4, ['com.android.calculator', 'com.apple.calculator']),
  app('Camera', 'Tools', 4, ['com.android.camera', 'com.apple.camera']),
  app('Fox Browser', 'Tools', 4, ['com.sandbox.fox', 'com.sandbox.fox', 'fox.exe']),
];

/**
 * Searches the ids of all platforms, and case matters. The first match wins; an unknown name gives
 * undefined. An id shared by two platforms of one app, as with Block Builder, does no harm.
 */
export function findApp(packageName: string): App | undefined {
  return APPS.find(({ ids }) => Object.values(ids).includes(packageName));
}
