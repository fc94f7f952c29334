import { useMemo, useState, type ReactNode } from 'react';
import { AudioPlayerContext } from './audioPlayerContext';

/** Of the players inside it that have an id, only one plays at a time. */
export function AudioPlayerProvider({ children }: { children: ReactNode }) {
  const [currentlyPlaying, setCurrentlyPlaying] = useState<string | null>(null);
  const value = useMemo(() => ({ currentlyPlaying, setCurrentlyPlaying }), [currentlyPlaying]);

  return <AudioPlayerContext value={value}>{children}</AudioPlayerContext>;
}
