/*
 * Draws one segment of the schedule as a row with icon, time range and name. Two helpers pick icon
 * and name by the type of the segment, and the row then chooses its element: a button for a
 * routine, a plain block for the rest. It keeps no state; clicks go to the callbacks of the
 * parent.
 */
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { IconButton } from '~/kit/buttons/IconButton';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { RoutineIcon, type RoutineIconProps } from '~/shell/icons/RoutineIcon';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { toRoutineColor } from '~/state/routines/colours';
import type { ScheduleSegmentDisplay } from './scheduleDisplaySelectors';
import './ScheduleSegmentRow.css';

/**
 * The school and the base rules return first, which leaves TypeScript only the routine type, the
 * one that has a routine to read.
 */
function getSegmentIcon(segment: ScheduleSegmentDisplay): RoutineIconProps {
  if (segment.type === 'schoolInSession') {
    return { icon: IconType.graduationCap, color: 'secondary' };
  }
  if (segment.type === 'baseRules') return { icon: IconType.shieldCheck, color: 'secondary' };
  // A routine without an icon gets the shield of the base rules but goes by its own colour.
  const { icon, color } = segment.routine;
  return {
    icon: icon ? getRoutineIconType(icon) : IconType.shieldCheck,
    color: toRoutineColor(color),
  };
}

/**
 * Null comes from a routine whose name is null. Its row then has an empty name, while the other
 * types have a fixed text.
 */
function getSegmentName(segment: ScheduleSegmentDisplay): string | null {
  if (segment.type === 'schoolInSession') return translate('School is in session');
  return segment.type === 'baseRules' ? translate('Base rules') : segment.routine.name;
}

interface ScheduleSegmentRowProps {
  readonly segment: ScheduleSegmentDisplay;
  /**
   * Marks the row of what holds now: a solid icon in the medium size and the word "Now" at the
   * end.
   */
  readonly isNow?: boolean;
  /**
   * Called only from rows of routines, with the uid of the one clicked.
   */
  readonly onOpenRoutine: (routineUid: string) => void;
  /**
   * Called only from the info button, which just the rows of base rules have.
   */
  readonly onExplainBaseRules: () => void;
  readonly testId?: string;
}

/** A routine leads to its editor with the whole row, base rules explain themselves by a button. */
export function ScheduleSegmentRow({
  segment,
  isNow = false,
  onOpenRoutine,
  onExplainBaseRules,
  testId,
}: ScheduleSegmentRowProps) {
  // Decides the clickable class and the choice of element together, so a row that looks clickable
  // is also a button.
  const routineUid = segment.type === 'routine' ? segment.routine.uid : null;
  const className = kitClassNames(
    'par-schedule-segment',
    isNow && 'par-schedule-segment--now',
    routineUid && 'par-schedule-segment--clickable',
  );
  // The same for both elements. School in session carries no time range, so the "in" check leaves
  // that line out; a description shows only where a routine has one.
  const content = (
    <>
      <RoutineIcon
        {...getSegmentIcon(segment)}
        circular
        size={isNow ? 'medium' : 'large'}
        family={isNow ? IconFamily.solid : IconFamily.regular}
      />
      <span className="par-schedule-segment__texts">
        {'formattedTimeRange' in segment && <span>{segment.formattedTimeRange}</span>}
        <span className="par-schedule-segment__name">{getSegmentName(segment)}</span>
        {segment.type === 'routine' && segment.routine.description && (
          <span>{segment.routine.description}</span>
        )}
      </span>
      {isNow && <span className="par-schedule-segment__now">{translate('Now')}</span>}
    </>
  );

  // The check also narrows the constant to a string, which is what onOpenRoutine takes inside the
  // handler.
  if (routineUid) {
    return (
      <TransparentButton
        className={className}
        onClick={() => onOpenRoutine(routineUid)}
        testId={testId}
      >
        {content}
        <span className="par-schedule-segment__chevron">
          <Icon type={IconType.chevronRight} size={IconSize.sm} color={IconColor.secondary} />
        </span>
      </TransparentButton>
    );
  }
  // Not a button as a whole, because the base rules row has its own button inside and HTML allows
  // no button within another.
  return (
    <div className={className} data-testid={testId}>
      {content}
      {segment.type === 'baseRules' && (
        <IconButton aria-label={translate('Base rules information')} onClick={onExplainBaseRules}>
          <Icon type={IconType.infoCircle} size={IconSize.lg} color={IconColor.secondary} />
        </IconButton>
      )}
    </div>
  );
}
