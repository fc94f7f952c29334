/*
 * Puts together the sheet's texts, running pauses, duration choice and main button. Selectors
 * supply what is paused or locked now, getFamilyPauseContent turns that and the status into texts
 * and flags, and the flags decide which parts are drawn. The chosen duration is the one piece of
 * state kept here. Nothing is dispatched from here: the buttons call back to the parent.
 */
import { useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { ActionSheet } from '~/kit/overlay/actionSheet/ActionSheet';
import { formatFamilyTime, getUntilText, isFamilyTomorrow } from '~/shell/time/untilText';
import type { RootState } from '~/state/core/rootState';
import {
  getFamilyPauseEnd,
  getLockedDevices,
  getPausedChildren,
} from '~/state/now/familyPause/familyPauseSelectors';
import type { FamilyPauseStatus } from '~/state/now/familyPause/familyPauseStatus';
import { FamilyPauseAvatars } from './FamilyPauseAvatars';
import { getFamilyPauseContent, type PauseEnd } from './familyPauseContent';
import { FamilyPauseDurations } from './FamilyPauseDurations';
import { DEFAULT_DURATION } from './pauseDuration';
import { RunningPauses } from './RunningPauses';

function getFamilyPauseUntilTime(state: RootState): PauseEnd | undefined {
  const end = getFamilyPauseEnd(state);
  // Stays undefined when there is no common end to tell. Otherwise it is a new object on each
  // call, so it has to be compared by its fields.
  return end && { time: formatFamilyTime(state, end), isTomorrow: isFamilyTomorrow(state, end) };
}

interface FamilyPauseFormProps {
  readonly status: FamilyPauseStatus;
  /**
   * Gets 0 minutes when the content offers no durations, as when a running pause is to be
   * finished.
   */
  readonly onSubmit: (minutes: number) => void;
  readonly onFinish: () => void;
  /** Given when the pauses that run could not be read. */
  readonly onRetry: (() => void) | undefined;
}

/** What a pause of the family would do now, and the button that does it. */
export function FamilyPauseForm({ status, onSubmit, onFinish, onRetry }: FamilyPauseFormProps) {
  // Lives as long as the form does. A retry puts the loader in the form's place, so the choice
  // starts from the default again afterwards.
  const [duration, setDuration] = useState(DEFAULT_DURATION);
  // With the default comparison by reference, the new object from the selector would cause a
  // render after every store change.
  const untilTime = useSelector(getFamilyPauseUntilTime, shallowEqual);
  // Selecting the boolean, not the list, spares a render when the list changes but still has
  // someone in it.
  const isAnyPaused = useSelector((state: RootState) => getPausedChildren(state).length > 0);
  const locked = useSelector(getLockedDevices);
  const content = getFamilyPauseContent(status, untilTime, isAnyPaused, locked);
  // A chosen time counts only while durations are offered. With 30 chosen, a status without
  // durations submits 0, and its button stays enabled, since the check for 0 minutes applies only
  // where durations are shown.
  const minutes = content.hasDurations ? duration.valueInMins : 0;
  // Being a hook it runs for 0 minutes as well; the footer leaves the text out then.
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
        {onRetry && (
          <AlertBox type={AlertBoxType.warning} className="par-family-pause__unread">
            <p className="par-family-pause__info">
              {translate('Current pauses could not be loaded. They keep running.')}
            </p>
            <TransparentButton className="par-family-pause__retry" onClick={onRetry}>
              {translate('Try again')}
            </TransparentButton>
          </AlertBox>
        )}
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
