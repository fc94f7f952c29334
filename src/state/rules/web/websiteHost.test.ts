import { expect, it } from 'vitest';
import { toWebsiteHost } from './websiteHost';
import { toWebsiteName } from './websiteName';

it.each([
  ['example.com', 'example.com'],
  ['  HTTPS://WWW.Example.com:8080/path/?q=a@b.de#top ', 'example.com'],
  ['https:/example.com', 'example.com'],
  ['//example.com', 'example.com'],
  ['example.com?next=https://other.com', 'example.com'],
  ['example.com.', 'example.com'],
  ['www.example.com.', 'example.com'],
  ['www.de', 'www.de'],
  ['wwwhat.com', 'wwwhat.com'],
  ['my_site.example-shop.co.uk', 'my_site.example-shop.co.uk'],
  ['Müller.de/über-uns', 'xn--mller-kva.de'],
  ['https://www.straße.de', 'xn--strae-oqa.de'],
  ['пример.рф', 'xn--e1afmkfd.xn--p1ai'],
  ['192.168.0.1', '192.168.0.1'],
  ['http://192.168.0.1:8080/admin', '192.168.0.1'],
  ['', null],
  ['example', null],
  ['https://', null],
  ['example.c', null],
  ['example.c0m', null],
  ['example..com', null],
  ['-example.com', null],
  ['exa mple.com', null],
  ['example,com', null],
  ['someone@example.com', null],
  ['https://bank.example@evil.example', null],
  ['javascript:alert(1)', null],
  ['1.5', null],
  ['192.168.0.256', null],
  ['2001:db8::1', null],
  ['[2001:db8::1]', null],
])('"%s" is the website %s', (typed, host) => {
  expect(toWebsiteHost(typed)).toBe(host);
});

it.each([
  ['example.com', 'example.com'],
  ['xn--mller-kva.de', 'müller.de'],
  ['www.xn--strae-oqa.de', 'www.straße.de'],
  ['xn--e1afmkfd.xn--p1ai', 'пример.рф'],
  ['xn--r8jz45g.xn--zckzah', '例え.テスト'],
  ['xn--bcher-kva.xn--bcher-kva.ch', 'bücher.bücher.ch'],
  ['xn--99999999999.de', 'xn--99999999999.de'],
])('%s reads as %s', (host, name) => {
  expect(toWebsiteName(host)).toBe(name);
});
