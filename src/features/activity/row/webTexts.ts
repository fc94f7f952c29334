/*
 * Words the rule's decision and the number of visits for web and YouTube events. The action gives
 * a level, the level picks a text function, and that function reads the reason for the exact
 * wording. Counting goes a separate way, through countBy, and both give nothing to show when
 * nothing is known.
 */
import {
  EVENT_ACTION_ALERTED,
  EVENT_ACTION_ALLOWED,
  EVENT_ACTION_BLOCKED,
  EVENT_REASON_CATEGORY_BLOCKED,
  EVENT_REASON_CATEGORY_BLOCKED_9,
  EVENT_REASON_WEBSITE_ALERT,
  EVENT_REASON_WEBSITE_ALLOWED,
  EVENT_REASON_WEBSITE_BLOCKED,
} from '~/config/codes/events';
import { translate } from '~/config/translate';
import {
  type ActionWithReason,
  type EventRecord,
  isBlockedAction,
} from '~/state/activity/timeline/eventRecord';
import { isAppWebEvent } from '~/state/activity/timeline/eventTraits';
import { hasSafetyNetCategory } from '~/state/rules/web/webCategories';

type Level = 'success' | 'warning' | 'danger';

export interface TopLabel {
  readonly text: string;
  readonly level?: Level;
}

const ACTION_LEVELS: ReadonlyMap<number, Level> = new Map([
  [EVENT_ACTION_ALLOWED, 'success'],
  [EVENT_ACTION_BLOCKED, 'danger'],
  [EVENT_ACTION_ALERTED, 'warning'],
]);

/** None where no rule had a say. */
export function getActionLevel({ action }: ActionWithReason): Level | undefined {
  return ACTION_LEVELS.get(action);
}

/**
 * The reason is checked first, and the app rule is considered only for reasons not listed.
 * Undefined means that no wording fits, and the label is then left out.
 */
function getBlockedText(event: EventRecord): string | undefined {
  switch (event.action.reason) {
    case EVENT_REASON_WEBSITE_BLOCKED:
      return translate('Blocked website');
    case EVENT_REASON_CATEGORY_BLOCKED:
    case EVENT_REASON_CATEGORY_BLOCKED_9:
      return hasSafetyNetCategory(event.categories)
        ? translate('Blocked by school')
        : translate('Blocked category');
    default:
      return isAppWebEvent(event) ? translate('Blocked by app rule') : undefined;
  }
}

function getAlertedText({ action }: EventRecord): string {
  return action.reason === EVENT_REASON_WEBSITE_ALERT
    ? translate('Browsing alert')
    : translate('Alerted category');
}

function getAllowedText({ action }: EventRecord): string {
  return action.reason === EVENT_REASON_WEBSITE_ALLOWED
    ? translate('Allowed website')
    : translate('Always allowed');
}

/**
 * Needs both a level and a text: an action without a level, a level missing from `texts` or an
 * undefined text gives no label at all.
 */
function labelByAction(
  texts: Partial<Record<Level, (event: EventRecord) => string | undefined>>,
): (event: EventRecord) => TopLabel | undefined {
  return (event) => {
    const level = getActionLevel(event.action);
    const text = level && texts[level]?.(event);
    return text ? { text, level } : undefined;
  };
}

/** Which rule decided about a visit. */
export const getWebLabel = labelByAction({
  success: getAllowedText,
  warning: getAlertedText,
  danger: getBlockedText,
});

export const getYoutubeLabel = labelByAction({
  warning: getAlertedText,
  // There is no entry for "success", so an allowed YouTube event carries no label.
  danger: () => translate('Blocked /event/'),
});

type CountText = (count: number) => string;

const countAttempts: CountText = (blockedPages) =>
  blockedPages === 1
    ? translate('1 attempt')
    : translate('{{blockedPages}} attempts', { blockedPages });

/** How often a child was there, or tried to be. A count below 0 is one that nobody knows. */
function countBy(countSeen: CountText): (event: EventRecord) => string {
  // Blocked events count attempts, others count pages. With countPages, 1 gives "1 page visited"
  // and 3 gives "3 pages visited".
  return ({ action, blockedPages, pages }) => {
    const [count, describe] = isBlockedAction(action)
      ? [blockedPages, countAttempts]
      : [pages, countSeen];
    // Zero is a known count and is still described, as in "0 visits"; -1 gives an empty text.
    return count < 0 ? '' : describe(count);
  };
}

export const countPages = countBy((pages) =>
  pages === 1 ? translate('1 page visited') : translate('{{pages}} pages visited', { pages }),
);

export const countVisits = countBy((pages) =>
  pages === 1 ? translate('1 visit') : translate('{{pages}} visits', { pages }),
);
