import { tenant } from '~/config/tenant';
import { IconType } from '~/kit/icons/iconType';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import {
  ALERT_RESOURCE_ENTRIES,
  getAlertResourceId,
  type AlertResourceId,
  type ExerciseVariant,
  type LifestyleVariant,
} from './alertResourceEntries';
import type { ExerciseText, GuidanceTexts } from './guidanceTexts';

/** Holds a folder for each language, with a recording of every talk. */
const ALERT_RESOURCE_AUDIO_BASE_URL = `${tenant.shared.common.s3.static.url}/audio/par-alert-resources/`;

export interface SupportAudio {
  readonly id: string;
  readonly title: string;
  readonly url: string;
  readonly transcription: string;
}

type OfType<Type extends string> = Extract<ExerciseText, { readonly type: Type }>;

export type ExerciseBlock =
  | Exclude<ExerciseText, OfType<'icon'> | OfType<'numbered'>>
  | (OfType<'icon'> & { readonly icon: IconType })
  | (OfType<'numbered'> & { readonly number: number });

export interface SupportExercise {
  readonly id: string;
  readonly preTitle?: string | undefined;
  readonly title: string;
  readonly variant: ExerciseVariant;
  readonly body: readonly ExerciseBlock[];
}

export interface SupportSection {
  readonly sectionTitle?: string | undefined;
  readonly audio: SupportAudio;
  readonly exercise: SupportExercise;
}

export interface AlertResourceContent {
  readonly id: AlertResourceId;
  readonly introduction: string;
  readonly lifestyleVariant: LifestyleVariant;
  readonly meaningItems: readonly { readonly icon: IconType; readonly text: string }[];
  readonly support: readonly SupportSection[];
}

function buildBody(
  body: readonly ExerciseText[],
  icons: readonly IconType[] = [],
): readonly ExerciseBlock[] {
  const remainingIcons = [...icons];
  let number = 0;
  return body.map((block) => {
    switch (block.type) {
      case 'icon':
        return { ...block, icon: remainingIcons.shift() ?? IconType.lightbulb };
      case 'numbered':
        return { ...block, number: (number += 1) };
      default:
        return block;
    }
  });
}

/** The guidance for a category, from its structure and the words of a language. */
export function buildAlertResourceContent(
  texts: GuidanceTexts,
  category: GuidanceCategory,
  audioLanguage: string,
): AlertResourceContent {
  const id = getAlertResourceId(category);
  const { lifestyleVariant, meaningIcons, exercises } = ALERT_RESOURCE_ENTRIES[id];
  const { introduction, meaning, support } = texts[id];

  return {
    id,
    introduction,
    lifestyleVariant,
    meaningItems: meaningIcons.map((icon, index) => ({ icon, text: meaning[index] ?? '' })),
    support: exercises.flatMap(({ variant, icons, isUnderTalkTitle }, index) => {
      const words = support[index];
      if (!words) return [];
      const { sectionTitle, talk, exercise } = words;
      const suffix = exercises.length > 1 ? `_${index + 1}` : '';
      return {
        sectionTitle,
        audio: {
          id: `${id}_audio${suffix}`,
          title: talk.title,
          url: `${ALERT_RESOURCE_AUDIO_BASE_URL}${audioLanguage}/${id}${suffix}.mp3`,
          transcription: talk.text,
        },
        exercise: {
          id: `${id}_exercise${suffix}`,
          preTitle: isUnderTalkTitle && talk.title,
          title: exercise.title,
          variant,
          body: buildBody(exercise.body, icons),
        },
      };
    }),
  };
}
