import { translate } from '~/config/translate';
import { CONFIRM_NO, CONFIRM_YES, showConfirmDialog } from '~/platform/dialogs';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { closeDrawer, setDrawerSharedState } from '~/state/navigation/drawerSlice';
import { getProfileById } from '~/state/profiles/profileSelectors';
import { getRulesWizardRun, type RulesWizardRun } from './run';

/** For each child, the end of the saves that are under way. Each builds on what the last has left. */
const lastSaves = new Map<number, Promise<void>>();
/** The children whose setup was put off while saves waited: those are tried, and ask no more. */
const putOff = new Set<number>();

/** Ends once all that the parent has confirmed is saved or given up; nothing when it is so already. */
export function getRulesWizardSaves(profileId: number): Promise<void> | undefined {
  return lastSaves.get(profileId);
}

interface ConfirmedStep {
  readonly profileId: number;
  /** The step's heading, by which the parent knows it. */
  readonly name: string;
  /** Resolves false after telling why it failed. */
  readonly save: AppThunk<Promise<boolean>>;
}

function changeRun(profileId: number, change: Partial<RulesWizardRun>): AppThunk {
  return (dispatch, getState) => {
    const run = getRulesWizardRun(getState());
    if (run?.profileId === profileId) dispatch(setDrawerSharedState({ ...run, ...change }));
  };
}

/** The parent is elsewhere by now, so a failure asks. Giving up leaves the step for the next time. */
function saveOrAsk({ profileId, name, save }: ConfirmedStep): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    // Nobody is there after a sign-out.
    const getChild = () => getProfileById(getState(), profileId);
    while (getChild() && !(await dispatch(save))) {
      const childName = getChild()?.name;
      if (childName === undefined || putOff.has(profileId)) return;
      dispatch(changeRun(profileId, { isAsking: true }));
      const answer = await showConfirmDialog(
        translate('Not saved: {{name}}', { name }),
        translate("This part of the setup doesn't protect {{childName}} yet.", { childName }),
        [translate('Try again'), translate('Continue later')],
      );
      dispatch(changeRun(profileId, { isAsking: false }));
      if (answer === CONFIRM_YES) continue;
      if (answer === CONFIRM_NO) putOff.add(profileId);
      if (getRulesWizardRun(getState())?.profileId === profileId) dispatch(closeDrawer());
      return;
    }
  };
}

/** Saves a step while the parent goes on, after the steps before it. */
export function saveRulesWizardStepBehind(step: ConfirmedStep): AppThunk {
  return (dispatch) => {
    const { profileId } = step;
    const saved = Promise.resolve(lastSaves.get(profileId))
      .then(() => dispatch(saveOrAsk(step)))
      .catch(reportError)
      .finally(() => {
        if (lastSaves.get(profileId) !== saved) return;
        lastSaves.delete(profileId);
        putOff.delete(profileId);
        dispatch(changeRun(profileId, { isSavingBehind: false }));
      });
    lastSaves.set(profileId, saved);
    dispatch(changeRun(profileId, { isSavingBehind: true }));
  };
}
