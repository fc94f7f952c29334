/*
 * Holds the explanations that can be opened about the card and about screen time. The first two
 * are hosted modals: they find their child through the modal's params and render nothing without
 * one. The one about inactivity also reads the device and the card's state from the query, so the
 * address must carry both. The time shown for routines without a limit is read live from the store
 * and drawn with the card's own time bar.
 */
import { useSelector } from 'react-redux';
import { formatDurationShort } from '~/config/dates/durationTexts';
import { daysBetween } from '~/config/dates/days';
import { translate } from '~/config/translate';
import { percentage } from '~/config/values';
import { Button } from '~/kit/buttons/Button';
import { ButtonSize, ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { useModalChild } from '~/shell/hosts/useModalChild';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { getAccountTimezone, isRoutinesEnabledForAccount } from '~/state/account/accountSelectors';
import { getCurrentTime } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { goBack } from '~/state/navigation/historyThunks';
import { openNoActivityHelp } from '~/state/navigation/openers/outside';
import { getQueryParam } from '~/state/navigation/routingSelectors';
import { getChildDay } from '~/state/now/card/childDaySelectors';
import { getTodayTimeQuota } from '~/state/now/card/nowCardContextSelectors';
import { isSingleTimeLimitScope } from '~/state/rules/ruleSelectors';
import { NowCardTimeBar } from './NowCardTimeBar';
import './infoModals.css';

/**
 * The only states for which the inactivity modal opens; any other value in the query renders
 * nothing.
 */
const NO_ACTIVITY_STATES = ['BREVANTA_NO_ACTIVITY_ALL', 'BREVANTA_NO_ACTIVITY_ALL_LONG_TIME'];

/**
 * Counts in the account's timezone, up to the store's current time. An id that finds no device, or
 * a device that was never seen, gives 0 and not an error.
 */
function getDaysSinceLastSeen(state: RootState): number {
  const { lastseen } = getDeviceById(state, getQueryParam(state, 'id') ?? '') ?? {};
  return lastseen ? daysBetween(lastseen, getCurrentTime(state), getAccountTimezone(state)) : 0;
}

/** Why nothing of a child's device is shown, and how to find out more. */
export function UnifiedNowCardInfoModal({ params }: HostedModalProps) {
  // All hooks run before the early return below, as React needs them in the same order on each
  // render. The child may be unknown at first and turn up in a later render.
  const dispatch = useAppDispatch();
  const profileName = useModalChild(params)?.name;
  const days = useSelector(getDaysSinceLastSeen);
  const state = useSelector((root: RootState) => getQueryParam(root, 'state'));
  // The name is compared with undefined, so an empty name would still open the modal, while a
  // missing state does not.
  if (profileName === undefined || !state || !NO_ACTIVITY_STATES.includes(state)) return null;

  return (
    <InfoModal
      title={translate('No activity for {{days}} days', { days })}
      notice={translate(
        'Browse the internet for a few seconds on their device to check that protection is working.',
      )}
      testId="now-card-info-modal"
      buttons={[
        <Button key="close" size={ButtonSize.medium} block onClick={() => dispatch(goBack())}>
          {translate('Ok')}
        </Button>,
        <Button
          key="help"
          buttonType={ButtonType.plain}
          size={ButtonSize.medium}
          block
          testId="unified-now-card-info-modal__help-button"
          onClick={() => dispatch(openNoActivityHelp())}
        >
          {translate('Need help?')}
        </Button>,
      ]}
    >
      {translate(
        "We haven't detected any activity on {{profileName}}'s device for {{days}} days.",
        {
          profileName,
          days,
        },
      )}
    </InfoModal>
  );
}

/**
 * Shows today's time next to the limit, but only where one limit covers everything that was
 * counted.
 */
function TimeUsedToday({ profileId }: { readonly profileId: number }) {
  const spent = useSelector((state: RootState) => getChildDay(state, profileId).spentMinutes);
  // In minutes, like the time spent; both go through the same formatter.
  const quota = useSelector((state: RootState) => getTodayTimeQuota(state, profileId));
  const isComparable = useSelector((state: RootState) => isSingleTimeLimitScope(state, profileId));
  const screenTime = formatDurationShort(spent);
  // Where limits have several scopes, one total cannot be set against one quota. The time then
  // stands alone, and without a percentage the time bar shows the words 'Used today' beside it.
  if (!isComparable) return <NowCardTimeBar screenTime={screenTime} />;

  // The comparison comes first so that the share stops at 100: 90 minutes of 60 give 100, not 150.
  // It also catches a quota of 0, which would otherwise be divided by. With 45 of 60 the share is
  // worked out by percentage. At 100 the bar takes on its warning look.
  return (
    <NowCardTimeBar
      screenTime={screenTime}
      usedScreenTimePercentage={spent >= quota ? 100 : percentage(spent, quota)}
      subtitle={translate('Limit today: {{dailyLimit}}', {
        dailyLimit: formatDurationShort(quota),
      })}
    />
  );
}

/** Why the day's limit says nothing while some routines run. */
export function RoutineWithoutTimeLimit({ params }: HostedModalProps) {
  // The whole profile is needed here, as its id selects the times below.
  const profile = useModalChild(params);
  if (!profile) return null;

  return (
    <InfoModal
      title={translate('Daily Time Limits')}
      buttonText={translate('OK')}
      testId="routine-without-time-limit-info-modal"
    >
      <>
        <ModalText>
          {translate(
            "This routine doesn't count towards daily time limits. You can see the time used so far today here:",
          )}
        </ModalText>
        <div className="par-routine-without-time-limit-info-modal__time">
          <TimeUsedToday profileId={profile.id} />
        </div>
      </>
    </InfoModal>
  );
}

/**
 * Explains how screen time is counted. It concerns no particular child, so it takes no params.
 */
export function TotalScreenTimeInfo() {
  // Decides both the title and the notice. Without routines the notice is false, since the total
  // cannot then exceed the limits for the reason it gives.
  const hasRoutines = useSelector(isRoutinesEnabledForAccount);
  return (
    <InfoModal
      icon={IconType.hourglassHalf}
      title={hasRoutines ? translate('Total screen time') : translate('Screen time')}
      notice={
        hasRoutines &&
        translate(
          'Total screen time can be higher than daily time limits if your child uses routines where no limits apply.',
        )
      }
    >
      {translate("Screen time is counted whenever your child's screens are switched on.")}
    </InfoModal>
  );
}
