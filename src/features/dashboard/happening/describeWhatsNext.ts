/*
 * Turns the next change in a child's day into one translated line. The parameter type excludes the
 * hidden case, so a caller has to sort that out first. Each other type has its own sentence, and
 * routine names are shortened for phones before they go in.
 */
import { translate } from '~/config/translate';
import type { WhatsNextInfo } from '~/state/routines/schedule/whatsNextSelectors';

/** On a phone, so much of a routine's name leaves room for the time. */
const WHATS_NEXT_NAME_MAX_MOBILE = 10;

function shorten(name: string | null, isMobile: boolean): string {
  // Array.from splits by code points, so the cut never halves a surrogate pair, and a null name
  // becomes an empty text. On a phone 'Homework time' has 13 letters and gives 'Homework t...'.
  const letters = Array.from(name ?? '');
  return isMobile && letters.length > WHATS_NEXT_NAME_MAX_MOBILE
    ? `${letters.slice(0, WHATS_NEXT_NAME_MAX_MOBILE).join('')}...`
    : letters.join('');
}

export function describeWhatsNext(
  next: Exclude<WhatsNextInfo, { readonly type: 'hidden' }>,
  isMobile: boolean,
): string {
  const time = next.formattedTimeRemaining ?? '';
  switch (next.type) {
    case 'noUpcoming':
      return translate('No upcoming changes in the next 24 hours');
    case 'baseRules':
      return translate('Next: Base rules start in {{time}}', { time });
    case 'baseRulesAfterSchoolEnds':
      return translate('Next: Base rules start after school ends');
    case 'nextRoutine':
      return translate('Next: {{routineName}} starts in {{time}}', {
        routineName: shorten(next.routine.name, isMobile),
        time,
      });
    case 'routineAfterSchoolEnds':
      return translate('Next: {{routineName}} starts after school ends', {
        routineName: shorten(next.routine.name, isMobile),
      });
  }
}
