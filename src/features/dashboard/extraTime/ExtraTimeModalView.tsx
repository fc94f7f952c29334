/*
 * Draws the extra time modal in one of three forms, depending on the answer: a loader while it is
 * pending, a message with a single Ok button when no time can be given, or the duration choice
 * with its buttons. Title, size and close handler are shared by all three. The view keeps only the
 * chosen duration; what granting, denying and closing do is left to the handlers it is given.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Modal } from '~/kit/overlay/modal/Modal';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { ParLoader } from '~/shell/widgets/loading/ParLoader';
import { DEFAULT_CHOICE, ExtraTimeDurationSelect } from './ExtraTimeDurationSelect';
import type { ExtraTimeAnswer } from './useExtraTimeRequest';
import './ExtraTimeModal.css';

interface ExtraTimeModalViewProps {
  readonly childName: string;
  /** The child asked for it. */
  readonly isRequest: boolean;
  readonly answer: ExtraTimeAnswer;
  readonly onGrant: (minutes: number) => void;
  readonly onDeny: () => void;
  readonly onClose: () => void;
}

/**
 * The order matters: 'failed' is taken out first, and then whatever is neither 'loading' nor
 * 'available' counts as unavailable, which covers 'unavailable' and 'resolved'. While loading, the
 * title is already that of the choice, so it stays the same if time turns out to be available.
 */
function getTitle(answer: ExtraTimeAnswer, isRequest: boolean): string {
  if (answer === 'failed') return translate('Something went wrong');
  if (answer !== 'loading' && answer !== 'available') return translate('Extra time unavailable');
  return isRequest ? translate('Approve extra time?') : translate('Extra time');
}

/**
 * Keyed by the answers that leave nothing to choose. The texts are functions, so translate runs
 * when the modal renders and not once when the module loads.
 */
const DEAD_ENDS = {
  failed: {
    getText: () => translate('Please try again later.'),
    testId: 'extra-time-error',
  },
  unavailable: {
    getText: () =>
      translate(
        "Extra time can't be added while the internet is paused or when a routine is in progress.",
      ),
    testId: 'extra-time-unavailable',
  },
  resolved: {
    getText: () => translate('This request has already been answered.'),
    testId: 'extra-time-unavailable',
  },
};

/** Gives a child more screen time for today. */
export function ExtraTimeModalView({
  childName,
  isRequest,
  answer,
  onGrant,
  onDeny,
  onClose,
}: ExtraTimeModalViewProps) {
  // Has to stand above the early returns, as React needs the same hooks on each render. The choice
  // begins at 15 minutes.
  const [choice, setChoice] = useState(DEFAULT_CHOICE);
  const modal = {
    title: getTitle(answer, isRequest),
    size: 'small',
    className: 'par-extra-time-modal',
    testId: 'extra-time-modal',
    onClickClose: onClose,
  } as const;

  if (answer === 'loading') {
    return (
      <Modal {...modal}>
        <div className="par-extra-time-modal__loading">
          <ParLoader testId="extra-time-modal-loading" />
        </div>
      </Modal>
    );
  }
  if (answer !== 'available') {
    // With 'loading' and 'available' ruled out, the type has narrowed to the keys of DEAD_ENDS, so
    // a new kind of answer needs an entry there.
    const { getText, testId } = DEAD_ENDS[answer];
    const icon = (
      <Icon
        type={IconType.exclamationCircle}
        family={IconFamily.solid}
        size={IconSize.x3}
        color={IconColor.secondary}
        testId="header-exclamation-circle"
      />
    );
    return (
      <Modal
        {...modal}
        header={{ icon }}
        buttons={[
          <Button key="ok" size={ButtonSize.medium} block testId={testId} onClick={onClose}>
            {translate('Ok')}
          </Button>,
        ]}
      >
        {getText()}
      </Modal>
    );
  }
  return (
    <Modal
      {...modal}
      buttons={[
        <Button
          key="accept"
          size={ButtonSize.medium}
          block
          testId="extra-time-accept"
          onClick={() => onGrant(choice.minutes)}
        >
          {translate('Add extra time')}
        </Button>,
        ...(isRequest
          ? [
              <Button
                key="deny"
                buttonType={ButtonType.plain}
                size={ButtonSize.medium}
                block
                testId="extra-time-deny"
                onClick={onDeny}
              >
                {translate('Deny request')}
              </Button>,
            ]
          : []),
      ]}
    >
      <ModalText>
        {translate('Choose how much extra time you want to give {{childName}}.', { childName })}
      </ModalText>
      <div className="par-extra-time-modal__duration">
        <ExtraTimeDurationSelect choice={choice} onChange={setChoice} />
      </div>
    </Modal>
  );
}
