/*
 * Turns an event and its surroundings into an EventRow, the plain description that the row
 * components draw. getEventKind picks the rules for the event's type, and describeEvent asks them
 * for icon, title, label and the rest, filling in a default where a kind says nothing. Conditions
 * that hold across kinds, such as a school's decision, an unblockable app or a single device, are
 * applied here and override what the kind allows.
 */
import type { ReactElement } from 'react';
import { EVENT_TYPE } from '~/config/codes/events';
import { formatMinutesDuration } from '~/config/dates/durationTexts';
import { translate } from '~/config/translate';
import { getEventActionsTitle } from '~/shell/actions/eventTitle';
import { type EventRecord, isBlockedAction } from '~/state/activity/timeline/eventRecord';
import { isAlertEvent } from '~/state/activity/timeline/eventTraits';
import type { TimelineHighlightKind } from '~/state/activity/timeline/timelineHighlight';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import { getWebCategoryLabels, hasSafetyNetCategory } from '~/state/rules/web/webCategories';
import type { ContentBubble } from './contentBubble';
import { getEventKind } from './eventKinds';
import { SOCIAL_POST_TEXTS } from './socialPosts';
import type { TopLabel } from './webTexts';

export interface DescribedEvent {
  readonly event: EventRecord;
  readonly device?: Pick<DeviceRecord, 'isDelegated' | 'name'> | undefined;
  readonly contact?: { readonly name: string } | null;
  readonly profileName: string;
  /** How many devices the child uses: one needs no name. */
  readonly deviceCount: number;
  readonly isBlockable: boolean;
  readonly highlight: TimelineHighlightKind;
}

/** All that a row of the timeline says and offers. An empty text isn't shown. */
export interface EventRow {
  readonly icon: ReactElement;
  readonly iconText: string;
  readonly isUrgent: boolean;
  readonly label: TopLabel | undefined;
  readonly timeSpent: string;
  /**
   * Null for events that aren't alerts, whatever severity the event itself carries.
   */
  readonly severity: number | null;
  readonly title: string;
  /** The button beside the title: what can be done, or why nothing can. */
  readonly button: 'menu' | 'aboutApp' | 'aboutSchool' | undefined;
  /** What pressing the row itself leads to. */
  readonly opens: 'details' | 'menu' | undefined;
  readonly post: string;
  readonly picture: string;
  readonly categories: readonly string[];
  readonly sublabel: string;
  readonly invitesToDetails: boolean;
  readonly bubble: ContentBubble | undefined;
  /** Alerts show no more than the beginning of what was said. */
  readonly isBubbleCut: boolean;
}

/**
 * Empty for a blocked visit and for zero or fewer minutes. One minute gets a "<" in front, as it
 * stands for anything up to a minute; 5 is formatted as it is.
 */
function getTimeSpent({ action, minutes, type }: EventRecord): string {
  const wasKeptOut = type === EVENT_TYPE.Web && isBlockedAction(action);
  if (wasKeptOut || minutes <= 0) return '';
  return `${minutes === 1 ? '<' : ''}${formatMinutesDuration(minutes)}`;
}

function getTimelineDeviceName(device: DescribedEvent['device']): string {
  if (!device) return '';
  return device.isDelegated ? translate('School device') : device.name;
}

/**
 * "3 visits" and "Tablet" become "3 visits on Tablet". If one is empty the other stands alone, and
 * two empty texts give an empty one.
 */
function joinDevice(detail: string, deviceName: string): string {
  if (!detail || !deviceName) return detail || deviceName;
  return translate('{{detail}} on {{deviceName}}', { detail, deviceName });
}

/**
 * Two types have a picture, each in a field of its own; the rest get an empty text, which draws no
 * image.
 */
function getPicture({ type, pictureBig, socialObjectPic }: EventRecord): string {
  if (type === EVENT_TYPE.FacebookSocialActivityUserSharePhoto) return socialObjectPic;
  return type === EVENT_TYPE.FacebookSocialMediaUserPhoto ? pictureBig : '';
}

export function describeEvent(described: DescribedEvent): EventRow {
  const { event, device, contact, profileName, deviceCount, isBlockable, highlight } = described;
  const kind = getEventKind(event.type);
  // The school decided about such a visit: parents can read why, and change nothing.
  const isOfSchool = hasSafetyNetCategory(event.categories);
  // A predicate that the kind leaves out counts as no. The details don't depend on isBlockable, so
  // a row can lead to them even where no rule can be set.
  const hasMenu = !isOfSchool && isBlockable && (kind.hasMenu?.(event) ?? false);
  const hasDetails = !isOfSchool && (kind.hasDetails?.(event) ?? false);
  const showsDevice = !isOfSchool && !kind.hidesDevice && deviceCount > 1;
  const isAlert = isAlertEvent(event);

  // The order decides: a school's visit explains the school even if isBlockable is false. After
  // that, an unblockable event explains the app whatever its kind.
  const getButton = (): EventRow['button'] => {
    if (isOfSchool) return 'aboutSchool';
    if (!isBlockable) return 'aboutApp';
    return hasMenu ? 'menu' : undefined;
  };
  // Details win over the menu. A web visit with both opens its details when pressed and keeps the
  // menu on its button.
  const getOpened = (): EventRow['opens'] => {
    if (hasDetails) return 'details';
    return hasMenu ? 'menu' : undefined;
  };

  return {
    icon: kind.icon(event, highlight),
    iconText: kind.iconText?.() ?? '',
    isUrgent: kind.isUrgent?.(event) ?? false,
    label: kind.label?.(event),
    timeSpent: kind.hidesTimeSpent ? '' : getTimeSpent(event),
    severity: isAlert ? event.severity : null,
    // What nobody named is called by its kind, or there would be nothing to press.
    title: kind.title(event, contact?.name ?? '') || getEventActionsTitle(event),
    button: getButton(),
    opens: getOpened(),
    post:
      SOCIAL_POST_TEXTS[event.type]?.({ profileName, contactName: event.socialContactName }) ?? '',
    picture: getPicture(event),
    categories:
      isOfSchool || event.type === EVENT_TYPE.Youtube ? [] : getWebCategoryLabels(event.categories),
    sublabel: isOfSchool
      ? translate('School device')
      : joinDevice(kind.detail?.(event) ?? '', showsDevice ? getTimelineDeviceName(device) : ''),
    invitesToDetails: hasDetails && kind.invitesToDetails === true,
    bubble: kind.bubble?.(event),
    isBubbleCut: isAlert,
  };
}
