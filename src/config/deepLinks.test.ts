/*
 * Checks a table of links against the path each should give: app schemes, web addresses with a
 * fragment, short links that carry their target in redirect_url, and input that leads nowhere.
 */
import { expect, it } from 'vitest';
import { getDeepLinkPath } from './deepLinks';
import { tenant } from './tenant';

const SHORT_LINK = `${tenant.tenant.common.dashboard.short_url}/x`;

function toShortLink(target: string): string {
  // Encoded twice, so that one decoding still shows no "://" and the reader has to decode again.
  // The parameters on both sides check that the value ends at the next "&".
  return `${SHORT_LINK}?a=1&redirect_url=${encodeURIComponent(encodeURIComponent(target))}&b=2`;
}

it.each([
  ['family://profiles/12/rules?drawer=x', 'profiles/12/rules?drawer=x'],
  ['https://app.example/#/profiles/12', 'profiles/12'],
  ['family://home#/devices', 'devices'],
  [toShortLink('https://app.example/#/profiles/12'), 'profiles/12'],
  [toShortLink('https://app.example/#/?drawer=a&uid=b%26c'), '?drawer=a&uid=b%26c'],
  [
    `${SHORT_LINK}?redirect_url=${encodeURIComponent('https://app.example/#/?drawer=a&uid=b')}&b=2`,
    '?drawer=a&uid=b',
  ],
  [toShortLink('https://app.example/#/'), ''],
  [toShortLink('https://app.example/'), null],
  [SHORT_LINK, null],
  [`${SHORT_LINK}?redirect_url=%`, null],
  ['https://app.example/#', null],
  ['profiles/12', null],
  ['', null],
  [undefined, null],
])('leads from %s to %s', (link, path) => {
  expect(getDeepLinkPath(link)).toBe(path);
});
