/*
 * Reports to analytics what a parent does in the guidance of an alert: views, button clicks and
 * the pages these open. The functions that take an origin build their payload through one shared
 * helper, so category and severity arrive under the same keys. Opening a transcription or an
 * exercise sends two events in order, first the click and then the page.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames, PageNames } from '~/observers/names/pages';
import { format, page, trackButtonClick } from '~/observers/track';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';

/** The alert that led to the guidance, if one did. */
export interface GuidanceOrigin {
  readonly category: GuidanceCategory;
  readonly severity?: number | null | undefined;
}

function alertResourceTrackingOptions(
  { category, severity }: GuidanceOrigin,
  extra?: Readonly<Record<string, string>>,
) {
  // The extra fields are spread first, so none of them can replace the category or the severity. A
  // severity of null or undefined is handed to format as it is.
  return format({ options: { ...extra, category, alertSeverityLevel: severity } });
}

export function trackAlertResourceView(origin: GuidanceOrigin): void {
  page(PageNames.AlertInsightsDrawer, alertResourceTrackingOptions(origin));
}

export function trackTalk(
  origin: GuidanceOrigin,
  tipTitle: string,
  actionType: 'play' | 'pause',
): void {
  trackButtonClick(
    GenericPageNames.AlertInsightsDrawer,
    ButtonNames.AlertInsightsTipAudioPlayer,
    alertResourceTrackingOptions(origin, { tipTitle, actionType }),
  );
}

/** Of the page that opens, analytics know the entry; of the click, the category of the alert. */
export function trackTranscription(
  origin: GuidanceOrigin,
  id: GuidanceCategory,
  tipTitle: string,
): void {
  trackButtonClick(
    GenericPageNames.AlertInsightsDrawer,
    ButtonNames.ReadAlertInsightsTipTranscription,
    alertResourceTrackingOptions(origin, { tipTitle }),
  );
  const opened = { ...origin, category: id };
  page(PageNames.AlertInsightsTipTranscription, alertResourceTrackingOptions(opened, { tipTitle }));
}

export function trackExercise(origin: GuidanceOrigin, id: GuidanceCategory): void {
  trackButtonClick(
    GenericPageNames.AlertInsightsDrawer,
    ButtonNames.TryAlertInsightsExercise,
    alertResourceTrackingOptions(origin),
  );
  // A copy keeps the origin unchanged and replaces only its category. With an origin of bullying
  // at severity 2 and the id 'suicide', the click reports bullying and the page reports suicide,
  // both with severity 2.
  const opened = { ...origin, category: id };
  page(PageNames.AlertInsightsExercise, alertResourceTrackingOptions(opened));
}

/**
 * Takes no origin, so the event holds the kind of contact but neither category nor severity.
 */
export function trackHelpContact(contact_type: 'for_parents' | 'for_kids'): void {
  trackButtonClick(GenericPageNames.AlertInsightsDrawer, ButtonNames.GetHelpContacts, {
    contact_type,
  });
}
