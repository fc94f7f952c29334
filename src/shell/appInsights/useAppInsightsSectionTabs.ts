import { useEffect, useMemo, useRef, useState } from 'react';
import { translate } from '~/config/translate';
import { useActiveSectionOnScroll } from '~/shell/scroll/useActiveSection';
import { scrollElementTo } from '~/shell/screen/smoothScroll';

/** Whatever scrolls around the insights. */
const APP_INSIGHTS_SCROLL_CONTAINER_SELECTOR = '.rck-drawer__body';

/** While the page glides to a section, the ones that it passes must not light up. */
const TAB_CLICK_LOCK_MS = 1500;

export type AppInsightsTab = 'potential-risks' | 'features' | 'conversation-starters';

/** As analytics knows them. */
const TAB_NAMES: Readonly<Record<AppInsightsTab, string>> = {
  'potential-risks': 'Risks',
  features: 'Features',
  'conversation-starters': 'Talk together',
};

export function getAppInsightsSectionId(id: string): string {
  return `app-insights-section-${id}`;
}

function getTabLabel(id: AppInsightsTab): string {
  switch (id) {
    case 'potential-risks':
      return translate('Risks');
    case 'features':
      return translate('Features');
    default:
      return translate('Talk together');
  }
}

interface SectionTabsOptions {
  readonly hasPotentialRisks: boolean;
  readonly hasConversationStarters: boolean;
  readonly onNavigate: (tabName: string) => void;
}

/** Tabs that scroll to the sections, and follow what is being read. */
export function useAppInsightsSectionTabs({
  hasPotentialRisks,
  hasConversationStarters,
  onNavigate,
}: SectionTabsOptions) {
  const tabsWrapperRef = useRef<HTMLDivElement>(null);
  const risksRef = useRef<HTMLElement>(null);
  const featuresRef = useRef<HTMLElement>(null);
  const startersRef = useRef<HTMLElement>(null);
  const sectionRefsById = useMemo(
    () => ({
      'potential-risks': risksRef,
      features: featuresRef,
      'conversation-starters': startersRef,
    }),
    [],
  );

  const sectionIds: readonly AppInsightsTab[] = [
    ...(hasPotentialRisks ? (['potential-risks'] as const) : []),
    'features',
    ...(hasConversationStarters ? (['conversation-starters'] as const) : []),
  ];
  const [chosenId, setChosenId] = useState<AppInsightsTab>();
  const activeSectionId = chosenId && sectionIds.includes(chosenId) ? chosenId : sectionIds[0];

  const clicked = useRef<{ readonly id: AppInsightsTab; readonly timer: number }>(undefined);
  useEffect(() => () => window.clearTimeout(clicked.current?.timer), []);

  useActiveSectionOnScroll({
    scrollAnchorRef: tabsWrapperRef,
    scrollContainerSelector: APP_INSIGHTS_SCROLL_CONTAINER_SELECTOR,
    sectionIds,
    sectionRefsById,
    setActiveSectionId: (id) => {
      if (!clicked.current || clicked.current.id === id) setChosenId(id);
    },
  });

  const scrollToSection = (id: AppInsightsTab) => {
    const section = sectionRefsById[id].current;
    const container = section?.closest(APP_INSIGHTS_SCROLL_CONTAINER_SELECTOR);
    const tabs = tabsWrapperRef.current;
    if (!section || !container || !tabs) return;
    const distance = section.getBoundingClientRect().top - container.getBoundingClientRect().top;
    const top = Math.max(0, distance + container.scrollTop - tabs.offsetHeight);
    scrollElementTo(container, { top });
  };

  const handleTabChange = (name: string) => {
    const id = sectionIds.find((known) => getAppInsightsSectionId(known) === name);
    if (!id || id === activeSectionId) return;
    onNavigate(TAB_NAMES[id]);
    setChosenId(id);
    window.clearTimeout(clicked.current?.timer);
    const unlock = () => (clicked.current = undefined);
    clicked.current = { id, timer: window.setTimeout(unlock, TAB_CLICK_LOCK_MS) };
    scrollToSection(id);
  };

  return {
    tabsWrapperRef,
    sectionRefsById,
    activeSectionId,
    visibleSections: sectionIds.map((id) => ({ id, label: getTabLabel(id) })),
    handleTabChange,
  };
}

export type AppInsightsSectionTabsState = ReturnType<typeof useAppInsightsSectionTabs>;
