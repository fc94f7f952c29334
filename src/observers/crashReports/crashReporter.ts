/*
 * Starts the Sentry browser client and returns the small reporter that the rest of the app talks
 * to. On its way out an event can be dropped by the integration, gets session facts and the action
 * trail from `addSessionFacts`, and is redacted in the transport. Redaction sits there because
 * everything the client sends passes through it, whichever integration made it.
 */
import {
  addBreadcrumb,
  breadcrumbsIntegration,
  captureException,
  type Event,
  getDefaultIntegrations,
  globalHandlersIntegration,
  init,
  makeFetchTransport,
} from '@sentry/browser';
import { getAppVersion, getCommitId, getEnvironment } from '~/config/build';
import { tenant } from '~/config/tenant';
import { getSessionFacts } from '~/observers/sessionFacts';
import { getPlatform, isBrowser } from '~/platform/platformId';
import { redact, redactText } from '~/platform/redact';
import { redactRoute, redactRouteQuery } from '~/platform/redactRoute';
import type { Reporter } from '~/platform/report';
import { getPlugin } from '~/platform/shell';
import { getActionTrail } from './actionTrail';
import { getErrorIgnoreList } from './errorIgnoreRules';
import { OpenTelemetryIntegration } from './openTelemetryIntegration';
import { getReportTags } from './reportTags';

type Transport = ReturnType<typeof makeFetchTransport>;
type Envelope = Parameters<Transport['send']>[0];

/** What the app does by itself already, or what would copy texts from the screen into reports. */
const REPLACED_INTEGRATIONS = ['GlobalHandlers', 'BrowserApiErrors', 'Breadcrumbs', 'Console'];

/**
 * Times are relative to the report: an action from 2500 ms before it reads `-2.5s` and then its
 * type. One `now` serves the whole list, so the gaps between entries stay true.
 */
function getActionTexts(): string[] {
  const now = Date.now();
  return getActionTrail().map(({ type, at }) => `${((at - now) / 1000).toFixed(1)}s ${type}`);
}

/**
 * Later spreads win. An event's own tags override the report tags, but the route, school link and
 * drawer override both. The user is replaced as a whole. A drawer named in the query goes before
 * the one in the session facts.
 */
function addSessionFacts(event: Event): Event {
  const { accountUid, masterAccountUid, schoolLinkedStatus, pathname, query, drawer } =
    getSessionFacts();
  return {
    ...event,
    tags: {
      ...getReportTags(),
      ...event.tags,
      fragment: redactRoute(pathname),
      accountLinkedToSchool: schoolLinkedStatus,
      drawer: typeof query['drawer'] === 'string' ? query['drawer'] : drawer,
    },
    user: { uid: accountUid, masterUid: masterAccountUid },
    extra: { ...event.extra, ...redactRouteQuery(query), actions: getActionTexts() },
  };
}

/** `message` names a written text everywhere but in these places, where it says what went wrong. */
function redactEvent(event: Event): Event {
  const safe = redact(event) as Event;
  return {
    ...safe,
    ...(event.message ? { message: redactText(event.message) } : {}),
    ...(safe.breadcrumbs
      ? {
          breadcrumbs: safe.breadcrumbs.map((breadcrumb, index) => {
            // The original text is found by position, so `redact` has to keep the breadcrumbs in
            // their order.
            const { message } = event.breadcrumbs?.[index] ?? {};
            return message ? { ...breadcrumb, message: redactText(message) } : breadcrumb;
          }),
        }
      : {}),
  };
}

/** The last step before the network, which nothing that the reporter makes can go around. */
function makeSafeTransport(options: Parameters<typeof makeFetchTransport>[0]): Transport {
  const transport = makeFetchTransport(options);
  return {
    ...transport,
    // An envelope is a pair of headers and items, and each item is again a pair of header and
    // payload. Only events have messages worth keeping, so other items get the plain `redact`.
    send([headers, items]) {
      const safe = items.map(([itemHeaders, payload]) => [
        itemHeaders,
        itemHeaders.type === 'event' ? redactEvent(payload as Event) : redact(payload),
      ]);
      return transport.send([headers, safe] as Envelope);
    },
  };
}

/**
 * Read once at the start and then part of each report, so only facts that stay the same while the
 * app runs belong here.
 */
function getInitialContext() {
  const bundle = isBrowser() ? 'browser' : getPlugin('BuildInfo')?.packageName;
  return {
    tags: {
      tenant: tenant.tenant.common.tenant.name,
      platform: getPlatform(),
      git_commit: getCommitId(),
      bundle_id: bundle,
    },
    extra: { device_info: getPlugin('Device') },
  };
}

const reporter: Reporter = {
  reportError(error, { extra, fingerprint, level, tags } = {}) {
    // A bare string becomes an Error, so that the report has an exception whose text the ignore
    // rules can read.
    captureException(typeof error === 'string' ? new Error(error) : error, {
      ...(extra ? { extra } : {}),
      ...(fingerprint ? { fingerprint: [...fingerprint] } : {}),
      ...(level ? { level } : {}),
      ...(tags ? { tags } : {}),
    });
  },
  addBreadcrumb,
};

/**
 * Two of the replaced integrations come back in a quieter form: global handlers with both hooks
 * off, as the app reports uncaught errors itself, and breadcrumbs without DOM events.
 */
export function startCrashReporter(): Reporter {
  const { dsn, tunnel } = tenant.tenant.parents_app.sentry;
  const client = init({
    dsn,
    ...(tunnel ? { tunnel } : {}),
    release: getAppVersion(),
    environment: getEnvironment(),
    dist: getCommitId(),
    initialScope: getInitialContext(),
    ignoreErrors: getErrorIgnoreList(),
    defaultIntegrations: [
      ...getDefaultIntegrations({}).filter(({ name }) => !REPLACED_INTEGRATIONS.includes(name)),
      globalHandlersIntegration({ onerror: false, onunhandledrejection: false }),
      breadcrumbsIntegration({ dom: false }),
      new OpenTelemetryIntegration(),
    ],
    transport: makeSafeTransport,
    dataCollection: { userInfo: false, cookies: false, httpBodies: [] },
    // The app tells its own failures apart by their messages.
    enhanceFetchErrorMessages: false,
  });
  // Runs for each event, so the facts are those of the moment of the crash, unlike the initial
  // scope.
  client?.addEventProcessor(addSessionFacts);
  return reporter;
}
