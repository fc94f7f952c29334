/*
 * Makes up what a school's web filter reports about a child and sums it up by site and by
 * category. Events are drawn day by day from random choices over a fixed list of signatures, then
 * cut off at the present and sorted. The two usage functions take such a list of events and look
 * at web visits alone, so searches and videos affect neither the hits nor the percentages. Events
 * and signatures are matched by the signature's id as text.
 */
import type {
  CategoryUsagePayload,
  SignatureUsagePayload,
  StudentEventPayload,
} from '~/api/payloads/school';
import { EVENT_ACTION_ALLOWED, EVENT_ACTION_BLOCKED } from '~/config/codes/events';
import {
  STUDENT_EVENT_TYPE_SEARCH,
  STUDENT_EVENT_TYPE_VIDEO,
  STUDENT_EVENT_TYPE_WEB,
} from '~/state/school/timeline/studentEventRecord';
import { lastDays, startOfDay } from '../days';
import { pictureOf } from '../pictures';
import { createRandom, type Random } from '../random';
import { FIRST_HOUR, isSchoolDay, LAST_HOUR, type SchoolSide } from './schoolSide';
import { HOUR, MINUTE, serviceTime } from '../times';

export interface Signature {
  id: string;
  name: string;
  category: string;
  host: string;
  isApp: boolean;
  /**
   * One of the capitalised words used in SIGNATURES; isUnsafe compares it exactly, so case
   * matters.
   */
  recommendation: string;
}

/**
 * Derives the host from the name by turning each run of characters other than a to z into one
 * dash: "Wiki for Kids" becomes "wiki-for-kids.example". An even id makes an app, so 72 is one and
 * 73 is not.
 */
function signature(id: number, name: string, category: string, recommendation: string): Signature {
  const host = `${name.toLowerCase().replace(/[^a-z]+/g, '-')}.example`;
  return { id: String(id), name, category, host, isApp: id % 2 === 0, recommendation };
}

/**
 * Choose the id of a new entry with care: its parity sets isApp, and with it whether events and
 * usage rows claim a review.
 */
export const SIGNATURES: readonly Signature[] = [
  signature(70, 'Class Board', 'Education', 'SAFE'),
  signature(71, 'Maths Monsters', 'Education', 'RECOMMENDED'),
  signature(72, 'Wiki for Kids', 'Reference', 'SAFE'),
  signature(73, 'Video Portal', 'Entertainment', 'NOT_RATED'),
  signature(74, 'Chat Room', 'Social', 'UNSAFE'),
  signature(75, 'Free Games', 'Games', 'HAZARDOUS'),
];

const SEARCH_TERMS = [
  'water cycle',
  'roman numbers',
  'photosynthesis for kids',
  'table tennis rules',
];

/**
 * NOT_RATED does not count as unsafe, so visits to such a site are allowed.
 */
export function isUnsafe({ recommendation }: Signature): boolean {
  return recommendation === 'UNSAFE' || recommendation === 'HAZARDOUS';
}

/**
 * Returns only the part of an event that depends on its kind; schoolEventsOf adds the key, the
 * time and the school hours flag.
 */
function describe(random: Random): Partial<StudentEventPayload> & { type: number; action: number } {
  if (random.chance(0.2)) {
    return {
      type: STUDENT_EVENT_TYPE_SEARCH,
      action: EVENT_ACTION_ALLOWED,
      signature_name: random.pick(['Google Search', 'Bing', 'Search Engines']),
      search_terms: random.pick(SEARCH_TERMS),
    };
  }
  // Reached only when the first draw failed, so videos make up about 0.8 * 0.15 = 12% of events,
  // searches 20% and web visits the remaining 68%.
  if (random.chance(0.15)) {
    return {
      type: STUDENT_EVENT_TYPE_VIDEO,
      action: EVENT_ACTION_ALLOWED,
      title: 'Fractions in five minutes',
      url: 'https://www.youtube.com/watch?v=eRb-algebrA1',
      thumbnail: pictureOf('video', 'Fractions'),
    };
  }
  const visited = random.pick(SIGNATURES);
  return {
    type: STUDENT_EVENT_TYPE_WEB,
    action: isUnsafe(visited) ? EVENT_ACTION_BLOCKED : EVENT_ACTION_ALLOWED,
    urls: [
      `${visited.host}/`,
      `${visited.host}/lesson/${random.between(1, 40)}`,
      `${visited.host}/logo.png`,
      // One name may stand for several websites.
      ...(visited.name === 'Video Portal' ? ['clips-for-kids.example/'] : []),
    ],
    category_name: visited.category,
    category_id: visited.category.toLowerCase(),
    signature_name: visited.name,
    signature_id: visited.id,
    signature_identified_as_app: visited.isApp,
    has_review: visited.isApp,
    icon: pictureOf('app', visited.name),
  };
}

