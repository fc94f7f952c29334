import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import type { RootState } from '~/state/core/rootState';
import { getProfileByUid } from '~/state/profiles/profileSelectors';
import './AlertFacts.css';

interface AlertFactsProps {
  readonly profileUid: string;
  readonly deviceName: string;
  /** When a device that tells late told of it. */
  readonly syncTime?: string | undefined;
}

/** On which of the child's devices it happened, where there are several. */
export function AlertFacts({ profileUid, deviceName, syncTime }: AlertFactsProps) {
  const hasSeveralDevices = useSelector(
    (state: RootState) => (getProfileByUid(state, profileUid)?.deviceCount ?? 0) > 1,
  );
  return (
    <div className="par-alert-facts">
      {deviceName && hasSeveralDevices && (
        <span>{translate('On {{deviceName}}', { deviceName })}</span>
      )}
      {syncTime && (
        <span className="par-alert-facts__sync">
          {translate('Synced {{dateTime}}', { dateTime: syncTime })}
        </span>
      )}
    </div>
  );
}
