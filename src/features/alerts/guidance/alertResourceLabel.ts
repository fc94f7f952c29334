/*
 * Gives the translated title of the guidance that belongs to an alert's category. The category is
 * first resolved to the id of a guidance entry, and that id picks the label, so categories that
 * resolve to one entry get one title.
 */
import { translate } from '~/config/translate';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { getAlertResourceId, type AlertResourceId } from './alertResourceEntries';

/**
 * Each value is a function so that translate runs when a label is asked for; plain strings would
 * be fixed in whatever language was set when the module loaded. The Record type makes the compiler
 * ask for a label as soon as an id is added.
 */
const LABELS: Readonly<Record<AlertResourceId, () => string>> = {
  alcohol_or_tobacco: () => translate('Alcohol/tobacco'),
  bullying: () => translate('Bullying'),
  depression: () => translate('Depression'),
  drugs: () => translate('Drugs'),
  eating_disorder: () => translate('Eating disorders'),
  grooming: () => translate('Grooming'),
  harassment: () => translate('Harassment'),
  hate: () => translate('Inappropriate language'),
  illegal_activity: () => translate('Illegal activity'),
  illness_or_pain: () => translate('Medical'),
  school_cheating: () => translate('Academic dishonesty'),
  school_or_homework_abandonment: () => translate('School absence'),
  self_harm: () => translate('Self harm'),
  sexual_pornography: () => translate('Pornography & mature content'),
  parental_control_tampering: () => translate('Bypassing parental controls'),
  violence_graphic: () => translate('Graphic violence'),
  weapons: () => translate('Weapons'),
  privacy: () => translate('Privacy sharing'),
  weight_control: () => translate('Body image'),
  radicalization_extremism: () => translate('Radicalization & extremism'),
  suicide: () => translate('Suicide'),
};

export function getAlertResourceLabel(category: GuidanceCategory): string {
  return LABELS[getAlertResourceId(category)]();
}
