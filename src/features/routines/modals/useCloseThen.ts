import { useEffect, useRef } from 'react';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';

/** Closes a modal, and only then does what may lead to another page: the address is back by then. */
export function useCloseThen() {
  const dispatch = useAppDispatch();
  const waiting = useRef<() => void>(null);
  useEffect(() => () => waiting.current?.(), []);

  return (run: () => void) => {
    waiting.current = run;
    dispatch(goBack());
  };
}
