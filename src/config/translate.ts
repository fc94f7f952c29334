import { cloneElement, createElement, isValidElement, type ReactElement } from 'react';
import { reportError } from '~/platform/report';
import { getBrowserLanguage } from '~/platform/userAgent';
import { staticFeatureFlags } from './flags/staticFlags';
import english from './locales/en.json';
import { tenant } from './tenant';
import { fillDoubleBracePlaceholders } from './text/templates';

export type TranslationPart = string | ReactElement;

/** Renders what stands between a numbered pair of tags, "{1}…{/1}". */
export type TagCallback = (content: string) => TranslationPart;

export type TranslationParams = Readonly<
  Record<string, string | number | TagCallback> & Record<number, TagCallback>
>;

/** A text with tag pairs comes as parts to render one after the other, any other as a string. */
export type Translation<Text extends string> = Text extends `${string}{/${string}`
  ? TranslationPart[]
  : string;

/** Texts by their English original; null where a translation is still to come. */
export type TranslationTable = Readonly<Record<string, string | null>>;

type Fill = (text: string) => string;

const DEFAULT_LOCALE = 'en';
const MISSING_MARK = '\u26A0\uFE0F ';
const TAG_PAIR = /\{(\d|sup)\}(.*?)\{\/(\d|sup)\}/g;

const englishTexts: ReadonlyMap<string, string> = new Map(Object.entries(english));
const tables = new Map<string, ReadonlyMap<string, string | null>>();

let readLocale: () => string = () => '';

/** Hands over where the interface language is kept; until then the browser's holds. */
export function setLocaleReader(reader: () => string): void {
  readLocale = reader;
}

export function addTranslations(locale: string, table: TranslationTable): void {
  tables.set(locale, new Map(Object.entries(table)));
}

export function getBrowserLocale(): string {
  const language = getBrowserLanguage();
  if (language === 'zh-cn' || language === 'zh') return 'zh-Hans';
  const code = language.slice(0, 2);
  if (code === 'pt') return 'pt_BR';
  return tenant.tenant.common.tenant.supported_locales.includes(code) ? code : DEFAULT_LOCALE;
}

export function getLocale(): string {
  try {
    return readLocale() || getBrowserLocale();
  } catch (error) {
    reportError(error, { level: 'log', tags: { getLocaleException: true } });
    return getBrowserLocale();
  }
}

/** The text under a key. What a language lacks shows in English. */
export function lookupTranslation(key: string, locale: string): string {
  return tables.get(locale)?.get(key) ?? englishTexts.get(key) ?? key;
}

function lookupMarked(key: string, locale: string): string {
  const text = lookupTranslation(key, locale);
  const isMissing = text === key && staticFeatureFlags.active('show_missing_translations');
  return isMissing ? MISSING_MARK + key : text;
}

function renderTag(name: string, content: string, params: TranslationParams, text: string) {
  if (name === 'sup') return createElement('sup', null, content);
  const callback = params[name];
  if (typeof callback !== 'function') {
    throw new Error(`Transform function tag ${name} does not exist for "${text}"`);
  }
  return callback(content);
}

// Values are filled in after the tags are found, so a name that looks like a tag stays a name.
function expandTags(
  text: string,
  params: TranslationParams,
  fill: Fill,
): string | TranslationPart[] {
  const parts: TranslationPart[] = [];
  let end = 0;
  for (const match of text.matchAll(TAG_PAIR)) {
    const [pair, name = '', content = '', closingName] = match;
    if (closingName !== name) throw new Error(`Malformed translation expression: ${text}`);
    const part = renderTag(name, fill(content), params, text);
    parts.push(
      fill(text.slice(end, match.index)),
      isValidElement(part) ? cloneElement(part, { key: `t_${name}_${match.index}` }) : part,
    );
    end = match.index + pair.length;
  }
  return parts.length === 0 ? fill(text) : [...parts, fill(text.slice(end))];
}

function getBrandNames(locale: string) {
  return {
    shortName: lookupMarked('Brevanta', locale),
    fullAppName: lookupMarked("Brevanta Parent's App", locale),
    portalName: lookupMarked('Zezuzi Riduri', locale),
  };
}

/** The text in the interface language. The English text is its own key. */
export function translate<Text extends string>(
  text: Text,
  params: TranslationParams = {},
): Translation<Text> {
  const locale = getLocale();
  const fill: Fill = (part) =>
    part.includes('{{')
      ? fillDoubleBracePlaceholders(part, { ...params, ...getBrandNames(locale) })
      : part;
  return expandTags(lookupMarked(text, locale), params, fill) as Translation<Text>;
}

/** As `translate`, for lists whose entries never name the brand. */
export function translateWithoutBrandNames<Text extends string>(
  text: Text,
  params: TranslationParams = {},
): Translation<Text> {
  const fill: Fill = (part) => fillDoubleBracePlaceholders(part, params);
  return expandTags(lookupMarked(text, getLocale()), params, fill) as Translation<Text>;
}
