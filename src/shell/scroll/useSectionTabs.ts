import { createRef, useEffect, useLayoutEffect, useRef, useState, type RefObject } from 'react';
import { focusText } from '~/kit/focusText';
import { scrollElementTo } from './smoothScroll';
import { useActiveSectionOnScroll } from './useActiveSection';

const DRAWER_BODY = '.rck-drawer__body';

/** While the page glides to a section, the ones that it passes must not light up. */
const TAB_CLICK_LOCK_MS = 1500;

type SectionRefs<Id extends string> = Readonly<Record<Id, RefObject<HTMLElement | null>>>;

interface SectionTabsOptions<Id extends string> {
  /** In the order in which they stand on the page; the first is active at first. */
  readonly sectionIds: readonly [Id, ...Id[]];
  /** Whether the sections are on the page already. */
  readonly isReady: boolean;
  /**
   * Between the sticky header and a section that was chosen. Without one, a section counts as read
   * from the middle of the drawer.
   */
  readonly gap?: number;
}

/** Tabs in a drawer's sticky header that lead to its sections, and follow what is being read. */
export function useSectionTabs<Id extends string>({
  sectionIds,
  isReady,
  gap,
}: SectionTabsOptions<Id>) {
  const headerRef = useRef<HTMLDivElement>(null);
  const [headerHeight, setHeaderHeight] = useState(0);
  const [sectionRefs] = useState(
    () => Object.fromEntries(sectionIds.map((id) => [id, createRef()])) as SectionRefs<Id>,
  );
  const [activeId, setActiveId] = useState(sectionIds[0]);
  const chosen = useRef<{ readonly id: Id; readonly timer: number }>(undefined);

  useLayoutEffect(() => setHeaderHeight(headerRef.current?.offsetHeight ?? 0), []);
  useEffect(() => () => window.clearTimeout(chosen.current?.timer), []);

  useActiveSectionOnScroll({
    scrollAnchorRef: headerRef,
    scrollContainerSelector: DRAWER_BODY,
    sectionIds: isReady ? sectionIds : [],
    sectionRefsById: sectionRefs,
    // Browsers scroll by whole pixels: a section that was chosen may stand just below the line.
    topOffset: gap === undefined ? undefined : headerHeight + gap + 1,
    setActiveSectionId: (id) => {
      if (!chosen.current || chosen.current.id === id) setActiveId(id);
    },
  });

  const chooseSection = (id: Id) => {
    const section = sectionRefs[id].current;
    const container = section?.closest(DRAWER_BODY);
    if (!section || !container) return;
    focusText(section.querySelector('h2') ?? section);
    setActiveId(id);
    window.clearTimeout(chosen.current?.timer);
    const unlock = () => (chosen.current = undefined);
    chosen.current = { id, timer: window.setTimeout(unlock, TAB_CLICK_LOCK_MS) };
    const distance = section.getBoundingClientRect().top - container.getBoundingClientRect().top;
    const top = Math.max(0, distance + container.scrollTop - headerHeight - (gap ?? 0));
    scrollElementTo(container, { top });
  };

  return { headerRef, sectionRefs, activeId, chooseSection };
}
