/*
 * Connects the card of one child with the store. After the first paint it asks for the card, plans
 * the next refresh when the store names a time, and reports the state once loading has ended. What
 * is drawn follows from status and state: an error message, a placeholder, or the card with its
 * actions wired to dispatches. All requests go through thunks and slice actions, so the component
 * itself holds no data.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import { serviceNow } from '~/config/dates/serviceClock';
import { afterPaint } from '~/features/dashboard/afterPaint';
import { ButtonNames } from '~/observers/names/buttons';
import { usePageLoads } from '~/shell/router/pageLoads';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { areAllProfileDevicesTampered } from '~/state/devices/deviceSelectors';
import {
  openRoutineWithoutTimeLimit,
  openUnifiedNowCardInfo,
} from '~/state/navigation/openers/now';
import { openNowCard } from '~/state/now/card/keepChildThunks';
import { selectUnifiedNowCardProps } from '~/state/now/card/nowCardSelectors';
import {
  cancelNowCardRefresh,
  nowCardStateLoaded,
  requestNowCard,
  scheduleNowCardRefresh,
} from '~/state/now/card/nowCardSlice';
import { NON_CALCULATED } from '~/state/now/card/nowCardStates';
import { resumeInternet } from '~/state/now/pause/unpauseThunks';
import { NowCard, type NowCardProps } from './NowCard';
import { NowCardErrorCard, NowCardLoadingCard } from './NowCardWaiting';
import { addTime, pauseInternet, trackQuickActionClick } from './quickActions';

interface LoadedCardProps {
  readonly card: Pick<NowCardProps, 'state' | 'data'>;
}

function LoadedCard({ card }: LoadedCardProps) {
  const dispatch = useAppDispatch();
  const { state, data } = card;
  // The keys match the button names, so onButton can call the entry by name. Pausing and adding
  // time receive the whole card, while resuming needs only the child's id and tracks the click
  // here, before the request goes out.
  const press = {
    pause: () => dispatch(pauseInternet(card)),
    addTime: () => dispatch(addTime(card)),
    resume: () => {
      dispatch(trackQuickActionClick(ButtonNames.DeletePauseInternet, { state }));
      void dispatch(resumeInternet(data.profileId));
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

interface UnifiedNowCardProps {
  readonly profileId: number;
}

/** What a child's devices may do now and why, with the one button that changes it. */
export function UnifiedNowCard({ profileId }: UnifiedNowCardProps) {
  const dispatch = useAppDispatch();
  const { hasFailed, retry } = usePageLoads();
  const place = useRef<HTMLDivElement>(null);
  const {
    nowCardStatus,
    nowCardState: state,
    unifiedNowCardConfigData: data,
    refreshAt,
  } = useSelector((all: RootState) => selectUnifiedNowCardProps(all, { profileId }));
  // Used only to shape the placeholder: with all devices tampered, just texts are expected.
  const isTampered = useSelector((all: RootState) => areAllProfileDevicesTampered(all, profileId));
  // Both parts are needed. A switched routine may be covered by another state, and then that state
  // is reported under its own name.
  const isSwitched = data.isActiveRoutineSwitched && state.startsWith('ROUTINE');
  const isLoaded = nowCardStatus === 'LOADED';

  // Runs again when the child changes. What afterPaint returns serves as the effect's cleanup.
  useEffect(() => afterPaint(() => dispatch(openNowCard(profileId))), [dispatch, profileId]);

  useEffect(() => {
    // Null means that no refresh is due.
    if (refreshAt === null) return undefined;
    return afterPaint(() => {
      // Worked out inside the callback, so that the wait for the paint is not added. With
      // refreshAt 60,000 ms ahead and the callback running 20 ms later, 59,980 ms are left.
      const durationMilliseconds = refreshAt - serviceNow();
      dispatch(scheduleNowCardRefresh({ profileId, durationMilliseconds }));
      return () => void dispatch(cancelNowCardRefresh());
    });
  }, [dispatch, profileId, refreshAt]);

  // An effect event reads the newest state without being a dependency. A change of state while the
  // card stays loaded is therefore not reported by itself.
  const report = useEffectEvent(() => {
    dispatch(nowCardStateLoaded({ state: isSwitched ? 'ROUTINE_SWITCHED' : state }));
  });
  // Reports once per load: a status that leaves LOADED and comes back reports again, as does
  // another child.
  useEffect(() => {
    return isLoaded ? afterPaint(() => report()) : undefined;
  }, [isLoaded, profileId]);

  // Always asks for the card again, but repeats the page's own loads only if those had failed too.
  const loadAgain = () => {
    // The button goes: who works with the keyboard stays where the card will be.
    place.current?.focus({ preventScroll: true });
    dispatch(requestNowCard({ profileId }));
    if (hasFailed) retry();
  };
  const hasCardFailed = nowCardStatus === 'ERROR';

  // The live region is rendered even when empty, because screen readers announce reliably only
  // what is put into a region already there. An error outranks any state. Otherwise a calculated
  // state keeps its card even while the status is not LOADED, so a refresh does not fall back to
  // the placeholder. The tabIndex of -1 lets loadAgain focus the place without adding a tab stop.
  return (
    <div ref={place} tabIndex={-1} className="par-unified-now-card-place">
      <div aria-live="polite">{hasCardFailed && <NowCardErrorCard onRetry={loadAgain} />}</div>
      {!hasCardFailed && state === NON_CALCULATED && (
        <NowCardLoadingCard hasOnlyTexts={isTampered} />
      )}
      {!hasCardFailed && state !== NON_CALCULATED && <LoadedCard card={{ state, data }} />}
    </div>
  );
}
