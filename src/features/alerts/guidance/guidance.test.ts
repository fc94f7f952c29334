/*
 * Checks the guidance data against the code that reads it: the English texts against the structure
 * of each entry, the addresses of the recordings, and the helplines of each country. Most tests
 * walk the real tables, so a new entry or country is covered without a new test. The fixed counts
 * and names have to be updated together with the data.
 */
import { expect, it, onTestFinished } from 'vitest';
import { setClockReader } from '~/config/dates/clock';
import { GUIDANCE_CATEGORIES } from '~/state/alerts/guidanceCategories';
import { ALERT_RESOURCE_ENTRIES, type AlertResourceId } from './alertResourceEntries';
import { buildAlertResourceContent } from './alertResourceContent';
import type { GuidanceTexts } from './guidanceTexts';
import { describeHelplineHours } from './helplines/describeHelplineHours';
import type { Helpline } from './helplines/helpline';
import { HELPLINES_BY_COUNTRY } from './helplines/helplinesByCountry';
import { resolveCategoryHelplines } from './helplines/resolveCategoryHelplines';
import english from './texts/en.json';

const ENTRIES = Object.entries(ALERT_RESOURCE_ENTRIES) as [
  AlertResourceId,
  (typeof ALERT_RESOURCE_ENTRIES)[AlertResourceId],
][];

// Texts and structure live apart and are joined by position, so a missing or surplus text would
// put words beside the wrong icon or exercise.
it.each(ENTRIES)('has as many English texts for %s as its structure asks for', (id, structure) => {
  const { meaning, support } = english[id];
  expect(meaning).toHaveLength(structure.meaningIcons.length);
  expect(support).toHaveLength(structure.exercises.length);
  for (const [index, section] of support.entries()) {
    const icons = section.exercise.body.filter(({ type }) => type === 'icon');
    // An exercise that lists no icons must have no icon blocks, hence the fallback to 0.
    expect(icons).toHaveLength(structure.exercises[index]?.icons?.length ?? 0);
    // A lone section must not have a title, and where there are several each one needs its own to
    // tell them apart.
    expect('sectionTitle' in section).toBe(support.length > 1);
  }
});

it('names each recording after its entry, in the folder of the language', () => {
  // English texts are paired with the locale 'pt_BR' on purpose: the folder must follow the locale
  // argument, not the language of the words.
  const getFiles = (category: (typeof GUIDANCE_CATEGORIES)[number]) =>
    buildAlertResourceContent(english as GuidanceTexts, category, 'pt_BR').support.map(
      ({ audio }) => audio.url.split('/par-alert-resources/')[1],
    );
  // The file bears the id of the entry, violence_graphic, and not the category. A single recording
  // has no number; two are numbered from 1.
  expect(getFiles('violence')).toEqual(['pt_BR/violence_graphic.mp3']);
  expect(getFiles('bullying')).toEqual(['pt_BR/bullying_1.mp3', 'pt_BR/bullying_2.mp3']);
});

/**
 * A phone may start with a star, then needs a digit, and after that only digits, spaces and
 * hyphens: '1-800-668-6868' passes, a number spelled in letters does not. A malformed URL makes
 * the constructor throw, which fails the test as well.
 */
const isUsable = (helpline: Helpline) =>
  helpline.title.trim() !== '' &&
  ('phone' in helpline
    ? /^\*?\d[\d -]*$/.test(helpline.phone)
    : new URL(helpline.url).protocol === 'https:');

it.each([...HELPLINES_BY_COUNTRY.keys()])(
  'has someone to turn to in %s, whatever it is',
  (country) => {
    for (const category of GUIDANCE_CATEGORIES) {
      // The fallbacks turn a missing result into empty lists, so it fails below as a length of 0
      // instead of as a type error.
      const { parents = [], kids = [] } = resolveCategoryHelplines(category, country) ?? {};
      expect([parents.length, kids.length], category).not.toContain(0);
      expect([...parents, ...kids].filter((helpline) => !isUsable(helpline))).toEqual([]);
    }
  },
);

it('has a number to call for each kind of help that needs one', () => {
  const countries = [...HELPLINES_BY_COUNTRY.values()];
  // Counts entries that can be dialled: plain strings, such as an emergencyNumber, and helplines
  // with a phone. The parents' part of AE gives 2, its crisisLine and '999'; its links do not
  // count.
  const countPhones = (kinds: readonly object[]) =>
    kinds.flatMap(Object.values).filter((entry) => typeof entry === 'string' || 'phone' in entry)
      .length;
  expect(countries).toHaveLength(19);
  expect(countPhones(countries.map(({ parents }) => parents))).toBe(38);
  expect(countPhones(countries.map(({ kids }) => kids))).toBe(39);
});

it('names the lines for a child at risk, and none for a country that it does not know', () => {
  const { parents, kids } = resolveCategoryHelplines('suicide', 'GB') ?? {};
  expect(parents?.map(({ title }) => title)).toEqual([
    'Samaritans',
    'Emergency number',
    'YoungMinds',
  ]);
  expect(kids?.map(({ title }) => title)).toEqual(['Childline', 'Samaritans']);
  // Codes must match exactly, so 'gb' does not find GB. 'constructor' is a name that plain objects
  // inherit, which a bare property lookup would wrongly find.
  for (const country of ['gb', '', 'ZZ', 'constructor']) {
    expect(resolveCategoryHelplines('suicide', country)).toBeUndefined();
  }
});

it.each(['suicide', 'self_harm'] as const)('puts no website before a number for %s', (category) => {
  for (const country of HELPLINES_BY_COUNTRY.keys()) {
    for (const lines of Object.values({ ...resolveCategoryHelplines(category, country) })) {
      const forms = lines.map((line) => ('phone' in line ? 'call' : 'visit'));
      // Any website ahead of a number leaves 'visit,call' somewhere in the joined text:
      // 'call,call,visit' passes, 'call,visit,call' fails.
      expect(forms.join(), country).not.toContain('visit,call');
    }
  }
});

// The rows cover both clock styles, an end at midnight (24:00 or 12:00 am), limited days,
// round-the-clock service and a contact without hours.
it.each([
  ['IT', 'parents', 'crisisLine', true, 'Open 09:00 - 24:00'],
  ['IT', 'parents', 'crisisLine', false, 'Open 9:00 am - 12:00 am'],
  ['DE', 'kids', 'youthSupport', true, 'Open Mon–Sat, 14:00 - 20:00'],
  ['NL', 'kids', 'youthSupport', true, 'Open 11:00 - 21:00'],
  ['US', 'kids', 'crisisLine', false, 'Open 24 hours'],
  ['GB', 'kids', 'youthSupport', true, undefined],
] as const)('says when %s %s reach their %s', (country, audience, kind, is24Hours, text) => {
  setClockReader(() => is24Hours);
  // Registered before the expectation, so the clock reader is reset even when the test fails and
  // later rows do not inherit it.
  onTestFinished(() => setClockReader(() => undefined));
  // Widened to string keys because the kind varies by row and the two audiences do not have the
  // same kinds.
  const contacts: Readonly<Partial<Record<string, Helpline | string>>> =
    HELPLINES_BY_COUNTRY.get(country)?.[audience] ?? {};
  const line = contacts[kind];
  // Only phone lines have hours; a plain number, a link or a missing contact gives undefined, and
  // the last line then compares that directly.
  const hours = typeof line === 'object' && 'phone' in line ? line.hours : undefined;
  expect(hours && describeHelplineHours(hours)).toBe(text);
});
