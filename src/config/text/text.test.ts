/*
 * Checks the text helpers through their results: domains, addresses, phone numbers, versions,
 * templates and markdown. Most cases are tables of input and expected result, picked at the edges
 * of each rule.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { describe, expect, it } from 'vitest';
import { RESOURCE_FILE_EXTENSIONS } from '~/config/codes/events';
import { extractDomain, haveSameDomain, isValidDomain } from './domains';
import { renderMarkdown } from './markdown';
import { formatPhoneInternational, isValidPhoneNumber, phoneNumbersMatch } from './phones';
import { fillBracePlaceholders, fillDoubleBracePlaceholders } from './templates';
import { isValidEmail, rejectMatching, setQueryParameter } from './urls';
import { extractVersionNumber, isVersionAtLeast } from './versions';

describe('domains', () => {
  it.each([
    ['https://WWW.Example.com:8080/path?q=1', 'example.com'],
    ['example.com/path', 'example.com'],
    ['example.com?q=1', 'example.com'],
  ])('%s lies on %s', (address, domain) => {
    expect(extractDomain(address)).toBe(domain);
  });

  it.each([
    ['localhost', false],
    ['a.bc', true],
    ['example.c', false],
    ['exa mple.com', false],
    ['192.168.0.1', true],
    ['192.168.0.256', false],
    ['192.168.0.1.', false],
    ['2001:db8::1', true],
    ['2001:db8::1::2', false],
  ])('%s is a domain or an address: %s', (text, isValid) => {
    expect(isValidDomain(text)).toBe(isValid);
  });

  it('compares whole lists', () => {
    expect(haveSameDomain([])).toBe(false);
    expect(haveSameDomain(['https://a.com/1', 'www.a.com'])).toBe(true);
    expect(haveSameDomain(['a.com', 'b.com'])).toBe(false);
  });
});

describe('addresses', () => {
  it('drops what a page loads for itself, and nothing that only looks like it', () => {
    // "mygifts" contains "gif" without being a file ending, while "x.gif" counts despite its
    // query. Empty and undefined entries are dropped as well.
    const visited = ['https://a.com/mygifts', 'https://a.com/x.gif?size=2', '', undefined];
    expect(rejectMatching(visited, RESOURCE_FILE_EXTENSIONS)).toEqual(['https://a.com/mygifts']);
  });

  // A parameter already there is replaced in its place, whatever its case, and the fragment stays
  // last. An empty fragment loses its "#".
  it.each([
    ['https://a.com/x', 'https://a.com/x?locale=de'],
    ['https://a.com/x?y=1', 'https://a.com/x?y=1&locale=de'],
    ['https://a.com/x?LOCALE=en&y=1#part', 'https://a.com/x?locale=de&y=1#part'],
    ['https://a.com/x#', 'https://a.com/x?locale=de'],
  ])('sets a parameter of %s', (address, result) => {
    expect(setQueryParameter(address, 'locale', 'de')).toBe(result);
  });

  it('accepts e-mail addresses with endings of 2 to 63 letters', () => {
    expect(isValidEmail(`a.b+c@d-e.${'x'.repeat(63)}`)).toBe(true);
    expect(isValidEmail(`a@b.${'x'.repeat(64)}`)).toBe(false);
    expect(isValidEmail('a@b.c')).toBe(false);
    expect(isValidEmail('a b@c.de')).toBe(false);
  });
});

describe('phone numbers', () => {
  // "XX" is no supported region, so the number is parsed by its own country code. Blank text fails
  // before parsing, since nothing is left after trimming.
  it.each([
    ['612 34 56 78', 'ES', true],
    ['+49 (30) 901820', 'ES', true],
    ['+49 30 901820', 'XX', true],
    ['612', 'ES', false],
    ['612 34 56 7a', 'ES', false],
    ['  ', 'ES', false],
  ])('%s in %s is valid: %s', (text, region, isValid) => {
    expect(isValidPhoneNumber(text, region)).toBe(isValid);
  });

  it('reads and compares however they are written', () => {
    expect(formatPhoneInternational('612345678', 'ES')).toBe('+34 612 34 56 78');
    expect(phoneNumbersMatch('+34 612-345-678', '+34612345678')).toBe(true);
    // Without a region the first number can't be parsed, and the failure counts as no match.
    expect(phoneNumbersMatch('612345678', '+34612345678')).toBe(false);
  });
});

// A part left out counts as zero, so "180.76" equals "180.76.0". A fourth part has no say, and a
// part that is no number fails.
it.each([
  ['180.76.0', '180.76.0', true],
  ['180.76', '180.76.0', true],
  ['180.75.9', '180.76.0', false],
  ['181.0.0', '180.76.0', true],
  ['180.76.0.1', '180.76.0.9', true],
  ['180.x.0', '180.76.0', false],
])('version %s is at least %s: %s', (version, minimum, isAtLeast) => {
  expect(isVersionAtLeast(version, minimum)).toBe(isAtLeast);
});

it('finds the dotted version in a longer text', () => {
  // The prefix is dropped only where three dotted numbers are found; "v1.2" comes back whole.
  expect(extractVersionNumber('DEZ-182.42.0')).toBe('182.42.0');
  expect(extractVersionNumber('v1.2')).toBe('v1.2');
});

it('fills link templates in any case and empties what has no value', () => {
  expect(fillBracePlaceholders('/{LANG}/{page}', { lang: 'de' })).toBe('/de/');
  expect(fillBracePlaceholders('/{lang}/{page}', { lang: 'de' }, 'x')).toBe('/de/x');
});

// Direction controls inside a name are removed first. Then a name with right-to-left letters is
// wrapped in U+2068 and U+2069, while a Latin one is left bare.
it.each([
  ['Mila', 'Mila wrote'],
  ['Tom\u202e', 'Tom wrote'],
  ['\u2069\u2067Tom', 'Tom wrote'],
  ['ليلى', '\u2068ليلى\u2069 wrote'],
  ['דן\u2069\u202e', '\u2068דן\u2069 wrote'],
])('a name turns no sentence around (%#)', (name, sentence) => {
  expect(fillDoubleBracePlaceholders('{{name}} wrote', { name })).toBe(sentence);
});

it('shows markup inside markdown as text, and opens no scripts', () => {
  const html = renderToStaticMarkup(
    renderMarkdown('**Hi** <img src=x onerror=alert(1)> [x](javascript:alert(1))'),
  );
  expect(html).toContain('<strong>Hi</strong>');
  // The tag may appear in escaped form, so only a real "<img" would fail here.
  expect(html).not.toMatch(/<img|javascript:/);
});
