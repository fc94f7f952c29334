/*
 * Draws one routine as a list row whose whole content is a single button, so a press on the icon,
 * the text or the tag runs the same handler. It keeps no state: what is shown comes from the
 * routine record and the screen size. Whether the routine is paused shows only in the tag at the
 * end, through its colour, icon style and status word.
 */
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { IconTitleSubtitle } from '~/shell/widgets/IconTitleSubtitle';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { routineCountsTowardsDailyTimeQuota } from '~/state/routines/activeRoutineSelectors';
import { toRoutineColor } from '~/state/routines/colours';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import './RoutineListItem.css';

interface RoutineListItemProps {
  readonly routine: RoutineRecord;
  /**
   * Gets no argument, so the parent has to bind the routine's uid itself.
   */
  readonly onClick: () => void;
  readonly testId?: string;
}

export function RoutineListItem({ routine, onClick, testId }: RoutineListItemProps) {
  const { isMobile } = useScreenSize();
  // Worded once for two uses: as the visible text of the tag, or as the label of its icon where
  // the text is dropped.
  const status = routine.paused ? translate('Disabled') : translate('Enabled');
  // A routine without an icon of its own falls back to the shield. A paused routine on mobile
  // gives a grey tag without text whose icon is labelled 'Disabled'; on a larger screen the word
  // is visible and the icon gets no label, since spreading false adds no property.
  return (
    <li>
      <TransparentButton
        className="par-routine-list-item-clickable"
        onClick={onClick}
        testId={testId}
      >
        <span className="par-routine-list-item">
          <IconTitleSubtitle
            icon={routine.icon ? getRoutineIconType(routine.icon) : IconType.shieldCheck}
            iconColor={toRoutineColor(routine.color)}
            iconSize={isMobile ? 'medium' : 'large'}
            showBadge={routineCountsTowardsDailyTimeQuota(routine)}
            title={routine.name}
            subtitle={routine.description}
            subtitleSize={isMobile ? 'small' : 'medium'}
          />
          <span className="par-routine-list-item__end">
            <Tag
              type={routine.paused ? ColorType.gray : ColorType.secondary}
              variant="rounded"
              size={isMobile ? 'regular' : 'large'}
              iconType={IconType.calendarAlt}
              iconProps={{
                family: routine.paused ? IconFamily.regular : IconFamily.solid,
                ...(isMobile && { ariaLabel: status }),
              }}
              text={isMobile ? undefined : status}
            />
            <Icon
              type={IconType.chevronRight}
              size={IconSize.sm}
              color={IconColor.secondary}
              className="par-routine-list-item__chevron"
            />
          </span>
        </span>
      </TransparentButton>
    </li>
  );
}
