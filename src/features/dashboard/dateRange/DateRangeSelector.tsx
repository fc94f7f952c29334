/*
 * Lets a parent choose the time span of the activity summary from a sheet that a compact button
 * opens. The saved range and date live in the store; only a day picked but not yet saved is kept
 * here. Saving dispatches a thunk with range, child and date, and the button's label follows once
 * the store has changed. Choosing a custom day adds a list of past dates to the sheet.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { DATE_RANGE, type DateRange } from '~/config/codes/events';
import { translate } from '~/config/translate';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { ChoiceSheet } from '~/shell/widgets/choiceSheet/ChoiceSheet';
import { selectSummaryDateRange } from '~/state/activity/summary/dateRangeThunks';
import {
  getSummaryActiveDateRange,
  getSummarySelectedPastDate,
} from '~/state/activity/summary/summarySelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { isSchoolOnlyProfile } from '~/state/school/policies/policySelectors';
import { getDateRangeLabel } from './dateRangeLabel';
import { PastDateSelector } from './PastDateSelector';
import { getPastDates } from './pastDates';
import './DateRangeSelector.css';

const SCHOOL_RANGES = [DATE_RANGE.Today, DATE_RANGE.Days7] as const;
/**
 * Built on the school's ranges, so that a range added there is offered to both.
 */
const ALL_RANGES = [
  ...SCHOOL_RANGES,
  DATE_RANGE.Days15,
  DATE_RANGE.Days30,
  DATE_RANGE.CustomPastDay,
] as const;

interface DateRangeSelectorProps {
  readonly profileId: number;
  /** On phones, as wide as the page. */
  readonly isWide?: boolean;
}

/** Chooses the time that everything which sums up what a child did is about. */
export function DateRangeSelector({ profileId, isWide = false }: DateRangeSelectorProps) {
  const dispatch = useAppDispatch();
  const range = useSelector(getSummaryActiveDateRange);
  const storedDate = useSelector(getSummarySelectedPastDate);
  const isSchoolOnly = useSelector((state: RootState) => isSchoolOnlyProfile(state, profileId));
  const dates = useSelector(getPastDates);
  // Undefined means that no day was picked since the sheet last opened or closed, and the stored
  // one counts.
  const [pendingDate, setPendingDate] = useState<string>();
  // The stored day counts only while it is still on offer. With May 1, 2 and 3 on offer and April
  // 20 stored, this falls to the last, May 3. The empty string is left for an empty list.
  const date = pendingDate ?? dates.find((one) => one === storedDate) ?? dates.at(-1) ?? '';

  const save = (chosen: DateRange) => {
    const isCustom = chosen === DATE_RANGE.CustomPastDay;
    // Saving the same range again does nothing, unless it is the custom day and the day differs.
    // With May 1 stored, custom with May 2 goes through, custom with May 1 doesn't, and neither
    // does Days7 while Days7 is active.
    if (chosen === range && !(isCustom && date !== storedDate)) return;
    void dispatch(selectSummaryDateRange(chosen, profileId, date));
  };
  // Made from the stored values, not the pending day, so the button doesn't change while the
  // parent is still choosing.
  const label = getDateRangeLabel(range, storedDate);

  // The sheet keeps track of the marked choice and hands it to renderMore, so the list of days
  // appears as soon as the custom day is marked, before anything is saved.
  return (
    <ChoiceSheet<DateRange>
      title={translate('Activity summary')}
      choices={(isSchoolOnly ? SCHOOL_RANGES : ALL_RANGES).map((key) => ({
        key,
        label: getDateRangeLabel(key),
        testId: key === DATE_RANGE.CustomPastDay ? 'select-custom-date-range' : `range-${key}`,
      }))}
      value={range}
      onSave={save}
      // A sheet that closes without saving forgets what was chosen in it.
      onOpenChange={() => setPendingDate(undefined)}
      renderMore={(chosen) =>
        chosen === DATE_RANGE.CustomPastDay && (
          <PastDateSelector dates={dates} value={date} onChange={setPendingDate} />
        )
      }
      testId="date-range-selector"
      bodyTestId="date-range-selector-options"
      saveTestId="save-date-range"
      trigger={(open) => (
        <ActionInput
          compact
          className={`par-date-range-selector${isWide ? ' par-date-range-selector--wide' : ''}`}
          text={label}
          ariaLabel={`${translate('Activity summary')}: ${label}`}
          icon={<Icon type={IconType.filter} color={IconColor.secondary} size={IconSize.lg} />}
          iconRight={
            <Icon type={IconType.angleDown} color={IconColor.secondary} size={IconSize.lg} />
          }
          onClick={open}
          testId="date-range-selector-trigger"
        />
      )}
    />
  );
}
