/*
 * Draws a round dial over a range input, with a full turn standing for 24 hours. The value comes
 * in as hours and is turned into minutes, which useHourDial takes along with the step and
 * onChange. The input, arc, hand and readout all follow the shown minutes that the hook returns,
 * so they agree with each other.
 */
import { useId, type CSSProperties } from 'react';
import { MINUTES_PER_DAY, MINUTES_PER_HOUR } from '~/config/dates/units';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { formatDecimalHoursAsClock, spellOutDuration } from '~/shell/time/timeTexts';
import { useHourDial } from './useHourDial';
import './HourLimitSlider.css';

interface HourLimitSliderProps {
  /** Hours from 0 to 24. */
  readonly value: number;
  /** In minutes. */
  readonly step?: number;
  readonly disabled?: boolean;
  /** Called once for each turn, when it ends, with minutes. */
  readonly onChange: (minutes: number) => void;
  readonly label?: string;
  /** The days that the limit is for. */
  readonly dayLabel?: string;
}

/**
 * One tick stands for 24 minutes, so every fifth, a large one, marks two hours.
 */
const TICKS = 60;
/**
 * Half of the 275-unit viewBox; the two must change together.
 */
const CENTER = 137.5;

/**
 * Builds one SVG path with a line for each tick that isShown accepts, running from one radius to
 * the other.
 */
function drawTicks(isShown: (tick: number) => boolean, from: number, to: number): string {
  const at = (tick: number, radius: number) => {
    const angle = (tick / TICKS) * 2 * Math.PI;
    // Sine for x and minus cosine for y put tick 0 at the top and go clockwise. Tick 15 is a
    // quarter turn: from radius 104 to 97 it gives "M241.5 137.5L234.5 137.5".
    const x = CENTER + radius * Math.sin(angle);
    const y = CENTER - radius * Math.cos(angle);
    return `${x.toFixed(1)} ${y.toFixed(1)}`;
  };
  const ticks = Array.from({ length: TICKS }, (_, tick) => tick).filter(isShown);
  return ticks.map((tick) => `M${at(tick, from)}L${at(tick, to)}`).join('');
}

/**
 * Both paths are the same for every dial, so they are built once, when the module loads.
 */
const SMALL_TICKS = drawTicks((tick) => tick % 5 !== 0, 104, 101);
const LARGE_TICKS = drawTicks((tick) => tick % 5 === 0, 104, 97);

/** Sets a number of hours on a dial that holds a whole day. */
export function HourLimitSlider({
  value,
  step = 15,
  disabled = false,
  onChange,
  label = translate('Daily limit'),
  dayLabel,
}: HourLimitSliderProps) {
  const id = useId();
  // A value that is not a number counts as a whole day. Otherwise 7.25 hours become 435 minutes,
  // and rounding removes fractions left by the division into hours.
  const minutes = Number.isNaN(value) ? MINUTES_PER_DAY : Math.round(value * MINUTES_PER_HOUR);
  const dial = useHourDial({ minutes, step, disabled, onChange });
  const { shown } = dial;
  // Relies on a text of hours and minutes with a colon between them.
  const [hoursText, minutesText] = formatDecimalHoursAsClock(shown / MINUTES_PER_HOUR).split(':');
  // 360 minutes of 1440 make a quarter turn.
  const turn: CSSProperties = { transform: `rotate(${shown / MINUTES_PER_DAY}turn)` };

  // With pathLength set to a day, dashes are measured in minutes: 360 shown draws a quarter of the
  // circle, and the day-long gap keeps a second dash from appearing. The readout is hidden from
  // screen readers, yet its label and days still name the input, since aria-labelledby may point
  // to hidden text. Their ids must therefore stay.
  return (
    <div
      ref={dial.dialRef}
      className={kitClassNames(
        'HourLimitSlider__Control',
        shown === 0 && 'HourLimitSlider__Control--zero',
        disabled && 'HourLimitSlider__Control--disabled',
      )}
    >
      <input
        {...dial.inputProps}
        type="range"
        className="HourLimitSlider__input"
        min={0}
        max={MINUTES_PER_DAY}
        step={step}
        value={shown}
        disabled={disabled}
        aria-labelledby={`${id}-label ${id}-days`}
        aria-valuetext={spellOutDuration(shown)}
      />
      <svg className="HourLimitSlider__dial" viewBox="0 0 275 275" aria-hidden>
        <circle
          className="HourLimitSlider__track"
          cx={CENTER}
          cy={CENTER}
          r="122"
          {...(!disabled && dial.trackProps)}
        />
        <path className="HourLimitSlider__ticks" d={SMALL_TICKS} />
        <path className="HourLimitSlider__ticks HourLimitSlider__ticks--large" d={LARGE_TICKS} />
        <circle
          className="HourLimitSlider__path"
          cx={CENTER}
          cy={CENTER}
          r="122"
          pathLength={MINUTES_PER_DAY}
          strokeDasharray={`${shown} ${MINUTES_PER_DAY}`}
        />
      </svg>
      <div className="HourLimitSlider__hand" style={turn}>
        <span className="HourLimitSlider__handle" {...dial.handleProps} />
      </div>
      <div className="HourLimitSlider__readout" aria-hidden>
        <span id={`${id}-label`}>{label}</span>
        <span className="HourLimitSlider__figures">
          <span>
            {hoursText}
            <small>{translate('Hours')}</small>
          </span>
          <span>:</span>
          <span>
            {minutesText}
            <small>{translate('Mins')}</small>
          </span>
        </span>
        <span id={`${id}-days`} className="HourLimitSlider__days">
          {dayLabel}
        </span>
      </div>
    </div>
  );
}
