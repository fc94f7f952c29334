/*
 * Answers each of its sound addresses with a newly made tone of 20 seconds, whatever language or
 * file name the path holds.
 */
import { makeToneFile } from '../../../kit/makeTone';
import { route, type Route } from '../../routes';

const SECONDS = 20;

const answerTone = () => new Response(makeToneFile(SECONDS));

/** Stands for something that is read out. */
export const READING_ALOUD = '/static/sounds/reading.wav';

export const soundRoutes: readonly Route[] = [
  route('GET static/sounds/reading.wav', answerTone),
  route('GET static/audio/par-alert-resources/:language/:file', answerTone),
];
