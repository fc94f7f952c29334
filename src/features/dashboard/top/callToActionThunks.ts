/*
 * Handles what happens when the parents see, follow or close a card of the child's dashboard. Each
 * click is tracked first, then the thunk opens a page or stores a dismissal as an option of the
 * profile. The wizard's clicks carry the reason why its card was displayed, while those of the
 * add-device card carry the ids of the profile and its school.
 */
import { serviceNow } from '~/config/dates/serviceClock';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick, trackEvent } from '~/observers/track';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { openProtectADevice } from '~/state/navigation/openers/profiles';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import { updateProfileOption } from '~/state/profiles/saveProfileOptionThunks';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { getBannerDismissalValue } from '~/state/wizard/offer/callToAction';
import {
  CARD_DISMISSED,
  getRulesWizardCtaDisplayReason,
} from '~/state/wizard/offer/callToActionSelectors';
import { openRulesWizard } from '~/state/wizard/openingThunks';

/**
 * The same key is read when the card is chosen, so both sides must share this constant.
 */
export const ADD_DEVICE_DISMISSED = 'onboardingProfileAddDeviceCtaDismissed';

/**
 * Does nothing for an unknown profile. The school's id is added only if there is one, so the
 * property is absent rather than empty.
 */
function trackProfileCtaClick(profileId: number, button: ButtonNames): AppThunk {
  return (_dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (!profile) return;
    const { schoolUid } = profile;
    const options = { profileId, ...(schoolUid && { cvSchoolExternalId: schoolUid }) };
    trackButtonClick(getTrackingPageName(getState()), button, format({ options }));
  };
}

/** Closes a card for good; it comes back when that can't be saved. */
function dismissCard(profileId: number, optionKey: string, optionValue: unknown): AppThunk {
  return (dispatch, getState) => {
    const profile = getProfileById(getState(), profileId);
    if (!profile) return;
    // Not awaited: the caller can't tell from here whether saving worked.
    void dispatch(updateProfileOption({ profileUid: profile.uid, optionKey, optionValue }));
  };
}

/**
 * The stored value is the current service time; the chooser only looks at whether it is truthy.
 */
export function dismissAddDevice(profileId: number): AppThunk {
  return (dispatch) => {
    dispatch(trackProfileCtaClick(profileId, ButtonNames.DismissProtectPersonalDeviceCTA));
    dispatch(dismissCard(profileId, ADD_DEVICE_DISMISSED, serviceNow()));
  };
}

export function protectPersonalDevice(profileId: number): AppThunk {
  return (dispatch) => {
    dispatch(trackProfileCtaClick(profileId, ButtonNames.CTAProtectPersonalDevice));
    dispatch(openProtectADevice());
  };
}

/**
 * Without a reason the result is falsy, which the two callers treat differently: the report of a
 * shown card is skipped, while a click is tracked without the property.
 */
function getReasonProperty(state: RootState, profileId: number) {
  const reason = getRulesWizardCtaDisplayReason(state, profileId);
  return reason && { wizard_cta_display_reason: reason };
}

export function trackRulesWizardShown(profileId: number): AppThunk {
  return (_dispatch, getState) => {
    const reason = getReasonProperty(getState(), profileId);
    if (reason) trackEvent(EventNames.RulesWizardCTAShown, reason);
  };
}

function trackWizardClick(profileId: number, button: ButtonNames): AppThunk {
  return (_dispatch, getState) => {
    const reason = getReasonProperty(getState(), profileId);
    // Spreading a missing reason gives an empty object, so the click still counts.
    trackButtonClick(GenericPageNames.Profile, button, { ...reason });
  };
}

export function dismissRulesWizard(profileId: number): AppThunk {
  return (dispatch) => {
    // Tracked before the dismissal is saved, so that the reason is read from the state in which
    // the card was shown.
    dispatch(trackWizardClick(profileId, ButtonNames.DismissWizardCTA));
    dispatch(dismissCard(profileId, CARD_DISMISSED, getBannerDismissalValue()));
  };
}

export function startRulesWizard(profileId: number): AppThunk {
  return (dispatch) => {
    dispatch(trackWizardClick(profileId, ButtonNames.CTAStartWizard));
    dispatch(openRulesWizard(profileId));
  };
}
