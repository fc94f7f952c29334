/*
 * Checks how a text gets from its English key to what is shown: the language is chosen, the text
 * looked up, tag pairs split off and placeholders filled. The locale reader and added tables are
 * module state shared by the tests, and the locale cases put a stub in place of the browser's
 * navigator.
 */
import { createElement, isValidElement } from 'react';
import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  addTranslations,
  getBrowserLocale,
  getLocale,
  setLocaleReader,
  translate,
} from './translate';

/**
 * Gives its element no key, so the keys checked below come from `translate`.
 */
const bold = (content: string) => createElement('b', null, content);

afterEach(() => {
  // Tables added by a test stay, but reading 'en' again keeps the German one out of later lookups.
  vi.unstubAllGlobals();
  setLocaleReader(() => 'en');
});

describe('translate', () => {
  it('fills brand names and values, and leaves unknown placeholders as they are', () => {
    expect(translate('{{name}} uses {{shortName}} on {{device}}', { name: 'Ana' })).toBe(
      'Ana uses Brevanta on {{device}}',
    );
  });

  it('takes the text of the interface language, else the English one', () => {
    addTranslations('de', { 'Hello {{name}}': 'Hallo {{name}}' });
    setLocaleReader(() => 'de');
    expect(translate('Hello {{name}}', { name: 'Ana' })).toBe('Hallo Ana');
    expect(translate('Pause the internet /verb/')).toBe('Pause the internet');
    // A key that is also a member of every plain object must come back as itself, which lookup
    // through a Map ensures.
    expect(translate('constructor')).toBe('constructor');
  });

  it('renders each tag pair where it stands', () => {
    const seen: string[] = [];
    const parts = translate('{1}a{/1} and {1}b{/1}, 10 m{sup}2{/sup}', {
      1: (content) => {
        seen.push(content);
        return bold(content);
      },
    });
    expect(seen).toEqual(['a', 'b']);
    // The parts alternate between text and tag, so a pair at the very start or end leaves an empty
    // string beside it.
    expect(parts.filter((part) => typeof part === 'string')).toEqual(['', ' and ', ', 10 m', '']);
    const keys = parts.filter((part) => isValidElement(part)).map((part) => part.key);
    // Keys join tag name and position, here t_1_0, t_1_13 and t_sup_27, so using tag 1 twice gives
    // no duplicate.
    expect(new Set(keys).size).toBe(3);
  });

  it('keeps a child’s name that looks like a tag or a placeholder as a name', () => {
    expect(translate('Hello {{name}}', { name: '{1}x{/1} {{shortName}}' })).toBe(
      'Hello {1}x{/1} {{shortName}}',
    );
    // The inner text is filled before the callback gets it, and the resulting {2} is not searched
    // for tags again.
    const parts = translate('{1}{{name}}{/1}', { name: '{2}', 1: (content) => `<${content}>` });
    expect(parts).toEqual(['', '<{2}>', '']);
  });

  // In the nested case the match runs from {1} to the first closing tag, {/2}, so the names differ
  // and it throws as well.
  it.each(['{1}a{/2}', '{1}a{2}b{/2}{/1}'])('refuses the malformed pair of %s', (text) => {
    expect(() => translate(text, { 1: bold, 2: bold })).toThrow('Malformed translation expression');
  });

  it('refuses a tag that nobody renders', () => {
    expect(() => translate('{1}a{/1}')).toThrow('Transform function tag 1 does not exist');
  });
});

describe('locale', () => {
  it.each([
    ['pt-PT', 'pt_BR'],
    ['zh-CN', 'zh-Hans'],
    ['zh', 'zh-Hans'],
    ['zh-TW', 'en'],
    ['de-AT', 'de'],
    ['fi', 'en'],
  ])('of a browser in %s is %s', (language, locale) => {
    // The region counts for Chinese alone: zh-TW is cut to zh, which is not among the supported
    // codes, and ends as English.
    vi.stubGlobal('navigator', { language });
    expect(getBrowserLocale()).toBe(locale);
  });

  it('falls back to the browser’s when the interface language cannot be read', () => {
    vi.stubGlobal('navigator', { language: 'fr' });
    setLocaleReader(() => {
      throw new Error('no store yet');
    });
    expect(getLocale()).toBe('fr');
  });
});
