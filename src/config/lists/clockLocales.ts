/** The countries that read times on a 12-hour clock, with the locale that writes them so. */
export const AM_PM_COUNTRY_LOCALES: Readonly<Partial<Record<string, string>>> = {
  GB: 'en',
  IE: 'en',
  US: 'en',
  CA: 'en-ca',
  AU: 'en-au',
  NZ: 'en-nz',
  IN: 'en',
  PK: 'en',
  BD: 'en',
  MY: 'en',
  MT: 'en',
  EG: 'en',
  MX: 'en',
  PH: 'en',
};
