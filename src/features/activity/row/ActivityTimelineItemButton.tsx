import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { EventMoreActions } from '~/shell/actions/EventMoreActions';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import type { EventRow } from './describeEvent';

interface ActivityTimelineItemButtonProps {
  readonly event: EventRecord;
  readonly kind: NonNullable<EventRow['button']>;
  readonly onInfoClick: (event: EventRecord) => void;
  readonly onSafetyNetClick: () => void;
}

/** What a parent can do about the event, or why there is nothing to do. */
export function ActivityTimelineItemButton({
  event,
  kind,
  onInfoClick,
  onSafetyNetClick,
}: ActivityTimelineItemButtonProps) {
  if (kind === 'menu') return <EventMoreActions event={event} />;
  const isOfSchool = kind === 'aboutSchool';
  return (
    <TransparentButton
      className="ActivityTimelineItemLabel__info"
      aria-label={translate('More info')}
      onClick={() => (isOfSchool ? onSafetyNetClick() : onInfoClick(event))}
      testId={isOfSchool ? 'safety-net-info' : 'ActivityTimelineItemLabel__icon'}
    >
      <Icon type={IconType.infoCircle} color={IconColor.secondary} size={IconSize.lg} />
    </TransparentButton>
  );
}
