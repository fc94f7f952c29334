/*
 * Explains in two fixed paragraphs what inviting another parent means, without props or state of
 * its own. In the first text the part between {1} and {/1} is drawn by renderStrong, so a
 * translation needs to keep that pair around the words to stress.
 */
import { translate } from '~/config/translate';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { renderStrong } from '~/shell/widgets/renderStrong';

export function AdditionalParentInformationModal() {
  return (
    <InfoModal
      title={translate("What's this?")}
      icon={null}
      buttonText={translate('OK')}
      testId="additionalParentInformation"
    >
      <>
        <ModalText>
          {translate(
            "Here you can invite {1}one parent or guardian{/1} to join you in setting rules and supervising your kids' digital activity.",
            { 1: renderStrong },
          )}
        </ModalText>
        <ModalText>
          {translate(
            "If you invite someone that already has a {{shortName}} account they'll need to create a new one to join yours.",
          )}
        </ModalText>
      </>
    </InfoModal>
  );
}
