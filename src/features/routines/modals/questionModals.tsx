/*
 * Words the questions that the routine editor asks before it removes or replaces something.
 * Selectors turn the query parameters into a subject, and give null when no question is waiting,
 * so that a dialog opened without the editor behind it stays empty. None of the dialogs changes a
 * routine here: the shared question dialog passes on the parent's consent, and the asker acts on
 * it.
 */
import { translate } from '~/config/translate';
import { formatSlotTime } from '~/features/routines/steps/overview/formatSlotTime';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { isMilitaryTimeFormat } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { hasRoutineQuestion } from '~/state/navigation/openers/routines';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { findRoutineSchedule } from '~/state/routines/editor/editorSelectors';
import { getRoutineByUid } from '~/state/routines/routinesSelectors';
import { scheduleToTimeSlot } from '~/state/routines/editor/timeSlots';
import { RoutineQuestionModal } from './RoutineQuestionModal';
import { useModalSubject } from './useModalSubject';

/**
 * Needs three things at once: a waiting question, the routine, and the schedule that the slot's
 * uid names within it. If one is missing there is no sentence to show, so the answer is null.
 */
function readTimeSlot(state: RootState) {
  const routineUid = getQueryParam(state, 'routineUid') ?? '';
  const routine = getRoutineByUid(state, routineUid);
  const slotUid = getQueryParam(state, 'timeSlotUid') ?? '';
  const schedule = findRoutineSchedule(state, routineUid, slotUid);
  if (!hasRoutineQuestion() || !routine || !schedule) return null;
  // The schedule is first turned into the editor's form of a time slot, which the formatter takes,
  // and then written by the account's choice of clock. The keys of the result match the
  // placeholders of the sentence below, so it can be passed to the translation whole.
  const time = formatSlotTime(scheduleToTimeSlot(schedule), isMilitaryTimeFormat(state));
  return { routineName: routine.name ?? '', time };
}

export function DeleteTimeSlotModal() {
  const slot = useModalSubject(readTimeSlot);
  if (!slot) return null;
  return (
    <RoutineQuestionModal
      title={translate('Delete time slot?')}
      confirmLabel={translate('Delete')}
      confirmTestId="delete"
      isRemoval
      testId="delete-time-slot-modal"
    >
      {translate('{{routineName}} will no longer be scheduled from {{time}}.', slot)}
    </RoutineQuestionModal>
  );
}

/**
 * Shared by the dialogs for changing rules and for removing exceptions. Each parameter is compared
 * with one value, and all else falls to the other side: a type that isn't "APP" means website
 * categories, an action that isn't "POLICY_ACTION_ALLOWED" means blocked.
 */
function readRules(state: RootState) {
  const isApps = getQueryParam(state, 'type') === 'APP';
  const isAllowed = getQueryParam(state, 'policyAction') === 'POLICY_ACTION_ALLOWED';
  return hasRoutineQuestion() ? { isApps, isAllowed } : null;
}
/**
 * Taken from the selector without its null, so the describing functions can only be called once a
 * dialog has checked that there is a subject.
 */
type Rules = NonNullable<ReturnType<typeof readRules>>;

/**
 * Renders what stands between {1} and {/1} in the texts below.
 */
const strong = { 1: renderStrong };

/**
 * The four cases are whole sentences and not put together from pieces, so that each can be
 * translated in its own word order.
 */
function describeChange({ isApps, isAllowed }: Rules) {
  if (isApps) {
    return isAllowed
      ? translate(
          'Your app {1}exceptions will be deleted{/1} and all apps will be allowed during this routine.',
          strong,
        )
      : translate(
          'Your app {1}exceptions will be deleted{/1} and all apps will be blocked during this routine.',
          strong,
        );
  }
  return isAllowed
    ? translate("The website category exceptions that you've set will be {1}deleted{/1}.", strong)
    : translate(
        'Your website category {1}exceptions will be deleted{/1} and all categories will be blocked during this routine.',
        strong,
      );
}

/**
 * Not marked as a removal, so it keeps the question icon and the secondary colour, though the text
 * warns that exceptions will go.
 */
export function ChangeContentFilterRulesModal() {
  const rules = useModalSubject(readRules);
  if (!rules) return null;
  return (
    <RoutineQuestionModal
      title={rules.isApps ? translate('Change app rules?') : translate('Change category rules?')}
      confirmLabel={translate('Change')}
      confirmTestId="change"
      testId="change-content-filter-modal"
    >
      <ModalText>{describeChange(rules)}</ModalText>
    </RoutineQuestionModal>
  );
}

/**
 * Says what holds once the exceptions are gone: the rule alone, for everything. That they go is
 * already in the title, so there is nothing to stress and a plain string is enough.
 */
function describeRemoval({ isApps, isAllowed }: Rules): string {
  if (isApps) {
    return isAllowed
      ? translate('All apps will be allowed during this routine.')
      : translate('All apps will be blocked during this routine.');
  }
  return isAllowed
    ? translate('All website categories will be allowed during this routine.')
    : translate('All website categories will be blocked during this routine.');
}

/**
 * Marked as a removal, so it shows the bin and the error colour, unlike the change of rules, which
 * reads the same parameters.
 */
export function RemoveAllExceptionsModal() {
  const rules = useModalSubject(readRules);
  if (!rules) return null;
  return (
    <RoutineQuestionModal
      title={
        rules.isApps
          ? translate('Remove app exceptions?')
          : translate('Remove website category exceptions?')
      }
      confirmLabel={translate('Remove')}
      confirmTestId="remove"
      isRemoval
      testId="remove-all-exception-routine-modal"
    >
      {describeRemoval(rules)}
    </RoutineQuestionModal>
  );
}
