import { useEffect, useState } from 'react';
import { translate } from '~/config/translate';
import './LoadingStatus.css';

/** Quicker answers show no sign of loading. */
const QUIET_MS = 300;

function useIsSlow(isWaiting: boolean): boolean {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(setIsSlow, QUIET_MS, true);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isWaiting]);
  return isSlow;
}

interface LoadingStatusProps {
  readonly isWaiting?: boolean;
  /** Only for who comes by, as in one of several cards that load. */
  readonly isQuiet?: boolean;
  readonly id?: string;
}

/** Says to the ear what grey shapes say to the eye. */
export function LoadingStatus({ isWaiting = true, isQuiet = false, id }: LoadingStatusProps) {
  const isSlow = useIsSlow(isWaiting);
  // Only a text that comes into the element is read out by itself.
  return (
    <output id={id} className="par-loading-status">
      {isWaiting && (isSlow || isQuiet) && translate('Loading...')}
    </output>
  );
}
