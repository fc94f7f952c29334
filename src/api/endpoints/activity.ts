import { answers, type EndpointFactory } from '~/api/endpoint';
import type {
  AppCategoriesPayload,
  AppInsightPayload,
  AppInsightsPayload,
} from '~/api/payloads/apps';
import type { TimelinePayload, UrlDetailsPayload, VideoPayload } from '~/api/payloads/events';
import type {
  AppUsagePayload,
  ContactUsagePayload,
  DailyScreenTimePayload,
  HourlyScreenTimePayload,
  SearchTermPayload,
  SummaryItemsPayload,
  SummaryPayload,
  VideoSearchPayload,
  VideoSearchTotalPayload,
  VideoTotalPayload,
  WebDomainUsagePayload,
} from '~/api/payloads/summaries';

const PROFILE = 'v2/accounts/{accountUid}/profiles/{profileUid}';
const VIDEOS = `${PROFILE}/summary/videos` as const;
const APPS = 'v2/installed-apps';
const APP_INSIGHTS = `${APPS}/accounts/{accountUid}/profiles/{profileUid}/app-insights` as const;

/** What the children did on their devices. */
export function createActivityEndpoints(endpoint: EndpointFactory) {
  return {
    events: endpoint('events', `${PROFILE}/events`, { get: answers<TimelinePayload>() }),
    urlDetails: endpoint('urlDetails', 'v1/accounts/{accountId}/profiles/{profileId}/domains', {
      get: answers<UrlDetailsPayload>(),
    }),
    summary: endpoint('summary', 'v1/accounts/{accountId}/profiles/{profileId}/summary', {
      get: answers<SummaryPayload[]>(),
    }),
    summaryPerHours: endpoint('summary', `${PROFILE}/summary_hourly?date={date}`, {
      get: answers<HourlyScreenTimePayload[]>(),
    }),
    summaryDomainActivity: endpoint(
      'summary',
      `${PROFILE}/summary/domains?min_date={minDate}&max_date={maxDate}[&limit={limit}][&filter={filter}][&_order={order}]`,
      { get: answers<SummaryItemsPayload<WebDomainUsagePayload>>() },
    ),
    summaryDomainsAndApps: endpoint(
      'summaryDomainsAndApps',
      `${PROFILE}/summary/domains-and-apps?filter={filter}&min_date={minDate}&max_date={maxDate}`,
      { get: answers<SummaryItemsPayload<AppUsagePayload | WebDomainUsagePayload>>() },
    ),
    screenTimePerDay: endpoint(
      'screenTimePerDay',
      'v1/accounts/{accountId}/profiles/{profileId}/session-time?min_date={minDate}&max_date={maxDate}',
      { get: answers<DailyScreenTimePayload[]>() },
    ),
    callsAndSmsSummary: endpoint(
      'callsAndSmsSummary',
      `${PROFILE}/summary/social/?min_date={minDate}&max_date={maxDate}`,
      { get: answers<SummaryItemsPayload<ContactUsagePayload>>() },
    ),
    searchSummary: endpoint(
      'searchSummary',
      `${PROFILE}/summary/search/?min_date={minDate}&max_date={maxDate}[&filter={filter}][&limit={limit}]`,
      { get: answers<SummaryItemsPayload<SearchTermPayload>>() },
    ),
    youtubeSummaryTotalVideos: endpoint(
      'youtubeSummaryTotalVideos',
      `${VIDEOS}/total-videos?provider=youtube&min_date={minDate}&max_date={maxDate}[&limit={limit}]`,
      { get: answers<VideoTotalPayload[]>() },
    ),
    youtubeSummaryTotalSearches: endpoint(
      'youtubeSummaryTotalSearches',
      `${VIDEOS}/total-searches?provider=youtube&min_date={minDate}&max_date={maxDate}[&limit={limit}]`,
      { get: answers<VideoSearchTotalPayload[]>() },
    ),
    youtubeSummaryLastVideoSearches: endpoint(
      'youtubeSummaryLastVideoSearches',
      `${VIDEOS}/last-searches?provider=youtube&min_date={minDate}&max_date={maxDate}[&limit={limit}]`,
      { get: answers<VideoSearchPayload[]>() },
    ),
    youtubeSummaryLastVideos: endpoint(
      'youtubeSummaryLastVideos',
      `${VIDEOS}/last-videos?provider=youtube&search_engine=youtube[&max_date={maxDate}][&min_date={minDate}][&limit={limit}]`,
      { get: answers<VideoPayload[]>() },
    ),
    appCategories: endpoint('appCategories', `${APPS}/categories`, {
      get: answers<AppCategoriesPayload>(),
    }),
    appInsights: endpoint(
      'appInsights',
      `${APP_INSIGHTS}?package_name={packageName}&platform={platform}`,
      { get: answers<AppInsightPayload>() },
    ),
    searchAppInsight: endpoint('searchAppInsight', `${APP_INSIGHTS}/search`, {
      get: answers<AppInsightsPayload>(),
    }),
    sitesClassification: endpoint(
      'sitesClassification',
      'v1/sites/classification?hostname={hostname}',
      { get: answers<unknown>() },
    ),
  };
}
