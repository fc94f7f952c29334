import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { DurationInput } from '~/kit/choices/DurationInput';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { Modal } from '~/kit/overlay/modal/Modal';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import type { RootState } from '~/state/core/rootState';
import { getPauseOverlapCheck } from '~/state/now/pauseOverlapSelectors';
import { useOnce } from '~/features/dashboard/useOnce';
import { getPauseEndText, getRemainingMinutes, type RunningPause } from './pauseEndText';
import './PauseModal.css';

interface PauseModalProps {
  readonly profileId: number;
  readonly pause: RunningPause;
  /** What else there is to say about a pause of so many minutes. It matters more than the rules. */
  readonly getInfo?: (state: RootState, minutes: number) => string | null;
  readonly overrulesRules?: boolean;
  readonly onConfirm: (minutes: number) => void;
  readonly onClose: () => void;
}

/** Sets for how long a child's internet stays off, from now on; 0 brings it back. */
export function PauseModal({
  profileId,
  pause,
  getInfo = () => null,
  overrulesRules = true,
  onConfirm,
  onClose,
}: PauseModalProps) {
  const { isPaused } = pause;
  // Until the parent chooses, it is what is left, also when that becomes known only now.
  const [chosen, setChosen] = useState<number>();
  const minutes = chosen ?? getRemainingMinutes(pause);
  const confirm = useOnce(onConfirm);
  const isResuming = isPaused && minutes === 0;

  const endText = useSelector((state: RootState) => getPauseEndText(state, pause, minutes));
  const info = useSelector((state: RootState) => getInfo(state, minutes));
  const isOverruling = useSelector(
    (state: RootState) =>
      overrulesRules && minutes > 0 && getPauseOverlapCheck(state, profileId)(minutes),
  );

  return (
    <Modal
      title={isPaused ? translate('Pause the internet') : translate('Pause the internet for...')}
      width={320}
      testId="pause-internet-modal"
      onClickClose={onClose}
      buttons={[
        <Button
          key="confirm"
          size={ButtonSize.medium}
          block
          disabled={!isPaused && minutes === 0}
          onClick={() => confirm(minutes)}
        >
          {translate('Confirm')}
        </Button>,
      ]}
    >
      <div className="par-pause-modal">
        {isPaused && (
          <ModalText marginBottom="0" className="par-pause-modal__hint">
            {translate('Edit the remaining time below:')}
          </ModalText>
        )}
        <DurationInput
          size="large"
          value={minutes}
          labels={{ hours: translate('h'), minutes: translate('m') }}
          onChange={setChosen}
        />
        <output className="par-pause-modal__until">
          {isResuming && (
            <Icon
              type={IconType.exclamationTriangle}
              family={IconFamily.solid}
              color={IconColor.warning}
            />
          )}
          {endText}
        </output>
        {info && (
          <AlertBox type={AlertBoxType.info} fullWidth centered>
            {info}
          </AlertBox>
        )}
        {isOverruling && !info && (
          <AlertBox type={AlertBoxType.warning} showInfoIcon fullWidth>
            {translate('This pause will overrule your scheduled time limit rules')}
          </AlertBox>
        )}
      </div>
    </Modal>
  );
}
