/*
 * Reads from the store what the rules wizard could do for one child, and hands it to the screens.
 * It plans the steps from features and devices, finds out which data is still awaited, and then
 * checks the planned steps against the child's rules, routines, places and completed steps. The
 * result is remembered and shared by the selectors at the end, which draw their yes or no from it.
 * Planned steps are there even before the rules have come, and the fetching of places depends on
 * that.
 */
import { lruMemoize } from 'reselect';
import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import { getFeatures } from '~/state/account/features/featuresSelectors';
import {
  isMessageAlertsFeatureEnabled,
  isSearchAlertsEnabled,
  isSocialMonitoringNotAvailable,
} from '~/state/alerts/alertFeatureSelectors';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import {
  getDevicesUsedByProfile,
  getProfileAndroidDevices,
  getProfileDelegatedChromeDevices,
  getProfileDelegatedWindowsDevices,
  getProfileWindowsDevices,
  hasProfileCallsSmsAndroidDevice,
  hasProfileCallsSmsIosDevice,
  profileHasMobileDevices,
} from '~/state/devices/deviceSelectors';
import { isLocationDisabledOnDevice } from '~/state/places/location/locationStatusSelectors';
import { getPlaces, hasFetchedPlaces } from '~/state/places/placeSelectors';
import { getProfileOption } from '~/state/profiles/profileOptionsSlice';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileOrEmpty, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { getRoutinesRecords } from '~/state/routines/routinesSelectors';
import {
  getProfileRules,
  getRulesWithApps,
  isLocationRuleEnabled,
} from '~/state/rules/ruleSelectors';
import { isProfileDelegatedToThisAccount } from '~/state/school/policies/policySelectors';
import { type RulesWizardPendingReason } from '~/state/wizard/offer/callToAction';
import {
  type ContentAlertAvailability,
  getAvailableContentAlerts,
} from '~/state/wizard/proposals/contentAlerts';
import {
  areAllNonLocationSetupStepsApplicable,
  areAllSetupStepsApplicable,
  getEligibleRulesWizardSteps,
} from './applicability';
import {
  getRulesWizardSteps,
  isSimplifiedWizardEnabled,
  readCompletedSteps,
  type RulesWizardStep,
} from './steps';

/**
 * Callers may pass either form; the child's option and the routines are matched by the `uid` of
 * the profile instead.
 */
type ProfileId = string | number;

/** What the wizard could do for a child now. */
export interface RulesWizardEligibility {
  /**
   * What the child's features and devices allow, whether or not the parents have set it already.
   * It ends with WizardCompleted, so it is never empty.
   */
  readonly steps: readonly RulesWizardStep[];
  /** Null until the child's rules have come. */
  readonly eligibleSteps: readonly RulesWizardStep[] | null;
  /**
   * The first thing that stands in the way, or null when all is known. It can be set while
   * `eligibleSteps` already has a list, so the one doesn't tell the other.
   */
  readonly pendingReason: RulesWizardPendingReason | null;
  /** The rules are as they were at first. Places don't count as long as they are awaited. */
  readonly areAllSetupStepsApplicable: boolean;
}

export function isSimplifiedRulesWizardEnabled(state: RootState): boolean {
  return isSimplifiedWizardEnabled(getFeatures(state));
}

/** The child's option that holds them. */
export const COMPLETED_STEPS = 'onboardingProfileRulesWizardCompletedSteps';

export function getRulesWizardCompletedSteps(
  state: RootState,
  profileId: ProfileId,
): readonly RulesWizardStep[] {
  const { uid } = getProfileOrEmpty(state, profileId);
  // The option's value has no sure form, so it is filtered here: unknown names are dropped, and
  // anything but a list becomes an empty one.
  return readCompletedSteps(getProfileOption(state, uid, COMPLETED_STEPS));
}

export function getProfileContentAlertAvailability(
  state: RootState,
  profileId: ProfileId,
): ContentAlertAvailability {
  // The child's own Windows devices and those delegated by a school are counted together, while
  // the account's features are asked without regard to the child.
  return getAvailableContentAlerts({
    isSearchAlertsEnabled: isSearchAlertsEnabled(state),
    isMessageAlertsFeatureEnabled: isMessageAlertsFeatureEnabled(state),
    areAllSocialAppAlertsFeaturesDisabled: isSocialMonitoringNotAvailable(state),
    hasCompatibleAndroidDeviceWithCallsSMS: hasProfileCallsSmsAndroidDevice(state, profileId),
    hasCompatibleIOSDeviceWithCallsSMS: hasProfileCallsSmsIosDevice(state, profileId),
    hasAndroidDevice: getProfileAndroidDevices(state, profileId).length > 0,
    hasAnyWindowsDevice:
      getProfileWindowsDevices(state, profileId).length > 0 ||
      getProfileDelegatedWindowsDevices(state, profileId).length > 0,
  });
}

