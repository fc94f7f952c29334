/*
 * Guards the fixed list of routine names against the locale files: each translation found there
 * has to be in the list.
 */
import { expect, it } from 'vitest';
import type { TranslationTable } from '~/config/translate';
import type { WizardRoutineKey } from './ageDefaults';
import { getWizardRoutineName, NAMES_IN_ALL_LANGUAGES } from './routineNames';

const tables = import.meta.glob<TranslationTable>('~/config/locales/*.json', {
  eager: true,
  import: 'default',
});

// A routine that the wizard no longer recognises counts as one that the parents made.
it.each(Object.keys(NAMES_IN_ALL_LANGUAGES) as WizardRoutineKey[])(
  'knows the routine "%s" in every language that the app speaks',
  (key) => {
    const name = getWizardRoutineName(key);
    // A table without an entry falls back to the name itself.
    const names = Object.values(tables).map((table) => table[name] ?? name);
    // Without any tables the next check would pass on an empty list.
    expect(names.length).toBeGreaterThan(1);
    expect(NAMES_IN_ALL_LANGUAGES[key]).toEqual(expect.arrayContaining(names));
  },
);
