/*
 * Connects an audio element to `AudioCard`. `useAudio` keeps one controller for each mounted
 * player, loads the address into it and turns its status and position into React state, from which
 * the card's icon, time and progress are derived. Presses go back to the controller, and the
 * shared context lets players with an id give way to each other.
 */
import { use, useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { AudioCard, type AudioCardProps, type AudioVisualState } from './AudioCard';
import {
  AudioElementController,
  type AudioOptions,
  type AudioStatus,
} from './audioElementController';
import { AudioPlayerContext } from './audioPlayerContext';
import { formatPlayTime } from './formatPlayTime';

interface AudioPlayerProps
  extends
    AudioOptions,
    Omit<AudioCardProps, 'visualState' | 'time' | 'progress' | 'onPlayPauseClick'> {
  url: string;
  onPlay?: () => void;
  onPause?: () => void;
}

const VISUAL_STATES: Record<AudioStatus, AudioVisualState> = {
  idle: 'pause',
  loading: 'loading',
  playing: 'pause',
  paused: 'play',
  error: 'error',
};

const READ_TIME_EVERY_MS = 300;

function useAudio(url: string, { preload, crossOrigin }: AudioOptions) {
  const [controller] = useState(() => new AudioElementController());
  const status = useSyncExternalStore(controller.subscribe, controller.getStatus);
  const [currentTime, setCurrentTime] = useState(0);

  // The options are listed one by one because their object is new on each render and would reload
  // the audio every time. The function that `load` returns is the cleanup, so the old address is
  // paused before the next one loads and on unmounting.
  useEffect(
    () => controller.load(url, { preload, crossOrigin }),
    [controller, url, preload, crossOrigin],
  );

  useEffect(() => {
    const readTime = () => setCurrentTime(controller.getCurrentTime() ?? 0);
    // Outside playback one reading is enough. It also brings the display back to 0 after the end,
    // because the controller rewinds before it reports 'paused'.
    if (status !== 'playing') {
      readTime();
      return undefined;
    }
    const timer = setInterval(readTime, READ_TIME_EVERY_MS);
    return () => clearInterval(timer);
  }, [controller, status]);

  return { controller, status, currentTime, duration: controller.getDuration() };
}

export function AudioPlayer({
  url,
  preload,
  crossOrigin,
  onPlay,
  onPause,
  id,
  className,
  testId,
  ...card
}: AudioPlayerProps) {
  const { controller, status, currentTime, duration } = useAudio(url, { preload, crossOrigin });
  const { currentlyPlaying, setCurrentlyPlaying } = use(AudioPlayerContext);
  const isPlaying = status === 'playing';

  // Runs when another player has announced its id. A player without an id is never paused here,
  // and this pause doesn't call `onPause`.
  useEffect(() => {
    if (id && currentlyPlaying && currentlyPlaying !== id && isPlaying) controller.pause();
  }, [controller, id, currentlyPlaying, isPlaying]);

  const press = useCallback(() => {
    if (status === 'playing') {
      controller.pause();
      onPause?.();
      // Clears the shared id, so that no player counts as started.
      setCurrentlyPlaying(null);
    } else if (status === 'paused' || status === 'idle') {
      controller.play();
      onPlay?.();
      if (id) setCurrentlyPlaying(id);
    }
  }, [controller, status, id, onPlay, onPause, setCurrentlyPlaying]);

  return (
    <AudioCard
      {...card}
      id={id}
      testId={kitTestId('AudioPlayer', testId)}
      className={kitClassNames('rck-audio-player', className)}
      visualState={VISUAL_STATES[status]}
      time={formatPlayTime(isPlaying || currentTime > 0 ? currentTime : duration)}
      progress={duration ? (currentTime / duration) * 100 : 0}
      onPlayPauseClick={press}
    />
  );
}
