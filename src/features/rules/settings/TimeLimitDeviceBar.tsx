import { useSelector } from 'react-redux';
import { staticFeatureFlags } from '~/config/flags/staticFlags';
import { translate } from '~/config/translate';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { SelectionBar } from '~/kit/steps/SelectionBar';
import { Text } from '~/kit/text/Text';
import { TimeLabel } from '~/shell/widgets/TimeLabel';
import type { RootState } from '~/state/core/rootState';
import type { DeviceRecord } from '~/state/devices/deviceRecord';
import {
  getNextProfileDevice,
  getPreviousProfileDevice,
  getProfileDevicesByName,
} from '~/state/devices/deviceSelectors';
import { isSingleTimeLimitScope } from '~/state/rules/ruleSelectors';

interface TimeLimitDeviceBarProps {
  readonly profileId: string | number;
  readonly deviceId: string | number;
  /** Without it, the bar only tells whose limits these are. */
  readonly onChangeDevice?: (device: DeviceRecord) => void;
}

/** Names the device whose limits are on screen, where each has its own. */
export function TimeLimitDeviceBar({
  profileId,
  deviceId,
  onChangeDevice,
}: TimeLimitDeviceBarProps) {
  const devices = useSelector((state: RootState) => getProfileDevicesByName(state, profileId));
  const isSingle = useSelector((state: RootState) => isSingleTimeLimitScope(state, profileId));
  const previous = useSelector((state: RootState) =>
    getPreviousProfileDevice(state, profileId, deviceId),
  );
  const next = useSelector((state: RootState) => getNextProfileDevice(state, profileId, deviceId));
  if (isSingle || staticFeatureFlags.active('disable_multidevices')) return null;

  const isShown = ({ id }: DeviceRecord) => id === Number(deviceId);
  const shown = devices.find(isShown);
  const haveTwins = new Set(devices.map(({ name }) => name)).size < devices.length;
  const canGoTo = (device: DeviceRecord | null) =>
    onChangeDevice !== undefined && device !== null && !isShown(device);
  return (
    <>
      <SelectionBar
        title={
          <>
            {shown?.name}
            {haveTwins && shown?.lastseen && (
              <>
                <br />
                <Text variant="body-2-regular" renderAs="span">
                  {translate('Last Activity:')} <TimeLabel time={shown.lastseen} />
                </Text>
              </>
            )}
          </>
        }
        hasPrev={canGoTo(previous)}
        hasNext={canGoTo(next)}
        onClickPrev={() => previous && onChangeDevice?.(previous)}
        onClickNext={() => next && onChangeDevice?.(next)}
      />
      <ContentSeparator color="light" spacing="16" />
    </>
  );
}
