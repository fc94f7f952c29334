import { readdirSync, readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { collectTexts } from './collectTexts.mjs';

type Table = Readonly<Record<string, string | null>>;

/** The files of a folder by their languages. */
function readLanguages<Content>(path: string): ReadonlyMap<string, Content> {
  const folder = new URL(path, import.meta.url);
  const read = (name: string) => JSON.parse(readFileSync(new URL(name, folder), 'utf8'));
  return new Map(readdirSync(folder).map((name) => [name.replace('.json', ''), read(name)]));
}

const tables = readLanguages<Table>('../src/config/locales/');
const english = tables.get('en') ?? {};
const guidance = readLanguages<object>('../src/features/alerts/guidance/texts/');
const languages = [...tables.keys()].filter((locale) => locale !== 'en');

const { texts, untold } = collectTexts();

const find = (text: string, pattern: RegExp) => [...new Set(text.match(pattern))].sort();

/** What a parent would see go wrong, in the order in which it should be mended. */
function findFault(text: string, translation: string): string | undefined {
  const original = english[text] ?? text;
  const differs = (pattern: RegExp) =>
    String(find(original, pattern)) !== String(find(translation, pattern));
  // Pairs stand side by side on one line, so without them no brace with a number is left.
  const withoutPairs = translation.replace(/\{(\d|sup)\}[^{}]*(?:\{\{\w+\}\}[^{}]*)*\{\/\1\}/g, '');

  if (translation.trim() === '') return 'says nothing';
  if (translation !== translation.trim()) return 'begins or ends with a blank';
  if (differs(/\{\{[^{}]*\}\}/g)) return 'has other placeholders';
  if (differs(/\{(\d|sup)\}/g)) return 'has other tags';
  if (/\{\/?(\d|sup)\}/.test(withoutPairs)) return 'has a tag without its pair, or one in another';
  if (/ \/[^/ ]+\/$/.test(translation)) return 'shows a marker';
  return undefined;
}

/** Broken when empty, or when it holds more than the simple markup of the guidance. */
function isBroken(text: string): boolean {
  const plain = text.replace(/<strong>(.+?)<\/strong>|<em>(.+?)<\/em>|<br>/g, '$1$2');
  return plain.trim() === '' || /[<>{}]/.test(plain);
}

/** How a guide is built, without what it says, and those of its texts that are broken. */
function examineGuide(guide: object) {
  const broken: string[] = [];
  const shape: object = JSON.parse(JSON.stringify(guide), (key, value: unknown) => {
    if (typeof value !== 'string' || key === 'type') return value;
    if (isBroken(value)) broken.push(value);
    return 'text';
  });
  return { shape, broken };
}

it('knows every text that the code translates', () => {
  expect(untold).toEqual([]);
  const spelledOut = texts.filter((text) => / \/[^/]+\/$/.test(text) || /^\w+(\.\w+)+$/.test(text));
  expect(spelledOut.filter((text) => !english[text])).toEqual([]);
});

describe.each(languages)('the table of %s', (locale) => {
  const table = tables.get(locale) ?? {};

  it('keeps placeholders and tags', () => {
    const faults = Object.entries(table).flatMap(([text, translation]) => {
      const fault = translation === null ? undefined : findFault(text, translation);
      return fault ? [`${fault}: ${text} → ${translation}`] : [];
    });
    expect(faults).toEqual([]);
  });

  it('has each text, and no others: run "npm run texts"', () => {
    expect(texts.filter((text) => !table[text])).toEqual([]);
    expect(Object.keys(table).filter((text) => !texts.includes(text))).toEqual([]);
  });
});

describe('the guidance on alerts', () => {
  const original = examineGuide(guidance.get('en') ?? {}).shape;

  it.each([...guidance])('is built in %s like the English one', (_, guide) => {
    const { shape, broken } = examineGuide(guide);
    expect(broken).toEqual([]);
    expect({ ...original, ...shape }).toEqual(original);
  });

  it.each(languages)('is whole in %s', (locale) => {
    expect(Object.keys(guidance.get(locale) ?? {}).sort()).toEqual(Object.keys(original).sort());
  });
});
