/*
 * Holds dialogs that only inform and have nothing to confirm. One has a fixed text; the other two
 * take their subject from the query parameters of the current address and render nothing when it
 * is missing.
 */
import { translate } from '~/config/translate';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { getRoutineByUid } from '~/state/routines/routinesSelectors';
import { useModalSubject } from './useModalSubject';

export function TimeLimitsModal() {
  return (
    <InfoModal
      title={translate('Daily time limits apply')}
      buttonText={translate('Got it')}
      testId="time-limits-modal"
    >
      {translate('Devices will be blocked if a daily time limit is reached during the routine.')}
    </InfoModal>
  );
}

/**
 * Without the parameter an empty uid is looked up. The result is null or undefined when there is
 * no routine or it has no name, and the dialog treats both alike.
 */
function getRoutineName(state: RootState): string | null | undefined {
  return getRoutineByUid(state, getQueryParam(state, 'routineUid') ?? '')?.name;
}

/** Names the routine that already runs at one of the times. */
export function CantEnableTimeSlotsModal() {
  const routineName = useModalSubject(getRoutineName);
  // The loose comparison catches null and undefined but lets an empty name through, so the dialog
  // still opens for that.
  if (routineName == null) return null;
  return (
    <InfoModal title={translate("Can't enable time slots")} testId="cant-enable-time-slot">
      {translate("Some time slots overlap with {{routineName}} so can't be enabled.", {
        routineName,
      })}
    </InfoModal>
  );
}

/** Exceptions make sense only beside a rule. */
export function SetContentFilterRulesModal() {
  const type = useModalSubject((state) => getQueryParam(state, 'type'));
  if (!type) return null;
  // Any type other than "APP" gets the wording for website categories; an absent or empty one has
  // already returned.
  const isApps = type === 'APP';
  return (
    <InfoModal
      title={isApps ? translate('Choose app rules') : translate('Choose website category rules')}
      testId="set-content-filter-rules-modal"
    >
      {isApps
        ? translate('Use the dropdown to choose app rules and then add exceptions.')
        : translate('Use the dropdown to choose website category rules and then add exceptions.')}
    </InfoModal>
  );
}
