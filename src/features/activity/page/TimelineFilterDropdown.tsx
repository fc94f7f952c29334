import { useSelector } from 'react-redux';
import { ActionInput } from '~/kit/buttons/ActionInput';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { getTimelineFilter } from '~/state/activity/eventsSelectors';
import type { TimelineFilter } from '~/state/activity/eventsSlice';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getTimelineFilterLabel, getTimelineFilterOptions } from './timelineFilters';
import { chooseTimelineFilter } from './timelinePageThunks';

export function TimelineFilterDropdown({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const filter = useSelector(getTimelineFilter);

  return (
    <Dropdown
      testId="timeline-filter"
      className="par-timeline-filter"
      onChange={(value) => dispatch(chooseTimelineFilter(profileId, value as TimelineFilter))}
      actionElement={
        <ActionInput
          block
          text={getTimelineFilterLabel(filter)}
          iconLeft={<Icon type={IconType.filter} color={IconColor.secondary} />}
          iconRight={<Icon type={IconType.angleDown} color={IconColor.black} />}
        />
      }
    >
      {getTimelineFilterOptions().map((option) => (
        <DropdownOption
          key={option.filter}
          value={option.filter}
          text={option.label}
          selected={option.filter === filter}
        />
      ))}
    </Dropdown>
  );
}
