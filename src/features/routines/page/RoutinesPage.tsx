/*
 * Puts together the routines page of one child, with the entry points that the router uses. The
 * profile id of the address leads to a profile, whose uid loads the routines and schedules; the
 * enabled ones are then read from the store and shown as a list, a calendar or an empty state.
 * Adding and opening go through editor thunks, and the drawer beside the content follows the
 * editor state in the store. The view choice is the only state kept in the page itself.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { useProfileRoutines } from '~/features/routines/schedule/useProfileRoutines';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { getPanelAttributes } from '~/kit/steps/TabPanel';
import { InternalPagesLayout } from '~/shell/layouts/InternalPagesLayout';
import type { PageProps } from '~/shell/router/routeTypes';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openRoutinesInfo } from '~/state/navigation/openers/routines';
import { goToProfileRules } from '~/state/navigation/openers/sections';
import type { RouteParams } from '~/state/navigation/routingSlice';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { selectRoutinesAccessLevel } from '~/state/routines/accessSelectors';
import { openRoutineEditor, startNewRoutine } from '~/state/routines/editor/editorThunks';
import { getEnabledRoutinesList } from '~/state/routines/routinesSelectors';
import { finishRoutine } from '~/state/routines/routinesSlice';
import { RoutineListItem } from './RoutineListItem';
import { RoutinesCalendar } from './RoutinesCalendar';
import { RoutinesDrawerMenu } from './RoutinesDrawerMenu';
import { RoutinesEmptyState } from './RoutinesEmptyState';
import { RoutinesListHeader } from './RoutinesListHeader';
import { leaveWithoutRoutines, openRoutineOfAddress } from './routinesPageThunks';
import {
  type RoutinesView,
  trackAddARoutine,
  trackChangeRoutinesListView,
  trackViewRoutine,
} from './routinesTracking';
import './RoutinesPage.css';

const TEST_ID = 'routine-page';

/**
 * Stands under the page title only while there are routines to show.
 */
function RoutinesDescription() {
  const dispatch = useAppDispatch();
  return (
    <span className="par-routines-page__description">
      <span>{translate('Schedule custom rules for specific moments of the day.')}</span>
      <IconButton
        aria-label={translate('What are routines?')}
        onClick={() => dispatch(openRoutinesInfo())}
        testId={`${TEST_ID}-info-icon`}
      >
        <Icon type={IconType.questionCircle} size={IconSize.lg} color={IconColor.secondary} />
      </IconButton>
    </span>
  );
}

function ProfileRoutines({ profileId }: { readonly profileId: string }) {
  const dispatch = useAppDispatch();
  // Two ids are in play: profileId comes from the address and serves navigation, while uid comes
  // from the profile record and serves loading and editing.
  const { uid } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  // Routines and their schedules have separate statuses, so the list can already stand while the
  // times are still on their way. One retry serves both error states.
  const { hasRoutines, status, schedulesStatus, hasSchedules, retry } = useProfileRoutines(uid);
  const routines = useSelector(getEnabledRoutinesList);
  // The ref goes on a div outside the load frame, which stays in place while the rows in it come
  // and go.
  const area = useFocusAfterRemoval<HTMLDivElement>(routines);
  const [view, setView] = useState<RoutinesView>('list');
  // An editor that stays open would open by itself on the next child's page.
  useEffect(() => () => void dispatch(finishRoutine()), [dispatch]);

  // Guest access takes away adding only; opening a routine is not held back here.
  const canAdd = useSelector(selectRoutinesAccessLevel) !== 'guest';
  // Undefined rather than a disabled handler: the header then leaves out its button, and the empty
  // state switches to its other version.
  const addRoutine = canAdd
    ? () => void dispatch(startNewRoutine(uid, trackAddARoutine))
    : undefined;
  // The tracking function is handed to the thunk instead of being called here. List rows and
  // calendar slots both come through this function, so they open the editor in the same way.
  const openRoutine = (routineUid: string) =>
    void dispatch(openRoutineEditor({ profileUid: uid, routineUid }, trackViewRoutine));
  // Choosing the view that is already shown stops here, so it is not tracked as a change.
  const changeView = (next: RoutinesView) => {
    if (next === view) return;
    setView(next);
    trackChangeRoutinesListView(next);
  };
  const errorText = translate('The routines could not be loaded. They keep running.');
  // Needs both parts: data that has arrived and at least one enabled routine. A child with loaded
  // data but an empty list gets the empty state.
  const hasAny = hasRoutines && routines.length > 0;

  // The calendar has a load frame of its own, which counts as having data unless the schedules
  // failed. While they load, status is not 'error', so the calendar is drawn with isLoading set;
  // after a failure the frame has no data and can offer the retry. The drawer stands outside both
  // frames, so it stays mounted whatever the loading does.
  return (
    <InternalPagesLayout
      title={translate('Routines')}
      descriptionSlot={hasAny && <RoutinesDescription />}
      onArrowBackClick={() => dispatch(goToProfileRules(profileId))}
    >
      <div ref={area}>
        <LoadFrame
          status={status}
          hasData={hasRoutines}
          placeholder={<PlaceholderRows count={4} discSize={40} gap={32} />}
          errorText={errorText}
          onRetry={retry}
        >
          {hasAny ? (
            <>
              <RoutinesListHeader
                activeView={view}
                onChangeView={changeView}
                onAddNewRoutine={addRoutine}
                testId={TEST_ID}
              />
              <div {...getPanelAttributes(view)}>
                {view === 'list' ? (
                  <ul className="par-routines-page__list" data-testid={`${TEST_ID}-list-view`}>
                    {routines.map((routine) => (
                      <RoutineListItem
                        key={routine.uid}
                        routine={routine}
                        onClick={() => openRoutine(routine.uid ?? '')}
                        testId={`${TEST_ID}-item-${routine.name}`}
                      />
                    ))}
                  </ul>
                ) : (
                  <LoadFrame
                    // The days stand there at once, and fill when the times come.
                    status={schedulesStatus}
                    hasData={schedulesStatus !== 'error'}
                    placeholder={null}
                    errorText={errorText}
                    onRetry={retry}
                  >
                    <RoutinesCalendar
                      isLoading={!hasSchedules}
                      onEditRoutine={openRoutine}
                      testId={`${TEST_ID}-calendar-view`}
                    />
                  </LoadFrame>
                )}
              </div>
            </>
          ) : (
            <RoutinesEmptyState onAddNewRoutine={addRoutine} />
          )}
        </LoadFrame>
      </div>
      <RoutinesDrawerMenu profileId={profileId} />
    </InternalPagesLayout>
  );
}

/** The routines of a child, as a list or as a week. */
export function Page({ params: { profileId = '' } }: PageProps) {
  // The key makes React build the page anew for another child: the view starts as a list again,
  // and the cleanup of the old page finishes its editor. With the same profileId the page keeps
  // its state.
  return <ProfileRoutines key={profileId} profileId={profileId} />;
}

/**
 * Does nothing unless the address names a routine to edit; the routines themselves are loaded by
 * the hook in the page.
 */
export function load({ profileId = '', editRoutineUid }: RouteParams): AppThunk {
  return (dispatch) => {
    if (editRoutineUid) dispatch(openRoutineOfAddress(profileId, editRoutineUid));
  };
}

/**
 * Hands back a thunk that may also navigate nowhere, in which case the page stays.
 */
export function redirect({ profileId = '' }: RouteParams): AppThunk {
  return leaveWithoutRoutines(profileId);
}
