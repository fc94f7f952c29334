import { useEffect } from 'react';
import { getRetryDelay } from '~/config/async/retry';
import { serviceNow } from '~/config/dates/serviceClock';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { noteBusyElsewhere } from '~/state/session/lock/inactivityThunks';
import { lookForNewDevices, refreshDevices } from './newDevicesThunks';

const LOOK_EVERY_MS = 10_000;

/**
 * A device is protected on the device itself. The app hears of it while it shows how, and once more
 * when the parent is done; what fails is asked for again soon.
 */
export function useNewDevices(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let quietUntil = 0;
    const timer = setInterval(() => {
      if (document.hidden) return;
      void dispatch(noteBusyElsewhere());
      if (serviceNow() < quietUntil) return;
      dispatch(lookForNewDevices()).catch((error: unknown) => {
        quietUntil = serviceNow() + getRetryDelay(error, 0);
      });
    }, LOOK_EVERY_MS);
    return () => {
      clearInterval(timer);
      dispatch(refreshDevices()).catch(() => undefined);
    };
  }, [dispatch]);
}
