import type { EventRecord } from './eventRecord';
import { isAlertEvent } from './eventTraits';

export const TIMELINE_HIGHLIGHT_KIND = {
  /** An alert that no parent has seen yet. */
  Unread: 'alert-highlighted',
  Alert: 'alert',
  Default: 'default',
} as const;
export type TimelineHighlightKind =
  (typeof TIMELINE_HIGHLIGHT_KIND)[keyof typeof TIMELINE_HIGHLIGHT_KIND];

export function getTimelineHighlightKind(
  event: EventRecord,
  highlightedKeys: ReadonlySet<string>,
): TimelineHighlightKind {
  if (!isAlertEvent(event)) return TIMELINE_HIGHLIGHT_KIND.Default;
  return highlightedKeys.has(event.key)
    ? TIMELINE_HIGHLIGHT_KIND.Unread
    : TIMELINE_HIGHLIGHT_KIND.Alert;
}
