/*
 * Takes in crash reports, analytics, metrics and the entries of two page scripts, and adds them
 * all to world.reports, marked with their receiver. Envelopes and metrics are first flattened into
 * plain objects by readEnvelope and readCounts. The two scripts are served from here too: in the
 * page they post their entries back to the routes next to them, where keepEntry stores them.
 */
import { bodyOf, json, script, type Call } from '../http';
import { route, type Route } from '../routes';
import type { World } from '../world';

/** Stands in for the services that hear of errors, events and counts, and keeps what they get. */
function keep(world: World, receiver: string, reports: readonly object[]): void {
  world.reports.push(...reports.map((report) => ({ receiver, ...report })));
}

/** Lines of JSON: a head, then for each item its own head and what it holds. */
function readEnvelope(text: string): object[] {
  // Blank lines are dropped and the first line, the envelope's own head, is skipped.
  const [, ...lines] = text.split('\n').filter(Boolean);
  return lines.flatMap((line, index) => {
    // What is left comes in pairs: even lines are heads, odd ones their content. Four lines after
    // the envelope's head thus give two reports, made at index 0 and 2.
    if (index % 2 === 1) return [];
    const { type } = JSON.parse(line) as { type: string };
    // A last head with no line after it gets null as its payload.
    return [{ type, payload: JSON.parse(lines[index + 1] ?? 'null') as unknown }];
  });
}

interface Attribute {
  key: string;
  value: Record<string, unknown>;
}

interface MetricsBody {
  resourceMetrics: {
    resource: { attributes: Attribute[] };
    scopeMetrics: {
      metrics: {
        name: string;
        sum?: { dataPoints: { asInt?: number; asDouble?: number; attributes: Attribute[] }[] };
      }[];
    }[];
  }[];
}

function toFields(attributes: readonly Attribute[]): Record<string, unknown> {
  // Each value is wrapped in an object that names its kind, so { key: 'a', value: { stringValue:
  // 'b' } } becomes { a: 'b' }.
  return Object.fromEntries(attributes.map(({ key, value }) => [key, Object.values(value)[0]]));
}

/**
 * Gives one report per data point, with the attributes of its resource repeated on it. Metrics
 * without a sum give none. Number also takes a count that arrives as text.
 */
function readCounts({ resourceMetrics }: MetricsBody): object[] {
  return resourceMetrics.flatMap(({ resource, scopeMetrics }) =>
    scopeMetrics
      .flatMap(({ metrics }) => metrics)
      .flatMap(({ name, sum }) =>
        (sum?.dataPoints ?? []).map(({ asInt, asDouble, attributes }) => ({
          name,
          count: Number(asInt ?? asDouble),
          attributes: toFields(attributes),
          resource: toFields(resource.attributes),
        })),
      ),
  );
}

/** Like the real scripts, these work through what has waited for them and then take over. */
const SEND = `const send = (receiver, entry) => fetch('/sandbox-receivers/' + receiver, {
  method: 'POST', keepalive: true, body: JSON.stringify({ entry }),
});`;

/**
 * The queue hangs on the old window.ga, so it must be fetched before that function is replaced.
 * The outer braces keep the constants local, so both scripts can declare "send" in the same page.
 */
const WEB_ANALYTICS_SCRIPT = `{ ${SEND}
  const waiting = window.ga.q;
  window.ga = (...command) => send('web-analytics', command);
  waiting.forEach((command) => window.ga(...command));
}`;

/**
 * Entries already there are sent first, then push is replaced so that later ones are sent and
 * still added. Calling entries.push inside it would call itself without end, hence the
 * prototype's.
 */
const TAG_MANAGER_SCRIPT = `{ ${SEND}
  const entries = window.dataLayer;
  entries.forEach((entry) => send('tag-manager', entry));
  entries.push = (entry) => {
    send('tag-manager', entry);
    return Array.prototype.push.call(entries, entry);
  };
}`;

function keepEntry(receiver: string) {
  return (call: Call, world: World): Response => {
    keep(world, receiver, [bodyOf<object>(call)]);
    return json({});
  };
}

export const receiverRoutes: readonly Route[] = [
  route('POST sandbox-receivers/crash-reports', (call, world) => {
    keep(world, 'crash-reports', readEnvelope(call.bodyText));
    return json({});
  }),
  route('POST sandbox-receivers/analytics/v1/:type', (call, world) => {
    const body = bodyOf<{ batch?: object[] }>(call);
    // A batch is kept as one report per item, a call without a batch as a single report.
    keep(world, 'analytics', body.batch ?? [body]);
    return json({});
  }),
  route('POST sandbox-receivers/metrics/v1/metrics', (call, world) => {
    keep(world, 'metrics', readCounts(bodyOf<MetricsBody>(call)));
    return json({});
  }),
  route('GET sandbox-receivers/web-analytics.js', () => script(WEB_ANALYTICS_SCRIPT)),
  route('POST sandbox-receivers/web-analytics', keepEntry('web-analytics')),
  route('GET sandbox-receivers/tag-manager.js', () => script(TAG_MANAGER_SCRIPT)),
  route('POST sandbox-receivers/tag-manager', keepEntry('tag-manager')),
];