/** What the school's filter saw in the last two weeks, the newest first. */
export function schoolEventsOf(
  profileUid: string,
  side: SchoolSide,
  now: number,
  timezone: string,
): StudentEventPayload[] {
  const events = lastDays(14, now, timezone)
    .filter((day) => isSchoolDay(side, day))
    .flatMap((day) => {
      // The key holds the child and the day but not the moment, so each day has its own source of
      // random choices, whatever the other days draw.
      const random = createRandom(`school${profileUid}${day}`);
      const midnight = startOfDay(day, timezone);
      return Array.from({ length: random.between(9, 16) }, (_, index) => {
        // Hours run past the end of school so that some events fall outside it: one at 13 is
        // marked as in school hours, one at 15 is not.
        const hour = random.between(FIRST_HOUR, LAST_HOUR + 3);
        const time = midnight + hour * HOUR + random.between(0, 59) * MINUTE;
        return {
          key: `school-${day}-${index}`,
          dt: serviceTime(time),
          at_school_hours: hour < LAST_HOUR,
          ...describe(random),
        };
      });
    });
  // Today is drawn as a whole day, so events still ahead of now must be dropped. Comparing the
  // texts works because serviceTime gives them all the same length, from year down to second.
  return events
    .filter(({ dt }) => dt <= serviceTime(now))
    .toSorted((one, other) => other.dt.localeCompare(one.dt));
}

function shareOf(part: number, events: readonly unknown[]): number {
  // Without events the division would give NaN, so the share is 0. Otherwise 3 of 12 give 25.
  return events.length === 0 ? 0 : (part / events.length) * 100;
}

export function signatureUsage(events: readonly StudentEventPayload[]): SignatureUsagePayload[] {
  const visits = events.filter(({ type }) => type === STUDENT_EVENT_TYPE_WEB);
  // Starts from the known signatures, so a visit with another id gets no row but still counts in
  // the total. Signatures without visits are dropped, and the most used comes first.
  return SIGNATURES.map(({ id, name, category, isApp, recommendation }) => ({
    id,
    name,
    category_name: category,
    icon_url: pictureOf('app', name),
    usage_percentage: shareOf(
      visits.filter(({ signature_id }) => signature_id === id).length,
      visits,
    ),
    recommendation,
    has_review: isApp,
    app_identifiers: [],
  }))
    .filter(({ usage_percentage }) => usage_percentage > 0)
    .toSorted((one, other) => other.usage_percentage - one.usage_percentage);
}

export function categoryUsage(events: readonly StudentEventPayload[]): CategoryUsagePayload[] {
  const visits = events.filter(({ type }) => type === STUDENT_EVENT_TYPE_WEB);
  // The rows come from the events themselves, and signatures of one category share a row: 2 visits
  // to Class Board and 1 to Maths Monsters give Education 3 hits.
  return [...new Set(visits.map(({ category_name = '' }) => category_name))]
    .map((name) => {
      const hits = visits.filter(({ category_name }) => category_name === name).length;
      return {
        hits,
        parent_category_icon: pictureOf('category', name),
        parent_category_name: name,
        category_name: name,
        usage_percentage: shareOf(hits, visits),
      };
    })
    .toSorted((one, other) => other.hits - one.hits);
}
