/*
 * Shows the restricted times for one device of a child: a bar to choose the device, a switch for
 * the restrictions and the grid of hours. Page takes both ids from the route and sets the rest
 * inside the common rule page. The inner component reads the limits to show and sends each change
 * as a thunk with the same two ids, so it keeps no copy of the limits itself.
 */
import { translate } from '~/config/translate';
import { RulePage } from '~/features/rules/page/RulePage';
import { RuleSwitch } from '~/features/rules/page/RuleSwitch';
import { TimeLimitDeviceBar } from '~/features/rules/settings/TimeLimitDeviceBar';
import { useShownTimeLimits } from '~/features/rules/useShownTimeLimits';
import type { PageProps } from '~/shell/router/routeTypes';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openDrawer } from '~/state/navigation/drawerSlice';
import { goTo } from '~/state/navigation/navigate';
import { RestrictedTimesGrid } from './RestrictedTimesGrid';
import {
  getRestrictedTimesPath,
  restrictHours,
  toggleTimeRestrictions,
} from './restrictedTimesThunks';

interface RestrictedTimesProps {
  readonly profileId: string;
  readonly deviceId: string;
}

function RestrictedTimes({ profileId, deviceId }: RestrictedTimesProps) {
  const dispatch = useAppDispatch();
  const limits = useShownTimeLimits(profileId, deviceId, getRestrictedTimesPath);
  // Without limits nothing is drawn, not even the device bar, and the code below can rely on
  // having them.
  if (!limits) return null;
  // Choosing a device goes to that device's address, and the new deviceId comes back through the
  // route. While the switch is off the grid still gets the stored hours, but is disabled.
  return (
    <>
      <TimeLimitDeviceBar
        profileId={profileId}
        deviceId={deviceId}
        onChangeDevice={({ id }) => dispatch(goTo(getRestrictedTimesPath(profileId, id), true))}
      />
      <RuleSwitch
        id="SwitchIsDailyLimit"
        testId="SwitchIsDailyLimit"
        label={translate('Enable time restrictions')}
        isOn={limits.isDailyLimit}
        onChange={(isOn) => void dispatch(toggleTimeRestrictions(profileId, deviceId, isOn))}
      />
      <RestrictedTimesGrid
        timeRanges={limits.timeRanges}
        disabled={!limits.isDailyLimit}
        onRestrict={(hours, isOn) => void dispatch(restrictHours(profileId, deviceId, hours, isOn))}
      />
    </>
  );
}

/** The hours of the week in which a child can't use devices. */
export function Page({ params: { profileId = '', deviceId = '' } }: PageProps) {
  // The content is passed as a function, so its element is made only when RulePage calls for it.
  const dispatch = useAppDispatch();
  return (
    <RulePage
      title={translate('Restricted Times')}
      profileId={profileId}
      onOpenSettings={() =>
        dispatch(openDrawer({ drawer: 'TimeLimitSettings', params: { profileId, deviceId } }))
      }
    >
      {() => <RestrictedTimes profileId={profileId} deviceId={deviceId} />}
    </RulePage>
  );
}
