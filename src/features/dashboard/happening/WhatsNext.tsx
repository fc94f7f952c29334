/*
 * Shows a strip that tells what changes next for a child and opens the routines schedule when
 * pressed. WhatsNext reads the coming change from the store and finds out whether it is still
 * awaited; WhatsNextCard draws it, and WhatsNextPlace stands in until there is something to show.
 * The last known result is kept in component state, so that a reload doesn't empty the strip.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { Surface } from '~/kit/layout/Surface';
import { Text } from '~/kit/text/Text';
import { ButtonNames } from '~/observers/names/buttons';
import { format, trackButtonClick } from '~/observers/track';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import {
  PlaceholderDisc,
  Placeholders,
  PlaceholderText,
} from '~/shell/widgets/loading/Placeholders';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { withKeptRoutines } from '~/state/now/card/childDaySelectors';
import { getTrackingPageName } from '~/state/now/trackingPageSelectors';
import { toRoutineColor } from '~/state/routines/colours';
import { selectWhatsNext, type WhatsNextInfo } from '~/state/routines/schedule/whatsNextSelectors';
import { isWhatsNextAwaited } from './awaitedWhatsNext';
import { describeWhatsNext } from './describeWhatsNext';
import './WhatsNext.css';

function openRoutinesSchedule(profileId: number): AppThunk {
  return (dispatch, getState) => {
    // The drawer gets the id as text, and the same object goes into the tracking options.
    const params = { profileId: String(profileId) };
    const page = getTrackingPageName(getState());
    trackButtonClick(page, ButtonNames.WhatsNext, format({ options: params }));
    dispatch(openDrawer({ drawer: 'ProfileRoutinesSchedule', params }));
  };
}

interface WhatsNextCardProps {
  readonly whatsNextResult: WhatsNextInfo;
  readonly onOpenRoutinesScheduleDrawer: () => void;
}

export function WhatsNextCard({
  whatsNextResult,
  onOpenRoutinesScheduleDrawer,
}: WhatsNextCardProps) {
  const { isMobile } = useScreenSize();
  // 'hidden' draws nothing at all, unlike an awaited result, for which WhatsNext shows the last
  // known one or a placeholder.
  if (whatsNextResult.type === 'hidden') return null;

  // Not each kind of result has a routine. Without one the card falls back to the shield icon, the
  // 'marine' colour and the 'base-rules' class.
  const routine = 'routine' in whatsNextResult ? whatsNextResult.routine : undefined;
  // With nothing upcoming the row is a plain div without a chevron; otherwise it is a button that
  // leads to the schedule.
  const hasSchedule = whatsNextResult.type !== 'noUpcoming';
  const row = (
    <>
      <RoutineIcon
        size="small"
        circular
        family={IconFamily.solid}
        color={toRoutineColor(routine?.color) ?? 'marine'}
        icon={routine?.icon ? getRoutineIconType(routine.icon) : IconType.shieldCheck}
        className="par-whats-next__routine-icon"
        testId={routine ? 'whats-next-routine-icon' : 'whats-next-shield-icon'}
      />
      <Text variant="body-2-semibold" className="par-whats-next__text">
        {describeWhatsNext(whatsNextResult, isMobile)}
      </Text>
      {hasSchedule && (
        <Icon
          type={IconType.chevronRight}
          color={IconColor.secondary}
          ariaHidden={false}
          ariaLabel={translate('See schedule')}
          testId="whats-next-chevron"
        />
      )}
    </>
  );

  return (
    <Surface
      renderAs="section"
      aria-label={translate("What's next")}
      testId="whats-next"
      className={kitClassNames(
        'par-whats-next',
        `par-whats-next--color-${routine?.color ?? 'base-rules'}`,
      )}
    >
      {hasSchedule ? (
        <TransparentButton className="par-whats-next__row" onClick={onOpenRoutinesScheduleDrawer}>
          {row}
        </TransparentButton>
      ) : (
        <div className="par-whats-next__row">{row}</div>
      )}
    </Surface>
  );
}

/**
 * Shares its surface and row classes with the card, so a change to their styles reaches the
 * placeholder too.
 */
function WhatsNextPlace() {
  return (
    <Placeholders>
      <Surface className="par-whats-next">
        <div className="par-whats-next__row">
          <PlaceholderDisc size={32} />
          <PlaceholderText type="caption" />
        </div>
      </Surface>
    </Placeholders>
  );
}

/** Says what changes next on the child's devices, and leads to what follows. */
export function WhatsNext({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const next = useSelector((state: RootState) =>
    selectWhatsNext(withKeptRoutines(state, profileId), { profileId }),
  );
  const isAwaited = useSelector((state: RootState) =>
    isWhatsNextAwaited(withKeptRoutines(state, profileId), profileId),
  );
  // While the routines load anew, the strip stays: what stands below it must not jump.
  const [known, setKnown] = useState<WhatsNextInfo>();
  // Setting state during render makes React render this component again at once. The comparison
  // ends that, as long as selectWhatsNext returns the same object for an unchanged state; a fresh
  // object each time would go on forever.
  if (!isAwaited && known !== next) setKnown(next);

  // If routine A is known when a reload starts, A stays; once the wait is over, B is shown and
  // kept in its place. On the first load nothing is known yet, which leads to the placeholder.
  const shown = isAwaited ? known : next;
  if (!shown) return <WhatsNextPlace />;
  return (
    <WhatsNextCard
      whatsNextResult={shown}
      onOpenRoutinesScheduleDrawer={() => dispatch(openRoutinesSchedule(profileId))}
    />
  );
}
