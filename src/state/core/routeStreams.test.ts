import type { UnknownAction } from '@reduxjs/toolkit';
import { Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { routerLocationChanged } from '~/state/navigation/history';
import { profileLandingEntries, routeEntered, routeTransitions } from './routeStreams';

it('tells moves between pages from changes within one', () => {
  const action$ = new Subject<UnknownAction>();
  const seen: string[] = [];
  routeEntered(action$, /rules/).subscribe((to) => seen.push(`enter ${to.payload.pathname}`));
  routeTransitions(action$, { from: () => true, to: () => true }).subscribe(([from, to]) =>
    seen.push(`${from.payload.pathname} > ${to.payload.pathname}`),
  );
  profileLandingEntries(action$).subscribe(([, to]) => seen.push(`land ${to.payload.pathname}`));

  const visits = [
    '/',
    '/profiles/1',
    '/profiles/1?filter=web',
    '/profiles/1/modal/Help',
    '/profiles/1',
    '/profiles/2/family-and-school',
    '/profiles/2/rules',
  ];
  for (const [key, visit] of visits.entries()) {
    const [pathname = '', search = ''] = visit.split('?');
    const location = { pathname, search, query: {}, key: String(key), action: 'PUSH' } as const;
    action$.next(routerLocationChanged(location));
    action$.next({ type: 'TICK' });
  }
  expect(seen).toEqual([
    '/ > /profiles/1',
    'land /profiles/1',
    '/profiles/1 > /profiles/1/modal/Help',
    '/profiles/1/modal/Help > /profiles/1',
    '/profiles/1 > /profiles/2/family-and-school',
    'land /profiles/2/family-and-school',
    'enter /profiles/2/rules',
    '/profiles/2/family-and-school > /profiles/2/rules',
  ]);
});
