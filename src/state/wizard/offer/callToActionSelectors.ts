/*
 * Answers from the store and the flags whether the rules wizard is offered for a child, in which
 * form and with which wording. One context is collected per child and handed to
 * decideRulesWizardCta or getRulesWizardCtaReason, which hold the rules about devices and
 * dismissals. The offer and the check that enough is known are separate answers, and while places
 * are pending the first can say yes before the second does. Nothing here loads data, so callers
 * have to fetch it first.
 */
import { getAccountCreated } from '~/state/account/accountSelectors';
import { getSharedAccountOption } from '~/state/account/options/sharedOptionsSlice';
import type { RootState } from '~/state/core/rootState';
import { getDevicesUsedByProfile } from '~/state/devices/deviceSelectors';
import { getCurrentLocation } from '~/state/navigation/routingSelectors';
import { getProfileOption, getProfileOptions } from '~/state/profiles/profileOptionsSlice';
import { getProfileById, getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { isProfileDelegatedToThisAccount } from '~/state/school/policies/policySelectors';
import { isWizardTriggerEnabled } from '~/state/wizard/steps';
import {
  getRulesWizardCompletedSteps,
  getRulesWizardEligibility,
  hasApplicableSimplifiedWizardSteps,
  isSimplifiedRulesWizardEnabled,
} from '~/state/wizard/wizardSelectors';
import {
  type BannerDismissal,
  decideRulesWizardCta,
  getExperimentFinishedTimestamp,
  getFeatureLaunchTimestamp,
  getRulesWizardCtaReason,
  parseBannerDismissal,
  type RulesWizardCtaContext,
  type RulesWizardCtaDecision,
  type RulesWizardCtaReason,
} from './callToAction';

type ProfileId = string | number;

/** The child's option that tells so, and when. */
export const CARD_DISMISSED = 'onboardingProfileRulesWizardProfileBannerDismissed';

/**
 * A dismissal stored as plain true has no time, so it counts as made at the feature launch. With
 * the trigger on, a device or profile created after both that and the experiment's end brings the
 * card back.
 */
function getRulesWizardBannerWatermark(state: RootState, profileUid: string): BannerDismissal {
  return parseBannerDismissal(
    getProfileOption(state, profileUid, CARD_DISMISSED),
    getFeatureLaunchTimestamp(),
  );
}

/** The family's option that tells so. */
export const INVITATION_DISMISSED = 'onboardingProfileRulesWizardFeaturePresentationModalDismissed';

export function isProfileSelectorPage(state: RootState): boolean {
  const { pathname, query } = getCurrentLocation(state);
  const names = Object.keys(query);
  // An empty query passes too, so the bare home counts, as does /?school-onboarding=done. Another
  // parameter or another value makes it a different page.
  return (
    pathname === '/' &&
    names.every((name) => name === 'school-onboarding' && query[name] === 'done')
  );
}

function getRulesWizardCtaContext(state: RootState, profileId: ProfileId): RulesWizardCtaContext {
  const profile = getProfileOrEmpty(state, profileId);
  return {
    profile,
    profileDevices: getDevicesUsedByProfile(state, profileId),
    isWizardCompleted: getRulesWizardCompletedSteps(state, profileId).includes('WizardCompleted'),
    isProfileSelectorPage: isProfileSelectorPage(state),
    hasClosedTheWizardModal: Boolean(getSharedAccountOption(state, INVITATION_DISMISSED)),
    ctaBannerWatermark: getRulesWizardBannerWatermark(state, profile.uid),
    accountCreated: getAccountCreated(state),
    featureLaunchTimestamp: getFeatureLaunchTimestamp(),
    experimentFinishedTimestamp: getExperimentFinishedTimestamp(),
    isWizardTriggerEnabled: isWizardTriggerEnabled(),
    isDelegatedToThisAccount: isProfileDelegatedToThisAccount(state, profile),
  };
}

/** Whether to offer the wizard for a child on the page that is open, and how. */
export function getRulesWizardCtaDecision(
  state: RootState,
  profileId: ProfileId,
): RulesWizardCtaDecision {
  return decideRulesWizardCta({
    context: getRulesWizardCtaContext(state, profileId),
    hasApplicableSteps: hasApplicableSimplifiedWizardSteps(state, profileId),
    pendingReason: getRulesWizardEligibility(state, profileId).pendingReason,
    toleratePendingPlaces: true,
  });
}

/** Whether the wizard can be offered for a child at all, before anything of its rules is known. */
export function canOfferRulesWizard(state: RootState, profileId: ProfileId): boolean {
  // Supposes that the rules have come and a step is left, so that only completion, devices,
  // delegation, the page and dismissals can still say no. The search for a child uses this to drop
  // one before loading its rules.
  const decision = decideRulesWizardCta({
    context: getRulesWizardCtaContext(state, profileId),
    hasApplicableSteps: true,
    pendingReason: null,
    toleratePendingPlaces: false,
  });
  // The null given as pendingReason leaves out what the eligibility would report, so the wizard's
  // own switch is asked here.
  return isSimplifiedRulesWizardEnabled(state) && decision !== 'NONE';
}

/** Without the child's options it isn't known what the parents have done or dismissed. */
export function isRulesWizardDecisionReady(state: RootState, profileId: ProfileId): boolean {
  if (!getProfileOptions(state, getProfileOrEmpty(state, profileId).uid)) return false;
  const { pendingReason } = getRulesWizardEligibility(state, profileId);
  // The decision tolerates pending places even when no step applies yet. Readiness asks for more:
  // another step must apply already, or the places could still change the answer.
  if (pendingReason === 'places-still-loading') {
    return hasApplicableSimplifiedWizardSteps(state, profileId);
  }
  // With not-simplified the decision is NONE whatever else loads, so there is nothing to wait for.
  return pendingReason === null || pendingReason === 'not-simplified';
}

/**
 * False on the family's home, where the decision is either SHOW_MODAL or NONE.
 */
export function shouldShowRulesWizardCta(state: RootState, profileId: ProfileId): boolean {
  return getRulesWizardCtaDecision(state, profileId) === 'SHOW_CTA';
}

/** Why the card is there, for the events about it. */
export function getRulesWizardCtaDisplayReason(
  state: RootState,
  profileId: ProfileId,
): RulesWizardCtaReason | null {
  // With the trigger off, the card depends on its dismissal alone and no reason is worked out.
  const isTold =
    getProfileById(state, profileId) &&
    isSimplifiedRulesWizardEnabled(state) &&
    isWizardTriggerEnabled();
  return isTold ? getRulesWizardCtaReason(getRulesWizardCtaContext(state, profileId)) : null;
}

/** Whether the parents have set some of it already, by the wizard or by hand. */
export function shouldUseContinueCopy(state: RootState, profileId: ProfileId): boolean {
  if (getRulesWizardCompletedSteps(state, profileId).length > 0) return true;
  const { pendingReason, ...eligibility } = getRulesWizardEligibility(state, profileId);
  // While the rules are missing or loading, a step that doesn't apply proves nothing, so the
  // answer stays false.
  const isKnown = pendingReason === null || pendingReason === 'places-still-loading';
  return isKnown && !eligibility.areAllSetupStepsApplicable;
}
