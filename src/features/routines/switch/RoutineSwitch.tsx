/*
 * Hosts the routine switch for one child and decides what to show. The outer component waits for a
 * profile from useModalChild; the inner one reads the switchable routines and shows nothing, an
 * error, a hint or the form. A submitted choice goes to switchRoutine together with the profile.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import { getAccountCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { goToRoutinesPage } from '~/state/navigation/openers/routines';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getMinutesUntilNextRoutine } from '~/state/routines/schedule/whatsNext';
import { getRunningRoutines } from '~/state/routines/schedule/whatsNextSelectors';
import { updateCurrentTime } from '~/state/session/clockSlice';
import { RoutineSwitchInfoModal } from './RoutineSwitchInfoModal';
import { RoutineSwitchModal } from './RoutineSwitchModal';
import { switchRoutine } from './switchRoutineThunks';
import { getSwitchableRoutines } from './switchableRoutines';

/**
 * Counts from the account's current time, not from the browser's clock. The result is a plain
 * number or null, so useSelector renders anew only when the count itself changes.
 */
function getMinutesToNextRoutine(state: RootState): number | null {
  const { routinesSchedules } = getRunningRoutines(state);
  return getMinutesUntilNextRoutine(getAccountCurrentTime(state), routinesSchedules);
}

function RoutineSwitchOfChild({ profile }: { readonly profile: ProfileRecord }) {
  const dispatch = useAppDispatch();
  const routines = useSelector((state: RootState) => getSwitchableRoutines(state, profile.uid));
  const minutesToNextRoutine = useSelector(getMinutesToNextRoutine);
  // The modal is closed by a step back in the history, not by local state.
  const close = () => dispatch(goBack());

  // The clock moves once a minute: an hour from now should not end a minute early.
  useEffect(() => void dispatch(updateCurrentTime()), [dispatch]);

  // The two strings must be ruled out before length is read, since a string has a length as well:
  // 'loading' would pass for a list of 7. The returns stand below the hooks, which React needs in
  // the same order on each render.
  if (routines === 'loading') return null;
  if (routines === 'failed') {
    return (
      <InfoModal title={translate('Something went wrong')}>
        {translate('Please try again later.')}
      </InfoModal>
    );
  }
  // An empty list is a finished load, not a failure: there is no routine that this account can
  // switch the child to.
  if (routines.length === 0) {
    return (
      <RoutineSwitchInfoModal
        onGoToRoutines={() => dispatch(goToRoutinesPage(profile.id))}
        onClose={close}
      />
    );
  }
  return (
    <RoutineSwitchModal
      routines={routines}
      minutesToNextRoutine={minutesToNextRoutine}
      onSwitch={(routine, duration) => {
        // Goes on without the modal, and tells by itself when it fails.
        void dispatch(switchRoutine({ profile, routine, duration }));
        close();
      }}
      onClose={close}
    />
  );
}

/** Puts another routine in force for a while, beside the child's schedule. */
export function RoutineSwitch({ params }: HostedModalProps) {
  const isEnabled = useSelector(isRoutinesEnabledForAccount);
  const profile = useModalChild(params, () => isEnabled);
  // The inner component is mounted only with a profile, so its selectors can rely on profile.uid.
  return profile && <RoutineSwitchOfChild profile={profile} />;
}
