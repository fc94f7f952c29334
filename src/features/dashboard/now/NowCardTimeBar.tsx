/*
 * Shows the time a child has used as a large figure, with a bar and a line about the limit below
 * it where these are given. It calculates nothing: times come in as finished texts and the share
 * as a percentage.
 */
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Text } from '~/kit/text/Text';
import { ProgressBar } from './ProgressBar';
import './NowCardTimeBar.css';

interface NowCardTimeBarProps {
  readonly screenTime: string;
  /** 0 to 100; without it there is no bar. */
  readonly usedScreenTimePercentage?: number;
  readonly subtitle?: string;
  /**
   * Appears only within the subtitle line, in bold after it; without a subtitle it is not shown.
   */
  readonly remainingTimeFormatted?: string;
  readonly progressBarClassName?: string;
}

/** How much a child has used today, of how much. */
export function NowCardTimeBar({
  screenTime,
  usedScreenTimePercentage,
  subtitle,
  remainingTimeFormatted,
  progressBarClassName,
}: NowCardTimeBarProps) {
  // Compared with undefined because 0 is a real value: a child who has used nothing still gets an
  // empty bar. When there is a bar, the words 'Used today' stay in the markup and only get the
  // class for hiding, as the bar itself is not read out.
  const hasBar = usedScreenTimePercentage !== undefined;
  return (
    <div className="par-unified-now-card__time-wrapper" data-testid="unified-now-card-time">
      <Text
        variant="title-2-semibold"
        renderAs="p"
        className="par-unified-now-card__time-bar-title"
      >
        <span
          className={kitClassNames(
            'par-unified-now-card__time-meaning',
            hasBar && 'par-unified-now-card__time-meaning--hidden',
          )}
        >
          {translate('Used today')}{' '}
        </span>
        {screenTime}
      </Text>
      {hasBar && (
        <ProgressBar
          className={kitClassNames('par-unified-now-card__time-bar', progressBarClassName)}
          percent={usedScreenTimePercentage}
        />
      )}
      {subtitle && (
        <p className="par-unified-now-card__time-subtitle">
          {subtitle}{' '}
          {remainingTimeFormatted && (
            <strong className="par-unified-now-card__remaining-time">
              {remainingTimeFormatted}
            </strong>
          )}
        </p>
      )}
    </div>
  );
}
