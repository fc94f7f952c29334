/*
 * Turns what happens in the insights drawer into analytics events. The view of the drawer is sent
 * as a page load, everything else as a button click on that same page. The clicks go through one
 * helper, which adds the app's package name and platform to whatever details the event has of its
 * own.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackPageLoaded } from '~/observers/track';

/** The app that the insights were opened for. */
export interface AppInsightsTrackingData {
  /**
   * May be missing, as may the platform; the event is sent all the same.
   */
  readonly packageName?: string | undefined;
  /** The platform's code. */
  readonly platform?: string | undefined;
}

type Options = Readonly<Record<string, unknown>>;

export function trackAppInsightsDrawerView(packageName: string, platform?: string): void {
  const options = { packageName, platform };
  trackPageLoaded(GenericPageNames.AppInsightsDrawer, format({ options }));
}

/**
 * The extra details are spread last, so one named packageName or platform would replace the app's
 * own.
 */
function trackClick(button: ButtonNames, data: AppInsightsTrackingData, extra?: Options): void {
  const options = { packageName: data.packageName, platform: data.platform, ...extra };
  trackButtonClick(GenericPageNames.AppInsightsDrawer, button, format({ options }));
}

export function trackExpandAppInsightDescription(data: AppInsightsTrackingData): void {
  trackClick(ButtonNames.ExpandAppInsightDescription, data);
}

export function trackNavigateConversationStarters(data: AppInsightsTrackingData): void {
  trackClick(ButtonNames.NavigateConversationStarters, data);
}

/**
 * Expects the fixed analytics name of a tab, not its translated label.
 */
export function trackNavigateAppInsightTab(data: AppInsightsTrackingData, tabName: string): void {
  trackClick(ButtonNames.NavigateAppInsightTab, data, { tabName });
}

/**
 * Takes the state after the press: true becomes Expand, false becomes Collapse.
 */
const toExpandAction = (isExpanded: boolean) => (isExpanded ? 'Expand' : 'Collapse');

export function trackToggleFeatures(data: AppInsightsTrackingData, isExpanded: boolean): void {
  trackClick(ButtonNames.ToggleFeatures, data, { actionType: toExpandAction(isExpanded) });
}

/**
 * The risks section passes the id of the safety tip as riskTitle, here and for the transcription,
 * so both events of a tip share the same value.
 */
export function trackRiskAudio(
  data: AppInsightsTrackingData,
  riskTitle: string,
  actionType: 'Play' | 'Pause',
): void {
  trackClick(ButtonNames.RiskAudioPlayer, data, { actionType, riskTitle });
}

export function trackRiskTranscription(
  data: AppInsightsTrackingData,
  riskTitle: string,
  isExpanded: boolean,
): void {
  const actionType = toExpandAction(isExpanded);
  trackClick(ButtonNames.ToggleRiskTranscription, data, { actionType, riskTitle });
}
