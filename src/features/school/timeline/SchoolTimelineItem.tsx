/*
 * Renders one event as a row of the timeline, with a menu that holds one action at most.
 * describeSchoolEvent turns the event into an icon and texts, while useMenuOption asks the store
 * which action fits and ties it to a thunk. The row holds no state of its own. As it is memoized,
 * it renders again when a prop changes or when a selector inside it gives a new value.
 */
import { memo, useId } from 'react';
import { useSelector } from 'react-redux';
import { formatLocalTime } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { ListThumbnail } from '~/kit/lists/thumbnails/ListThumbnail';
import { Quote } from '~/kit/text/Quote';
import { MoreActionsMenu, type MoreActionsOption } from '~/shell/actions/MoreActionsMenu';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { StudentEventRecord } from '~/state/school/timeline/studentEventRecord';
import { describeSchoolEvent, isBlockedAtSchool } from './describeSchoolEvent';
import {
  getSchoolEventAction,
  openSchoolEventDetails,
  openSchoolEventInsights,
  visitSchoolEventWebsite,
  watchSchoolEventVideo,
} from './schoolEventActionsThunks';
import './SchoolTimelineItem.css';

interface SchoolEventProps {
  readonly profileId: number;
  /**
   * The memo below compares this by reference, so a changed event has to come as a new object for
   * the row to follow.
   */
  readonly event: StudentEventRecord;
}

/**
 * Translates the action that getSchoolEventAction chose into an icon, a label and a click handler;
 * the choice itself isn't made here. An action that is added there needs a case here as well, or
 * its events get no menu.
 */
function useMenuOption({ profileId, event }: SchoolEventProps): MoreActionsOption | undefined {
  const dispatch = useAppDispatch();
  const action = useSelector((state: RootState) => getSchoolEventAction(state, event));
  const icon = (type: IconType) => (
    <Icon type={type} family={IconFamily.solid} color={IconColor.primary} />
  );
  switch (action) {
    case 'insights':
      return {
        index: action,
        icon: icon(IconType.circleArrowRight),
        label: translate('See Insights'),
        onClick: () => dispatch(openSchoolEventInsights(profileId, event)),
      };
    case 'visit':
      return {
        index: action,
        icon: icon(IconType.arrowUpRightFromSquare),
        label: translate('Visit website'),
        onClick: () => dispatch(visitSchoolEventWebsite(event)),
      };
    case 'details':
      return {
        index: action,
        icon: icon(IconType.globe),
        label: translate('View details'),
        onClick: () => dispatch(openSchoolEventDetails(profileId, event)),
      };
    // Also reached when there is no action at all. The caller then leaves the menu out.
    default:
      return undefined;
  }
}

interface SchoolTimelineItemProps extends SchoolEventProps {
  /** Nothing of the same day stands above it. */
  readonly isFirst: boolean;
  /**
   * Nothing of the same day stands below it, not even a badge: SchoolTimelineRows passes false for
   * the last event of a day if the badge for the start of school follows it.
   */
  readonly isLast: boolean;
}

/** One thing that a child did on a school device. */
export const SchoolTimelineItem = memo(function SchoolTimelineItem({
  profileId,
  event,
  isFirst,
  isLast,
}: SchoolTimelineItemProps) {
  // Ties the article to its title for screen readers. Many rows are on the page at once, so a
  // fixed id would point them all to the first title.
  const id = useId();
  const dispatch = useAppDispatch();
  const option = useMenuOption({ profileId, event });
  // An empty array or string hides its block. A search, for example, comes with no tags and no
  // thumbnail, which leaves the icon, the time, the title and the quoted terms. The title also
  // names the video button and the menu. Tags are used as keys, so they must not repeat within one
  // event.
  const { icon, title, tags, searchTerms, thumbnail } = describeSchoolEvent(event);
  // Decides both the word after the time and the colour of the tags.
  const isBlocked = isBlockedAtSchool(event);

  return (
    <article
      aria-labelledby={id}
      className={kitClassNames(
        'par-activity-styled-item',
        event.atSchoolHours && 'par-activity-styled-item--school-time',
        isFirst && 'par-activity-styled-item--first',
        isLast && 'par-activity-styled-item--last',
      )}
      data-testid="ActivityStyledItem__Container"
    >
      {icon}
      <div className="par-activity-styled-item__middle">
        <div className="par-activity-styled-item__time">
          <TimeLabel time={event.dt ?? ''} format={formatLocalTime} />
          {isBlocked && (
            <>
              {' - '}
              <span className="par-activity-styled-item__blocked">
                {translate('Blocked /event/')}
              </span>
            </>
          )}
        </div>
        <p id={id} className="par-activity-styled-item__title">
          {title}
        </p>
        {tags.length > 0 && (
          <div className="par-activity-styled-item__tags">
            {tags.map((tag) => (
              <Tag
                key={tag}
                size="small"
                type={isBlocked ? ColorType.error : ColorType.secondary}
                text={tag}
              />
            ))}
          </div>
        )}
        {searchTerms && (
          <div className="par-activity-styled-item__quote">
            <Icon type={IconType.search} size={IconSize.xs} />
            <Quote maxLines="two">{searchTerms}</Quote>
          </div>
        )}
        {thumbnail && (
          <TransparentButton
            className="par-activity-styled-item__thumbnail"
            aria-label={title}
            onClick={() => dispatch(watchSchoolEventVideo(event))}
            testId="school-timeline-video-thumbnail"
          >
            <ListThumbnail thumbnailUrl={thumbnail} />
          </TransparentButton>
        )}
      </div>
      {option && <MoreActionsMenu title={title} options={[option]} minWidth={300} />}
    </article>
  );
});
