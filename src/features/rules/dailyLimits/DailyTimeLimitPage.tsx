import { useLayoutEffect } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { TimeLimitDeviceBar } from '~/features/rules/settings/TimeLimitDeviceBar';
import { getShownTimeLimits } from '~/features/rules/shownTimeLimits';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { InstructionBlock } from '~/kit/text/InstructionBlock';
import { InternalPagesLayout } from '~/shell/layouts/InternalPagesLayout';
import { usePageLoads } from '~/shell/router/pageLoads';
import type { PageProps } from '~/shell/router/routeTypes';
import { DayDial } from '~/shell/time/DayDial';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';
import { openModal } from '~/state/navigation/openers/modals';
import { goToProfileRules } from '~/state/navigation/openers/sections';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { updateCheckedDay } from '~/state/rules/profileRulesSlice';
import { getCheckedDay } from '~/state/rules/rulePageSelectors';
import type { TimeRestrictionsRecord } from '~/state/rules/timeRestrictionsRecord';
import {
  getDailyLimitsPath,
  leaveUnknownDevice,
  selectTodayOnArrival,
  setDailyTimeQuota,
} from './dailyLimitThunks';
import { DialPlaceholder } from './DialPlaceholder';
import '~/kit/buttons/iconButton.css';
import './DailyTimeLimitPage.css';

interface DailyTimeLimitProps {
  readonly profileId: string;
  readonly deviceId: string;
  readonly limits: TimeRestrictionsRecord;
}

function DailyTimeLimit({ profileId, deviceId, limits }: DailyTimeLimitProps) {
  const dispatch = useAppDispatch();
  const day = useSelector(getCheckedDay);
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
        <TransparentButton
          className="rck-icon-button"
          aria-label={translate('What is screen time?')}
          onClick={() => dispatch(openModal('modal/ScreenTimeModal'))}
        >
          <Icon type={IconType.questionCircle} size={IconSize.lg} color={IconColor.secondary} />
        </TransparentButton>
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
  const { hasFailed, retry } = usePageLoads();
  const limits = useSelector((state: RootState) => getShownTimeLimits(state, profileId, deviceId));
  // Not when the data has come: by then the parent may have picked a day.
  useLayoutEffect(() => {
    dispatch(selectTodayOnArrival());
  }, [dispatch]);

  return (
    <InternalPagesLayout
      title={translate('Daily Time Limits')}
      onArrowBackClick={() => dispatch(goToProfileRules(profileId))}
      titleAction={{
        icon: <Icon type={IconType.settings} size={IconSize.lg} color={IconColor.black} />,
        label: translate('Settings'),
        onClick: () =>
          dispatch(openDrawer({ drawer: 'TimeLimitSettings', params: { profileId, deviceId } })),
      }}
    >
      <LoadFrame
        status={toLoadStatus({ isFetching: !hasFailed, hasError: hasFailed })}
        hasData={limits !== undefined}
        placeholder={<DialPlaceholder />}
        errorText={translate('The rules could not be loaded. They keep running.')}
        onRetry={retry}
      >
        {limits && <DailyTimeLimit {...{ profileId, deviceId, limits }} />}
      </LoadFrame>
    </InternalPagesLayout>
  );
}

export function redirect({ profileId = '', deviceId = '' }: RouteParams): AppThunk {
  return leaveUnknownDevice(profileId, deviceId);
}
