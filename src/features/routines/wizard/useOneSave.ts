import { useEffect, useRef, useState } from 'react';

/** Runs one save at a time, and tells whether it went through. What it leads to only happens while the parent still waits on the step. */
export function useOneSave(step: string) {
  const [isSaving, setIsSaving] = useState(false);
  const awaited = useRef<object>(null);

  useEffect(
    () => () => {
      awaited.current = null;
      setIsSaving(false);
    },
    [step],
  );

  const save = async (send: () => Promise<boolean>, goOn: () => void): Promise<boolean> => {
    if (awaited.current) return false;
    const own = {};
    awaited.current = own;
    setIsSaving(true);
    const isSaved = await send();
    if (awaited.current !== own) return isSaved;
    awaited.current = null;
    setIsSaving(false);
    if (isSaved) goOn();
    return isSaved;
  };
  return { isSaving, save };
}