function getPlannedSteps(state: RootState, profile: ProfileRecord): readonly RulesWizardStep[] {
  const { id, location } = profile;
  // A location rule that is not known yet counts as off, so LocationPlaceAlerts may join the plan
  // only once the rule can be read. Nothing should keep this list as final before then.
  return getRulesWizardSteps({
    features: getFeatures(state),
    allDevices: getDevicesUsedByProfile(state, id).length,
    totalDelegatedChromebooks: getProfileDelegatedChromeDevices(state, id).length,
    isDelegatedToThisAccount: isProfileDelegatedToThisAccount(state, profile),
    locationRulesIsEnabled: isLocationRuleEnabled(state, id) ?? false,
    hasDeviceWithLocationEnabled: !isLocationDisabledOnDevice(location),
    hasTrackableDevices: profileHasMobileDevices(state, id),
  });
}

/** Routines that are unknown, or another child's, must not count as none. */
function areRoutinesKnown({ routines }: RootState, { uid }: ProfileRecord): boolean {
  // The store holds the routines of one child at a time, hence the check of `profileUid`. After
  // switching from one child to another, the first one's routines would otherwise be taken for the
  // second's. The schedules must have been read with success; for the routines it is enough that
  // reading has settled.
  const { profileUid, routinesStatus, schedulesStatus } = routines;
  return (
    profileUid === uid && routinesStatus.read === 'settled' && schedulesStatus.read === 'success'
  );
}

function findPendingReason(
  state: RootState,
  profile: ProfileRecord,
  steps: readonly RulesWizardStep[],
): RulesWizardPendingReason | null {
  // The order matters, as the first reason found is the one reported.
  if (!isSimplifiedRulesWizardEnabled(state)) return 'not-simplified';
  if (!getRulesWithApps(state, profile.id)) return 'missing-profile-rules';
  // An account without routines is not made to wait for them, as it might never see them arrive.
  if (isRoutinesEnabledForAccount(state) && !areRoutinesKnown(state, profile)) {
    return 'rules-still-loading';
  }
  // Places come last, so this reason means that all the checks above have passed. That is why it
  // can be tolerated elsewhere and the others can't. A child without the location step never waits
  // for places.
  const needsPlaces = steps.includes('LocationPlaceAlerts') && !hasFetchedPlaces(state);
  return needsPlaces ? 'places-still-loading' : null;
}

function computeEligibility(state: RootState, profileId: ProfileId): RulesWizardEligibility {
  const profile = getProfileOrEmpty(state, profileId);
  const profileRules = getProfileRules(state, profileId);
  const steps = getPlannedSteps(state, profile);
  const pendingReason = findPendingReason(state, profile, steps);
  // The plan and the reason are passed on even without rules. `eligibleSteps` is null and not
  // empty, so that a screen can tell "not known yet" from "nothing left".
  if (!profileRules) {
    return { steps, pendingReason, eligibleSteps: null, areAllSetupStepsApplicable: false };
  }
  // The map of routines may have gaps; `?? []` makes `flatMap` leave them out instead of passing
  // on undefined.
  const input = {
    profileRules,
    steps,
    availableContentAlerts: getProfileContentAlertAvailability(state, profileId),
    routines: Object.values(getRoutinesRecords(state)).flatMap((routine) => routine ?? []),
    places: getPlaces(state),
    didPlacesInitialFetch: hasFetchedPlaces(state),
  };
  // While places are awaited the location step can't be judged, and the full check would call
  // fresh rules changed. So that step is left out until the places are there.
  const isUntouched =
    pendingReason === 'places-still-loading'
      ? areAllNonLocationSetupStepsApplicable
      : areAllSetupStepsApplicable;
  // A step must be planned, untouched and not completed before to be eligible, whereas
  // `areAllSetupStepsApplicable` doesn't look at completed steps.
  return {
    steps,
    pendingReason,
    eligibleSteps: getEligibleRulesWizardSteps(
      input,
      getRulesWizardCompletedSteps(state, profileId),
    ),
    areAllSetupStepsApplicable: isUntouched(input),
  };
}

/** Each store change asks anew, but what says the same stays the same for its screen. */
export const getRulesWizardEligibility = lruMemoize(computeEligibility, {
  resultEqualityCheck: sameValue,
});

/** Whether the wizard has anything left to do. */
export function hasApplicableSimplifiedWizardSteps(
  state: RootState,
  profileId: ProfileId,
): boolean {
  // Null, for rules that have not come, gives false just like an empty list. Who needs to tell
  // them apart must read `eligibleSteps`.
  return Boolean(getRulesWizardEligibility(state, profileId).eligibleSteps?.length);
}

/** Whether the recommended rules can be set all at once. */
export function isFastSetupEligible(state: RootState, profileId: ProfileId): boolean {
  const { pendingReason, ...eligibility } = getRulesWizardEligibility(state, profileId);
  // The pending reason has to be checked as well: with places still awaited,
  // `areAllSetupStepsApplicable` may be true without having looked at them, and setting everything
  // at once could then add to places that exist.
  return (
    !isProfileLinkedToSchool(state, profileId) &&
    pendingReason === null &&
    eligibility.areAllSetupStepsApplicable
  );
}

export function isPlacesFetchNeededForRulesWizard(state: RootState, profileId: ProfileId): boolean {
  // Uses the planned steps and not the eligible ones. The location step is not eligible while
  // places are unknown, so asking for eligible steps would never start the fetch that makes them
  // known.
  const { steps } = getRulesWizardEligibility(state, profileId);
  return (
    isSimplifiedRulesWizardEnabled(state) &&
    !hasFetchedPlaces(state) &&
    steps.includes('LocationPlaceAlerts')
  );
}
