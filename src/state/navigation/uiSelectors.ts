import type { RootState } from '~/state/core/rootState';

export function getActivityCarouselIndex(state: RootState): number {
  return state.ui.activitySwiperIndex;
}

/** Whether the family home invites to set up the rules of a child. */
export function shouldShowStartWizardModal(state: RootState): boolean {
  return state.ui.showStartWizardModal.showModal;
}

export function getStartWizardModalProfileId(state: RootState): number {
  return state.ui.showStartWizardModal.profileId;
}
