/*
 * Counts named happenings and pushes the sums over HTTP by way of OpenTelemetry. A count goes to a
 * cached counter, the provider's periodic reader collects all counters on a timer, and the
 * exporter posts the result with the key as bearer token.
 */
import { type Counter, metrics } from '@opentelemetry/api';
import { OTLPMetricExporter } from '@opentelemetry/exporter-metrics-otlp-http';
import { resourceFromAttributes } from '@opentelemetry/resources';
import {
  AggregationTemporality,
  MeterProvider,
  PeriodicExportingMetricReader,
} from '@opentelemetry/sdk-metrics';

/**
 * The reader's constructor throws if its timeout is longer than its interval, so 10 000 has to
 * stay at or below 15 000.
 */
const EXPORT_INTERVAL_MS = 15_000;
const EXPORT_TIMEOUT_MS = 10_000;

interface MeterSettings {
  readonly name: string;
  readonly url: string;
  readonly key: string;
  readonly resource: Readonly<Record<string, string>>;
}

interface Meter {
  /** Adds one. A counter is there from its first use on. */
  readonly count: (name: string, attributes: Readonly<Record<string, string>>) => void;
}

export function createMeter({ name, url, key, resource }: MeterSettings): Meter {
  // With DELTA, three counts in one interval and two in the next go out as 3 and 2, not as 3 and
  // 5.
  const exporter = new OTLPMetricExporter({
    url,
    headers: { Authorization: `Bearer ${key}` },
    temporalityPreference: AggregationTemporality.DELTA,
    timeoutMillis: EXPORT_TIMEOUT_MS,
  });
  const reader = new PeriodicExportingMetricReader({
    exporter,
    exportIntervalMillis: EXPORT_INTERVAL_MS,
    exportTimeoutMillis: EXPORT_TIMEOUT_MS,
  });
  const provider = new MeterProvider({
    resource: resourceFromAttributes(resource),
    readers: [reader],
  });
  metrics.setGlobalMeterProvider(provider);

  const meter = provider.getMeter(name);
  const counters = new Map<string, Counter>();
  return {
    count(counterName, attributes) {
      // One counter per name is kept and reused, so the meter is asked for an instrument once.
      const counter = counters.get(counterName) ?? meter.createCounter(counterName);
      counters.set(counterName, counter);
      counter.add(1, attributes);
    },
  };
}
