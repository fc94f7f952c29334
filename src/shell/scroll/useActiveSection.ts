import { useEffect, useEffectEvent, type RefObject } from 'react';
import { onAnyScroll } from './onAnyScroll';

interface ActiveSectionOptions<Id extends string> {
  /** Anything inside the container. */
  readonly scrollAnchorRef: RefObject<Element | null>;
  readonly scrollContainerSelector: string;
  /** In the order in which they stand on the page. */
  readonly sectionIds: readonly Id[];
  readonly sectionRefsById: Readonly<Partial<Record<Id, RefObject<Element | null>>>>;
  readonly setActiveSectionId: (id: Id) => void;
  /** How far below the container's top one reads; its middle, when not given. */
  readonly topOffset?: number;
}

function isScrolledToEnd({ scrollTop, clientHeight, scrollHeight }: Element): boolean {
  return scrollTop + clientHeight >= scrollHeight - 1;
}

/** Tells which section is being read, so that tabs can mark it. */
export function useActiveSectionOnScroll<Id extends string>({
  scrollAnchorRef,
  scrollContainerSelector,
  sectionIds,
  sectionRefsById,
  setActiveSectionId,
  topOffset,
}: ActiveSectionOptions<Id>): void {
  const findSections = useEffectEvent(() =>
    sectionIds.flatMap((id) => {
      const element = sectionRefsById[id]?.current;
      return element ? [{ id, element }] : [];
    }),
  );

  const report = useEffectEvent((container: Element) => {
    const { top, height } = container.getBoundingClientRect();
    const readingLine = top + (topOffset ?? height / 2);
    const sections = findSections();
    const reached = sections.filter(
      ({ element }) => element.getBoundingClientRect().top <= readingLine,
    );
    // The last section may be too short to reach the line.
    const isAtEnd = container.scrollTop > 0 && isScrolledToEnd(container);
    const active = (isAtEnd ? sections : reached).at(-1) ?? sections[0];
    if (active) setActiveSectionId(active.id);
  });

  const ids = sectionIds.join();
  useEffect(() => {
    const anchor = scrollAnchorRef.current;
    const container = anchor?.closest(scrollContainerSelector);
    if (!ids || !anchor || !container) return undefined;

    const stopListening = onAnyScroll((scrolled) => {
      if (scrolled.matches(scrollContainerSelector) && scrolled.contains(anchor)) report(scrolled);
    });
    // Sections also move when something above them loads.
    const observer = new IntersectionObserver(() => report(container), {
      root: container,
      threshold: [0, 0.1, 0.5, 1],
    });
    for (const { element } of findSections()) observer.observe(element);
    report(container);
    return () => {
      stopListening();
      observer.disconnect();
    };
  }, [scrollAnchorRef, scrollContainerSelector, ids]);
}
