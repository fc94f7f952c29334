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
import { ModalText } from '~/kit/overlay/modal/ModalText';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import { isPauseCreating, isPauseDeleting } from '~/state/now/pause/internetPauseSelectors';
import { getPauseOverlapCheck } from '~/state/now/pause/pauseOverlapSelectors';
import { useOnce } from '~/features/dashboard/useOnce';
import {
  getPauseEndText,
  getRemainingMinutes,
  type RunningPause,
  USUAL_MINUTES,
} from './pauseEndText';
import { PauseFrame } from './PauseFrame';

interface PauseModalProps {
  readonly profileId: number;
  readonly pause: RunningPause;
  /** What else there is to say about a pause of so many minutes. It matters more than the rules. */
  readonly getInfo?: (state: RootState, minutes: number) => string | null;
  readonly overrulesRules?: boolean;
  /** Goes on without the modal, and tells by itself when it fails. */
  readonly onConfirm: (minutes: number) => void;
}

/** Sets for how long a child's internet stays off, from now on; 0 brings it back. */
export function PauseModal({
  profileId,
  pause,
  getInfo = () => null,
  overrulesRules = true,
  onConfirm,
}: PauseModalProps) {
  const dispatch = useAppDispatch();
  const close = () => dispatch(goBack());
  const { isPaused } = pause;
  // Until the parent chooses, it is what is left, also when that becomes known only now.
  const [chosen, setChosen] = useState<number>();
  const minutes = chosen ?? (isPaused ? getRemainingMinutes(pause) : USUAL_MINUTES);
  const confirm = useOnce(() => {
    onConfirm(minutes);
    close();
  });
  // What is left of the pause turns under the finger until the change before has been answered.
  const isChanging = useSelector(
    (state: RootState) => isPauseCreating(state, profileId) || isPauseDeleting(state, profileId),
  );
  const isResuming = isPaused && minutes === 0;

  const endText = useSelector((state: RootState) => getPauseEndText(state, pause, minutes));
  const info = useSelector((state: RootState) => getInfo(state, minutes));
  const isOverruling = useSelector(
    (state: RootState) =>
      overrulesRules && minutes > 0 && getPauseOverlapCheck(state, profileId)(minutes),
  );

  return (
    <PauseFrame
      profileId={profileId}
      title={isPaused ? translate('Pause the internet') : translate('Pause the internet for...')}
      testId="pause-internet-modal"
      onClickClose={close}
      buttons={[
        <Button
          key="confirm"
          size={ButtonSize.medium}
          block
          loading={isChanging}
          disabled={isChanging || (!isPaused && minutes === 0)}
          onClick={confirm}
        >
          {translate('Confirm')}
        </Button>,
      ]}
    >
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
      <div className="par-pause-modal__outcome" aria-live="polite">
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
    </PauseFrame>
  );
}
