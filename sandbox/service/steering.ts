/*
 * Answers the calls under `sandbox/` that read or change one `World`: its family, flags, features,
 * clock, faults and recorded calls. The handlers share no state but that world, so a change made
 * by one call shows in the next. A child that is not found gives a 404, and several routes explain
 * a wrong body in a 400. `takeFault` and `readBody` are no routes but helpers that work on a
 * single call.
 */
import type { AccountPayload, FeaturePayload, InvitationPayload } from '~/api/payloads/account';
import { CAMPAIGN } from './calls/account/campaigns';
import { invite, settleInvitation } from './calls/account/parents';
import { checkedBody, filledText, flag, listOf, oneOf, partial, shape } from './checks';
import { eventsOf } from './family/activity/events';
import { type AccountKind, HOUSEHOLDS } from './family/households';
import { makeLongHistory } from './family/activity/longHistory';
import { FEATURE_CODES } from './family/makeFamily';
import { inviteStudents } from './family/school/students';
import { findFlagMistake, listFlags } from './flags';
import { bodyOf, json, noContent, type Call } from './http';
import { route, type Route } from './routes';
import { changeChild, type ChildChange, findChild } from './changeChild';
import { changeSchool, isSchoolChange, type SchoolChange } from './changeSchool';
import { isNowState, NOW_SCENES } from './now/nowScenes';
import { setNowState } from './now/setNowState';
import { inboxRoutes } from './pages/inbox';
import type { World } from './world';

/** The next matching calls are answered so. `path` is a pattern in which `*` stands for anything. */
export interface Fault {
  /**
   * Left out, the fault applies to every method. Its case does not matter, as `takeFault` turns it
   * into capitals.
   */
  method?: string;
  path: string;
  status?: number;
  /** A text is sent as it stands, which allows nonsense; anything else as JSON. */
  body?: unknown;
  /** Such as `Retry-After`. */
  headers?: Record<string, string>;
  delayMs?: number;
  /**
   * With 2, the fault answers two calls and is then gone. Left out, it stays until the faults are
   * cleared.
   */
  times?: number;
}

