/*
 * Draws the card of an audio recording: a round button, a title with progress or an error message
 * below it, and a way to the transcription. It plays nothing itself; the state, time and progress
 * come in as properties, and presses go out through callbacks. The one thing it remembers is
 * whether the transcription is open. With `transcriptionAction`, a button at the bottom replaces
 * both the chevron and the text that opens in the card.
 */
import { memo, useId, useState, type AriaAttributes, type ReactNode } from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { IconButton } from '~/kit/buttons/IconButton';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Opener } from '~/kit/chrome/Opener';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { Layout } from '~/kit/layout/Layout';
import { Surface } from '~/kit/layout/Surface';
import { asRowButton } from '~/kit/lists/items/asRowButton';
import { ThreeColumnLayout } from '~/kit/lists/items/ThreeColumnLayout';
import { Text } from '~/kit/text/Text';
import './AudioCard.css';

/**
 * 'play' and 'pause' name what a press would do, not what the audio is doing: `AudioPlayer` passes
 * 'pause' while it plays.
 */
export type AudioVisualState = 'play' | 'pause' | 'loading' | 'error';

export interface AudioCardProps extends AriaAttributes {
  title?: ReactNode;
  visualState?: AudioVisualState;
  time?: string;
  /** In per cent. */
  progress?: number;
  /**
   * Shown in place of the progress and the time, and only when `visualState` is 'error'.
   */
  errorMessage?: ReactNode;
  /**
   * Read on the first render only; changing it later neither opens nor closes the card.
   */
  initialIsExpanded?: boolean;
  onPlayPauseClick?: () => void;
  /**
   * Receives the state that the press leads to: true when the card is about to open.
   */
  onExpandClick?: (isExpanded: boolean) => void;
  /** Takes the place of the transcription that opens in the card. */
  transcriptionAction?: { label: ReactNode; onClick: () => void };
  id?: string;
  role?: string;
  tabIndex?: number;
  className?: string;
  testId?: string;
  /** The transcription. */
  children?: ReactNode;
}

const STATE_ICONS = {
  play: { type: IconType.volume, family: IconFamily.solid },
  pause: { type: IconType.pause, family: IconFamily.solid },
  loading: { type: IconType.circleNotch },
  error: { type: IconType.exclamationCircle },
};

interface CircleButtonProps {
  visualState: AudioVisualState;
  titleId: string;
  onClick?: () => void;
}

/**
 * While loading, the button loses its click handler and is marked busy, but isn't disabled here.
 * In the error state it keeps the handler, so the owner has to decide what a press then does.
 */
const CircleButton = memo(function CircleButton({
  visualState,
  titleId,
  onClick,
}: CircleButtonProps) {
  // The button refers to its own id as well as the title's, so its spoken name joins both, such as
  // "Pause" and then the title. With `aria-label` alone, several cards would have buttons of the
  // same name.
  const id = useId();
  return (
    <TransparentButton
      id={id}
      className="rck-audio-card__play"
      aria-label={visualState === 'pause' ? kitLabels().pause : kitLabels().play}
      aria-labelledby={`${id} ${titleId}`}
      aria-busy={visualState === 'loading'}
      onClick={visualState === 'loading' ? undefined : onClick}
    >
      <FlexLayout
        mainaxis="row"
        mainaxisAlignment="center"
        crossaxisAlignment="center"
        className={`rck-audio-card__circle-button rck-audio-card__circle-button--${visualState}`}
      >
        <Icon {...STATE_ICONS[visualState]} />
      </FlexLayout>
    </TransparentButton>
  );
});

/**
 * Mounted only while the card is open. A long text scrolls within the maximum height instead of
 * stretching the card.
 */
const Transcription = memo(function Transcription({ children }: { children: ReactNode }) {
  return (
    <Layout
      className="rck-audio-card__transcription"
      padding="16"
      paddingTop="0"
      maxHeight="400"
      scrollY
    >
      {children}
    </Layout>
  );
});

