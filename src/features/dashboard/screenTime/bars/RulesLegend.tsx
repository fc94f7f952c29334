/*
 * Builds the legend below the bars from the rules in the screen time numbers, with names and
 * colours looked up through the routines, and adds an entry for the daily limit on request.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { getChartColor } from '~/features/dashboard/screenTime/charts/chartColor';
import { ChartLegend } from '~/features/dashboard/screenTime/charts/ChartLegend';
import { getScreenTimeNumbers } from '~/features/dashboard/screenTime/screenTimeSelectors';
import { getRuleName } from '~/features/dashboard/screenTime/screenTimeTexts';
import { getRoutinesRecords, hasAnyRoutine } from '~/state/routines/routinesSelectors';

/** What the colours of the bars mean; without routines there is only one. */
export function RulesLegend({ hasLimit = false }: { readonly hasLimit?: boolean }) {
  const { rules } = useSelector(getScreenTimeNumbers);
  const routines = useSelector(getRoutinesRecords);
  const hasRoutines = useSelector(hasAnyRoutine);
  // With two rules, existing routines and a limit this gives three entries; without routines the
  // limit alone may remain. The limit entry carries no colour.
  const entries = [
    ...(hasRoutines ? rules : []).map(({ uid }) => ({
      key: uid,
      name: getRuleName(uid, routines),
      color: getChartColor(uid, routines),
    })),
    ...(hasLimit ? [{ key: 'limit', name: translate('Daily limit') }] : []),
  ];
  // False renders nothing in React, so an empty legend takes no space.
  return entries.length > 0 && <ChartLegend entries={entries} />;
}
