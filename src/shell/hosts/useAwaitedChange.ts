import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goBack } from '~/state/navigation/historyThunks';

/**
 * For a modal that stays until its change is made. One change runs at a time. Its success closes the
 * modal, unless the parent has done so before: then going back would leave the page.
 */
export function useAwaitedChange(change: () => Promise<boolean>) {
  const dispatch = useAppDispatch();
  const [isBusy, setIsBusy] = useState(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const start = async () => {
    if (isBusy) return;
    setIsBusy(true);
    const hasSucceeded = await change();
    if (!isOpen.current) return;
    setIsBusy(false);
    if (hasSucceeded) dispatch(goBack());
  };
  return { isBusy, start: () => void start() };
}
