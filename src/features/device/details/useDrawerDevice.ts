import { useEffect, useState } from 'react';
import { useDeviceSubject } from '~/features/device/useDeviceSubject';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { fetchDevices } from '~/state/devices/devicesThunks';
import { showRefusal } from '~/state/navigation/toasts/refusalToastThunks';

/**
 * A link may open the drawer of a device over any page: then the device, or its settings, still have
 * to come. The drawer of a device that the family doesn't have closes.
 */
export function useDrawerDevice(deviceId: unknown, onClose: () => void) {
  const dispatch = useAppDispatch();
  const { device, isRemoved } = useDeviceSubject(deviceId);
  const [attempt, setAttempt] = useState(1);
  const [status, setStatus] = useState<LoadStatus>('loading');
  const isComplete = Boolean(device?.settings.received);

  useEffect(() => {
    if (isComplete) return;
    dispatch(fetchDevices()).then(
      () => setStatus('loaded'),
      () => setStatus('error'),
    );
  }, [dispatch, isComplete, attempt]);

  const isUnknown = !device && status === 'loaded';
  useEffect(() => {
    if (isUnknown) void dispatch(showRefusal(undefined));
    if (isUnknown || isRemoved) onClose();
  }, [dispatch, isUnknown, isRemoved, onClose]);

  const retry = () => {
    setStatus('loading');
    setAttempt(attempt + 1);
  };
  return { device, status: isUnknown ? 'loading' : status, retry };
}
