/*
 * Chooses what pressing the pause sheet's button leads to, given the family's pause status: a
 * tracked dismissal, the end of the running pause or the start of a new one.
 */
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import type { FamilyPauseStatus } from '~/state/now/familyPause/familyPauseStatus';
import { finishFamilyPause, startFamilyPause } from '~/state/now/familyPause/familyPauseThunks';

export function trackFamilyPauseDismiss(status: FamilyPauseStatus | undefined): void {
  // A status that is not known is tracked as 'error'.
  const options = { status: status ?? 'error' };
  const button = ButtonNames.FamilyPauseDismissModal;
  trackButtonClick(GenericPageNames.MyFamily, button, format({ options }));
}

/** What the sheet's button does. It goes on without the sheet and tells how it went. */
export function submitFamilyPause(status: FamilyPauseStatus, minutes: number): AppThunk {
  return (dispatch) => {
    // With all profiles blocked there is nothing to start or finish, so the press is only tracked.
    if (status === 'all_profiles_blocked') trackFamilyPauseDismiss(status);
    else if (status === 'profiles_are_paused_for_the_same_time') void dispatch(finishFamilyPause());
    else if (minutes > 0) void dispatch(startFamilyPause(minutes));
  };
}
