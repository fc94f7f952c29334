import { SCHOOL_ONBOARDING_PATH } from '~/config/screens/paths';
import { mailtoSchoolSupport } from '~/config/screens/support';
import { translate } from '~/config/translate';
import { trackBurgerMenuClick } from '~/observers/helpers/menus';
import type { AppThunk } from '~/state/core/rootState';
import { goBack } from '~/state/navigation/historyThunks';
import { goTo, navigate } from '~/state/navigation/navigate';
import { getHistoryEntries } from '~/state/navigation/routingSelectors';
import { isSimplifiedRulesWizardEnabled } from '~/state/wizard/wizardSelectors';

// Each step takes the place of the one before: going back can't undo what is connected or sent, so it
// leads out of the onboarding instead.

const HOME_AFTER_ONBOARDING = '/?school-onboarding=done';

export function openCompleteStudents() {
  return goTo('/onboarding-schools/complete-students', true);
}

export function openAddCoparent() {
  return goTo('/onboarding-schools/add-coparent', true);
}

/** The rules wizard greets by itself, where it is on. */
export function completeSchoolOnboarding(): AppThunk {
  return (dispatch, getState) => {
    const isGreeted = isSimplifiedRulesWizardEnabled(getState());
    dispatch(goTo(isGreeted ? HOME_AFTER_ONBOARDING : '/modal/SchoolsWelcomeModal', true));
  };
}

export function startExploring() {
  return goTo(HOME_AFTER_ONBOARDING, true);
}

export function navigateToSchoolOnboardingWrongInformation() {
  return goTo('/onboarding-schools/error-wrong-information');
}

export function returnToStudents(): AppThunk {
  return (dispatch, getState) => {
    const before = getHistoryEntries(getState()).at(-2)?.pathname;
    dispatch(before === SCHOOL_ONBOARDING_PATH ? goBack() : goTo(SCHOOL_ONBOARDING_PATH, true));
  };
}

export function openAccountMoreForOnboarding(): AppThunk {
  return (dispatch) => {
    trackBurgerMenuClick('top_bar_navigation');
    dispatch(goTo('/account-more?isOnboarding=true'));
  };
}

export function writeToSchoolSupport() {
  const subject = translate('Error school onboarding connecting child');
  return navigate()({ type: 'location:href', src: mailtoSchoolSupport(subject) });
}
