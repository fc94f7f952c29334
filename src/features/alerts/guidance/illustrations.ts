/*
 * Picks the picture for a lifestyle or exercise variant from two lookup tables, with one exception
 * for dark backgrounds.
 */
import type { ExerciseVariant, LifestyleVariant } from './alertResourceEntries';
import practice from './illustrations/exercise-practice.svg';
import takeAction from './illustrations/exercise-take-action.svg';
import talkOnDark from './illustrations/exercise-talk-on-dark.svg';
import talk from './illustrations/exercise-talk.svg';
import watch from './illustrations/exercise-watch.svg';
import conversation from './illustrations/lifestyle-conversation.svg';
import highfive from './illustrations/lifestyle-highfive.svg';
import hug from './illustrations/lifestyle-hug.svg';
import read from './illustrations/lifestyle-read.svg';

/**
 * Keyed by the whole union, so a new variant does not compile until it has a picture.
 */
const LIFESTYLES: Readonly<Record<LifestyleVariant, string>> = {
  read,
  hug,
  conversation,
  highfive,
};

const EXERCISES: Readonly<Record<ExerciseVariant, string>> = {
  talk,
  watch,
  practice,
  'take-action': takeAction,
};

export function getLifestyleIllustration(variant: LifestyleVariant): string {
  return LIFESTYLES[variant];
}

/** One of them is too dark for the dark banner, and has a light twin for it. */
export function getExerciseIllustration(variant: ExerciseVariant, isOnDark = false): string {
  // Only 'talk' on dark leaves the table; 'watch', for example, gives the same picture on either
  // background.
  return isOnDark && variant === 'talk' ? talkOnDark : EXERCISES[variant];
}
