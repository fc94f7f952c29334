import { useSelector } from 'react-redux';
import type { RoutineEditorSource } from '~/features/routines/steps/stepContext';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { EditedRoutine } from './EditedRoutine';
import { RoutineWizard } from './RoutineWizard';
import { useOpenEditor } from './useOpenEditor';

interface RoutineWizardDrawerProps {
  /** The child whose routine it is. */
  readonly profileId: string;
  /** From where it was opened. */
  readonly toggleEnableTimeSlotsSource?: RoutineEditorSource;
}

/**
 * The content of the drawer in which a parent creates or edits a routine: goes into a `DrawerRoot`,
 * which it closes itself.
 */
export function RoutineWizardDrawer({
  profileId,
  toggleEnableTimeSlotsSource: source = 'routine_rules',
}: RoutineWizardDrawerProps) {
  const { uid, name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  const { mode, routineUid, isOpen, key } = useOpenEditor();
  const shared = { isOpen, profile: { id: profileId, uid, name }, source };

  if (mode === 'CREATE') {
    return <RoutineWizard key={key} mode={mode} {...shared} />;
  }
  if (!routineUid) return null;
  return <EditedRoutine key={key} routineUid={routineUid} {...shared} />;
}
