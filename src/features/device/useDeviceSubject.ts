import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '~/state/core/rootState';
import { getAccountDevices } from '~/state/devices/deviceSelectors';

/**
 * The device of the family that a drawer or modal is about. Once it is removed, what shows it has to
 * close, and keeps showing it while it does.
 */
export function useDeviceSubject(deviceId: unknown) {
  const listed = useSelector((state: RootState) =>
    getAccountDevices(state).find(({ id }) => id === Number(deviceId)),
  );
  const [known, setKnown] = useState(listed);
  if (listed && listed !== known) setKnown(listed);
  const device = listed ?? known;
  return { device, isRemoved: device !== undefined && listed === undefined };
}
