import { api } from '~/api/client';
import {
  PARENTS_APP_STANDALONE_CONFIRMATION_PATH,
  SCHOOL_ONBOARDING_PATH,
} from '~/config/screens/paths';
import {
  parseLaunchQuery,
  parseQuery,
  removeLaunchParamsFromUrl,
  withoutLaunchParams,
  type LaunchParams,
} from '~/config/launchQuery';
import { isBrowser } from '~/platform/platformId';
import {
  hasMasterAccount,
  isAdditionalParentWelcomeModalViewed,
} from '~/state/account/accountSelectors';
import { setAdditionalParentWelcomeModalViewed } from '~/state/account/accountSlice';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { navigate } from '~/state/navigation/navigate';
import { openModal } from '~/state/navigation/openers/modals';
import {
  getLocationPathname,
  isDaduvazUzaStandalonePath,
} from '~/state/navigation/routingSelectors';
import { hasAuthTokens, isParentAppStandaloneConfirmed } from '~/state/session/appSelectors';
import type { SsoLocation } from '~/state/session/signOn/ssoState';
import { pickUtmParams } from '~/state/session/storage/visits';

function replaceWith(src: string) {
  return navigate()({ type: 'inner:replace', src });
}

/** The apps ask once whether the phone is the parent's own: it may be a child's. */
export function needsStandaloneConfirmation(state: RootState): boolean {
  return !isBrowser() && !isParentAppStandaloneConfirmed(state);
}

export function isSchoolOnboardingFlow(launch: LaunchParams): boolean {
  return launch['flow'] === 'school-onboarding';
}

/**
 * Where an address leads. A school's invitation and a drawer may stand before the "#", in the part
 * that a sign-in does not bring back.
 */
export function getDestination(search: string, { pathname, key, query }: SsoLocation): SsoLocation {
  if (isSchoolOnboardingFlow(parseLaunchQuery(search))) return { pathname: SCHOOL_ONBOARDING_PATH };
  const pageQuery = parseQuery(search);
  const drawerQuery = pageQuery['drawer']
    ? withoutLaunchParams(pageQuery, Object.keys(pickUtmParams(pageQuery)))
    : {};
  return {
    pathname,
    key: key ?? null,
    query: withoutLaunchParams({ ...drawerQuery, ...query }),
  };
}

export function redirectToSchoolOnboarding(launch: LaunchParams): AppThunk {
  return (dispatch) => {
    if (!isSchoolOnboardingFlow(launch)) return;
    removeLaunchParamsFromUrl(['flow']);
    dispatch(replaceWith(SCHOOL_ONBOARDING_PATH));
  };
}

/** Greets who was invited into the family, once. On a new phone, the question whose it is goes first. */
export function showAdditionalParentWelcomeIfNeeded(): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const isNew = hasMasterAccount(state) && !isAdditionalParentWelcomeModalViewed(state);
    if (!isNew || needsStandaloneConfirmation(state)) return;
    dispatch(openModal('modal/AdditionalParentWelcomeModal'));
    dispatch(setAdditionalParentWelcomeModalViewed(true));
    // At worst, the parent is greeted again.
    api.guestAccountOptions
      .post({ additional_parent_welcome_modal_viewed: 'true' })
      .catch(() => undefined);
  };
}

export function redirectAfterBoot(launch: LaunchParams): AppThunk {
  return (dispatch, getState) => {
    if (isSchoolOnboardingFlow(launch)) {
      dispatch(redirectToSchoolOnboarding(launch));
    } else if (!needsStandaloneConfirmation(getState())) {
      dispatch(replaceWith('/'));
      dispatch(showAdditionalParentWelcomeIfNeeded());
    } else if (getLocationPathname(getState()) !== PARENTS_APP_STANDALONE_CONFIRMATION_PATH) {
      dispatch(replaceWith(PARENTS_APP_STANDALONE_CONFIRMATION_PATH));
    }
  };
}

/** Until the phone is confirmed, a signed-in parent gets no further than the question. */
export function askForStandaloneConfirmation(launch: LaunchParams): AppThunk {
  return (dispatch, getState) => {
    const state = getState();
    const isDue = hasAuthTokens(state) && needsStandaloneConfirmation(state);
    if (isDue && !isDaduvazUzaStandalonePath(state)) dispatch(redirectAfterBoot(launch));
  };
}
