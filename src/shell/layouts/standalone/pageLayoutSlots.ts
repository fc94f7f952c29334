/*
 * Turns the flat children of a page into the named places that the layouts draw. A child asks for
 * a place with `placeholder`, or with `side` if it names no slot; both are read from the props of
 * the element, without rendering it. What asks for nothing is main content, in its given order.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import type { PlaceholderSlotProps, SlotName } from './PlaceholderSlot';

/**
 * A placeholder counts as a slot only if it equals one of these. `satisfies` has the compiler
 * refuse a name that `SlotName` doesn't know.
 */
const NAMED_SLOTS = [
  'before-pullrefresh',
  'after-pullrefresh',
  'topbar',
  'card-banner',
  'page-title',
  'before-page-title',
  'after-page-title',
  'before-card',
  'after-card',
] as const satisfies readonly SlotName[];

export interface PageLayoutSlots {
  readonly main: ReactNode;
  readonly right: ReactNode;
  readonly beforePullRefresh: ReactNode;
  readonly afterPullRefresh: ReactNode;
  readonly topBar: ReactNode;
  readonly cardBanner: ReactNode;
  readonly pageTitle: ReactNode;
  readonly beforePageTitle: ReactNode;
  readonly afterPageTitle: ReactNode;
  readonly beforeCard: ReactNode;
  readonly afterCard: ReactNode;
}

/**
 * Text and numbers are children without props: the empty object lets them pass as main content.
 */
function propsOf(child: ReactNode): PlaceholderSlotProps {
  return isValidElement<PlaceholderSlotProps>(child) ? child.props : {};
}

// A text field has a placeholder too, and is no slot.
function getSlotName(child: ReactNode): SlotName | undefined {
  return NAMED_SLOTS.find((name) => name === propsOf(child).placeholder);
}

/** Sorts the children of a page by the place that they ask for; the first to ask gets it. */
export function sortIntoSlots(children: ReactNode): PageLayoutSlots {
  // Flattens nested arrays, drops null and booleans, and gives each element a key, so `main` can
  // be drawn as a list. Fragments are not opened: a slot inside one isn't found.
  const list = Children.toArray(children);
  const unnamed = list.filter((child) => !getSlotName(child));
  const find = (name: SlotName) => list.find((child) => getSlotName(child) === name);
  // Gives what is inside the placeholder, for places that bring their own wrapping; `find` gives
  // the element itself. Both are undefined for an empty place.
  const findContent = (name: SlotName) => propsOf(find(name)).children;

  return {
    main: unnamed.filter((child) => (propsOf(child).side ?? 'main') === 'main'),
    right: unnamed.find((child) => propsOf(child).side === 'right'),
    beforePullRefresh: find('before-pullrefresh'),
    afterPullRefresh: find('after-pullrefresh'),
    topBar: findContent('topbar'),
    cardBanner: findContent('card-banner'),
    pageTitle: findContent('page-title'),
    beforePageTitle: find('before-page-title'),
    afterPageTitle: find('after-page-title'),
    beforeCard: find('before-card'),
    afterCard: find('after-card'),
  };
}
