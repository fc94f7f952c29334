/*
 * Opens the editor for the routine named in the params, draws the wizard around it, and finishes
 * the routine when the drawer goes away. The open flag lives in the store, so the drawer watches
 * it to learn when the user is done, and then closes itself.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { RoutineWizardDrawer } from '~/features/routines/wizard/RoutineWizardDrawer';
import { kitClassNames } from '~/kit/base/classNames';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { isRoutinesMenuOpen } from '~/state/routines/editor/editorSelectors';
import { openRoutineEditor } from '~/state/routines/editor/editorThunks';
import type { CameFromScheduleDrawer } from '~/state/routines/routinesFlows';
import { finishRoutine } from '~/state/routines/routinesSlice';
import './ProfileRoutineEditDrawer.css';

type RoutineEditParams = { readonly profileId: string; readonly routineUid: string };

/** The routine editor where the routines page is not: on the dashboard, or behind a link. */
export function ProfileRoutineEditDrawer({
  params: { profileId = '', routineUid },
  drawerState,
  onDrawerClose,
}: DrawerProps<RoutineEditParams, Partial<CameFromScheduleDrawer>>) {
  const dispatch = useAppDispatch();
  const profileUid = useSelector((state: RootState) => getProfileById(state, profileId)?.uid);
  const isOpen = useSelector(isRoutinesMenuOpen);
  // The editor is still closed on the first renders. This remembers that it was open once, so that
  // only a later closing counts as the end.
  const [hasOpened, setHasOpened] = useState(isOpen);
  // Set while rendering, which makes React render again at once. The check on hasOpened keeps that
  // from looping.
  if (isOpen && !hasOpened) setHasOpened(true);
  // Read once on mounting, so later changes of the drawer state alter neither the animation nor
  // the way back.
  const [cameFromScheduleDrawer] = useState(drawerState?.cameFromScheduleDrawer ?? false);

  const canOpen = profileUid !== undefined && routineUid !== undefined;
  useEffect(() => {
    if (!canOpen) return undefined;
    void dispatch(openRoutineEditor({ profileUid, routineUid }));
    // Runs on unmounting and also before another routine or profile is opened, so the earlier one
    // is finished first.
    return () => void dispatch(finishRoutine());
  }, [dispatch, canOpen, profileUid, routineUid]);

  // Who came from the schedule is led back there.
  const isDone = !canOpen || (hasOpened && !isOpen && !cameFromScheduleDrawer);
  // Calls the latest onDrawerClose without being a dependency, so a new callback from the parent
  // does not run the effect again.
  const close = useEffectEvent(onDrawerClose);
  useEffect(() => {
    if (isDone) close();
  }, [isDone]);

  return (
    <div
      className={kitClassNames(
        'par-profile-routine-edit',
        cameFromScheduleDrawer && 'par-profile-routine-edit--enter-from-right',
      )}
    >
      <RoutineWizardDrawer
        profileId={profileId}
        toggleEnableTimeSlotsSource={cameFromScheduleDrawer ? 'whats_next' : 'routine_rules'}
      />
    </div>
  );
}
