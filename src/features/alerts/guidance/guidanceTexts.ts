import type { AlertResourceId } from './alertResourceEntries';

/** A part of an exercise. Its words may hold simple markup, as a talk's may. */
export type ExerciseText =
  | { readonly type: 'text' | 'bubble' | 'quote'; readonly text: string }
  | { readonly type: 'icon'; readonly title?: string; readonly desc: string }
  | { readonly type: 'numbered'; readonly title: string; readonly desc?: string }
  | { readonly type: 'bulleted'; readonly bullets: readonly string[] };

interface SupportTexts {
  /** Which situation it is about, where there are two. */
  readonly sectionTitle?: string;
  /** The recording's written version. */
  readonly talk: { readonly title: string; readonly text: string };
  readonly exercise: { readonly title: string; readonly body: readonly ExerciseText[] };
}

interface AlertResourceTexts {
  readonly introduction: string;
  readonly meaning: readonly string[];
  readonly support: readonly SupportTexts[];
}

/** The words of all guidance. */
export type GuidanceTexts = Readonly<Record<AlertResourceId, AlertResourceTexts>>;

type LoadGuidance = () => Promise<GuidanceTexts>;

const loaders = import.meta.glob<GuidanceTexts>('./texts/*.json', { import: 'default' });
const loadEnglish = loaders['./texts/en.json'] as LoadGuidance;

/** What loads the words of a language, or the English ones where it has none. */
export function findGuidanceTextsLoader(locale: string): LoadGuidance {
  return loaders[`./texts/${locale}.json`] ?? loadEnglish;
}
