/*
 * Holds the fixed pause lengths and turns a time picked on Android's clock into a duration. A
 * chosen duration goes in as hours and minutes after midnight, and the picked time comes back
 * through the callback as a number of minutes, marked as a preset when it equals one.
 */
import { splitMinutes } from '~/config/dates/days';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { translate } from '~/config/translate';
import { isAndroid } from '~/platform/platformId';
import { getPlugin } from '~/platform/shell';

export interface PauseDuration {
  readonly type: 'preset' | 'custom';
  readonly valueInMins: number;
}

const FAMILY_PAUSE_PRESET = { Quarter: 15, Half: 30, Hour: 60 } as const;
export const PRESETS: readonly number[] = Object.values(FAMILY_PAUSE_PRESET);

export const DEFAULT_DURATION: PauseDuration = {
  type: 'preset',
  valueInMins: FAMILY_PAUSE_PRESET.Quarter,
};

/**
 * Any number but 15 and 30 reads as one hour, so pass only values from the presets.
 */
export function getPresetText(minutes: number): string {
  if (minutes === FAMILY_PAUSE_PRESET.Quarter) return translate('15 minutes');
  if (minutes === FAMILY_PAUSE_PRESET.Half) return translate('30 minutes');
  return translate('1 hour');
}

/** Android's own clock, on which a duration is a time after midnight. */
export function getNativeDurationPicker() {
  const picker = isAndroid() ? getPlugin('DateTimePicker') : undefined;
  // Without a native clock the caller gets undefined in place of a function, and has to offer
  // another way to choose.
  if (!picker) return undefined;

  return ({ type, valueInMins }: PauseDuration, onPick: (duration: PauseDuration) => void) => {
    // A custom 95 opens at 01:35; a preset opens at 00:00, whatever its length.
    const { hours, minutes } = splitMinutes(type === 'custom' ? valueInMins : 0);
    picker.show({
      mode: 'time',
      titleText: translate('Set pause duration'),
      // A day on which no clock changes.
      date: new Date(2000, 0, 1, hours, minutes),
      okText: translate('OK'),
      cancelText: translate('Cancel'),
      allowOldDates: true,
      // The theme with a wheel for each part.
      android: { is24HourView: true, theme: 16973951 },
      success: (date) => {
        // 01:35 gives 1 * 60 + 35 = 95. The result lies between 0 and 1439, so zero is possible.
        const picked = date.getHours() * MINUTES_PER_HOUR + date.getMinutes();
        onPick({ type: PRESETS.includes(picked) ? 'preset' : 'custom', valueInMins: picked });
      },
      // A failure calls nobody back, so the caller's duration stays as it was.
      error: () => undefined,
      // Cancelling does not keep the earlier duration: it picks the 15 minute preset.
      cancel: () => onPick(DEFAULT_DURATION),
    });
  };
}
