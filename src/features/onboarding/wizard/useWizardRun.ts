import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useUnsavedInput } from '~/shell/router/browserBack';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getCurrentDrawer } from '~/state/navigation/drawerSlice';
import { getRulesWizardRun, type RulesWizardRun } from '~/state/wizard/run';
import { enterFromOutside } from './enterFromOutsideThunks';

function isOpenedFromOutside(state: RootState): boolean {
  return getCurrentDrawer(state) !== undefined && getRulesWizardRun(state) === null;
}

interface ShownRun {
  /** Null outside a run; what was shown stays while the drawer slides away. */
  readonly run: RulesWizardRun | null;
  readonly isOpen: boolean;
}

/** The run that a drawer of the wizard belongs to. A link to the drawer leads to the beginning. */
export function useWizardRun(): ShownRun {
  const dispatch = useAppDispatch();
  const run = useSelector(getRulesWizardRun);
  const isOutside = useSelector(isOpenedFromOutside);
  const [shown, setShown] = useState(run);
  if (run && run !== shown) setShown(run);

  useUnsavedInput(run?.isSavingBehind ?? false);
  useEffect(() => {
    if (isOutside) dispatch(enterFromOutside());
  }, [dispatch, isOutside]);
  return { run: run ?? shown, isOpen: run !== null };
}
