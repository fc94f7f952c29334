/*
 * Turns the nested route table into a flat list and finds the entry for an address. Flattening
 * goes depth first, with a route ahead of its children, and hands layout, boot need and hook steps
 * down the tree. Each path becomes a regular expression whose groups line up with a list of names.
 * Matching takes the first entry that fits, so the order of the table decides between overlapping
 * paths.
 */
import type { ComponentType } from 'react';
import type { RouteParams } from '~/state/navigation/routingSlice';
import type { LayoutProps, PageEntry, RouteHook, RouteNode } from './routeTypes';

interface Pattern {
  readonly regExp: RegExp;
  readonly names: readonly string[];
}

interface HookStep {
  readonly hook: RouteHook;
  /** The parameters that the hook's work depends on: those of its route, not those of a modal. */
  readonly names: readonly string[];
}

/** What a route has from the routes around it. */
interface Surroundings {
  readonly layout?: ComponentType<LayoutProps> | undefined;
  readonly needsBoot: boolean;
  /** From the outermost route inwards. */
  readonly steps: readonly HookStep[];
}

interface Destination extends Surroundings {
  readonly page?: PageEntry | undefined;
  readonly redirectTo?: string | undefined;
}

interface FlatRoute extends Destination {
  readonly pattern: Pattern;
}

export interface RouteMatch extends Destination {
  readonly params: RouteParams;
}

/**
 * Cuts the modal part off a path: "/rules(/modal/:modal)" becomes "/rules", so opening a modal
 * does not change what a hook depends on.
 */
const MODAL_SUFFIX = /\(?\/modal\/:modal\)?(?:\(\/:\w+\)|\/toggleOn\/:toggleOn)?/g;
const TOKEN = /:([A-Za-z_]\w*)|[()*]|[^:()*]+/g;

/**
 * Names are gathered in the order of the capture groups. Optional parts become non-capturing
 * groups and "*" captures nothing, since either would shift the values against their names.
 * "/rules(/modal/:modal)" gives "^/rules(?:/modal/([^/]+))?/?$" and the names ["modal"].
 */
function compilePattern(path: string): Pattern {
  const names: string[] = [];
  const source = path.replace(TOKEN, (token, name: string | undefined) => {
    if (name) {
      names.push(name);
      return '([^/]+)';
    }
    if (token === '(') return '(?:';
    if (token === ')') return ')?';
    if (token === '*') return '.*';
    return token.replace(/[.+?^${}|[\]\\]/g, '\\$&');
  });
  return { regExp: new RegExp(`^${source}/?$`), names };
}

function joinPaths(parent: string, path: string): string {
  return `${parent}${path}`.replace(/\/{2,}/g, '/') || '/';
}

function flatten(
  nodes: readonly RouteNode[],
  parentPath: string,
  outer: Surroundings,
): FlatRoute[] {
  return nodes.flatMap(({ path, page, hooks = [], redirectTo, children = [], ...node }) => {
    const fullPath = joinPaths(parentPath, path);
    const pattern = compilePattern(fullPath);
    const { names } = compilePattern(fullPath.replace(MODAL_SUFFIX, ''));
    const surroundings: Surroundings = {
      layout: node.layout ?? outer.layout,
      needsBoot: node.needsBoot ?? outer.needsBoot,
      steps: [...outer.steps, ...hooks.map((hook) => ({ hook, names }))],
    };
    // A route with neither page nor redirect can't be matched itself, but its children still
    // inherit its surroundings.
    const own = page || redirectTo ? [{ ...surroundings, pattern, page, redirectTo }] : [];
    // The root goes on as an empty string: "/(/modal/:modal)" would demand two slashes before
    // "modal".
    return [...own, ...flatten(children, fullPath === '/' ? '' : fullPath, surroundings)];
  });
}

function decodeParam(text: string): string {
  try {
    // Throws on a malformed escape such as "%zz"; the raw text is then kept, so a bad address
    // still matches.
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function readParams({ names }: Pattern, values: readonly (string | undefined)[]): RouteParams {
  const params: Record<string, string> = {};
  for (const [index, name] of names.entries()) {
    const value = values[index];
    // A path may name a modal twice: the first one counts.
    if (value !== undefined) params[name] ??= decodeParam(value);
  }
  return params;
}

/** Gives the function that finds the first route of the table whose whole path fits. */
export function createRouteMatcher(table: readonly RouteNode[]) {
  const routes = flatten(table, '', { needsBoot: false, steps: [] });

  return (pathname: string): RouteMatch | undefined => {
    for (const { pattern, ...route } of routes) {
      const match = pattern.regExp.exec(pathname);
      // Each call gives a new object, so the controller can tell two visits to one address apart
      // by identity.
      if (match) return { ...route, params: readParams(pattern, match.slice(1)) };
    }
    return undefined;
  };
}
