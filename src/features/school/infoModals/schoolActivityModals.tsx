/*
 * Holds two purely informative modals on school activity: one on websites blocked by the school,
 * the other on the two activity timelines. Neither reads the store nor passes a handler for
 * closing, so that is left to InfoModal.
 */
import { translate } from '~/config/translate';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { renderStrong } from '~/shell/widgets/renderStrong';

/**
 * The key 1 belongs to the {1} and {/1} marks in the texts: the words between them, such as
 * "Family activity", are handed to renderStrong. Both timeline paragraphs share it.
 */
const bold = { 1: renderStrong };

/** Why a website is blocked that the family's rules allow. */
export function SafetyNetInfo() {
  return (
    <InfoModal
      title={translate('Blocked by school')}
      buttonText={translate('OK')}
      testId="safety-net-info-modal"
      buttonTestId="safety-net-info-modal-close"
    >
      {translate(
        'To make sure your child is always protected, some school rules remain active outside of school hours.',
      )}
    </InfoModal>
  );
}

/** Which of the two timelines shows what. */
export function ActivityTimelineDelegationInfo() {
  return (
    <InfoModal
      title={translate('Activity timeline')}
      buttonText={translate('OK')}
      testId="activity-timeline-delegation-info-modal"
      buttonTestId="activity-timeline-delegation-info-modal__confirm-button"
    >
      <ModalText>
        {translate(
          'The {1}Family activity{/1} tab shows activity on personal devices and on school devices outside of school hours.',
          bold,
        )}
      </ModalText>
      <ModalText>
        {translate(
          'The {1}School activity{/1} tab shows activity on school devices during school hours.',
          bold,
        )}
      </ModalText>
    </InfoModal>
  );
}
