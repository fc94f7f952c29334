import { makeToneFile } from '../../kit/makeTone';
import { route, type Route } from '../routes';

const SECONDS = 20;

/** Stands for something that is read out. */
export const READING_ALOUD = '/static/sounds/reading.wav';

export const soundRoutes: readonly Route[] = [
  route('GET static/sounds/reading.wav', () => new Response(makeToneFile(SECONDS))),
];
