/*
 * Draws a list of entries that open and close, in one to three columns. `Accordion` keeps the key
 * of the open entry and passes each `AccordionItem` its state and a toggle. `useColumnHeight`
 * measures the list after changes to the entries, the open key or the column count, and again when
 * a `ResizeObserver` reports a new width or a resized item. `fitHeight` then writes the height
 * straight to the element, outside React's props.
 */
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { IconType } from '~/kit/icons/iconType';
import { AccordionItem } from './AccordionItem';
import './Accordion.css';

export interface AccordionEntry {
  key: string;
  title: ReactNode;
  content: ReactNode;
  icon: IconType;
  /** Read once: the first entry that says so starts open. */
  isOpen?: boolean;
  testId?: string;
}

interface AccordionProps {
  items?: readonly AccordionEntry[];
  maxColumns?: 1 | 2 | 3;
  color?: 'violet' | 'mint' | 'cherry' | 'white' | 'black' | 'grey';
  highlightOnOpen?: boolean;
  separator?: 'shadow' | 'line';
  openIcon?: IconType;
  closeIcon?: IconType;
  testId?: string;
}

/**
 * One shared array, because a new `[]` on each render would count as changed `items` and run the
 * effects again.
 */
const NO_ITEMS: readonly AccordionEntry[] = [];
const ENDLESS = '99999px';

/**
 * Columns wrap at the list's height, so it has to be exactly as tall as the tallest of them:
 * laid out without an end, each column's last item tells where that is.
 */
function fitHeight(list: HTMLElement, columns: number): void {
  list.style.height = ENDLESS;
  const { top, width } = list.getBoundingClientRect();
  // A list that isn't laid out has no width and can't be measured. It keeps the endless height
  // until the observer sees a width.
  if (width === 0) return;
  const ends = [...list.children]
    .slice(-columns)
    .map((item) => item.getBoundingClientRect().bottom - top);
  // Rounded up, as a fraction too little would push an item into another column: ends of 98, 120.2
  // and 110 give 121px. An empty list has its height cleared, since `Math.max` of nothing is
  // -Infinity.
  list.style.height = ends.length ? `${Math.ceil(Math.max(...ends))}px` : '';
}

function useColumnHeight(columns: number, items: readonly AccordionEntry[], openKey?: string) {
  const listRef = useRef<HTMLUListElement>(null);

  const fit = useCallback(() => {
    if (listRef.current) fitHeight(listRef.current, columns);
  }, [columns]);

  // A layout effect runs before the browser paints, so the endless height used for measuring is
  // not seen.
  useLayoutEffect(fit, [fit, items, openKey]);

  useLayoutEffect(() => {
    const list = listRef.current;
    if (!list) return undefined;

    let lastWidth = Math.ceil(list.getBoundingClientRect().width);
    const observer = new ResizeObserver((entries) => {
      const width = Math.ceil(list.getBoundingClientRect().width);
      // An item also grows by itself, when a picture or the typeface arrives.
      const hasGrownItem = entries.some(({ target }) => target !== list);
      // `fit` changes the list's own height, which the observer reports too. Ignoring reports of
      // the list with an unchanged width keeps that from starting another round.
      if (width === lastWidth && !hasGrownItem) return;
      lastWidth = width;
      fit();
    });
    // Runs again when `items` changes, so that newly added list items are watched as well.
    for (const element of [list, ...list.children]) observer.observe(element);
    return () => observer.disconnect();
  }, [fit, items]);

  return listRef;
}

/** Questions and answers, of which at most one is open. */
export function Accordion({
  items = NO_ITEMS,
  maxColumns = 1,
  color,
  highlightOnOpen = false,
  separator = 'shadow',
  openIcon = IconType.plus,
  closeIcon = IconType.minus,
  testId,
}: AccordionProps) {
  // Keys must be unique, since openness is decided by comparing them. If the open entry disappears
  // from `items`, none is open.
  const [openKey, setOpenKey] = useState(() => items.find(({ isOpen }) => isOpen === true)?.key);
  const listRef = useColumnHeight(maxColumns, items, openKey);

  return (
    <div className="rck-accordion__wrapper">
      <ul
        ref={listRef}
        className={kitClassNames(
          'rck-accordion',
          color && `rck-accordion--color-${color}`,
          maxColumns > 1 && `rck-accordion--columns-${maxColumns}`,
          highlightOnOpen && 'rck-accordion--highlight-on-open',
          `rck-accordion--separator-${separator}`,
        )}
        data-testid={kitTestId('Accordion', testId)}
      >
        {items.map(({ key, title, content, icon, testId: itemTestId }) => (
          <AccordionItem
            key={key}
            title={title}
            content={content}
            icon={icon}
            isOpen={key === openKey}
            openIcon={openIcon}
            closeIcon={closeIcon}
            onClick={() => setOpenKey(key === openKey ? undefined : key)}
            testId={itemTestId}
          />
        ))}
      </ul>
    </div>
  );
}
