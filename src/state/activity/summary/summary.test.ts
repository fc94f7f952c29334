import { expect, it } from 'vitest';
import { DATE_RANGE } from '~/config/codes/events';
import { receiveAccount } from '~/state/account/accountSlice';
import { createAppStore } from '~/state/core/createAppStore';
import type { RootState } from '~/state/core/rootState';
import { RoutinePolicyRecord, RoutineRecord } from '~/state/routines/routineRecord';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { ScreenTimeHourRecord } from './summaryRecords';
import {
  getSummaryDateInterval,
  getSummaryEffectiveDateRange,
  getTodaySpentMinutes,
} from './summarySelectors';

function makeState(summary: Partial<RootState['summary']>): RootState {
  const { dispatch, getState } = createAppStore();
  dispatch(receiveAccount({ id: 7, timezone: 'Asia/Tokyo' }));
  dispatch(updateCurrentTime(Date.parse('2026-05-04T15:10:00Z')));
  const makeRoutine = (uid: string, countsTowardsDailyTimeQuota: boolean) =>
    RoutineRecord.create({
      uid,
      policy: RoutinePolicyRecord.create({ countsTowardsDailyTimeQuota }),
    });
  const routines = { free: makeRoutine('free', false), counted: makeRoutine('counted', true) };
  dispatch({ type: 'ROUTINES_RECEIVE', payload: { records: { routines } } });
  const state = getState();
  return { ...state, summary: { ...state.summary, ...summary } };
}

it.each([
  [[{ minutes: 30.2 }, { minutes: 30.2 }], 61],
  [[{ minutes: 12 / 60 }, { minutes: 46 / 60 }, { minutes: 2 / 60 }], 1],
  [[{ minutes: 50, routineScreenTime: [{ uid: 'free', minutes: 20 }] }], 30],
  [[{ minutes: 50, routineScreenTime: [{ uid: 'counted', minutes: 20 }] }], 50],
  [[{ minutes: 50, routineScreenTime: [{ uid: 'gone', minutes: 20 }] }], 50],
])('of %o count %i minutes', (hours, minutes) => {
  const todayScreenTime = hours.map((hour) => ScreenTimeHourRecord.create(hour));
  expect(getTodaySpentMinutes(makeState({ todayScreenTime }))).toBe(minutes);
});

it('days begin at midnight of the family’s clocks, wherever the parent is', () => {
  const read = (
    activeDateRange: RootState['summary']['activeDateRange'],
    selectedPastDate = '',
  ) => {
    const state = makeState({ activeDateRange, selectedPastDate });
    const { minDate, maxDate } = getSummaryDateInterval(state);
    return [minDate, maxDate, getSummaryEffectiveDateRange(state)];
  };
  const { Today, Days7, CustomPastDay } = DATE_RANGE;
  expect(read(Today)).toEqual(['2026-05-05', '2026-05-05', Today]);
  expect(read(Days7)).toEqual(['2026-04-29', '2026-05-05', Days7]);
  expect(read(CustomPastDay, '2026-05-05')).toEqual(['2026-05-05', '2026-05-05', Today]);
  expect(read(CustomPastDay, '2026-05-04')).toEqual(['2026-05-04', '2026-05-04', CustomPastDay]);
});
