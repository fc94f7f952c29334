/*
 * Shows a child's rules: a note about the school, a description, a delegation switch where one
 * applies, and the list of rule cards. Page finds the profile and draws nothing until there is
 * one; ProfileRules then reads the delegation facts from the store and puts the content in a frame
 * that also handles loading and failure. The exported load and redirect functions pass the
 * profile's id from the route to the access thunks.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import {
  AwaitedDelegationSwitch,
  DelegationSwitch,
  FailedDelegationSwitch,
} from '~/features/rules/schoolDelegation/DelegationSwitch';
import {
  getDelegationFacts,
  getDelegationStatus,
  isDelegationAwaited,
  isDelegationUnknown,
} from '~/features/rules/schoolDelegation/delegationFacts';
import {
  loadRulesAccess,
  settleRulesEntry,
} from '~/features/rules/schoolDelegation/rulesAccessThunks';
import { KidLevelWiderContentLayout } from '~/shell/layouts/KidLevelWiderContentLayout';
import { PageDescription } from '~/shell/layouts/PageDescription';
import { usePageLoads } from '~/shell/router/pageLoads';
import type { PageProps } from '~/shell/router/routeTypes';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { PlaceholderCard, PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { SchoolNote } from '~/shell/school/SchoolNote';
import { SchoolRulesNote } from '~/shell/school/SchoolRulesNote';
import { requestTrackingConsent } from '~/state/account/rating/ratingScenarioThunks';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getCurrentProfileId, getProfileById } from '~/state/profiles/profileSelectors';
import { isCombinedProfile } from '~/state/school/policies/policySelectors';
import { RulesList } from './RulesList';

interface DescriptionProps {
  readonly profileId: number;
  readonly isDelegated: boolean;
}

/** On phones, only a child whose devices have different rules needs words. */
function RulesDescription({ profileId, isDelegated }: DescriptionProps) {
  const { isDesktop } = useScreenSize();
  const isCombined = useSelector((state: RootState) => isCombinedProfile(state, profileId));
  // On a screen that isn't a desktop the child is false, so PageDescription is still rendered, but
  // without text.
  if (!isCombined) {
    return (
      <PageDescription>
        {isDesktop &&
          translate(
            'Select the cards below to customize protection and create a safe digital environment.',
          )}
      </PageDescription>
    );
  }
  // The part between {1} and {/1} is handed to renderStrong. Keep both marks in the text, or the
  // emphasis has nothing to apply to.
  return (
    <PageDescription>
      {isDelegated
        ? translate('Select the cards below to customize protection.')
        : translate('Select the cards below to customize protection on {1}personal devices{/1}.', {
            1: renderStrong,
          })}
    </PageDescription>
  );
}

/**
 * Takes the place of SchoolRulesNote in the top bar while delegation is offered, so the two notes
 * never show together.
 */
function DelegationOffer() {
  return (
    <SchoolNote testId="delegation_alert_box">
      {translate(
        'Apply rules on school devices to extend protection and visibility outside of school hours',
      )}
    </SchoolNote>
  );
}

/**
 * Needs the id of a profile that was found in the store; Page draws nothing otherwise, so the
 * selectors here don't run without one.
 */
function ProfileRules({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const { hasFailed, retry } = usePageLoads();
  const status = useSelector((state: RootState) => getDelegationStatus(state, profileId));
  const isAwaited = useSelector((state: RootState) => isDelegationAwaited(state, profileId));
  const isUnknown = useSelector((state: RootState) => isDelegationUnknown(state, profileId));
  // By default useSelector compares references, and an object of facts built anew on each run
  // would then cause a render after every action. sameValue takes over that comparison.
  const { isDelegated, canDelegate, isOffered, canSetRules } = useSelector(
    (state: RootState) => getDelegationFacts(state, profileId),
    sameValue,
  );
  // The request waits until a profile is known, because this component isn't mounted before. void
  // keeps the result of the dispatch from being returned, since React would take it for a cleanup
  // function.
  useEffect(() => void dispatch(requestTrackingConsent()), [dispatch]);

  // An error in the status shows as loading until the page's own loads have failed too; only then
  // does the frame get 'error'. The three switches depend on separate facts, and the list is drawn
  // even when the rules can't be set, but locked.
  return (
    <KidLevelWiderContentLayout
      title={translate('Rules')}
      className="par-profile-rules-page"
      topBarSlot={isOffered ? <DelegationOffer /> : <SchoolRulesNote profileId={profileId} />}
    >
      <RulesFrame
        status={status === 'error' && !hasFailed ? 'loading' : status}
        placeholder={
          <PlaceholderCard>
            <PlaceholderRows count={5} />
          </PlaceholderCard>
        }
        onRetry={retry}
      >
        <RulesDescription profileId={profileId} isDelegated={isDelegated} />
        {isAwaited && <AwaitedDelegationSwitch profileId={profileId} />}
        {isUnknown && <FailedDelegationSwitch profileId={profileId} />}
        {canDelegate && <DelegationSwitch profileId={profileId} isOn={isDelegated} />}
        <RulesList profileId={profileId} isLocked={!canSetRules} />
      </RulesFrame>
    </KidLevelWiderContentLayout>
  );
}

/** All rules that can be set for a child. */
export function Page({ params }: PageProps) {
  // The address is there before the router has prepared its page: nobody looks at the last child.
  const profileId = useSelector((state: RootState) => {
    // The store's current id comes first, then the one in the address. Either is looked up, so the
    // result is the id of an existing profile, or undefined.
    const currentId = getCurrentProfileId(state) ?? params['profileId'] ?? '';
    return getProfileById(state, currentId)?.id;
  });
  // Compared with undefined, so that only a missing profile leaves the page blank.
  return profileId === undefined ? null : <ProfileRules profileId={profileId} />;
}

/**
 * Only creates the thunk: nothing is loaded until it is dispatched.
 */
export function load({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return loadRulesAccess(profileId);
}

/**
 * The promise carries no value, so wherever the entry leads is decided inside the thunk, not by a
 * returned address.
 */
export function redirect({ profileId = '' }: RouteParams): AppThunk<Promise<void>> {
  return settleRulesEntry(profileId);
}
