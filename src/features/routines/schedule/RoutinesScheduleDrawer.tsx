/*
 * Loads what the schedule of a child needs, then shows the rule that holds now above the list of
 * those to come. RoutinesScheduleDrawer asks for the routines and, for a child linked to a school,
 * for the school's hours, and its frame counts the data as there only when all of it has settled.
 * Schedule reads the finished rows from the store. A click on a routine is tracked, leaves a mark
 * in the drawer state and opens the routine's editor.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { DrawerBody } from '~/kit/overlay/drawer/DrawerBody';
import { DrawerContainer } from '~/kit/overlay/drawer/DrawerContainer';
import { DrawerHeader } from '~/kit/overlay/drawer/DrawerHeader';
import { Text } from '~/kit/text/Text';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import type { DrawerProps } from '~/shell/hosts/drawerRegistry';
import { DrawerTitle } from '~/shell/widgets/DrawerTitle';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import type { CameFromScheduleDrawer } from '~/state/routines/routinesFlows';
import { fetchRoutinesOnce } from '~/state/routines/routinesThunks';
import { fetchStudentPolicies } from '~/state/school/policies/policiesThunks';
import { getStudentPolicyForProfile } from '~/state/school/policies/policySelectors';
import { getScheduleDisplay } from './scheduleDisplaySelectors';
import { ScheduleSegmentRow } from './ScheduleSegmentRow';
import { useProfileRoutines } from './useProfileRoutines';
import './RoutinesScheduleDrawer.css';

/**
 * Puts the clicks of this drawer under one page name, with their options run through format.
 */
function track(button: ButtonNames, options: object): void {
  trackButtonClick(GenericPageNames.WhatsNextRoutines, button, format({ options }));
}

function BaseRulesInfoModal({ onClose }: { readonly onClose: () => void }) {
  return (
    <InfoModal
      title={translate('Base rules')}
      buttonText={translate('OK')}
      onClose={onClose}
      testId="base-rules-info-modal"
    >
      {translate(
        "Base rules apply when no routine is active. They protect devices using the rules you've set.",
      )}
    </InfoModal>
  );
}

interface ScheduleProps {
  readonly profile: ProfileRecord;
  /**
   * Takes only the uid of the routine, since the drawer around it adds the profile.
   */
  readonly onEditRoutine: (routineUid: string) => void;
}

function Schedule({ profile, onEditRoutine }: ScheduleProps) {
  // The selector takes the id as text. Equal texts also count as the same argument when it
  // compares with its last call.
  const profileId = String(profile.id);
  const { currentSegment, upcomingSegments, showSchoolDisclaimer } = useSelector(
    (state: RootState) => getScheduleDisplay(state, profileId),
  );
  // Kept here and not in the rows, so that one modal serves whichever base rules row asks for it,
  // now or upcoming.
  const [isExplained, setIsExplained] = useState(false);
  // Shared by the current row and the upcoming ones, so both track and act alike.
  const actions = {
    // Tracked before the editor opens, with the routine's uid sent as routineId.
    onOpenRoutine: (routineUid: string) => {
      track(ButtonNames.NavigateToRoutine, { profileId, routineId: routineUid });
      onEditRoutine(routineUid);
    },
    onExplainBaseRules: () => {
      track(ButtonNames.BaseRulesInfoIcon, { profileId });
      setIsExplained(true);
    },
  };

  return (
    <>
      <ScheduleSegmentRow
        {...actions}
        isNow
        segment={currentSegment}
        testId="routines-schedule-drawer-current"
      />
      <Text variant="body-1-semibold" color="neutral-500" renderAs="h2" marginTop="24">
        {translate('Upcoming routines')}
      </Text>
      <Text variant="body-2-regular" renderAs="p">
        {showSchoolDisclaimer
          ? translate(
              'Schedule for the next 24 hours. School rules apply automatically when school is in session.',
            )
          : translate("{{profileName}}'s routine schedule for the next 24 hours", {
              profileName: profile.name,
            })}
      </Text>
      {upcomingSegments.length > 0 ? (
        <ul
          className="par-routines-schedule-drawer__timeline-list"
          data-testid="routines-schedule-upcoming"
        >
          {upcomingSegments.map((segment, index) => (
            // oxlint-disable-next-line react/no-array-index-key -- the place in the day is what a row is
            <li key={index} className="par-routines-schedule-drawer__timeline-item">
              <ScheduleSegmentRow {...actions} segment={segment} />
            </li>
          ))}
        </ul>
      ) : (
        <Text renderAs="p" marginTop="24">
          {translate('No upcoming changes in the next 24 hours')}
        </Text>
      )}
      {isExplained && <BaseRulesInfoModal onClose={() => setIsExplained(false)} />}
    </>
  );
}

