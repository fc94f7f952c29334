import { theme } from '~/kit/base/theme';
import type { Table } from '~/state/core/records/recordStore';
import { getRoutineColorValue } from '~/state/routines/colours';
import type { RoutineRecord } from '~/state/routines/routineRecord';

/** A routine has its own colour everywhere; the default rules have the app's. */
export function getChartColor(uid: string, routines: Table<RoutineRecord>): string {
  return getRoutineColorValue(routines[uid]?.color) ?? theme.palette.secondary;
}
