/*
 * Keeps the types and times of the latest actions in a module-wide list, which the middleware
 * fills and crash reports read. Each action is passed on unchanged.
 */
import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import { reportError } from '~/platform/report';

const LENGTH = 50;

interface TrailEntry {
  readonly type: string;
  readonly at: number;
}

const trail: TrailEntry[] = [];
const reportedTypes = new Set<string>();

/** The last actions before now, for a crash report: their types, never what they carry. */
export function getActionTrail(): readonly TrailEntry[] {
  return [...trail];
}

function checkPlainData(action: UnknownAction): void {
  if (reportedTypes.has(action.type)) return;
  try {
    // Throws on cycles or a BigInt; functions are silently left out, so they pass.
    JSON.stringify(action);
  } catch {
    reportedTypes.add(action.type);
    reportError(new Error('Error serializing action in sentry enhancer'), {
      extra: { type: action.type },
    });
  }
}

export const actionTrailMiddleware: Middleware = () => (next) => (action) => {
  const reduced = action as UnknownAction;
  checkPlainData(reduced);
  // Noted before `next`, so an action that makes a reducer throw is already in the trail.
  trail.push({ type: reduced.type, at: Date.now() });
  if (trail.length > LENGTH) trail.shift();
  return next(action);
};
