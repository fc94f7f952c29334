import { addTranslations, type TranslationTable } from './translate';

const loaders = import.meta.glob<TranslationTable>(['./locales/*.json', '!./locales/en.json'], {
  import: 'default',
});

/** Fetches the texts of a language; one that has none of its own shows the English texts. */
export async function loadTranslations(locale: string): Promise<void> {
  const load = loaders[`./locales/${locale}.json`];
  if (load) addTranslations(locale, await load());
}
