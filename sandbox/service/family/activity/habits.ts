/*
 * Decides what a child does with a device, going by age. The age is worked out from the birth date
 * and picks one of three fixed sets of hours, minutes, apps, sites, videos, searches and contacts;
 * whileStudying then narrows a set to learning. The sets are built once on loading and shared by
 * all children of an age group, so a caller must copy them, as whileStudying does, and not change
 * them.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import { WEB_CATEGORY_IDS, type WebCategoryKey } from '~/state/rules/web/webCategories';
import { APPS } from '../apps';

export interface Site {
  host: string;
  /**
   * An id from WEB_CATEGORY_IDS, not the key that site() takes; whileStudying compares against the
   * same table.
   */
  category: number;
  /** Scores from 0 to 100. */
  childSafety: number;
  /**
   * Not set by hand: site() derives it from childSafety.
   */
  trust: number;
  /** The rules keep the child from it. */
  isBlocked: boolean;
}

export interface Video {
  id: string;
  title: string;
  channel: string;
  category: string;
}

export interface Contact {
  name: string;
  phone: string;
}

/** What a child of some age does with a device. */
export interface Habits {
  /** The first and the last hour of the day with a device. */
  hours: readonly [first: number, last: number];
  /** Allowed on a school day; twice as much at weekends. */
  dailyMinutes: number;
  /**
   * Names exactly as in APPS, since whileStudying matches them as text.
   */
  apps: readonly string[];
  sites: readonly Site[];
  videos: readonly Video[];
  searches: readonly string[];
  contacts: readonly Contact[];
}

/**
 * One score settles the other two fields. A score of 74 gives a trust of 80, 97 would give 103 and
 * is capped at 98, and 35 gives 41 and a blocked site. Exactly 40 is not blocked.
 */
function site(host: string, category: WebCategoryKey, childSafety: number): Site {
  return {
    host,
    category: WEB_CATEGORY_IDS[category],
    childSafety,
    trust: Math.min(98, childSafety + 6),
    isBlocked: childSafety < 40,
  };
}

// Ids are data and differ in case alone, as the real ones do.
const VIDEOS: readonly Video[] = [
  {
    id: 'aQ3-foxTail9',
    title: 'How foxes live in the city',
    channel: 'Wild Berlin',
    category: 'Animals',
  },
  {
    id: 'Aq3-FOXtail9',
    title: 'Drawing a fox, step by step',
    channel: 'Paint Box',
    category: 'Howto',
  },
  { id: 'b7_GoalKick2', title: 'Ten goals of the week', channel: 'Kick It', category: 'Sports' },
  {
    id: 'cubE-5x5x5Zz',
    title: 'A castle in one hour',
    channel: 'Block Builder',
    category: 'Gaming',
  },
  {
    id: 'dD0_piAno__1',
    title: 'Easy piano: three chords',
    channel: 'Keys & Co',
    category: 'Music',
  },
  {
    id: 'eRb-algebrA1',
    title: 'Fractions in five minutes',
    channel: 'Maths Monsters',
    category: 'Education',
  },
];

const FAMILY_CONTACTS: readonly Contact[] = [
  { name: 'Mama', phone: '+4915110000001' },
  { name: 'Oma Inge', phone: '+493010000002' },
];

/**
 * Yields Vocabulary Trainer and Maths Monsters, in the order of APPS. A new app of this category
 * joins by itself.
 */
const STUDY_APPS = APPS.filter(({ category }) => category === 'Education').map(({ name }) => name);

/**
 * For children under 11. Its gambling site scores 12 and is therefore blocked; the first four
 * videos leave out music and education.
 */
const YOUNG: Habits = {
  hours: [14, 19],
  dailyMinutes: 60,
  apps: ['Pony Farm', 'Maths Monsters', 'Paint Box', 'YouTube', 'Block Builder'],
  sites: [
    site('kinderlexikon.example', 'educational', 97),
    site('malvorlagen.example', 'entertainment', 94),
    site('spielewiese.example', 'games', 82),
    site('gewinnspiel-gratis.example', 'gambling', 12),
  ],
  videos: VIDEOS.slice(0, 4),
  searches: ['how do foxes sleep', 'colour in a unicorn', 'pony names', 'why is the sky blue'],
  contacts: FAMILY_CONTACTS,
};

