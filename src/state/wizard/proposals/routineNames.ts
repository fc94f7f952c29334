import { translate } from '~/config/translate';
import type { WizardRoutineKey } from './ageDefaults';

/** The routines of each step, in the order in which they show. */
export const WIZARD_ROUTINES = {
  Bedtime: ['schoolNights', 'weekends'],
  Study: ['school', 'homework'],
} as const satisfies Readonly<Record<string, readonly WizardRoutineKey[]>>;
export type WizardRoutinePreset = keyof typeof WIZARD_ROUTINES;

/**
 * The wizard knows its own routines by their names alone, and a parent may have spoken another
 * language when it made them. These are the translations of every language.
 */
export const NAMES_IN_ALL_LANGUAGES: Readonly<Record<WizardRoutineKey, readonly string[]>> = {
  schoolNights: [
    'School nights',
    'Schulabende',
    'Noches de clase',
    'Soirs d’école',
    'Sere di scuola',
    'Noites de aula',
    'Schoolavonden',
    '平日の夜',
    '上学日晚间',
  ],
  weekends: [
    'Weekends',
    'Wochenende',
    'Fin de semana',
    'Week-end',
    'Fine settimana',
    'Fim de semana',
    'Weekend',
    '週末',
    '周末',
  ],
  school: ['School', 'Schule', 'Colegio', 'École', 'Scuola', 'Escola', '学校'],
  homework: [
    'Homework',
    'Hausaufgaben',
    'Tareas escolares',
    'Devoirs',
    'Compiti',
    'Lição de casa',
    'Huiswerk',
    '宿題',
    '作业',
  ],
};

export function getWizardRoutineName(key: WizardRoutineKey): string {
  const names: Readonly<Record<WizardRoutineKey, () => string>> = {
    schoolNights: () => translate('School nights'),
    weekends: () => translate('Weekends'),
    school: () => translate('School'),
    homework: () => translate('Homework'),
  };
  return names[key]();
}

export function isWizardRoutine(
  { name }: { readonly name: string | null },
  keys: readonly WizardRoutineKey[],
): boolean {
  return keys.some((key) => NAMES_IN_ALL_LANGUAGES[key].includes(name ?? ''));
}
