import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';
import { ButtonNames } from '~/observers/names/buttons';
import { usePageLoads } from '~/shell/router/pageLoads';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  openRoutineWithoutTimeLimit,
  openUnifiedNowCardInfo,
} from '~/state/navigation/openers/now';
import { openNowCard } from '~/state/now/keepChildThunks';
import { selectUnifiedNowCardProps } from '~/state/now/nowCardSelectors';
import {
  cancelNowCardRefresh,
  nowCardStateLoaded,
  requestNowCard,
  scheduleNowCardRefresh,
} from '~/state/now/nowCardSlice';
import { NON_CALCULATED } from '~/state/now/nowCardStates';
import { resumeInternet } from '~/state/now/unpauseThunks';
import { NowCard } from './NowCard';
import { NowCardErrorCard, NowCardLoadingCard } from './NowCardWaiting';
import { addTime, pauseInternet, trackQuickActionClick } from './quickActions';

export interface UnifiedNowCardProps {
  readonly profileId: number;
}

/** What a child's devices may do now and why, with the one button that changes it. */
export function UnifiedNowCard({ profileId }: UnifiedNowCardProps) {
  const dispatch = useAppDispatch();
  const { hasFailed, retry } = usePageLoads();
  const { nowCardStatus, nowCardState, unifiedNowCardConfigData, refreshAt } = useSelector(
    (state: RootState) => selectUnifiedNowCardProps(state, { profileId }),
  );
  const state = nowCardState;
  const data = unifiedNowCardConfigData;
  const isSwitched = data.isActiveRoutineSwitched && state.startsWith('ROUTINE');
  const isLoaded = nowCardStatus === 'LOADED';

  useEffect(() => dispatch(openNowCard(profileId)), [dispatch, profileId]);

  useEffect(() => {
    if (refreshAt === null) return undefined;
    const durationMilliseconds = refreshAt - Date.now();
    dispatch(scheduleNowCardRefresh({ profileId, durationMilliseconds }));
    return () => void dispatch(cancelNowCardRefresh());
  }, [dispatch, profileId, refreshAt]);

  const report = useEffectEvent(() => {
    dispatch(nowCardStateLoaded({ state: isSwitched ? 'ROUTINE_SWITCHED' : state }));
  });
  useEffect(() => {
    if (isLoaded) report();
  }, [isLoaded, profileId]);

  if (nowCardStatus === 'ERROR') {
    return (
      <NowCardErrorCard
        onRetry={() => {
          dispatch(requestNowCard({ profileId }));
          if (hasFailed) retry();
        }}
      />
    );
  }
  if (state === NON_CALCULATED) return <NowCardLoadingCard />;

  const card = { state, data };
  const press = {
    pause: () => dispatch(pauseInternet(card)),
    addTime: () => dispatch(addTime(card)),
    resume: () => {
      dispatch(trackQuickActionClick(ButtonNames.DeletePauseInternet, { state }));
      void dispatch(resumeInternet(profileId));
    },
  };
  return (
    <NowCard
      {...card}
      onButton={(name) => press[name]()}
      onInfo={(about) =>
        dispatch(
          about === 'noActivity'
            ? openUnifiedNowCardInfo(state, data.offlineDeviceId)
            : openRoutineWithoutTimeLimit(),
        )
      }
      onQuickAction={(action) => dispatch(action.choose(card))}
    />
  );
}