/**
 * For ages 11 to 13, and for children without a usable birth date. Two of its sites, with 35 and
 * 10, are blocked. The contact is added to a new list, so FAMILY_CONTACTS stays as it is.
 */
const MIDDLE: Habits = {
  hours: [7, 20],
  dailyMinutes: 120,
  apps: ['WhatsApp', 'YouTube', 'Roblox', 'Vocabulary Trainer', 'Camera', 'Snapchat', 'Paint Box'],
  sites: [
    site('vokabeln.example', 'educational', 96),
    site('pferdeforum.example', 'forums', 74),
    site('modeladen.example', 'shopping', 78),
    site('abnehmen-schnell.example', 'health', 35),
    site('wetten24.example', 'gambling', 10),
  ],
  videos: VIDEOS,
  searches: ['volcano presentation', 'horse riding near me', 'birthday cake recipe', 'braid hair'],
  contacts: [...FAMILY_CONTACTS, { name: 'Leni', phone: '+4915110000011' }],
};

/**
 * From 14 years on. None of its apps is in the Education category, so whileStudying leaves it no
 * app, just the one educational site. The slice drops both fox videos, the pair whose ids differ
 * in case alone.
 */
const TEEN: Habits = {
  hours: [7, 20],
  dailyMinutes: 150,
  apps: [
    'WhatsApp',
    'Instagram',
    'Discord',
    'Fortnite',
    'Spotify',
    'YouTube',
    'Chess Club',
    'ChatGPT',
  ],
  sites: [
    site('geschichte-lernen.example', 'educational', 95),
    site('fussball-heute.example', 'sports', 90),
    site('nachrichten.example', 'news', 84),
    site('code-lernen.example', 'technology', 95),
    site('sneakerboerse.example', 'shopping', 70),
    site('anon-proxy.example', 'proxiesLoopholes', 18),
    site('wetten24.example', 'gambling', 10),
  ],
  videos: VIDEOS.slice(2),
  searches: [
    'champions league results',
    'python for loop',
    'cheap sneakers',
    'driving licence at 16',
  ],
  contacts: [
    ...FAMILY_CONTACTS,
    { name: 'Emre', phone: '+4915110000021' },
    { name: 'Coach Weber', phone: '+4915110000022' },
  ],
};

/**
 * Counts in mean years of 365.25 days, so the age can change about a day away from the birthday. A
 * missing or unreadable date parses to NaN and counts as 12.
 */
export function ageOf({ birth_date }: ProfilePayload, now: number): number {
  const years = (now - Date.parse(birth_date ?? '')) / (365.25 * 24 * 60 * 60 * 1000);
  return Number.isFinite(years) ? Math.floor(years) : 12;
}

export function habitsOf(profile: ProfilePayload, now: number): Habits {
  const age = ageOf(profile, now);
  // The bounds belong to the older group: 10 is still YOUNG, 11 is MIDDLE, 13 too, and 14 is TEEN.
  if (age < 11) return YOUNG;
  return age < 14 ? MIDDLE : TEEN;
}

/** While homework is to be done, nothing else works. */
export function whileStudying(habits: Habits): Habits {
  // Hours, minutes, searches and contacts carry over unchanged. Apps come out in the order of
  // STUDY_APPS, not that of the habits: YOUNG keeps Maths Monsters, MIDDLE keeps Vocabulary
  // Trainer. Any of these lists can be empty, and videos is so in every case.
  return {
    ...habits,
    apps: STUDY_APPS.filter((name) => habits.apps.includes(name)),
    sites: habits.sites.filter(({ category }) => category === WEB_CATEGORY_IDS.educational),
    videos: [],
  };
}
