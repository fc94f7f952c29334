import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { useAwaitedChange } from '~/shell/hosts/useAwaitedChange';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize } from '~/kit/buttons/buttonType';
import { AlertBox } from '~/kit/cards/AlertBox';
import { AlertBoxType } from '~/kit/cards/cardType';
import { DurationInput } from '~/kit/choices/DurationInput';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { getUntilText } from '~/shell/time/untilText';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';
import {
  isFetchingStudentPolicies,
  isProfileStudentPauseActive,
} from '~/state/school/policies/policySelectors';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { pauseSchoolSide } from './oneSidePauseThunks';
import { PauseFrame } from './PauseFrame';
import {
  getLongestPause,
  getProposedMinutes,
  getSchoolHoursText,
  isSchoolPausedAroundTheClock,
  isSchoolPauseRefused,
  isSchoolPauseUnknown,
} from './schoolPauseSelectors';
import { SchoolPeriodText } from './SchoolPeriodText';

interface SchoolNoticeProps {
  readonly profileId: number;
  readonly isCut: boolean;
}

/** What the school's hours do to the pause. */
function SchoolNotice({ profileId, isCut }: SchoolNoticeProps) {
  const isAroundTheClock = useSelector((state: RootState) =>
    isSchoolPausedAroundTheClock(state, profileId),
  );
  const isRefused = useSelector((state: RootState) => isSchoolPauseRefused(state, profileId));
  const isUnknown = useSelector((state: RootState) => isSchoolPauseUnknown(state, profileId));
  const isInSchool = useSelector((state: RootState) => getLongestPause(state, profileId) < 1);
  const hasHours = useSelector((state: RootState) => getSchoolHoursText(state, profileId) !== '');
  const period = { 1: () => <SchoolPeriodText profileId={profileId} /> };

  if (isUnknown) {
    return (
      <AlertBox type={AlertBoxType.warning} showInfoIcon fullWidth>
        {translate('Something went wrong. Please try again.')}
      </AlertBox>
    );
  }
  if (isRefused || isInSchool) {
    return (
      <AlertBox type={AlertBoxType.warning} showInfoIcon fullWidth>
        {isRefused
          ? translate("School device can't be paused")
          : translate("School device is in school hours and can't be paused")}
      </AlertBox>
    );
  }
  if (!hasHours) return null;
  if (isAroundTheClock) {
    return (
      <AlertBox type={AlertBoxType.info} fullWidth>
        {translate(
          'School can unpause the internet during school hours {1}school period{/1}',
          period,
        )}
      </AlertBox>
    );
  }
  return (
    isCut && (
      <AlertBox type={AlertBoxType.warning} showInfoIcon fullWidth>
        {translate(
          'The internet will be unpaused when school starts at {1}school period{/1}',
          period,
        )}
      </AlertBox>
    )
  );
}

function SchoolPause({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<number>();
  const proposed = useSelector((state: RootState) => getProposedMinutes(state, profileId));
  const longest = useSelector((state: RootState) => getLongestPause(state, profileId));
  const isPaused = useSelector((state: RootState) => isProfileStudentPauseActive(state, profileId));
  const isLoading = useSelector(isFetchingStudentPolicies);
  const isUnknown = useSelector((state: RootState) => isSchoolPauseUnknown(state, profileId));
  const minutes = Math.min(chosen ?? proposed, longest);
  const until = useSelector((state: RootState) => getUntilText(state, minutes));
  const { isBusy, start } = useAwaitedChange(() => dispatch(pauseSchoolSide(minutes, profileId)));
  const askAgain = () =>
    void dispatch(fetchStudentPolicies(profileId, true)).catch(() => undefined);

  return (
    <PauseFrame
      profileId={profileId}
      title={translate('Pause the internet for...')}
      onClickClose={() => dispatch(goBack())}
      buttons={[
        <Button
          // Two buttons: a press that was to ask again must never pause.
          key={isUnknown ? 'ask' : 'confirm'}
          size={ButtonSize.medium}
          block
          loading={isBusy || isLoading}
          disabled={!isUnknown && (isLoading || (!isPaused && minutes === 0))}
          onClick={isUnknown ? askAgain : start}
        >
          {isUnknown ? translate('Try again') : translate('Confirm')}
        </Button>,
      ]}
    >
      <DurationInput
        size="large"
        value={minutes}
        labels={{ hours: translate('h'), minutes: translate('m') }}
        onChange={setChosen}
      />
      <output className="par-pause-modal__until">{minutes > 0 && until}</output>
      <SchoolNotice profileId={profileId} isCut={chosen !== undefined && chosen > longest} />
    </PauseFrame>
  );
}

/** Pauses the device that a child has from school, as long as the school lets it be paused. */
export function SchoolPauseModal({ params }: HostedModalProps) {
  const profile = useModalChild(params, ({ isCorvadelstudentLinked }) => isCorvadelstudentLinked);
  return profile && <SchoolPause key={profile.id} profileId={profile.id} />;
}
