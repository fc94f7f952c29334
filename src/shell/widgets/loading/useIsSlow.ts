import { useEffect, useState } from 'react';

const NOTICED_MS = 300;

/** Whether something takes so long that a parent should see it: quick answers must not flicker. */
export function useIsSlow(isRunning: boolean): boolean {
  const [isSlow, setIsSlow] = useState(false);

  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(() => setIsSlow(true), NOTICED_MS);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isRunning]);

  return isSlow;
}
