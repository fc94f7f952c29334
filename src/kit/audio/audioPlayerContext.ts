import { createContext } from 'react';

interface AudioPlayerContextValue {
  /** The id of the player that was started last. */
  currentlyPlaying: string | null;
  setCurrentlyPlaying: (id: string | null) => void;
}

export const AudioPlayerContext = createContext<AudioPlayerContextValue>({
  currentlyPlaying: null,
  setCurrentlyPlaying: () => undefined,
});