/**
 * An empty `time` leaves out the whole right-hand block, so a length that isn't known yet takes up
 * no room.
 */
function Progress({ progress, time }: { progress: number; time?: string }) {
  // Keeps the bar inside its track: 130 gives "100%" and -5 gives "0%". NaN would pass through
  // both limits, so the caller must not divide by a missing duration.
  const width = `${Math.min(Math.max(progress, 0), 100)}%`;
  return (
    <>
      <div className="rck-audio-card__progress-container">
        <div className="rck-audio-card__progress-bar">
          <div className="rck-audio-card__progress-fill" style={{ width }} />
        </div>
      </div>
      {time && (
        <Layout minWidth="40" textAlignement="right" noWrap>
          <Text variant="body-2-regular" color="neutral-500">
            {time}
          </Text>
        </Layout>
      )}
    </>
  );
}

export function AudioCard({
  title,
  visualState = 'play',
  time,
  progress = 0,
  errorMessage,
  initialIsExpanded = false,
  onPlayPauseClick,
  onExpandClick,
  transcriptionAction,
  id,
  role,
  tabIndex,
  className,
  testId,
  children,
  ...others
}: AudioCardProps) {
  // Generated ids keep the label references apart when several cards are on one page.
  const titleId = useId();
  const openerId = useId();
  const [expanded, setExpanded] = useState(initialIsExpanded);
  // The callback gets the same new value that is stored, so the owner hears of the change but
  // can't prevent it.
  const toggle = () => {
    onExpandClick?.(!expanded);
    setExpanded(!expanded);
  };
  // In the error state the middle column has no progress to show and becomes a second way to
  // toggle the transcription, unless `transcriptionAction` has taken over that part.
  const isBroken = visualState === 'error';

  return (
    <Surface
      {...pickAriaProps(others)}
      radius={400}
      backgroundColor="primary"
      id={id}
      role={role}
      tabIndex={tabIndex}
      className={kitClassNames('rck-audio-card', className)}
      testId={kitTestId('AudioCard', testId)}
    >
      <ThreeColumnLayout
        variant="left-expanded"
        className="rck-audio-card__header"
        alignGrid="center"
        padding="16"
      >
        <ThreeColumnLayout.Left marginRight="16">
          <CircleButton visualState={visualState} titleId={titleId} onClick={onPlayPauseClick} />
        </ThreeColumnLayout.Left>
        <ThreeColumnLayout.Middle
          marginRight={transcriptionAction ? undefined : '16'}
          renderAs={isBroken && !transcriptionAction ? asRowButton(toggle) : undefined}
        >
          <Text id={titleId} variant="body-1-semibold" className="rck-audio-card__title">
            {title}
          </Text>
          <FlexLayout
            mainaxis="row"
            crossaxisAlignment="center"
            minHeight="24"
            className="rck-audio-card__status"
          >
            {isBroken ? errorMessage : <Progress progress={progress} time={time} />}
          </FlexLayout>
        </ThreeColumnLayout.Middle>
        {transcriptionAction ? (
          <ThreeColumnLayout.Bottom marginTop="16">
            <TransparentButton onClick={() => transcriptionAction.onClick()}>
              <Text
                variant="body-2-semibold"
                color="brand"
                className="rck-audio-card__action-button"
              >
                {transcriptionAction.label}
              </Text>
            </TransparentButton>
          </ThreeColumnLayout.Bottom>
        ) : (
          <ThreeColumnLayout.Right>
            <IconButton
              id={openerId}
              className="rck-audio-card__opener"
              aria-label={kitLabels().transcription}
              aria-labelledby={`${openerId} ${titleId}`}
              aria-expanded={expanded}
              onClick={toggle}
            >
              <Opener type="chevron" open={expanded} size={IconSize.lg} />
            </IconButton>
          </ThreeColumnLayout.Right>
        )}
      </ThreeColumnLayout>
      {expanded && !transcriptionAction && children && <Transcription>{children}</Transcription>}
    </Surface>
  );
}
