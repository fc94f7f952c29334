import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { RulePage } from '~/features/rules/page/RulePage';
import { TimeLimitDeviceBar } from '~/features/rules/settings/TimeLimitDeviceBar';
import { useShownTimeLimits } from '~/features/rules/useShownTimeLimits';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import type { PageProps } from '~/shell/router/routeTypes';
import { DayDial } from '~/shell/time/dial/DayDial';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';
import { openModal } from '~/state/navigation/openers/modals';
import { updateCheckedDay } from '~/state/rules/profileRulesSlice';
import { getCheckedDay } from '~/state/rules/rulePageSelectors';
import { getDailyLimitsPath, selectTodayOnArrival, setDailyTimeQuota } from './dailyLimitThunks';
import { DialPlaceholder } from './DialPlaceholder';
import './DailyTimeLimitPage.css';

interface DailyTimeLimitProps {
  readonly profileId: string;
  readonly deviceId: string;
}

function DailyTimeLimit({ profileId, deviceId }: DailyTimeLimitProps) {
  const dispatch = useAppDispatch();
  const day = useSelector(getCheckedDay);
  const limits = useShownTimeLimits(profileId, deviceId, getDailyLimitsPath);
  if (!limits) return null;
  return (
    <>
      <TimeLimitDeviceBar
        profileId={profileId}
        deviceId={deviceId}
        onChangeDevice={({ id }) => dispatch(goTo(getDailyLimitsPath(profileId, id), true))}
      />
      <div className="par-daily-time-limit__instruction">
        <InstructionBlock>
          {translate("Tap a day to set your child's daily screen time allowance for that day.")}
        </InstructionBlock>
        <IconButton
          aria-label={translate('What is screen time?')}
          onClick={() => dispatch(openModal('modal/ScreenTimeModal'))}
        >
          <Icon type={IconType.questionCircle} size={IconSize.lg} color={IconColor.secondary} />
        </IconButton>
      </div>
      <DayDial
        dayQuotaMap={limits.quotas}
        selectedDay={day}
        onSelectDay={(picked) => dispatch(updateCheckedDay(picked))}
        onChangeQuota={(minutes) =>
          void dispatch(setDailyTimeQuota(profileId, deviceId, day, minutes))
        }
      />
    </>
  );
}

/** How long a child may use devices on each day of the week. */
export function Page({ params: { profileId = '', deviceId = '' } }: PageProps) {
  const dispatch = useAppDispatch();
  // Not when the data has come: by then the parent may have picked a day.
  useLayoutEffect(() => {
    dispatch(selectTodayOnArrival());
  }, [dispatch]);

  return (
    <RulePage
      title={translate('Daily Time Limits')}
      profileId={profileId}
      onOpenSettings={() =>
        dispatch(openDrawer({ drawer: 'TimeLimitSettings', params: { profileId, deviceId } }))
      }
      placeholder={<DialPlaceholder />}
    >
      {() => <DailyTimeLimit profileId={profileId} deviceId={deviceId} />}
    </RulePage>
  );
}
