import { createAction } from '@reduxjs/toolkit';
import { createReducer } from '~/state/core/createReducer';
import { caseReducersOf } from '~/state/core/caseReducers';

interface StartWizardModal {
  readonly showModal: boolean;
  readonly profileId: number;
}

export interface UiState {
  /** The card of the activity carousel that shows. */
  readonly activitySwiperIndex: number;
  readonly showStartWizardModal: StartWizardModal;
  /** Null until the strip of children has been scrolled. */
  readonly kidSelectorScrollPosition: number | null;
}

export const setActivitySwiperIndex = createAction<number>('ACTIVITY_SWIPER_INDEX_CHANGED');
export const showStartWizardModal = createAction<StartWizardModal>('SHOW_START_WIZARD_MODAL');
export const setKidSelectorScrollPosition = createAction<number>('KID_SELECTOR_SCROLL_CHANGED');

const defaultState: UiState = {
  activitySwiperIndex: 0,
  showStartWizardModal: { showModal: false, profileId: 0 },
  kidSelectorScrollPosition: null,
};
const { keepIn } = caseReducersOf<UiState>();

export const uiReducer = createReducer(defaultState, (builder) => {
  builder
    .addCase(setActivitySwiperIndex, keepIn('activitySwiperIndex'))
    .addCase(showStartWizardModal, keepIn('showStartWizardModal'))
    .addCase(setKidSelectorScrollPosition, keepIn('kidSelectorScrollPosition'));
});
