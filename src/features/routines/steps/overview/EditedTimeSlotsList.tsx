/*
 * Lists the time slots of a routine with their days, times and one button each. Whether the
 * routine is enabled decides what that button is: edit when it is on, delete when it is off. The
 * uid of the pressed slot goes back to the caller, which does the work.
 */
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { getDaysLabel } from '~/shell/time/timeTexts';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import type { RoutineTimeSlot } from '~/state/routines/editor/editorData';
import { formatSlotTime } from './formatSlotTime';
import './EditedTimeSlots.css';

interface EditedTimeSlotsListProps {
  readonly timeSlots: readonly RoutineTimeSlot[];
  /** While the routine is off, its times can only be deleted. */
  readonly routineEnabled: boolean;
  readonly onEdit: (slotUid: string | undefined) => void;
  readonly onDelete: (slotUid: string) => void;
  readonly testId: string;
}

export function EditedTimeSlotsList({
  timeSlots,
  routineEnabled,
  onEdit,
  onDelete,
  testId,
}: EditedTimeSlotsListProps) {
  const isMilitaryTime = useSelector(isMilitaryTimeFormat);
  // Comes after useSelector because hooks must run on every render, also when there are no slots.
  // Returning null leaves no empty list element behind.
  if (timeSlots.length === 0) return null;

  return (
    <ul
      className={kitClassNames(
        'par-edit-routine__slots-list',
        !routineEnabled && 'par-edit-routine__slots-list--disabled',
      )}
      data-testid={testId}
    >
      {timeSlots.map(({ uid = '', days, ...slot }) => {
        // The rest object holds what remains of the slot after uid and days, including the from
        // and to that are formatted here.
        const time = formatSlotTime(slot, isMilitaryTime);
        const label = getDaysLabel(days);
        // Label and handler are chosen as a pair, so what a screen reader announces matches what
        // the press does. The icon further down depends on the same flag and has to be changed
        // along with them.
        const [action, press] = routineEnabled
          ? [translate('Edit time slot'), onEdit]
          : [translate('Delete time slot'), onDelete];
        // The spoken label joins action, days and time, because the icon alone would not tell the
        // slots apart. Empty parts are dropped, so without a days label it reads "Edit time slot,
        // 15:00 - 17:00" with no stray comma.
        return (
          <li key={uid} className="par-edit-routine__slots-list-item">
            <span className="par-edit-routine__slot">
              <span className="par-edit-routine__slot-days">{label}</span>
              <span className="par-edit-routine__slot-time">{time}</span>
            </span>
            <IconButton
              aria-label={[action, label, time].filter(Boolean).join(', ')}
              onClick={() => press(uid)}
            >
              {routineEnabled ? (
                <Icon type={IconType.edit} size={IconSize.lg} color={IconColor.secondary} />
              ) : (
                <Icon type={IconType.trashAlt} size={IconSize.lg} color={IconColor.error} />
              )}
            </IconButton>
          </li>
        );
      })}
    </ul>
  );
}
