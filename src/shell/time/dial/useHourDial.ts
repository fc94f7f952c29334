import { useRef, useState, type ChangeEvent, type MouseEvent, type PointerEvent } from 'react';
import { followPointer, getMinuteAt, roundToStep } from './dialTurn';

interface HourDialOptions {
  readonly minutes: number;
  readonly step: number;
  readonly disabled: boolean;
  readonly onChange: (minutes: number) => void;
}

/**
 * Lets a dial be turned. What is shown runs ahead of the value only while a finger or a key is
 * down: a change that was refused then leaves no trace.
 */
export function useHourDial({ minutes, step, disabled, onChange }: HourDialOptions) {
  const dialRef = useRef<HTMLDivElement>(null);
  const [turnedTo, setTurnedTo] = useState<number | null>(null);
  // The event that ends a move may come before the move is drawn.
  const latest = useRef<number | null>(null);
  /** How far from the value the handle was taken, so that it doesn't jump under the finger. */
  const grip = useRef<number | null>(null);
  const isKeyDown = useRef(false);

  const turnTo = (target: number | null) => {
    latest.current = target;
    setTurnedTo(target);
  };

  const settle = () => {
    const chosen = latest.current;
    grip.current = null;
    isKeyDown.current = false;
    turnTo(null);
    if (chosen !== null && chosen !== minutes && !disabled) onChange(chosen);
  };

  const readPointer = (event: MouseEvent) => {
    const dial = dialRef.current;
    return dial ? getMinuteAt(event, dial.getBoundingClientRect()) : 0;
  };

  const handleProps = {
    onPointerDown: (event: PointerEvent<HTMLElement>) => {
      if (disabled || event.button !== 0) return;
      event.currentTarget.setPointerCapture(event.pointerId);
      grip.current = readPointer(event) - minutes;
    },
    onPointerMove: (event: PointerEvent<HTMLElement>) => {
      if (grip.current === null) return;
      const target = followPointer(latest.current ?? minutes, readPointer(event) - grip.current);
      // A finger that only rests on the handle trembles.
      const hasMoved = Math.abs(target - minutes) >= step / 2;
      turnTo(hasMoved ? roundToStep(target, step) : minutes);
    },
    onPointerUp: settle,
    onPointerCancel: () => {
      grip.current = null;
      turnTo(null);
    },
  };

  const trackProps = {
    // Not when the finger comes down: who scrolls the page over the dial must not turn it.
    onClick: (event: MouseEvent) => {
      turnTo(roundToStep(readPointer(event), step));
      settle();
    },
  };

  const inputProps = {
    onKeyDown: () => {
      isKeyDown.current = true;
    },
    onChange: (event: ChangeEvent<HTMLInputElement>) => {
      turnTo(Number(event.currentTarget.value));
      // Screen readers turn it without a key.
      if (!isKeyDown.current) settle();
    },
    onKeyUp: settle,
    onBlur: settle,
  };

  const shown = disabled ? minutes : (turnedTo ?? minutes);
  return { dialRef, shown, handleProps, trackProps, inputProps };
}
