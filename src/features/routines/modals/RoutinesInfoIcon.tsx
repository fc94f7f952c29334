/*
 * Shows a row of sample routines one after another, by a counter that a timer raises every two
 * seconds. The same colour and icon go to four stacked class names, which the style sheet can
 * treat differently.
 */
import { useEffect, useState } from 'react';
import { IconType } from '~/kit/icons/iconType';
import { useMediaQuery } from '~/shell/screen/useMediaQuery';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import './RoutinesInfoIcon.css';

const TURN_MS = 2000;
const ROUTINES = [
  { color: 'yellow', icon: IconType.bookOpen },
  { color: 'green', icon: IconType.gamepadModern },
  { color: 'blue', icon: IconType.bullseye },
  { color: 'marine', icon: IconType.moon },
  { color: 'red', icon: IconType.ban },
  { color: 'purple', icon: IconType.music },
  { color: 'pink', icon: IconType.utensils },
] as const;

/** Turns from one routine to the next, with faint copies that trail behind. */
export function RoutinesInfoIcon({ className }: { readonly className?: string }) {
  const [turns, setTurns] = useState(0);
  const isStill = useMediaQuery('(prefers-reduced-motion: reduce)');

  // For those who prefer reduced motion no timer runs, and the icon stays at its current turn. The
  // cleanup stops the timer when the preference changes or the icon goes away.
  useEffect(() => {
    if (isStill) return undefined;
    const timer = setInterval(() => setTurns((count) => count + 1), TURN_MS);
    return () => clearInterval(timer);
  }, [isStill]);

  // The counter only grows, so the remainder wraps it: turn 8 of 7 routines gives index 1, the
  // green one.
  const routine = ROUTINES[turns % ROUTINES.length];
  return (
    <span className={`par-routines-info-icon ${className ?? ''}`}>
      {['icon-1', 'icon-2', 'icon-3', 'icon-4'].map((copy) => (
        <RoutineIcon key={copy} size="xlarge" className={copy} {...routine} />
      ))}
    </span>
  );
}
