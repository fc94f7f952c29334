import type { UnknownAction } from '@reduxjs/toolkit';
import {
  EMPTY,
  Observable,
  catchError,
  concat,
  connect,
  defer,
  filter,
  ignoreElements,
  isObservable,
  merge,
  mergeMap,
  startWith,
  switchMap,
  tap,
} from 'rxjs';
import type { OperatorFunction } from 'rxjs';
import type { api } from '~/api/client';
import type { format, page, trackPageLoaded } from '~/observers/track';
import { reportError } from '~/platform/report';
import { clearState } from './clearState';
import type { AppDispatch, AppThunk, RootState } from './rootState';

export type ActionStream = Observable<UnknownAction>;

export interface StateStream extends Observable<RootState> {
  readonly value: RootState;
}

export interface EpicDependencies {
  readonly api: typeof api;
  readonly analytics: {
    readonly page: typeof page;
    readonly format: typeof format;
    readonly trackPageLoaded: typeof trackPageLoaded;
  };
}

/**
 * Answers actions with work that a reducer cannot do. An action arrives after the reducers have
 * applied it; what a flow emits is dispatched once the current dispatch has ended.
 */
export type Flow = (
  action$: ActionStream,
  state$: StateStream,
  dependencies: EpicDependencies,
) => Observable<UnknownAction | AppThunk<unknown>>;

/**
 * Keeps an error that a flow does not handle from ending the others: it is reported, and the flow
 * goes on with the next action. Only a flow that fails as it starts stays out.
 */
function guarded(flow: Flow): Flow {
  return (action$, state$, dependencies) => {
    const run = (): ReturnType<Flow> =>
      new Observable((subscriber) => {
        let isStarted = false;
        const subscription = defer(() => flow(action$, state$, dependencies))
          .pipe(
            catchError((error: unknown) => {
              reportError(error, { extra: { flow: flow.name } });
              return isStarted ? run() : EMPTY;
            }),
          )
          .subscribe(subscriber);
        isStarted = true;
        return subscription;
      });
    return run();
  };
}

/** One flow made of many, notified in this order. */
export function combineFlows(...flows: readonly Flow[]): Flow {
  const all = flows.map(guarded);
  return (action$, state$, dependencies) =>
    merge(...all.map((flow) => flow(action$, state$, dependencies)));
}

/**
 * A flow that starts anew with every session. What it has under way for a parent who signs out can't
 * be told to the next one, nor hold up what that one asks for.
 */
export function anewInEachSession(flow: Flow): Flow {
  return (action$, state$, dependencies) =>
    action$.pipe(
      // One place among the flows, whatever starts anew.
      connect((heard$) =>
        heard$.pipe(
          filter(clearState.match),
          startWith(undefined),
          switchMap(() => flow(heard$, state$, dependencies)),
        ),
      ),
    );
}

/** Tells a flow that starts late all that it missed, as if it had been there. */
export function catchingUp(flow: Flow, missed: readonly UnknownAction[]): Flow {
  return (action$, state$, dependencies) =>
    concat(missed, action$).pipe(connect((heard$) => flow(heard$, state$, dependencies)));
}

/** Calls the effect with each value and emits nothing. */
export function tapNoEmit<T>(effect: (value: T) => void): OperatorFunction<T, never> {
  return (source) => source.pipe(tap(effect), ignoreElements());
}

function isPromiseLike(value: unknown): value is PromiseLike<unknown> {
  return typeof value === 'object' && value !== null && 'then' in value;
}

/** Runs a thunk whose plain actions leave through the stream instead of reaching the store. */
export function runThunkAsStream(
  thunk: AppThunk<unknown>,
  state$: StateStream,
): Observable<UnknownAction> {
  return new Observable((subscriber) => {
    const getState = () => state$.value;
    const dispatch = ((action: UnknownAction | AppThunk<unknown>) => {
      if (typeof action === 'function') return action(dispatch, getState, undefined);
      subscriber.next(action);
      return action;
    }) as AppDispatch;

    const result = thunk(dispatch, getState, undefined);
    if (isObservable(result)) {
      return (result as Observable<UnknownAction>).subscribe(subscriber);
    }
    if (isPromiseLike(result)) {
      result.then(
        () => subscriber.complete(),
        (error: unknown) => subscriber.error(error),
      );
    } else {
      subscriber.complete();
    }
    return undefined;
  });
}

/** Runs a thunk for each value, side by side, and emits what the thunks dispatch. */
export function mergeMapThunk<T>(
  project: (value: T) => AppThunk<unknown>,
  state$: StateStream,
  concurrency?: number,
): OperatorFunction<T, UnknownAction> {
  return mergeMap((value) => runThunkAsStream(project(value), state$), concurrency);
}

/** Runs a thunk for each value only for its effects: what it dispatches is dropped. */
export function mergeMapThunkNoEmit<T>(
  project: (value: T) => AppThunk<unknown>,
  state$: StateStream,
  concurrency?: number,
): OperatorFunction<T, never> {
  return (source) => source.pipe(mergeMapThunk(project, state$, concurrency), ignoreElements());
}
