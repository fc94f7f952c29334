import { prefersStillness } from '~/kit/base/prefersStillness';

/** For scrolling that the parent did not do by hand. */
export function getScrollBehavior(): ScrollBehavior {
  return prefersStillness() ? 'instant' : 'smooth';
}
