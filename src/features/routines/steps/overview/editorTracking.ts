/*
 * Reports button presses on a saved routine under one page name, adding to each the source, the
 * profile and the routine.
 */
import type { RoutineStep } from '~/features/routines/steps/stepContext';
import type { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';

type Edited = Pick<RoutineStep, 'source' | 'profile' | 'data'>;

/** Tells what a parent presses on a saved routine. */
export function trackRoutineEdit(
  button: ButtonNames,
  { source, profile, data }: Edited,
  options: Readonly<Record<string, unknown>> = {},
): void {
  // Spread order matters: an option may replace source, but not profileId or routineId, which come
  // later.
  trackButtonClick(
    GenericPageNames.RoutinesDrawer,
    button,
    format({ options: { source, ...options, profileId: profile.id, routineId: data.uid } }),
  );
}
