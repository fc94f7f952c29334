/*
 * Works out which section tabs an app gets, which one is active and what a press on a tab does.
 * The scrolling and the tracking of the reading position come from useSectionTabs, which knows all
 * sections; this hook narrows its answer to those that have content. The refs it returns have to
 * be attached to the tab bar and the sections.
 */
import { translate } from '~/config/translate';
import { useSectionTabs } from '~/shell/scroll/useSectionTabs';

/**
 * The order here is the order of the tabs, and the type of a tab is derived from this list.
 */
const SECTIONS = ['potential-risks', 'features', 'conversation-starters'] as const;
export type AppInsightsTab = (typeof SECTIONS)[number];

/** As analytics knows them. */
const TAB_NAMES: Readonly<Record<AppInsightsTab, string>> = {
  'potential-risks': 'Risks',
  features: 'Features',
  'conversation-starters': 'Talk together',
};

/**
 * Links a tab to its section, so both sides have to build the id with this function.
 */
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
  const { headerRef, sectionRefs, activeId, chooseSection } = useSectionTabs({
    sectionIds: SECTIONS,
    isReady: true,
  });
  // Features has no condition, so at least one section is left.
  const sectionIds = SECTIONS.filter(
    (id) =>
      (id !== 'potential-risks' || hasPotentialRisks) &&
      (id !== 'conversation-starters' || hasConversationStarters),
  );
  // The active id may belong to a hidden section. If potential-risks is active but has no content,
  // features takes over as the first visible one.
  const activeSectionId = sectionIds.includes(activeId) ? activeId : sectionIds[0];

  // Gets the name of a tab, which is the prefixed section id, and ignores one that matches no
  // visible section. Pressing the active tab is not tracked, but it still chooses the section
  // again.
  const handleTabChange = (name: string) => {
    const id = sectionIds.find((known) => getAppInsightsSectionId(known) === name);
    if (!id) return;
    if (id !== activeSectionId) onNavigate(TAB_NAMES[id]);
    chooseSection(id);
  };

  return {
    tabsWrapperRef: headerRef,
    sectionRefsById: sectionRefs,
    activeSectionId,
    visibleSections: sectionIds.map((id) => ({ id, label: getTabLabel(id) })),
    handleTabChange,
  };
}

export type AppInsightsSectionTabsState = ReturnType<typeof useAppInsightsSectionTabs>;
