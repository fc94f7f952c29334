/*
 * Lays out the insights of one app: header, description, tabs, then the sections. The hook
 * useAppInsightsSectionTabs supplies the tabs and a ref for each section they lead to. Which
 * optional sections exist is decided from the app's data, once for the hook and once for the
 * markup, and the two must agree.
 */
import type { RefObject } from 'react';
import { translate } from '~/config/translate';
import { getPanelAttributes } from '~/kit/steps/TabPanel';
import type {
  AlternativeApp,
  AppDetailsRecord,
} from '~/state/activity/appInsights/appDetailsRecord';
import type { AppCategoryRecord } from '~/state/rules/apps/appCategoriesSlice';
import { AppInsightDescription } from './AppInsightDescription';
import { AppInsightsConversationStarters } from './AppInsightsConversationStarters';
import { AppInsightsFeatures } from './AppInsightsFeatures';
import { AppInsightsHeader } from './AppInsightsHeader';
import { AppInsightsPotentialRisks } from './AppInsightsPotentialRisks';
import { AppInsightsSectionTabs } from './AppInsightsSectionTabs';
import { type AppInsightsTrackingData, trackNavigateAppInsightTab } from './appInsightsTracking';
import { AppSummary } from './AppSummary';
import {
  type AppInsightsTab,
  getAppInsightsSectionId,
  useAppInsightsSectionTabs,
} from './useAppInsightsSectionTabs';

/**
 * An age rating of zero shows no age line; a rating of 9 gives "Ages 9+".
 */
function AppInsightsAlternativeApp({ name, fileIconUrl, ageRating, description }: AlternativeApp) {
  return (
    <section
      id={getAppInsightsSectionId('alternative-app')}
      className="par-app-insights__section par-app-insights__alternative"
    >
      <h2>{translate('Age-appropriate alternative:')}</h2>
      <AppSummary name={name} iconUrl={fileIconUrl}>
        {ageRating > 0 && translate('Ages {{age}}+', { age: ageRating })}
      </AppSummary>
      <p>{description}</p>
    </section>
  );
}

interface AppInsightsContentProps {
  readonly appInsight: AppDetailsRecord;
  readonly category: AppCategoryRecord | undefined;
  readonly trackingData: AppInsightsTrackingData;
  /**
   * Handed on to the header untouched, as is everything else in these props except trackingData.
   */
  readonly appNameRef: RefObject<HTMLDivElement | null>;
  readonly isSearchResult: boolean;
}

/** What parents should know about an app, in sections with tabs that lead to them. */
export function AppInsightsContent({ trackingData, ...header }: AppInsightsContentProps) {
  // The rest object keeps appInsight inside, so it can be read here and still be spread into the
  // header whole.
  const { appInsight } = header;
  const { description, safetyTips, appFeatures, conversationStarters } = appInsight;
  // Only the first alternative is shown. An empty list leaves this undefined, and the section at
  // the end is left out.
  const [alternativeApp] = appInsight.alternativeApps;
  // These flags mirror the conditions on the sections below. If one changed alone, a tab could
  // lead to a section that is not there, or a section could lack its tab. The features section has
  // no flag because it is rendered each time.
  const { tabsWrapperRef, sectionRefsById, ...tabs } = useAppInsightsSectionTabs({
    hasPotentialRisks: safetyTips.length > 0,
    hasConversationStarters: conversationStarters !== null,
    onNavigate: (tabName) => trackNavigateAppInsightTab(trackingData, tabName),
  });
  // Gives a section its panel attributes and its ref from the same id, so that a tab and its
  // section cannot drift apart. The description and the alternative app take only an id, as they
  // are not among the tabbed sections.
  const getSectionProps = (id: AppInsightsTab) => ({
    ...getPanelAttributes(getAppInsightsSectionId(id)),
    ref: sectionRefsById[id],
  });

  return (
    <div className="par-app-insights">
      <AppInsightsHeader {...header} />
      {description && (
        <section
          id={getAppInsightsSectionId('description')}
          className="par-app-insights__description"
        >
          <AppInsightDescription description={description} trackingData={trackingData} />
        </section>
      )}
      <div ref={tabsWrapperRef} className="par-app-insights__tabs">
        <AppInsightsSectionTabs {...tabs} />
      </div>
      {safetyTips.length > 0 && (
        <section {...getSectionProps('potential-risks')} className="par-app-insights__section">
          <AppInsightsPotentialRisks safetyTips={safetyTips} trackingData={trackingData} />
        </section>
      )}
      <section
        {...getSectionProps('features')}
        className="par-app-insights__section par-app-insights__features"
      >
        <AppInsightsFeatures
          appName={appInsight.prettyName}
          features={appFeatures}
          trackingData={trackingData}
        />
      </section>
      {conversationStarters && (
        <section
          {...getSectionProps('conversation-starters')}
          className="par-app-insights__section"
        >
          <AppInsightsConversationStarters
            starters={conversationStarters}
            trackingData={trackingData}
          />
        </section>
      )}
      {alternativeApp && <AppInsightsAlternativeApp {...alternativeApp} />}
    </div>
  );
}
