/*
 * Reports what is pressed on the routines page. Each exported function picks a button name and its
 * details, and all go through one helper that sets the same page name and wraps the details as
 * options.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import type { RoutineWeekday } from '~/state/routines/scheduleRecord';

export type RoutinesView = 'list' | 'calendar';

/**
 * Typed as a full record, so a weekday code without a name fails to compile.
 */
const WEEKDAY_NAMES: Readonly<Record<RoutineWeekday, string>> = {
  MO: 'monday',
  TU: 'tuesday',
  WE: 'wednesday',
  TH: 'thursday',
  FR: 'friday',
  SA: 'saturday',
  SU: 'sunday',
};

function trackClick(button: ButtonNames, options: object): void {
  trackButtonClick(GenericPageNames.RoutinesList, button, format({ options }));
}

export function trackAddARoutine(tempRoutineUid: string): void {
  trackClick(ButtonNames.AddARoutine, { tempRoutineUid });
}

export function trackViewRoutine(routineUid: string): void {
  trackClick(ButtonNames.ViewRoutine, { routineUid });
}

export function trackChangeRoutinesListView(viewType: RoutinesView): void {
  trackClick(ButtonNames.ChangeRoutinesListView, { viewType });
}

/** Without routines, the press went where nothing is planned. */
export function trackCalendarSlotClick(
  routineUids: readonly string[],
  weekday: RoutineWeekday,
): void {
  // A press on an empty Monday is sent as { routineUids: [], weekday: 'monday' }.
  trackClick(ButtonNames.CalendarSlot, { routineUids, weekday: WEEKDAY_NAMES[weekday] });
}
