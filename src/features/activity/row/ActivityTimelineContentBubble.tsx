import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import type { ContentBubble } from './contentBubble';
import './ActivityTimelineContentBubble.css';

const ICONS = {
  search: <Icon type={IconType.search} color={IconColor.grayLight} />,
  voice: <Icon type={IconType.waveformLines} color={IconColor.secondary} />,
} as const;

interface ActivityTimelineContentBubbleProps {
  readonly bubble: ContentBubble;
  readonly isCut: boolean;
}

export function ActivityTimelineContentBubble({
  bubble: { text, icon, others },
  isCut,
}: ActivityTimelineContentBubbleProps) {
  return (
    <div className="par-activity-timeline-content-bubble">
      <div
        className="par-activity-timeline-content-bubble__bubble"
        data-testid="ActivityTimelineContentBubble"
      >
        {icon && ICONS[icon]}
        <span
          className={kitClassNames(
            'par-activity-timeline-content-bubble__text',
            isCut && 'par-activity-timeline-content-bubble__text--cut',
          )}
        >
          {text}
        </span>
      </div>
      {others && (
        <span
          className="par-activity-timeline-content-bubble__counter"
          data-testid="ActivityTimelineContentBubble--multiple"
        >
          +{others}
        </span>
      )}
    </div>
  );
}
