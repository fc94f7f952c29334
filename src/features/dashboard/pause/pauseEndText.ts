import { minutesUntil } from '~/config/dates/days';
import { nowInTimezone, toTimezone } from '~/config/dates/zones';
import { translate } from '~/config/translate';
import { formatFamilyTime, getUntilText, isFamilyTomorrow } from '~/shell/time/untilText';
import { getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';

/** What a new pause is proposed to last. */
export const USUAL_MINUTES = 30;

/** A pause that holds, with its end in milliseconds since 1970 as far as that is known. */
export interface RunningPause {
  readonly isPaused: boolean;
  readonly end: number | undefined;
}

export function getRemainingMinutes({ isPaused, end }: RunningPause): number {
  return isPaused && end !== undefined ? Math.max(0, minutesUntil(toTimezone(end))) : 0;
}

/** What becomes of the internet when the parent confirms so many minutes. */
export function getPauseEndText(state: RootState, pause: RunningPause, minutes: number): string {
  if (!pause.isPaused) return minutes > 0 ? getUntilText(state, minutes) : '';
  if (minutes === 0) return translate('The internet will be resumed now');

  const isChanged = minutes !== getRemainingMinutes(pause);
  const end =
    isChanged || pause.end === undefined
      ? nowInTimezone(getAccountTimezone(state)).plus({ minutes })
      : toTimezone(pause.end);
  const time = formatFamilyTime(state, end);
  if (isFamilyTomorrow(state, end)) {
    return isChanged
      ? translate('New pause: until {{time}} tomorrow', { time })
      : translate('Current pause: until {{time}} tomorrow', { time });
  }
  return isChanged
    ? translate('New pause: until {{time}}', { time })
    : translate('Current pause: until {{time}}', { time });
}
