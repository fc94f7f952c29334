import type { RootState } from '~/state/core/rootState';
import type { SideBarMode } from './uiSlice';

export function getActivityCarouselIndex(state: RootState): number {
  return state.ui.activitySwiperIndex;
}

export function isSideBarActive(state: RootState): boolean {
  return state.ui.isSideBarActive;
}

export function getSideBarMode(state: RootState): SideBarMode {
  return state.ui.sideBarMode;
}

/** Whether the family home invites to set up the rules of a child. */
export function shouldShowStartWizardModal(state: RootState): boolean {
  return state.ui.showStartWizardModal.showModal;
}

export function getStartWizardModalProfileId(state: RootState): number {
  return state.ui.showStartWizardModal.profileId;
}

export function getKidSelectorScrollPosition(state: RootState): number {
  return state.ui.kidSelectorScrollPosition;
}
