import { useLayoutEffect, useRef, useState } from 'react';
import { areSameSlots, toSlots } from './codeSlots';

interface CodeSlotsOptions {
  values?: readonly string[];
  fragments: number;
  /** Called after each change, not for the slots given at first. */
  onChange: (slots: readonly string[]) => void;
}

/** The slots follow the caller's list when it hands in another one; without a list they keep what was typed. */
export function useCodeSlots({ values, fragments, onChange }: CodeSlotsOptions) {
  const [slots, setSlots] = useState(() => toSlots(values ?? [], fragments));
  const [given, setGiven] = useState({ values, fragments });
  const reported = useRef(slots);

  if (given.values !== values || given.fragments !== fragments) {
    setGiven({ values, fragments });
    const rebuilt = toSlots(values ?? slots, fragments);
    if (!areSameSlots(rebuilt, slots)) setSlots(rebuilt);
  }

  // Before the next key: a caller that hands back an older list would take that key's character away.
  useLayoutEffect(() => {
    if (areSameSlots(reported.current, slots)) return;
    reported.current = slots;
    onChange(slots);
  });

  return [slots, setSlots] as const;
}
