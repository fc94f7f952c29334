import { useState } from 'react';

/** For what a parent sends: pressing again while it is on its way does nothing. */
export function useOneAtATime<Input>(run: (input: Input) => Promise<unknown>) {
  const [isBusy, setIsBusy] = useState(false);
  const start = async (input: Input) => {
    if (isBusy) return;
    setIsBusy(true);
    try {
      await run(input);
    } finally {
      setIsBusy(false);
    }
  };
  return { isBusy, start };
}