/** A link may open the drawer where nobody has asked the school for its hours. True while it is asked. */
function useSchoolHours({ id, isCorvadelstudentLinked }: ProfileRecord): boolean {
  const dispatch = useAppDispatch();
  // Whether a policy is in the store, whoever asked for it. If one is there already, nothing is
  // fetched.
  const isKnown = useSelector((state: RootState) => Boolean(getStudentPolicyForProfile(state, id)));
  // A failed request leaves the policy missing. Without this flag the drawer would go on waiting
  // for it.
  const [hasFailed, setHasFailed] = useState(false);
  // A child without a link to the school is never missing anything, so its schedule does not wait.
  const isMissing = isCorvadelstudentLinked && !isKnown;
  // A failure changes neither the id nor isMissing, so it does not start the request again.
  useEffect(() => {
    // The family's routines show without them.
    if (isMissing) dispatch(fetchStudentPolicies(id)).catch(() => setHasFailed(true));
  }, [dispatch, id, isMissing]);
  // For a linked child without a policy this is true at first. It turns false when the policy
  // arrives, which ends isMissing, or when the request fails, which sets hasFailed.
  return isMissing && !hasFailed;
}

/** What holds for a child now, and when that changes within the next 24 hours. */
export function RoutinesScheduleDrawer({
  params: { profileId = '' },
  onDrawerOpen,
  onDrawerClose,
  onDrawerGoBack,
  onDrawerUpdateState,
}: DrawerProps<{ readonly profileId: string }>) {
  const dispatch = useAppDispatch();
  const profile = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));
  // Routines and their schedules are followed apart, because the frame needs both before it has
  // data. An error of the routines goes first; otherwise the frame shows the status of the
  // schedules.
  const { hasRoutines, hasSchedules, status, schedulesStatus, retry } = useProfileRoutines(
    profile.uid,
  );
  // Only holds back the data. A failing school request never becomes an error of the frame.
  const isSchoolAwaited = useSchoolHours(profile);
  // A link may have opened it where the routines of another child are, or none.
  useEffect(() => {
    // Without a uid there is nobody to ask for; the frame then shows its error and offers no
    // retry. The rejection is swallowed because the frame takes its error from the status in the
    // store.
    if (profile.uid) dispatch(fetchRoutinesOnce(profile.uid)).catch(() => undefined);
  }, [dispatch, profile.uid]);

  const editRoutine = (routineUid: string) => {
    // The type is shared with ProfileRoutineEditDrawer, which reads the flag to choose its
    // animation and to leave the way back to the schedule alone.
    const shared: CameFromScheduleDrawer = { cameFromScheduleDrawer: true, profileId };
    // Has to come before the opening: the editor drawer reads the mark once, when it mounts, and
    // would miss one set later.
    onDrawerUpdateState(shared);
    onDrawerOpen({ drawer: 'ProfileRoutineEdit', params: { routineUid, profileId } });
  };

  // A profile without a name gets the plain title, so no text with a gap appears in front of
  // "routines".
  return (
    <DrawerContainer onClickOutside={onDrawerClose}>
      <DrawerHeader onGoBack={onDrawerGoBack} />
      <DrawerBody>
        <DrawerTitle
          title={
            profile.name
              ? translate("{{profileName}}'s routines", { profileName: profile.name })
              : translate('Routines')
          }
          titleRenderAs="h1"
          marginBottom="24"
        />
        <LoadFrame
          status={!profile.uid || status === 'error' ? 'error' : schedulesStatus}
          hasData={hasRoutines && hasSchedules && !isSchoolAwaited}
          placeholder={<PlaceholderRows count={4} gap={32} />}
          errorText={translate('The routines could not be loaded. They keep running.')}
          onRetry={profile.uid ? retry : undefined}
        >
          <Schedule profile={profile} onEditRoutine={editRoutine} />
        </LoadFrame>
      </DrawerBody>
    </DrawerContainer>
  );
}
