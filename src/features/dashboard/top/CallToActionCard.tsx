/*
 * Offers the parents at most one card for a child: the rules wizard, adding a device, or nothing.
 * A selector gathers facts from the store, a decision tree turns them into a choice, and a small
 * component for that choice fills a ProfileCtaCard whose buttons dispatch thunks. Nothing here
 * hides a card by itself: a card goes when the facts in the store lead to another choice. Loading
 * places for the wizard runs beside this, whatever the choice is.
 */
import { useEffect } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { LazyImage } from '~/shell/pictures/LazyImage';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getOwnDevices } from '~/state/devices/deviceSelectors';
import { getProfileOption } from '~/state/profiles/profileOptionsSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import {
  isRulesWizardDecisionReady,
  shouldShowRulesWizardCta,
  shouldUseContinueCopy,
} from '~/state/wizard/offer/callToActionSelectors';
import { loadPlacesForRulesWizard } from '~/state/wizard/openingThunks';
import { isPlacesFetchNeededForRulesWizard } from '~/state/wizard/wizardSelectors';
import {
  ADD_DEVICE_DISMISSED,
  dismissAddDevice,
  dismissRulesWizard,
  protectPersonalDevice,
  startRulesWizard,
  trackRulesWizardShown,
} from './callToActionThunks';
import { type CallToActionContext, profileDashboardCtaTree } from './chooseCallToAction';
import { ProfileCtaCard } from './ProfileCtaCard';

interface ChildProps {
  readonly profileId: number;
}

/**
 * Builds a new object on every call, so callers have to compare it field by field. The dismissal
 * is stored as a time, which Boolean turns into a flag. Example: wizard ready but not to be shown,
 * school linked, no own devices and no stored dismissal lead to 'add-device'; one own device makes
 * it 'none'.
 */
function getContext(state: RootState, profileId: number): CallToActionContext {
  const { uid, isCorvadelstudentLinked } = getProfileOrEmpty(state, profileId);
  return {
    isRulesWizardDecisionReady: isRulesWizardDecisionReady(state, profileId),
    shouldShowRulesWizardCTA: shouldShowRulesWizardCta(state, profileId),
    isProfileLinkedToSchool: isCorvadelstudentLinked,
    accountHasPersonalDevices: getOwnDevices(state).length > 0,
    isAddDeviceCtaDismissed: Boolean(getProfileOption(state, uid, ADD_DEVICE_DISMISSED)),
  };
}

function AddDeviceCta({ profileId }: ChildProps) {
  const dispatch = useAppDispatch();
  return (
    <ProfileCtaCard
      title={translate('Unlock full potential')}
      description={translate('Set rules on their phone, tablet or computer')}
      actionLabel={translate('Protect a device')}
      illustration={<LazyImage src="/illustrations/no-device.svg" alt="" width={100} />}
      testId="profile-add-device-cta"
      onActionClick={() => dispatch(protectPersonalDevice(profileId))}
      onClose={() => dispatch(dismissAddDevice(profileId))}
    />
  );
}

/**
 * The keys match the props of ProfileCtaCard, as the result is spread into it.
 */
function getWizardTexts(isContinued: boolean) {
  return isContinued
    ? {
        title: translate('Finish setup'),
        description: translate('Complete activation of recommended rules.'),
        actionLabel: translate('Continue'),
      }
    : {
        title: translate('Activate protection'),
        description: translate('Recommended rules are ready to activate.'),
        actionLabel: translate('Start setup'),
      };
}

function RulesWizardStartCta({ profileId }: ChildProps) {
  const dispatch = useAppDispatch();
  const isContinued = useSelector((state: RootState) => shouldUseContinueCopy(state, profileId));
  // Reports once per mounted card, and again if the child changes. The thunk returns nothing, so
  // React gets no cleanup from this effect.
  useEffect(() => dispatch(trackRulesWizardShown(profileId)), [dispatch, profileId]);

  return (
    <ProfileCtaCard
      {...getWizardTexts(isContinued)}
      illustration={<LazyImage src="/illustrations/rocket.svg" alt="" width={100} height={85} />}
      testId="rules-wizard-start-cta"
      onActionClick={() => dispatch(startRulesWizard(profileId))}
      onClose={() => dispatch(dismissRulesWizard(profileId))}
    />
  );
}

/** At most one thing that the parents may want to finish for a child. */
export function CallToActionCard({ profileId }: ChildProps) {
  const dispatch = useAppDispatch();
  // Without shallowEqual the fresh object from getContext would count as a change after every
  // store update and render the card again.
  const choice = profileDashboardCtaTree(
    useSelector((state: RootState) => getContext(state, profileId), shallowEqual),
  );
  const needsPlaces = useSelector((state: RootState) =>
    isPlacesFetchNeededForRulesWizard(state, profileId),
  );
  // Doesn't depend on the choice, so places can load while no card shows yet.
  useEffect(() => {
    if (needsPlaces) void dispatch(loadPlacesForRulesWizard(profileId));
  }, [dispatch, needsPlaces, profileId]);

  // The key remounts the card for another child.
  if (choice === 'rules-wizard') {
    return <RulesWizardStartCta key={profileId} profileId={profileId} />;
  }
  // For 'none', which also covers a wizard decision that isn't ready, this gives false, and React
  // renders nothing.
  return choice === 'add-device' && <AddDeviceCta profileId={profileId} />;
}
