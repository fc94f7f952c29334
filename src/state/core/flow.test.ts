/*
 * Tests how flows are combined, started late and fed by thunks, with plain subjects in place of
 * the store's streams. Actions are pushed by hand into a subject, which hands them on
 * synchronously, so the flow tests can compare what was emitted right after the last push. The
 * thunk test has to wait for promises and gathers each stream until it completes.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { Subject, filter, map, of, switchMap, take, toArray } from 'rxjs';
import type { Observable } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { installReporter } from '~/platform/report';
import { catchingUp, combineFlows, mergeMapThunk, mergeMapThunkNoEmit } from './flow';
import type { EpicDependencies, Flow, StateStream } from './flow';
import type { AppThunk } from './rootState';

/**
 * Never emits; the thunks only read its current value.
 */
const state$ = Object.assign(new Subject(), { value: { app: 'now' } }) as unknown as StateStream;
const dependencies = {} as EpicDependencies;

it('reports an error that a flow lets out, and goes on with every flow', () => {
  const reportError = vi.fn();
  installReporter({ reportError, addBreadcrumb: vi.fn() });
  const fragile: Flow = (action$) =>
    action$.pipe(
      map(({ type }) => {
        if (type === 'bad') throw new Error('unhandled');
        return { type: `fragile ${type}` };
      }),
    );
  const steady: Flow = (action$) => action$.pipe(map(({ type }) => ({ type: `steady ${type}` })));
  const broken: Flow = () => {
    throw new Error('never starts');
  };

  const action$ = new Subject<UnknownAction>();
  const emitted: string[] = [];
  combineFlows(fragile, broken, steady)(action$, state$, dependencies).subscribe((action) =>
    emitted.push((action as UnknownAction).type),
  );
  // 'bad' ends the fragile flow, which is reported and subscribed again, so 'two' still reaches
  // it. The steady flow hears all three.
  for (const type of ['one', 'bad', 'two']) action$.next({ type });

  // Sorted because the restarted flow now stands behind the steady one among the subscribers: for
  // 'two', 'steady two' comes out first.
  expect(emitted.toSorted()).toEqual(
    ['fragile one', 'steady one', 'steady bad', 'fragile two', 'steady two'].toSorted(),
  );
  // The broken flow throws on subscription, before any action is pushed, so its error comes first.
  // It is not started again, hence one report only.
  expect(reportError.mock.calls.map(([error]) => (error as Error).message)).toEqual([
    'never starts',
    'unhandled',
  ]);
});

it('a flow that starts late hears what it missed once, and in its order', () => {
  // Listens to the actions a second time after each 'open'. If that inner subscription replayed
  // the missed actions from the start, it would emit 'before' instead of the action that follows.
  const nextAfterOpen: Flow = (action$) =>
    action$.pipe(
      filter(({ type }) => type === 'open'),
      switchMap(() => action$.pipe(take(1))),
    );
  const action$ = new Subject<UnknownAction>();
  const missed = ['before', 'open', 'after', 'open'].map((type) => ({ type }));
  const emitted: unknown[] = [];
  catchingUp(nextAfterOpen, missed)(action$, state$, dependencies).subscribe((action) =>
    emitted.push(action),
  );
  for (const type of ['live', 'open', 'last']) action$.next({ type });
  // The first 'open' is answered by 'after', the second missed one by 'live', which crosses from
  // the missed actions to the live ones, and the live 'open' by 'last'.
  expect(emitted).toEqual([{ type: 'after' }, { type: 'live' }, { type: 'last' }]);
});

it('emits what a thunk dispatches, nested thunks included, and ends with its promise', async () => {
  const nested: AppThunk = (dispatch) => void dispatch({ type: 'third' });
  const thunk: AppThunk<Promise<void>> = async (dispatch, getState) => {
    dispatch({ type: 'first', state: getState() });
    await Promise.resolve();
    dispatch({ type: 'second' });
    dispatch(nested);
  };
  // toArray emits only when its source completes, so a run that never ended would leave this
  // promise pending and fail the test by timeout.
  const collect = (run: Observable<UnknownAction>) =>
    new Promise((resolve) => run.pipe(toArray()).subscribe(resolve));

  await expect(collect(of(1).pipe(mergeMapThunk(() => thunk, state$)))).resolves.toEqual([
    { type: 'first', state: state$.value },
    { type: 'second' },
    { type: 'third' },
  ]);
  await expect(collect(of(1).pipe(mergeMapThunkNoEmit(() => thunk, state$)))).resolves.toEqual([]);

  // A rejected thunk has to become an error of the stream; if the stream merely completed, the
  // promise below would never settle.
  const failing = of(1).pipe(mergeMapThunk(() => () => Promise.reject(new Error('no')), state$));
  await expect(
    new Promise((_, reject) => failing.pipe(filter(Boolean)).subscribe({ error: reject })),
  ).rejects.toThrow('no');
});
