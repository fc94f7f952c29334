import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { ActionSheet } from '~/kit/overlay/actionSheet/ActionSheet';
import { formatFamilyTime, getUntilText } from '~/shell/time/untilText';
import type { RootState } from '~/state/core/rootState';
import { getFamilyPauseEnd, getPausedChildren } from '~/state/now/familyPause/familyPauseSelectors';
import type { FamilyPauseStatus } from '~/state/now/familyPause/familyPauseStatus';
import { FamilyPauseAvatars } from './FamilyPauseAvatars';
import { getFamilyPauseContent } from './familyPauseContent';
import { FamilyPauseDurations } from './FamilyPauseDurations';
import { DEFAULT_DURATION } from './pauseDuration';
import { RunningPauses } from './RunningPauses';

function getFamilyPauseUntilTime(state: RootState): string {
  const end = getFamilyPauseEnd(state);
  return end ? formatFamilyTime(state, end) : '';
}

interface FamilyPauseFormProps {
  readonly status: FamilyPauseStatus;
  readonly onSubmit: (minutes: number) => void;
  readonly onFinish: () => void;
}

/** What a pause of the family would do now, and the button that does it. */
export function FamilyPauseForm({ status, onSubmit, onFinish }: FamilyPauseFormProps) {
  const [duration, setDuration] = useState(DEFAULT_DURATION);
  const untilTime = useSelector(getFamilyPauseUntilTime);
  const isAnyPaused = useSelector((state: RootState) => getPausedChildren(state).length > 0);
  const content = getFamilyPauseContent(status, untilTime, isAnyPaused);
  const minutes = content.hasDurations ? duration.valueInMins : 0;
  const until = useSelector((state: RootState) => getUntilText(state, minutes));

  return (
    <>
      <ActionSheet.Title
        paddingBottom="8"
        beforeTitle={<FamilyPauseAvatars />}
        title={content.title}
      />
      <ActionSheet.Body paddingX="24">
        <p className="par-family-pause__subtitle">{content.subtitle}</p>
        {content.hasRunningPauses && <RunningPauses onFinish={onFinish} />}
        {content.hasDurations && (
          <FamilyPauseDurations duration={duration} onChange={setDuration} />
        )}
        {content.info.length > 0 && (
          <AlertBox type={AlertBoxType.info} showInfoIcon>
            {content.info.map((text) => (
              <p key={text} className="par-family-pause__info">
                {text}
              </p>
            ))}
          </AlertBox>
        )}
      </ActionSheet.Body>
      <ActionSheet.Footer gap="12" paddingTop="16">
        {content.hasDurations && (
          <output className="par-family-pause__until" data-testid="family-pause-until-text">
            {minutes > 0 && until}
          </output>
        )}
        <Button
          block
          size={ButtonSize.large}
          disabled={content.hasDurations && minutes === 0}
          testId="family-pause-main-button"
          onClick={() => onSubmit(minutes)}
        >
          {content.button}
        </Button>
      </ActionSheet.Footer>
    </>
  );
}
