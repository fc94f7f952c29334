/*
 * Connects one event's menu to the store and hands it to the generic MoreActionsMenu. Whether the
 * menu is open is store state, read and changed through useOpenItem. While it is open, the
 * component gathers the conditions that the options depend on, and getEventMoreActionsOptions
 * turns them into a list. Picking an option dispatches the thunk that the option carries.
 */
import { shallowEqual, useSelector } from 'react-redux';
import { PLATFORM_ANDROID } from '~/config/codes/devices';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { staticFeatureFlags } from '~/config/flags/staticFlags';
import { canShowAppInsights } from '~/state/account/features/featuresSelectors';
import { runMobileActions } from '~/state/account/rating/ratingScenarioThunks';
import type { EventRecord } from '~/state/activity/timeline/eventRecord';
import { hideEventActions, showEventActions } from '~/state/activity/timeline/eventsSlice';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getDeviceById } from '~/state/devices/deviceSelectors';
import { showTimelineEventActions } from '~/state/navigation/openers/eventMenu';
import { isDeviceVersionValidForAlwaysAllow } from '~/state/rules/apps/appRules';
import { type EventConditions, getEventMoreActionsOptions } from './eventOptions';
import { getEventActionsTitle } from './eventTitle';
import { MoreActionsMenu } from './MoreActionsMenu';
import { useOpenItem } from './useOpenItem';

/**
 * Builds a new object on each call, so a selector that returns it needs shallowEqual to avoid a
 * render after every store change.
 */
function getConditions(
  state: RootState,
  { deviceId }: EventRecord,
  isVisit: boolean,
): EventConditions {
  // The device may be missing. The optional access below then makes canAlwaysAllow false before
  // the version check is reached.
  const device = getDeviceById(state, deviceId);
  return {
    isVisited: isVisit || staticFeatureFlags.active('disable_url_monitoring'),
    hasInsights: canShowAppInsights(state),
    canAlwaysAllow:
      device?.platform === PLATFORM_ANDROID && isDeviceVersionValidForAlwaysAllow(device),
    hasYoutubeRules: !FEATURE_FLAG_REGISTRY.useHideYoutubeRules.isEnabled(),
  };
}

interface EventMoreActionsProps {
  readonly event: EventRecord;
  /** Beside the details of the event, not in the timeline. */
  readonly isVisit?: boolean;
  readonly minWidth?: number;
}

/** The menu of an event. It opens by its button, and when the store names the event. */
export function EventMoreActions({
  event,
  isVisit = false,
  minWidth = 300,
}: EventMoreActionsProps) {
  const dispatch = useAppDispatch();
  const openState = useOpenItem({
    // Compares keys, not objects, so another copy of the same event still counts as this one.
    isOpen: ({ events }) => events.showEventActions?.key === event.key,
    open: () => (isVisit ? showEventActions(event) : showTimelineEventActions(event)),
    close: hideEventActions,
  });
  // A long timeline has many menus, and at most one is open.
  const conditions = useSelector(
    (state: RootState) => (openState.active ? getConditions(state, event, isVisit) : undefined),
    shallowEqual,
  );
  // A closed menu has undefined conditions and gets an empty list, so no thunks are built for it.
  const options = conditions ? getEventMoreActionsOptions(event, conditions) : [];

  return (
    <MoreActionsMenu
      {...openState}
      title={getEventActionsTitle(event)}
      minWidth={minWidth}
      options={options.map(({ run, ...option }) => ({
        ...option,
        // The run thunk is split off above and stays here. The second dispatch does not wait for
        // whatever the first one started.
        onClick: () => {
          dispatch(run);
          void dispatch(runMobileActions());
        },
      }))}
    />
  );
}
