/*
 * Shows the audio player in use, with a missing file, and as a card in fixed states. The tones are
 * generated when the module loads, so the players need no sound files. Play and pause events of
 * the two talks are written into an output on the page, where their order can be read.
 */
import { useState } from 'react';
import { AudioCard } from '~/kit/audio/AudioCard';
import { AudioPlayer } from '~/kit/audio/AudioPlayer';
import { AudioPlayerProvider } from '~/kit/audio/AudioPlayerProvider';
import { Example, Row } from '../Example';
import { makeTone } from '../makeTone';

export const title = 'Audio';

/**
 * Made once, outside the components: a call during render would create a new blob address each
 * time and hand the players a changed url. At 8000 one-byte samples a second, 65 seconds take
 * 520,000 bytes after the 44-byte header.
 */
const long = makeTone(65);
const short = makeTone(1);

const TRANSCRIPT =
  'Ask what your child likes about the app before you talk about what worries you. Listening first makes the rest of the talk easier.';

/**
 * Both players stand under one provider, which is what they share; the log is kept here, outside
 * it. The id also serves as key, test id and first word of each log entry, as in 'first plays'.
 */
function Talks() {
  const [log, setLog] = useState<readonly string[]>([]);
  // Returns a handler for one fixed event. The updater receives the newest list, so two events
  // that arrive before the next render, such as 'first pauses' and 'second plays', are both kept
  // in order.
  const note = (event: string) => () => setLog((events) => [...events, event]);

  return (
    <>
      <AudioPlayerProvider>
        {['first', 'second'].map((id) => (
          <Row key={id}>
            <AudioPlayer
              id={id}
              testId={id}
              url={long}
              title={id === 'first' ? 'How to start the talk' : 'Wenn Ihr Kind nicht reden möchte'}
              errorMessage="This talk cannot be played."
              onPlay={note(`${id} plays`)}
              onPause={note(`${id} pauses`)}
            >
              {TRANSCRIPT}
            </AudioPlayer>
          </Row>
        ))}
      </AudioPlayerProvider>
      <output data-testid="audio-log">{log.join(', ')}</output>
    </>
  );
}

export default function AudioSection() {
  // The short and the broken player stand outside the provider of the two talks. The last example
  // uses AudioCard directly with a fixed state, time and progress, so it needs no sound. Only
  // 'pause' starts expanded.
  return (
    <>
      <Example title="Two talks, one plays at a time">
        <Talks />
      </Example>
      <Example title="Short, with an action">
        <AudioPlayer
          testId="short"
          url={short}
          title="One second"
          transcriptionAction={{ label: 'Read the transcription', onClick: () => undefined }}
        />
      </Example>
      <Example title="A file that is missing">
        <AudioPlayer
          testId="broken"
          url="data:audio/wav;base64,AAAA"
          title="Missing"
          errorMessage="This talk cannot be played. Read it instead."
        >
          {TRANSCRIPT}
        </AudioPlayer>
      </Example>
      <Example title="States">
        {(['play', 'pause', 'loading', 'error'] as const).map((state) => (
          <Row key={state}>
            <AudioCard
              visualState={state}
              title={state}
              time="0:24"
              progress={40}
              errorMessage="This cannot be played."
              initialIsExpanded={state === 'pause'}
            >
              {TRANSCRIPT}
            </AudioCard>
          </Row>
        ))}
      </Example>
    </>
  );
}
