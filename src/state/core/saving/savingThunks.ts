import type { UnknownAction } from '@reduxjs/toolkit';
import { reportError } from '~/platform/report';
import type { AppThunk, RootState } from '~/state/core/rootState';
import { clearPrevState, getPrevState, updatePrevState } from './prevStateSlice';
import { type Answer, keepFromAnswer } from './readingThunks';
import { isSaveWaiting, queueSave } from './saveQueue';

type Change<Value> = (value: Value) => Value;
/**
 * Goes into what is shown and, while a newer change waits, into what was confirmed. What others have set
 * may not join one of them alone: the newer change would then take it back.
 */
type Addition<Value> = (value: Value, isLatest: boolean) => Value;

/** One kind of thing that a parent changes and the service keeps, as the rules of a child. */
interface SavingKind<Value, Key> {
  readonly name: string;
  /** What brings it from the service: an answer from before a change never takes that back. */
  readonly answer: Answer;
  /** What is shown; nothing when it has not come, or is gone. Only this part is ever taken back. */
  readonly read: (state: RootState, key: Key) => Value | undefined;
  readonly show: (value: Value, key: Key) => UnknownAction | AppThunk<unknown>;
  /**
   * Also gets what the service may have: what it last confirmed, and then what was sent since without
   * an answer. May give what the answer adds, as the ids of new entries: a change to what is shown by
   * then.
   */
  readonly send: (
    value: Value,
    key: Key,
    earlier: readonly Value[],
  ) => AppThunk<Promise<Addition<Value> | void>>;
  readonly tellFailure: (error: unknown) => AppThunk<unknown>;
}

export interface SaveOptions {
  /** How long to wait for a further change. */
  readonly delayMs?: number;
  /** Whoever asks tells the parent of a failure himself. */
  readonly isQuiet?: boolean;
}

/** Who doesn't care how it went need not catch it. */
function refuse(error: unknown): Promise<void> {
  const refused = Promise.reject(error);
  refused.catch(() => undefined);
  return refused;
}

/**
 * Saves that show at once. Until the service confirms them, the store keeps what it last confirmed,
 * and a refusal brings that back. What is sent is what is shown by then, so no change undoes
 * another. Without that copy nothing is sent or brought back: whoever made the change has left.
 */
export function createSaving<Value, Key extends string | number | readonly (string | number)[]>({
  name,
  answer,
  read,
  show,
  send,
  tellFailure,
}: SavingKind<Value, Key>) {
  const touched = new Map<string, { readonly key: Key; readonly time: number }>();
  const unanswered = new Map<string, readonly Value[]>();
  let time = 0;

  const nameOf = (key: Key) => `${name} ${String(key)}`;
  const touch = (key: Key) => void touched.set(nameOf(key), { key, time: (time += 1) });

  /** Takes over what the service added, whatever was changed since. */
  function takeOver(key: Key, change: Change<Value>): AppThunk {
    return (dispatch, getState) => {
      const confirmed = getPrevState(getState(), nameOf(key));
      if (confirmed !== undefined) {
        dispatch(updatePrevState(nameOf(key), change(confirmed as Value)));
      }
      const shown = read(getState(), key);
      if (shown !== undefined) dispatch(show(change(shown), key));
    };
  }

  function sendShown(key: Key): AppThunk<Promise<void>> {
    return async (dispatch, getState) => {
      const isOpen = () => getPrevState(getState(), nameOf(key)) !== undefined;
      const value = read(getState(), key);
      const confirmed = getPrevState(getState(), nameOf(key));
      if (value === undefined || !isOpen()) throw new Error(`${nameOf(key)} is gone`);
      const sent = unanswered.get(nameOf(key)) ?? [];
      unanswered.set(nameOf(key), [...sent, value]);
      const added = await dispatch(send(value, key, [confirmed as Value, ...sent]));
      unanswered.delete(nameOf(key));
      if (!isOpen()) return;
      touch(key);
      const isLatest = !isSaveWaiting(nameOf(key));
      dispatch(isLatest ? clearPrevState(nameOf(key)) : updatePrevState(nameOf(key), value));
      if (added) dispatch(takeOver(key, (shown) => added(shown, isLatest)));
    };
  }

  function undo(key: Key, error: unknown, isQuiet: boolean): AppThunk {
    return (dispatch, getState) => {
      unanswered.delete(nameOf(key));
      const confirmed = getPrevState(getState(), nameOf(key));
      if (confirmed === undefined) return;
      touch(key);
      dispatch(clearPrevState(nameOf(key)));
      if (read(getState(), key) === undefined) return;
      dispatch(show(confirmed as Value, key));
      if (!isQuiet) dispatch(tellFailure(error));
    };
  }

  /** Shows a change at once and saves it. Fails when the service refuses it; the parent knows then. */
  function save(
    key: Key,
    change: Change<Value>,
    { delayMs = 0, isQuiet = false }: SaveOptions = {},
  ): AppThunk<Promise<void>> {
    return (dispatch, getState) => {
      const shown = read(getState(), key);
      try {
        if (shown === undefined) throw new Error(`${nameOf(key)} is not loaded`);
        const changed = change(shown);
        touch(key);
        if (getPrevState(getState(), nameOf(key)) === undefined) {
          dispatch(updatePrevState(nameOf(key), shown));
        }
        dispatch(show(changed, key));
      } catch (error) {
        reportError(error);
        if (!isQuiet) dispatch(tellFailure(error));
        return refuse(error);
      }
      return queueSave(
        nameOf(key),
        {
          send: () => dispatch(sendShown(key)),
          undo: (error) => dispatch(undo(key, error, isQuiet)),
        },
        delayMs,
      );
    };
  }

  /** Shows what a parent changed since then, over an answer that doesn't know of it. */
  function keepChanges(since: number, received: UnknownAction | AppThunk<unknown>): AppThunk {
    return (dispatch, getState) => {
      const newer = Array.from(touched.values())
        .filter(
          (touch) =>
            touch.time > since || getPrevState(getState(), nameOf(touch.key)) !== undefined,
        )
        .map(({ key }) => ({ key, value: read(getState(), key) }));
      dispatch(received);
      for (const { key, value } of newer) {
        const isThere = read(getState(), key) !== undefined;
        if (value !== undefined && isThere) dispatch(show(value, key));
      }
    };
  }

  keepFromAnswer(answer, { getTime: () => time, keepChanges });

  /** What the service last confirmed: not the changes that are still on their way. */
  function getConfirmed(state: RootState, key: Key): Value | undefined {
    return (getPrevState(state, nameOf(key)) as Value | undefined) ?? read(state, key);
  }

  /** Whether a change has been made that is not confirmed yet. */
  function isSaving(state: RootState, key: Key): boolean {
    return getPrevState(state, nameOf(key)) !== undefined;
  }

  return { save, getConfirmed, isSaving };
}
