import { IconType } from '~/kit/icons/iconType';
import type { RoutineIconName } from '~/state/routines/routineRecord';

/** The kit's icon for the one that a routine names. */
export function getRoutineIconType(name: RoutineIconName): IconType {
  return name === 'shield' ? IconType.shieldCheck : IconType[name];
}
