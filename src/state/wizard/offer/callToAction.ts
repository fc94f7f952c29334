import { serviceNow } from '~/config/dates/serviceClock';
import {
  FEATURE_FLAG_REGISTRY,
  FEATURE_LAUNCH_MS,
  WIZARD_EXPERIMENT_FINISHED_MS,
} from '~/config/flags/flagRegistry';
import { readServiceTime } from '~/state/core/serviceTime';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { isWizardTriggerEnabled } from '~/state/wizard/steps';

export type RulesWizardCtaDecision = 'NONE' | 'SHOW_MODAL' | 'SHOW_CTA';
/** What brings an offer, as it is told with the events about it. */
export type RulesWizardCtaReason =
  | 'device_added_to_new_profile'
  | 'device_added_to_existing_profile'
  | 'device_moved_to_new_profile';
/** What has to come before it is known whether the wizard has anything to do. */
export type RulesWizardPendingReason =
  | 'not-simplified'
  | 'missing-profile-rules'
  | 'rules-still-loading'
  | 'places-still-loading';

/** Whether, and in ISO form when, the parents closed the offer. */
export interface BannerDismissal {
  readonly dismissed: boolean;
  readonly at: string | null;
}

export interface RulesWizardCtaContext {
  readonly profile: Pick<ProfileRecord, 'created'>;
  readonly profileDevices: readonly Pick<DeviceRecord, 'isDelegated' | 'created'>[];
  readonly isWizardCompleted: boolean;
  /** On the family's home a modal offers the wizard, elsewhere a card. */
  readonly isProfileSelectorPage: boolean;
  readonly hasClosedTheWizardModal: boolean;
  readonly ctaBannerWatermark: BannerDismissal;
  readonly accountCreated: string;
  readonly featureLaunchTimestamp: string;
  readonly experimentFinishedTimestamp: string;
  readonly isWizardTriggerEnabled: boolean;
  readonly isDelegatedToThisAccount: boolean;
}

/** Nothing comes after it: who dismissed at a time that can't be read is left in peace. */
const FAR_FUTURE_DISMISSAL_TIME = '9999-12-31T23:59:59.999Z';
const FIRST_SENSIBLE_MS = Date.UTC(2020, 0);

function toIsoDateTime(ms: number): string | null {
  const date = new Date(ms);
  return Number.isSafeInteger(ms) && !Number.isNaN(date.getTime()) ? date.toISOString() : null;
}

function normalizeDateTimeText(text: string): string | null {
  return toIsoDateTime(readServiceTime(text));
}

/** A time that can't be read comes neither before nor after another. */
function isAfter(time: string, ...others: readonly string[]): boolean {
  return others.every((other) => readServiceTime(time) > readServiceTime(other));
}

function readDismissalTime(value: unknown, fallback: string): string | null {
  if (typeof value === 'string') return normalizeDateTimeText(value);
  return typeof value === 'number' ? toIsoDateTime(value) : fallback;
}

/** Reads what was stored; `true` says no time, and then the fallback counts. */
export function parseBannerDismissal(value: unknown, fallback: string): BannerDismissal {
  if (value == null || value === false || value === '') return { dismissed: false, at: null };
  return { dismissed: true, at: readDismissalTime(value, fallback) ?? FAR_FUTURE_DISMISSAL_TIME };
}

/** What to store when the parents close the offer. */
export function getBannerDismissalValue(): string | true {
  return isWizardTriggerEnabled() ? new Date(serviceNow()).toISOString() : true;
}

/** Reads a flag that holds a time, in milliseconds since 1970 or as a date. */
export function resolveWizardTriggerTimestamp(flagText: string, defaultMs: number): string {
  const isNumber = /^\d+$/.test(flagText);
  const time = isNumber ? toIsoDateTime(Number(flagText)) : normalizeDateTimeText(flagText);
  const isSensible = time !== null && !(isNumber && Number(flagText) < FIRST_SENSIBLE_MS);
  return isSensible ? time : new Date(defaultMs).toISOString();
}

export function getFeatureLaunchTimestamp(): string {
  const flag = FEATURE_FLAG_REGISTRY.useWizardTriggerFeatureLaunchTimestamp;
  return resolveWizardTriggerTimestamp(flag.getValue(), FEATURE_LAUNCH_MS);
}

export function getExperimentFinishedTimestamp(): string {
  const flag = FEATURE_FLAG_REGISTRY.useWizardTriggerWizardExperimentFinishedTimestamp;
  return resolveWizardTriggerTimestamp(flag.getValue(), WIZARD_EXPERIMENT_FINISHED_MS);
}

/** What is new since the parents closed the offer, or null. */
export function getRulesWizardCtaReason(
  context: RulesWizardCtaContext,
): RulesWizardCtaReason | null {
  const { profile, profileDevices, ctaBannerWatermark, experimentFinishedTimestamp } = context;
  const { dismissed, at } = ctaBannerWatermark;
  const isNew = (created: string) =>
    isAfter(created, experimentFinishedTimestamp, ...(at === null ? [] : [at]));

  if (!dismissed && isAfter(context.accountCreated, context.featureLaunchTimestamp)) {
    return 'device_added_to_new_profile';
  }
  if (profileDevices.some(({ isDelegated, created }) => !isDelegated && isNew(created))) {
    return 'device_added_to_existing_profile';
  }
  return isNew(profile.created) ? 'device_moved_to_new_profile' : null;
}

interface Situation {
  readonly context: RulesWizardCtaContext;
  readonly hasApplicableSteps: boolean;
  readonly pendingReason: RulesWizardPendingReason | null;
  /** Offers the wizard before the family's places are known. */
  readonly toleratePendingPlaces: boolean;
}

/** Whether to offer the wizard for a child, and how. */
export function decideRulesWizardCta({
  context,
  hasApplicableSteps,
  pendingReason,
  toleratePendingPlaces,
}: Situation): RulesWizardCtaDecision {
  const isTolerated = toleratePendingPlaces && pendingReason === 'places-still-loading';
  const isReady = isTolerated || (pendingReason === null && hasApplicableSteps);
  const isForThisChild = context.profileDevices.length > 0 || context.isDelegatedToThisAccount;
  const isDone = context.isWizardCompleted && !context.isWizardTriggerEnabled;
  if (isDone || !isReady || !isForThisChild) return 'NONE';

  if (context.isProfileSelectorPage) {
    return context.hasClosedTheWizardModal ? 'NONE' : 'SHOW_MODAL';
  }
  const isOffered = context.isWizardTriggerEnabled
    ? getRulesWizardCtaReason(context) !== null
    : !context.ctaBannerWatermark.dismissed;
  return isOffered ? 'SHOW_CTA' : 'NONE';
}
