// Brings the tables of src/config/locales up to date with the texts that the code translates, and
// names what each language lacks. The languages are those that the tenant supports.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { collectTexts } from './collectTexts.mjs';

const ENGLISH = 'en';
// Long texts go by a name such as "alert_resources.sleep.title", which English has to spell out.
const NAME_OF_TEXT = /^[a-z\d_]+(\.[a-z\d_]+)+$/;
// "Next /alert/" is "Next", told apart from others that read the same only in English.
const MARKER = / \/[^/]+\/$/;

const readJson = (url) => JSON.parse(readFileSync(url, 'utf8'));
const tables = new URL('../src/config/locales/', import.meta.url);
const { tenant } = readJson(new URL('../src/config/tenants/binit.json', import.meta.url));

/** English texts are their own keys, but for a few. */
function spellOutEnglish(texts, old) {
  const needed = texts.filter(
    (text) => Object.hasOwn(old, text) || NAME_OF_TEXT.test(text) || MARKER.test(text),
  );
  return needed.map((text) => [
    text,
    old[text] ?? (MARKER.test(text) ? text.replace(MARKER, '') : null),
  ]);
}

/** Gives the texts that the table lacks. It keeps a place for them, and drops what nobody uses. */
function updateTable(locale, texts) {
  const url = new URL(`${locale}.json`, tables);
  const old = existsSync(url) ? readJson(url) : {};
  const entries =
    locale === ENGLISH
      ? spellOutEnglish(texts, old)
      : texts.map((text) => [text, old[text] ?? null]);
  writeFileSync(url, `${JSON.stringify(Object.fromEntries(entries), null, 2)}\n`);
  return entries.filter(([, translation]) => translation === null).map(([text]) => text);
}

const { texts, untold } = collectTexts();
console.log(`${texts.length} texts`);
for (const locale of tenant.common.tenant.supported_locales) {
  const lacking = updateTable(locale, texts);
  console.log(`${locale} ${lacking.length === 0 ? 'is complete' : `lacks ${lacking.length}`}`);
  // A language that has only begun lacks nearly all.
  if (lacking.length < 100) for (const text of lacking) console.log(`  ${JSON.stringify(text)}`);
}
if (untold.length > 0) {
  console.log('These can be any text. Let their types tell which, as with "as const":');
  for (const place of untold) console.log(`  ${place}`);
}
