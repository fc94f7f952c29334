/*
 * Offers past days in a native select with an icon of its own beside it, labelling each day as the
 * range selector does.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { getDateRangeLabel } from './dateRangeLabel';
import { DATE_RANGE } from '~/config/codes/events';
import './PastDateSelector.css';

interface PastDateSelectorProps {
  /**
   * Serve as React keys as well as values, so no day may appear twice.
   */
  readonly dates: readonly string[];
  readonly value: string;
  readonly onChange: (date: string) => void;
}

/** The platform's own list, which a phone shows at the size of a thumb. */
export function PastDateSelector({ dates, value, onChange }: PastDateSelectorProps) {
  // The select is controlled: a pick goes up through onChange and shows only once the parent
  // passes it back as value.
  return (
    <span className="par-past-date-selector">
      <select
        aria-label={translate('Custom')}
        className="par-past-date-selector__select"
        value={value}
        onChange={({ currentTarget }) => onChange(currentTarget.value)}
      >
        {dates.map((date) => (
          <option key={date} value={date}>
            {getDateRangeLabel(DATE_RANGE.CustomPastDay, date)}
          </option>
        ))}
      </select>
      <Icon
        type={IconType.angleDown}
        color={IconColor.secondary}
        size={IconSize.lg}
        className="par-past-date-selector__icon"
      />
    </span>
  );
}
