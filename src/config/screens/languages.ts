/**
 * Pairs the codes of the interface languages with the names that speakers use for them. Both
 * tables share their member names, so the compiler demands a display name for each language added
 * here. A lookup goes from code to member and from there to the name.
 */
export const LANGUAGE = {
  english: 'en',
  german: 'de',
  spanish: 'es',
  finnish: 'fi',
  french: 'fr',
  italian: 'it',
  lithuanian: 'lt',
  norwegian: 'nb',
  portugueseBrazil: 'pt_BR',
  swedish: 'sv',
  chineseHans: 'zh-Hans',
  japanese: 'ja',
  nederlands: 'nl',
  notSet: '',
} as const;
export type Language = (typeof LANGUAGE)[keyof typeof LANGUAGE];

export const LANGUAGE_NAME: Readonly<Record<keyof typeof LANGUAGE, string>> = {
  english: 'English',
  german: 'Deutsch',
  spanish: 'Español',
  finnish: 'Suomi, Suomen Kieli',
  french: 'Français',
  italian: 'Italiano',
  lithuanian: 'Lietuvių',
  norwegian: 'Norsk',
  portugueseBrazil: 'Português (Brasil)',
  swedish: 'Svenska',
  chineseHans: '简体中文',
  japanese: '日本語',
  nederlands: 'Nederlands',
  notSet: '',
};

export function getLanguageDisplayName(code: string): string {
  const members = Object.keys(LANGUAGE) as (keyof typeof LANGUAGE)[];
  // Codes must match exactly: "pt_BR" is found, while "pt-BR" falls back to "English".
  return LANGUAGE_NAME[members.find((member) => LANGUAGE[member] === code) ?? 'english'];
}
