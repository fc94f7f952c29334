import { translate } from '~/config/translate';

/** How long a routine may hold after a switch. Events tell the key. */
export type SwitchChoice = '15m' | '30m' | '1h' | 'next_routine' | 'custom';

export interface SwitchDuration {
  readonly choice: SwitchChoice;
  readonly text: string;
  readonly minutes: number;
}

/** Without a routine within a day, there is no "until". */
export function getSwitchDurations(
  minutesToNextRoutine: number | null,
  customMinutes: number,
): readonly SwitchDuration[] {
  return [
    { choice: '15m', text: translate('15 minutes'), minutes: 15 },
    { choice: '30m', text: translate('30 minutes'), minutes: 30 },
    { choice: '1h', text: translate('1 hour'), minutes: 60 },
    ...(minutesToNextRoutine
      ? [
          {
            choice: 'next_routine',
            text: translate('Until next routine'),
            minutes: minutesToNextRoutine,
          } as const,
        ]
      : []),
    { choice: 'custom', text: translate('Custom'), minutes: customMinutes },
  ];
}
