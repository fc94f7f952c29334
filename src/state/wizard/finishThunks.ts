/*
 * Ends a wizard run and remembers what was done. Completed steps go into the store first and then,
 * joined with those at the service, into an option of the child's profile. The run ends either
 * with a toast or on a last screen, from which the search for another child is started. That
 * search writes its result into the run: undefined means not known yet, null that no child was
 * found.
 */
import { api } from '~/api/client';
import { translate } from '~/config/translate';
import { OpenToastNames, ToastPageNames } from '~/observers/names/options';
import { trackOpenToast } from '~/observers/track';
import { readOptions } from '~/state/core/optionEntries';
import type { AppThunk } from '~/state/core/rootState';
import { closeDrawer, openDrawer, setDrawerSharedState } from '~/state/navigation/drawerSlice';
import { showToast, TOAST_ICON_TICK } from '~/state/navigation/toasts/toastSlice';
import { getProfileOptions, receiveProfileOptions } from '~/state/profiles/profileOptionsSlice';
import { updateProfileOption } from '~/state/profiles/saveProfileOptionThunks';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getBannerDismissalValue } from '~/state/wizard/offer/callToAction';
import { CARD_DISMISSED } from '~/state/wizard/offer/callToActionSelectors';
import {
  findProfileForRulesWizard,
  mayAnotherProfileNeedRulesWizard,
} from '~/state/wizard/offer/nextProfileThunks';
import { getRulesWizardRun, rememberDrawer, type RulesWizardRun } from './run';
import { readCompletedSteps, type RulesWizardStep } from './steps';
import { COMPLETED_STEPS, getRulesWizardCompletedSteps } from './wizardSelectors';

/** What is stored by now: another parent may have gone on since this one's options were read. */
async function readStoredSteps(profileUid: string): Promise<readonly RulesWizardStep[]> {
  // A failed read gives an empty list, so the save still goes ahead with the steps that the store
  // knows.
  try {
    const options = readOptions(await api.profileOptions.get({ profileUid }));
    return readCompletedSteps(options[COMPLETED_STEPS]);
  } catch {
    return [];
  }
}

/** Remembers for all parents what is done. It was saved before, so nobody has to wait for this. */
export function completeRulesWizardSteps(
  profileId: number,
  steps: readonly RulesWizardStep[],
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const { uid: profileUid } = getProfileOrEmpty(getState(), profileId);
    // Reads the store anew on each call, so steps that another call has added during the read are
    // kept. With BlockedApps in the store, DailyTimeLimit and BlockedApps as others and
    // ContentAlerts as the new step, it gives BlockedApps, DailyTimeLimit, ContentAlerts.
    const addTo = (others: readonly RulesWizardStep[]) => [
      ...new Set([...getRulesWizardCompletedSteps(getState(), profileId), ...others, ...steps]),
    ];
    // This parent's screens go by it at once.
    const options = getProfileOptions(getState(), profileUid);
    // The other options are spread in first, so that replacing this one doesn't drop them.
    dispatch(receiveProfileOptions(profileUid, { ...options, [COMPLETED_STEPS]: addTo([]) }));
    const stored = await readStoredSteps(profileUid);
    await dispatch(
      updateProfileOption({
        profileUid,
        optionKey: COMPLETED_STEPS,
        optionValue: addTo(stored),
        refetch: false,
      }),
    );
  };
}

/** The wizard is done, and its card on the child's page with it. */
export function markRulesWizardCompleted(
  profileId: number,
  steps: readonly RulesWizardStep[] = [],
): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // The steps and the card are separate options and are written side by side; the promise waits
    // for both.
    await Promise.all([
      dispatch(completeRulesWizardSteps(profileId, [...steps, 'WizardCompleted'])),
      dispatch(
        updateProfileOption({
          profileUid: getProfileOrEmpty(getState(), profileId).uid,
          optionKey: CARD_DISMISSED,
          optionValue: getBannerDismissalValue(),
          refetch: false,
        }),
      ),
    ]);
  };
}

export function showRulesWizardCompletedToast(profileId: number): AppThunk {
  return (dispatch, getState) => {
    const childName = getProfileOrEmpty(getState(), profileId).name;
    const text = translate('Recommended rules for {{childName}} are running.', { childName });
    dispatch(showToast(text, TOAST_ICON_TICK, translate('Protection active')));
    trackOpenToast(OpenToastNames.RulesWizardSetupComplete, {
      page: ToastPageNames.RulesWizard,
      profile_id: profileId,
    });
  };
}

/** For the last screen: another child may need the wizard too. The parent need not wait for it. */
export function checkNextRulesWizardProfile(): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const run = getRulesWizardRun(getState());
    // Null also ends here, so a search that found nobody isn't repeated for the same run.
    if (!run || run.nextProfileId !== undefined) return;
    // Taken before the search, which can then stop as soon as the drawer is no longer the one it
    // began for.
    const isStillThere = rememberDrawer(getState());
    const nextProfileId = await dispatch(
      findProfileForRulesWizard({
        wanted: ['SHOW_CTA', 'SHOW_MODAL'],
        skipProfileId: run.profileId,
        isOver: (state) => !isStillThere(state),
      }),
    );
    // Compared by identity: if the run was closed or replaced during the search, its old data must
    // not be written over the new.
    if (getRulesWizardRun(getState()) === run) {
      dispatch(setDrawerSharedState({ ...run, nextProfileId }));
    }
  };
}

/** Says that all is done: where another child may need the wizard, on a screen that can lead there. */
export function finishRulesWizard({
  profileId,
  steps,
}: Pick<RulesWizardRun, 'profileId' | 'steps'>): AppThunk {
  return (dispatch, getState) => {
    // The parent may have closed the wizard or opened it for another child by now. Then that
    // drawer is left alone and only the toast tells of the end.
    const isOpen = getRulesWizardRun(getState())?.profileId === profileId;
    if (!isOpen || !mayAnotherProfileNeedRulesWizard(getState(), profileId)) {
      if (isOpen) dispatch(closeDrawer());
      dispatch(showRulesWizardCompletedToast(profileId));
      return;
    }
    // Built anew without nextProfileId, since its absence is what lets checkNextRulesWizardProfile
    // begin a search. It also clears the busy mark that the confirmation may have left on the old
    // run.
    const run: RulesWizardRun = { profileId, steps, isActionOngoing: false };
    dispatch(
      openDrawer({
        drawer: 'WizardCompletedRulesWizard',
        showBackButton: false,
        initialState: run,
      }),
    );
  };
}
