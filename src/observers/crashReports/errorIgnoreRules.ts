import type { Event } from '@sentry/browser';
import { isBrowser } from '~/platform/platformId';

const IGNORED_MESSAGES = [
  /PUT password 400/,
  /Could not load "util"/,
  /sandbox.*allow-downloads.*invalid sandbox flag/,
  /Unexpected identifier '.+'\. Expected either a closing '\]' or a ',' following an array element/,
] as const;

/** Messages of errors that are not worth a report. */
export function getErrorIgnoreList(): RegExp[] {
  return isBrowser()
    ? [...IGNORED_MESSAGES, /No access\/refresh tokens for request/]
    : [...IGNORED_MESSAGES];
}

/** Not failures of the app: what the parent refused, and what browsers and plugins say of it. */
export const ERROR_IGNORE_RULES = {
  notificationPermission: /Permission to post notifications was denied by the user/,
  patternMismatch: /The string did not match the expected pattern/,
  biometric: /BiometricError /,
  doubleCaptured: /Event\s+`[^`]+`\s+\(type=[^)]*\)\s+captured as\s+\S/,
} as const;

function getExceptionTexts(event: Event): string[] {
  return (event.exception?.values ?? []).flatMap(({ value }) => value || []);
}

/** A test for events of which one exception says something that fits. */
export function matchesExceptionText(test: (text: string) => boolean): (event: Event) => boolean {
  return (event) => getExceptionTexts(event).some(test);
}

export function getFirstExceptionText(event: Event): string | undefined {
  return getExceptionTexts(event)[0];
}
