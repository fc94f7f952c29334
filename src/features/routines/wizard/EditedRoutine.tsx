/*
 * Holds the wizard back until a saved routine is found and the load has succeeded, with a loading
 * or error frame meanwhile. Once ready it stays ready, so a later reload doesn't take the open
 * wizard away. If the load succeeds without the routine, the editor closes itself and, if it was
 * still open, tells the parent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { translate } from '~/config/translate';
import type { RoutineStep } from '~/features/routines/steps/stepContext';
import { useRoutinesLoad } from '~/features/routines/steps/useRoutinesLoad';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { NavHeader } from '~/shell/steps/NavHeader';
import { StepWrapper } from '~/shell/steps/StepWrapper';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goToRoutinesPage } from '~/state/navigation/openers/routines';
import { closeRoutineEditor } from '~/state/routines/editor/editorThunks';
import { tellRoutineIsGone } from '~/state/routines/saving/goneRoutineThunks';
import { RoutineWizard } from './RoutineWizard';
import { useEditedRoutine } from './useEditedRoutine';
import './RoutineWizard.css';

interface EditedRoutineProps extends Pick<RoutineStep, 'profile' | 'source'> {
  readonly routineUid: string;
  readonly isOpen: boolean;
}

/** The editor on a saved routine, once that and its times are there. */
export function EditedRoutine({ routineUid, ...shared }: EditedRoutineProps) {
  const dispatch = useAppDispatch();
  const routine = useEditedRoutine(shared.profile, routineUid);
  const { status, retry } = useRoutinesLoad(shared.profile.uid);
  const [isReady, setIsReady] = useState(false);
  // Set while rendering, so React renders again before the frame is shown; the `!isReady` check
  // keeps this from looping.
  if (!isReady && routine && status === 'success') setIsReady(true);

  const close = () => dispatch(closeRoutineEditor());
  // Missing counts as gone after a successful load alone: during loading or after an error it may
  // still turn up.
  const isGone = !routine && status === 'success';
  const leave = useEffectEvent(() => {
    // `isOpen` is from the last render, so the `close()` below can't turn it false before the
    // check.
    const { isOpen, source, profile } = shared;
    close();
    // Who has deleted it here knows.
    if (!isOpen) return;
    dispatch(tellRoutineIsGone());
    // A link led to it. Who came from the schedule is led back there.
    if (!isReady && source === 'routine_rules') dispatch(goToRoutinesPage(profile.id));
  });
  // `leave` reads the latest props without being a dependency, so a change of `isOpen` or `source`
  // doesn't run it twice.
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);

  if (isReady) {
    return <RoutineWizard mode="EDIT" routine={routine} {...shared} />;
  }
  return (
    <DrawerContainer className="par-routine-wizard" onClickOutside={close}>
      <StepWrapper header={<NavHeader hasShadow={false} onClose={close} />}>
        <LoadFrame
          status={status === 'error' ? 'error' : 'loading'}
          placeholder={<PlaceholderRows count={4} />}
          errorText={translate('The routine did not load. Its rules keep running.')}
          onRetry={retry}
        />
      </StepWrapper>
    </DrawerContainer>
  );
}
