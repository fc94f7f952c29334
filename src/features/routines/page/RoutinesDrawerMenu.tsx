import { useState } from 'react';
import { useSelector } from 'react-redux';
import { DrawerRoot } from '~/kit/overlay/drawer/DrawerRoot';
import { LoadingDrawer } from '~/shell/hosts/LoadingDrawer';
import { useLoaded } from '~/shell/hosts/useLoaded';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { showApiErrorToast } from '~/state/navigation/toasts/apiErrorToastThunks';
import { getDrawerHistory } from '~/state/navigation/drawerSlice';
import { isRoutinesMenuOpen } from '~/state/routines/editor/editorSelectors';
import { closeRoutineEditor } from '~/state/routines/editor/editorThunks';

const loadWizard = async () =>
  (await import('~/features/routines/wizard/RoutineWizardDrawer')).RoutineWizardDrawer;

/** A link may open the editor in a drawer of its own over this page. */
function isOpenHere(state: RootState): boolean {
  return (
    isRoutinesMenuOpen(state) &&
    !getDrawerHistory(state).some(({ drawer }) => drawer === 'ProfileRoutineEdit')
  );
}

/** The drawer in which a parent creates or edits a routine. */
export function RoutinesDrawerMenu({ profileId }: { readonly profileId: string }) {
  const dispatch = useAppDispatch();
  const isOpen = useSelector(isOpenHere);
  const [isNeeded, setIsNeeded] = useState(isOpen);
  if (isOpen && !isNeeded) setIsNeeded(true);
  const close = () => dispatch(closeRoutineEditor());
  const { value: RoutineWizardDrawer } = useLoaded(isNeeded ? loadWizard : undefined, (error) => {
    dispatch(showApiErrorToast(error));
    setIsNeeded(false);
    close();
  });

  return (
    <DrawerRoot isOpen={isOpen} className="par-routines-drawer-menu">
      {/* The trap around it knows the elements that it began with, so this one has to stay. */}
      <div className="par-routines-drawer-menu__multi-step">
        {RoutineWizardDrawer ? (
          <RoutineWizardDrawer profileId={profileId} />
        ) : (
          <LoadingDrawer onClose={close} />
        )}
      </div>
    </DrawerRoot>
  );
}
