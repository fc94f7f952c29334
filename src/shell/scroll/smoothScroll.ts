import { getScrollBehavior } from './scrollBehavior';

type MaybeElement = Element | null | undefined;

/** Glides to a place, or is there at once for who prefers less motion. */
export function scrollElementTo(element: MaybeElement, options: ScrollToOptions): void {
  element?.scrollTo({ behavior: getScrollBehavior(), ...options });
}

export function scrollElementIntoView(
  element: MaybeElement,
  options: ScrollIntoViewOptions = {},
): void {
  element?.scrollIntoView({ behavior: getScrollBehavior(), ...options });
}
