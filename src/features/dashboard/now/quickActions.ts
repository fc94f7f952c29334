import type { UnknownAction } from '@reduxjs/toolkit';
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { ButtonNames } from '~/observers/names/buttons';
import { EventNames } from '~/observers/names/events';
import { format, trackButtonClick, trackEvent } from '~/observers/track';
import type { AppThunk } from '~/state/core/rootState';
import { goTo } from '~/state/navigation/navigate';
import {
  openExtraTimeModal,
  openPauseProfile,
  openRemoveExtraTime,
  openRoutineSwitch,
  openUndoRoutineSwitch,
} from '~/state/navigation/openers/now';
import type { UnifiedNowCardConfigData } from '~/state/now/card/nowCardSelectors';
import { EXTRA_TIME_ORIGIN } from '~/state/now/extraTime/extraTimeOrigins';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import { getLimitDeviceId } from '~/state/rules/ruleSelectors';
import type { NowCardQuickActionName } from './nowCardDisplay';

/** The card on which something is pressed. */
interface PressedCard {
  readonly state: string;
  readonly data: UnifiedNowCardConfigData;
}

export interface NowCardQuickAction {
  readonly text: string;
  readonly icon: IconType;
  readonly choose: (card: PressedCard) => AppThunk<unknown> | UnknownAction;
}

/** Tells what parents do with the card, and in which of its states. */
export function trackQuickActionClick(
  button: ButtonNames,
  { state }: { readonly state: string },
): AppThunk {
  return (_dispatch, getState) => {
    const options = { quickAction: true, state: state.toLowerCase() };
    trackButtonClick(getTrackingPageName(getState()), button, format({ options }));
  };
}

function tracked(
  button: ButtonNames,
  choose: NowCardQuickAction['choose'],
): NowCardQuickAction['choose'] {
  return (card) => (dispatch) => {
    dispatch(trackQuickActionClick(button, { state: card.state }));
    dispatch(choose(card));
  };
}

function goToRules(page = ''): NowCardQuickAction['choose'] {
  return ({ data: { profileId } }) => goTo(`/profiles/${profileId}/rules${page}`);
}

const goToDailyTimeLimit: NowCardQuickAction['choose'] = (card) => (dispatch, getState) => {
  const deviceId = getLimitDeviceId(getState(), card.data.profileId);
  dispatch(goToRules(`/dailyTimeLimit/devices/${deviceId}`)(card));
};

function trackExtraTimeModal(): void {
  const options = { origin: EXTRA_TIME_ORIGIN.NowCard };
  trackEvent(EventNames.OpenExtraTimeModal, format({ options }));
}

const goToExtraTime: NowCardQuickAction['choose'] = ({ data }) =>
  openExtraTimeModal(data.profileId, EXTRA_TIME_ORIGIN.NowCard);

export const pauseInternet = tracked(ButtonNames.PauseInternet, openPauseProfile);
export const addTime = tracked(ButtonNames.EditDailyTimeLimits, goToExtraTime);

const QUICK_ACTIONS: Readonly<Record<NowCardQuickActionName, () => NowCardQuickAction>> = {
  'edit-rules': () => ({
    text: translate('Edit rules'),
    icon: IconType.slidersHorizontal,
    choose: tracked(ButtonNames.Rule, goToRules()),
  }),
  'edit-restricted-times': () => ({
    text: translate('Edit restricted times'),
    icon: IconType.lock,
    choose: tracked(ButtonNames.EditRestrictedTimes, goToRules('/restrictedTimes/devices/0')),
  }),
  'edit-daily-time-limit': () => ({
    text: translate('Edit daily time limits'),
    icon: IconType.edit,
    choose: tracked(ButtonNames.EditDailyTimeLimits, goToDailyTimeLimit),
  }),
  'add-extra-times': () => ({
    text: translate('Add extra time'),
    icon: IconType.plus,
    choose: tracked(ButtonNames.AddExtraTime, (card) => {
      trackExtraTimeModal();
      return goToExtraTime(card);
    }),
  }),
  'remove-extra-time': () => ({
    text: translate('Remove extra time'),
    icon: IconType.trashAlt,
    choose: tracked(ButtonNames.RemoveExtraTime, ({ data }) => {
      trackExtraTimeModal();
      return openRemoveExtraTime(data.profileId);
    }),
  }),
  'edit-pause': () => ({
    text: translate('Edit pause'),
    icon: IconType.pauseCircle,
    choose: tracked(ButtonNames.EditPauseInternet, openPauseProfile),
  }),
  'set-pause': () => ({
    text: translate('Pause the internet /verb/'),
    icon: IconType.pauseCircle,
    choose: openPauseProfile,
  }),
  'edit-routine': () => ({
    text: translate('Edit routine'),
    icon: IconType.calendarEdit,
    choose: ({ data: { profileId, activeRoutine } }) =>
      goTo(`/profiles/${profileId}/routines/edit/${activeRoutine?.uid ?? ''}`),
  }),
  'undo-routine-switch': () => ({
    text: translate('Undo routine switch'),
    icon: IconType.shuffle,
    choose: ({ state, data: { activeRoutine, activeRoutineSchedule } }) =>
      openUndoRoutineSwitch(activeRoutine?.uid ?? '', activeRoutineSchedule?.uid ?? '', state),
  }),
  'routine-switch': () => ({
    text: translate('Switch routine'),
    icon: IconType.shuffle,
    choose: tracked(ButtonNames.SwitchRoutine, openRoutineSwitch),
  }),
};

export function getQuickAction(name: NowCardQuickActionName): NowCardQuickAction {
  return QUICK_ACTIONS[name]();
}
