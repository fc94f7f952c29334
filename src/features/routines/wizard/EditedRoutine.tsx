import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { NavHeader } from '~/shell/steps/NavHeader';
import { StepWrapper } from '~/shell/steps/StepWrapper';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getRoutinesStatus, getSchedulesStatus } from '~/state/routines/editorSelectors';
import { closeRoutineEditor } from '~/state/routines/editorThunks';
import { fetchRoutines } from '~/state/routines/routinesThunks';
import { RoutineWizard } from './RoutineWizard';
import { useEditedRoutine } from './useEditedRoutine';
import type { RoutineStep } from './wizardContext';
import './RoutineWizard.css';

interface EditedRoutineProps extends Pick<RoutineStep, 'profile' | 'source'> {
  readonly routineUid: string;
  readonly isOpen: boolean;
}

/** The editor on a saved routine, once that and its times are there. */
export function EditedRoutine({ routineUid, ...shared }: EditedRoutineProps) {
  const dispatch = useAppDispatch();
  const routine = useEditedRoutine(shared.profile, routineUid);
  const { read: routines } = useSelector(getRoutinesStatus);
  const { read: schedules } = useSelector(getSchedulesStatus);
  const [isReady, setIsReady] = useState(false);
  if (!isReady && routine && schedules === 'success') setIsReady(true);

  const close = () => dispatch(closeRoutineEditor());
  const isGone = !routine && routines === 'settled';
  useEffect(() => {
    // Deleted meanwhile, perhaps by another parent.
    if (isGone) dispatch(closeRoutineEditor());
  }, [dispatch, isGone]);

  if (isReady) {
    return <RoutineWizard mode="EDIT" routine={routine} {...shared} />;
  }
  const hasFailed = routines === 'error' || schedules === 'error';
  return (
    <DrawerContainer className="par-routine-wizard" onClickOutside={close}>
      <StepWrapper header={<NavHeader hasShadow={false} onClose={close} />}>
        <LoadFrame
          status={hasFailed ? 'error' : 'loading'}
          placeholder={<PlaceholderRows count={4} />}
          errorText={translate('The routine did not load. Its rules keep running.')}
          onRetry={() => {
            const request = { profileUid: shared.profile.uid, purgeCache: true };
            dispatch(fetchRoutines(request)).catch(() => undefined);
          }}
        />
      </StepWrapper>
    </DrawerContainer>
  );
}
