/*
 * Draws the week as a grid of three foldable parts under a row of day names. Which part is open is
 * read from the store, and a click on a header dispatches the change, so it isn't kept in the
 * component. The restricted ranges and the disabled state come from the parent and pass through to
 * each part, while onRestrict carries the changed hours back up.
 */
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { DAYTIME_AFTERNOON, DAYTIME_MORNING, DAYTIME_NIGHT } from '~/config/codes/rules';
import { getWeekdayShortLabels } from '~/config/dates/dateTexts';
import type { RestrictedHours } from '~/config/dates/weekTime';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import { useWeekOrder } from '~/shell/time/useWeekOrder';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { type Daytime, toggleDaytimeCollapse } from '~/state/rules/profileRulesSlice';
import { isDaytimeCollapsed } from '~/state/rules/rulePageSelectors';
import { DaytimeHours } from './DaytimeHours';
import { getHourLabels } from './hourTexts';
import { DAYTIME_HOURS, type HourOfWeek } from './restrictedHours';
import './RestrictedTimesGrid.css';

interface RestrictedTimesGridProps {
  readonly timeRanges: RestrictedHours;
  readonly disabled: boolean;
  readonly onRestrict: (hours: readonly HourOfWeek[], isOn: boolean) => void;
}

/**
 * The order here is the order on the page, and it also decides which part is opened when several
 * aren't collapsed.
 */
function getDaytimeLabels(): readonly (readonly [Daytime, label: string])[] {
  return [
    [DAYTIME_MORNING, translate('Morning')],
    [DAYTIME_AFTERNOON, translate('Afternoon')],
    [DAYTIME_NIGHT, translate('Night')],
  ];
}

/** A week, with a column for each day and the night that follows it. */
export function RestrictedTimesGrid({
  timeRanges,
  disabled,
  onRestrict,
}: RestrictedTimesGridProps) {
  const dispatch = useAppDispatch();
  // At most one part is open: the first that isn't collapsed. If all are collapsed this is
  // undefined, which matches no part, so each is drawn closed. The selector returns the code
  // alone, so the array built on each run doesn't cause a new render.
  const openDaytime = useSelector(
    (state: RootState) =>
      getDaytimeLabels().find(([daytime]) => !isDaytimeCollapsed(state, daytime))?.[0],
  );
  // The header and the three parts must share this order, because a cell knows its day only by the
  // index of its column.
  const weekOrder = useWeekOrder();
  const is24Hours = useSelector(isMilitaryTimeFormat);
  // Kept between renders, so that the 24 labels aren't formatted again while the hours are being
  // painted.
  const hourLabels = useMemo(() => getHourLabels(is24Hours), [is24Hours]);
  const dayLabels = getWeekdayShortLabels();

  return (
    <div
      className={kitClassNames(
        'RestrictedTimesGrid__Container',
        disabled && 'RestrictedTimesGrid__Container--disabled',
      )}
      data-testid="RestrictedTimesGrid__Container"
    >
      <InstructionBlock block className="RestrictedTimesGrid__Instruction">
        {translate('Prevent device use by highlighting restricted times in red.')}
      </InstructionBlock>
      <div className="RestrictedTimesGrid__Header" aria-hidden>
        <span />
        {weekOrder.map((day) => (
          <span key={day}>{dayLabels[day]}</span>
        ))}
      </div>
      {getDaytimeLabels().map(([daytime, label]) => {
        // The present state is also what the toggle sends: an open part asks for collapsed true, a
        // closed one for collapsed false.
        const isOpen = daytime === openDaytime;
        return (
          <DaytimeHours
            key={daytime}
            label={label}
            hours={DAYTIME_HOURS[daytime]}
            hourLabels={hourLabels}
            weekOrder={weekOrder}
            timeRanges={timeRanges}
            isOpen={isOpen}
            disabled={disabled}
            onToggle={() => dispatch(toggleDaytimeCollapse({ daytime, collapsed: isOpen }))}
            onRestrict={onRestrict}
          />
        );
      })}
    </div>
  );
}
