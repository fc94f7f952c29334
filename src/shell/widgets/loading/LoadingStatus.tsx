import { translate } from '~/config/translate';
import { useIsSlow } from './useIsSlow';
import './LoadingStatus.css';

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