/** Whose family is there now, for the page that steers it. */
export interface FamilyOverview {
  account: AccountKind;
  children: string[];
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

const isInvitationChange = shape<Pick<InvitationPayload, 'status'>>({
  status: oneOf('pending', 'expired', 'accepted'),
});
const featureStatus = oneOf('available', 'not_available');

function matches(pattern: string, path: string): boolean {
  const escaped = pattern.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replace(/\*/g, '.*');
  // The whole path has to match, but a slash at either end is optional on both sides: the pattern
  // `/v1/me` matches `v1/me/`.
  return new RegExp(`^/?${escaped.replace(/^\//, '')}/?$`).test(path);
}

/** Takes the fault that applies to a call, and counts it. */
export function takeFault(world: World, call: Pick<Call, 'method' | 'path'>): Fault | undefined {
  // The first match in the list wins, so a later fault for the same path waits until the earlier
  // one is used up.
  const fault = world.faults.find(
    ({ method, path }) =>
      (method === undefined || method.toUpperCase() === call.method) && matches(path, call.path),
  );
  if (fault?.times !== undefined) {
    // Counts down in the stored fault itself. With `times: 1` it drops to 0 and leaves the list at
    // once, yet is still returned for this call. The filter compares objects, not contents, so an
    // equal fault that was added separately stays.
    fault.times -= 1;
    if (fault.times <= 0) world.faults = world.faults.filter((other) => other !== fault);
  }
  return fault;
}

export function readBody(call: Pick<Call, 'bodyText'>): unknown {
  // No body gives null. Text that is not JSON, such as the form `a=1&b=2`, comes back unchanged
  // instead of throwing.
  if (!call.bodyText) return null;
  try {
    return JSON.parse(call.bodyText);
  } catch {
    return call.bodyText;
  }
}

function noSuchChild(field: string): Response {
  return json({ error: `No child has this name, id or uid as "${field}"` }, 404);
}

function setFlags(call: Call, world: World): Response {
  const changes = bodyOf<Record<string, boolean | string>>(call);
  // Mistakes are gathered for all flags before anything is changed. One wrong flag therefore
  // leaves every flag as it was, and the 400 maps each wrong name to its mistake.
  const mistakes = Object.entries(changes).flatMap(([name, value]) => {
    const mistake = findFlagMistake(name, value);
    return mistake ? [[name, mistake]] : [];
  });
  if (mistakes.length > 0) return json(Object.fromEntries(mistakes), 400);
  // Flags that the body does not name keep their values.
  world.flags = { ...world.flags, ...changes };
  return json(listFlags(world.flags));
}

function listFeatures({ family }: World): Record<string, FeaturePayload['status']> {
  return Object.fromEntries(family.features.map(({ code, status }) => [code, status]));
}

function setFeatures(call: Call, world: World): Response {
  // The check is built from the list of codes, so a new code there is accepted here without
  // another change.
  const known = partial(Object.fromEntries(FEATURE_CODES.map((code) => [code, featureStatus])));
  const changes = checkedBody<Record<string, FeaturePayload['status']>>(call, known);
  for (const feature of world.family.features) {
    // A feature that the body leaves out keeps its status.
    feature.status = changes[feature.code] ?? feature.status;
  }
  return json(listFeatures(world));
}

export const steeringRoutes: readonly Route[] = [
  ...inboxRoutes,
  route('POST sandbox/reset', (call, world) => {
    const { account = 'family' } = bodyOf<{ account?: AccountKind }>(call);
    // `in` would also accept inherited names such as `toString`; `hasOwn` takes just the kinds
    // that are listed.
    if (!Object.hasOwn(HOUSEHOLDS, account)) {
      const kinds = Object.keys(HOUSEHOLDS).join(', ');
      return json({ error: `"account" is one of ${kinds}` }, 400);
    }
    world.reset(account);
    return noContent();
  }),
  route('POST sandbox/child', (call, world) => {
    // Happens before the child is looked up, so also when the answer is a 404.
    world.turn = undefined;
    return changeChild(world, bodyOf<ChildChange>(call)) ? noContent() : noSuchChild('name');
  }),
  route('POST sandbox/history', (call, world) => {
    const { profile: wanted, count = 0 } = bodyOf<{ profile?: string; count?: number }>(call);
    const profile = findChild(world, wanted);
    if (!profile) return noSuchChild('profile');
    const { family, now } = world;
    makeLongHistory(family, profile.uid, eventsOf(family, profile, now()), count, now());
    return noContent();
  }),
  route('GET sandbox/family', (_call, { kind, family }) => {
    const body: FamilyOverview = {
      account: kind,
      children: family.profiles.map(({ name }) => name),
    };
    return json(body);
  }),
  route('POST sandbox/now', (call, world) => {
    const { profile: wanted, state } = bodyOf<{ profile?: string | number; state?: string }>(call);
    const profile = findChild(world, wanted);
    if (!profile) return noSuchChild('profile');
    // Checked after the child, so a body with both wrong gets the 404. The check also narrows
    // `state` to a type that `setNowState` takes.
    if (!isNowState(state)) {
      return json({ error: `"state" is one of ${Object.keys(NOW_SCENES).join(', ')}` }, 400);
    }
    setNowState(world, profile, state);
    return noContent();
  }),
  // Every refusal of a school, its hours and what another parent has agreed with it.
  route('POST sandbox/school', (call, world) =>
    changeSchool(world, checkedBody<SchoolChange>(call, isSchoolChange))
      ? noContent()
      : noSuchChild('name'),
  ),
  // The app reads flags and features when it starts.
  route('GET sandbox/flags', (_call, { flags }) => json(listFlags(flags))),
  route('POST sandbox/flags', setFlags),
  route('GET sandbox/features', (_call, world) => json(listFeatures(world))),
  route('POST sandbox/features', setFeatures),
  // The newest invitation, or a new one, is accepted or grows old.
  route('POST sandbox/invitation', (call, { family, now }) => {
    const { status } = checkedBody<Pick<InvitationPayload, 'status'>>(call, isInvitationChange);
    // The first in the list counts as the newest. A family without invitations gets one here, so
    // the call also works right after a reset.
    const invitation = family.invitations[0] ?? invite(family, 'matthias@brevanta.example', now());
    // Takes the clock itself, where `invite` above takes a moment read from it.
    settleInvitation(family, invitation, status, now);
    return noContent();
  }),
  // The school invites the parent to connect children, by their full names.
  route('POST sandbox/students', (call, { family, now }) => {
    const { names } = checkedBody<{ names: string[] }>(
      call,
      shape<{ names: string[] }>({ names: listOf(filledText) }),
    );
    inviteStudents(family, names, now());
    return noContent();
  }),
  route('POST sandbox/campaign', (call, { family }) => {
    const { isShown } = checkedBody<{ isShown: boolean }>(
      call,
      shape<{ isShown: boolean }>({ isShown: flag }),
    );
    // The list is replaced, not added to, so showing the campaign twice still leaves one.
    family.campaigns = isShown ? [CAMPAIGN] : [];
    return noContent();
  }),
  // What the parent cannot change: the school's link, routines for the account, what is verified.
  route('POST sandbox/account', (call, { family }) => {
    // `Object.assign` would add any name it is given, so names that the account does not have are
    // refused first. A single unknown name refuses the whole body, before anything is assigned.
    const unknown = Object.keys(bodyOf<object>(call)).filter((name) => !(name in family.account));
    if (unknown.length > 0) return json({ error: `Unknown: ${unknown.join(', ')}` }, 400);
    Object.assign(family.account, bodyOf<Partial<AccountPayload>>(call));
    return json(family.account);
  }),
  route('POST sandbox/faults', (call, world) => {
    const fault = bodyOf<Fault>(call);
    if (!fault.path) return json({ error: '"path" is missing' }, 400);
    // Goes to the end of the list, behind older faults that may match the same path.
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
    // A missing or null `now` becomes null, which is not NaN and so reaches `setClock`. A number
    // is read as milliseconds since 1970, a text as a date.
    const time = now == null ? null : new Date(now).getTime();
    if (Number.isNaN(time)) return json({ error: '"now" is no time' }, 400);
    world.setClock(time);
    // Reads the clock again after setting it, so the answer shows a real time even when null was
    // sent.
    return json({ now: new Date(world.now()).toISOString() });
  }),
];
