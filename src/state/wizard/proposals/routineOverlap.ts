import { translate } from '~/config/translate';

/** Why a recommended routine isn't made, or can't be saved as it is. */
export function describeRoutineOverlap(routineName: string, overlappedRoutineName: string): string {
  return translate(
    "{{routineName}} can't be scheduled because it overlaps with {{overlappedRoutineName}}.",
    { routineName, overlappedRoutineName },
  );
}
