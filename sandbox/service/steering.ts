import { type AccountKind, HOUSEHOLDS } from './family/households';
import { bodyOf, json, noContent, type Call } from './http';
import { route, type Route } from './routes';
import { changeChild, type ChildChange } from './changeChild';
import type { World } from './world';

/** The next matching calls are answered so. `path` is a pattern in which `*` stands for anything. */
export interface Fault {
  method?: string;
  path: string;
  status?: number;
  /** A text is sent as it stands, which allows nonsense; anything else as JSON. */
  body?: unknown;
  delayMs?: number;
  times?: number;
}

export interface RecordedCall {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  status: number;
  time: string;
}

function matches(pattern: string, path: string): boolean {
  const escaped = pattern.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replace(/\*/g, '.*');
  return new RegExp(`^/?${escaped.replace(/^\//, '')}/?$`).test(path);
}

/** Takes the fault that applies to a call, and counts it. */
export function takeFault(world: World, call: Pick<Call, 'method' | 'path'>): Fault | undefined {
  const fault = world.faults.find(
    ({ method, path }) =>
      (method === undefined || method.toUpperCase() === call.method) && matches(path, call.path),
  );
  if (fault?.times !== undefined) {
    fault.times -= 1;
    if (fault.times <= 0) world.faults = world.faults.filter((other) => other !== fault);
  }
  return fault;
}

export function readBody(call: Pick<Call, 'bodyText'>): unknown {
  if (!call.bodyText) return null;
  try {
    return JSON.parse(call.bodyText);
  } catch {
    return call.bodyText;
  }
}

export const steeringRoutes: readonly Route[] = [
  route('POST sandbox/reset', (call, world) => {
    const { account = 'family' } = bodyOf<{ account?: AccountKind }>(call);
    if (!Object.hasOwn(HOUSEHOLDS, account)) {
      const kinds = Object.keys(HOUSEHOLDS).join(', ');
      return json({ error: `"account" is one of ${kinds}` }, 400);
    }
    world.reset(account);
    return noContent();
  }),
  route('POST sandbox/child', (call, world) => {
    world.turn = undefined;
    return changeChild(world, bodyOf<ChildChange>(call))
      ? noContent()
      : json({ error: 'No child has this "name"' }, 404);
  }),
  route('POST sandbox/faults', (call, world) => {
    const fault = bodyOf<Fault>(call);
    if (!fault.path) return json({ error: '"path" is missing' }, 400);
    world.faults.push(fault);
    return noContent();
  }),
  route('DELETE sandbox/faults', (_call, world) => {
    world.faults = [];
    return noContent();
  }),
  route('GET sandbox/calls', (_call, world) => json(world.calls)),
  route('DELETE sandbox/calls', (_call, world) => {
    world.calls = [];
    return noContent();
  }),
  route('GET sandbox/reports', (_call, world) => json(world.reports)),
  route('POST sandbox/clock', (call, world) => {
    const { now } = bodyOf<{ now?: string | number | null }>(call);
    const time = now == null ? null : new Date(now).getTime();
    if (Number.isNaN(time)) return json({ error: '"now" is no time' }, 400);
    world.setClock(time);
    return json({ now: new Date(world.now()).toISOString() });
  }),
];
