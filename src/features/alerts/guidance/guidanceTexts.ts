import { ALERT_RESOURCE_ENTRIES, type AlertResourceId } from './alertResourceEntries';

/** A part of an exercise. Its words may hold simple markup, as a talk's may. */
export type ExerciseText =
  | { readonly type: 'text' | 'bubble' | 'quote'; readonly text: string }
  | { readonly type: 'icon'; readonly title?: string; readonly desc: string }
  | { readonly type: 'numbered'; readonly title: string; readonly desc?: string }
  | { readonly type: 'bulleted'; readonly bullets: readonly string[] };

export interface SupportTexts {
  /** Which situation it is about, where there are two. */
  readonly sectionTitle?: string;
  /** The recording's written version. */
  readonly talk: { readonly title: string; readonly text: string };
  readonly exercise: { readonly title: string; readonly body: readonly ExerciseText[] };
}

export interface AlertResourceTexts {
  readonly introduction: string;
  readonly meaning: readonly string[];
  readonly support: readonly SupportTexts[];
}

/** The words of all guidance. */
export type GuidanceTexts = Readonly<Record<AlertResourceId, AlertResourceTexts>>;

type Load<Texts> = () => Promise<Texts>;

const loadEnglish: Load<GuidanceTexts> = () =>
  import('./texts/en.json').then((module) => module.default as GuidanceTexts);

const files = import.meta.glob<Partial<GuidanceTexts>>(['./texts/*.json', '!./texts/en.json'], {
  import: 'default',
});

function fillWithEnglish(load: Load<Partial<GuidanceTexts>>): Load<GuidanceTexts> {
  return async () => {
    const own = await load();
    const isComplete = Object.keys(ALERT_RESOURCE_ENTRIES).every((id) => id in own);
    return isComplete ? (own as GuidanceTexts) : { ...(await loadEnglish()), ...own };
  };
}

const loaders: ReadonlyMap<string, Load<GuidanceTexts>> = new Map(
  Object.entries(files).map(([path, load]) => [path, fillWithEnglish(load)]),
);

/** What loads the words of a language, and the English ones for what it lacks. */
export function findGuidanceTextsLoader(locale: string): Load<GuidanceTexts> {
  return loaders.get(`./texts/${locale}.json`) ?? loadEnglish;
}
