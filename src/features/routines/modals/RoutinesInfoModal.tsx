/*
 * Explains routines to a parent in two short paragraphs under the turning icon. It reads no state
 * and takes no props, so it can be opened from anywhere, and its texts are translated anew on each
 * render.
 */
import { translate } from '~/config/translate';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { RoutinesInfoIcon } from './RoutinesInfoIcon';

export function RoutinesInfoModal() {
  return (
    <InfoModal
      title={translate('What are routines?')}
      icon={<RoutinesInfoIcon />}
      className="par-routines-info-modal"
      testId="routines-info-modal"
    >
      <ModalText>
        {translate(
          'Routines allow you to schedule different rules throughout the day to help your kids focus when they need to.',
        )}
      </ModalText>
      <ModalText>
        {translate(
          'Pick from ready-made presets to get set up quickly, or create your own rules for more personalization.',
        )}
      </ModalText>
    </InfoModal>
  );
}
