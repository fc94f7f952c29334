import { useEffect, useEffectEvent } from 'react';
import { serviceNow } from '~/config/dates/serviceClock';
import { onShellEvent } from '~/platform/shell';

/** A phone may tell the same return twice, and some parents go back and forth. */
const PAUSE_MS = 5_000;

/** Tells when the parent comes back to the app, or to its tab. */
export function useParentReturn(onReturn: () => void): void {
  const tell = useEffectEvent(onReturn);
  useEffect(() => {
    let toldAt = -Infinity;
    const noteReturn = () => {
      if (serviceNow() - toldAt < PAUSE_MS) return;
      toldAt = serviceNow();
      tell();
    };
    const noteVisibility = () => {
      if (!document.hidden) noteReturn();
    };
    document.addEventListener('visibilitychange', noteVisibility);
    const stopListening = onShellEvent('resume', noteReturn);
    return () => {
      document.removeEventListener('visibilitychange', noteVisibility);
      stopListening();
    };
  }, []);
}
