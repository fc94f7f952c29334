import { whileOpen } from '~/platform/whileOpen';
import { sameValue } from '~/state/core/sameValue';
import { findAfter, mayHaveArrived } from './createSurely';
import { mergeChanges } from './mergeChanges';

/**
 * Catches the failure of a change. Where only its answer may be lost, the service is asked: what it has
 * stands for the answer if it holds the change. Else the failure stays.
 */
export function lookAgain<Saved>(
  read: () => Promise<Saved | undefined>,
  hasChange: (saved: Saved) => boolean,
): (error: unknown) => Promise<Saved> {
  const find = async () => {
    const saved = await read();
    return saved && hasChange(saved) ? saved : undefined;
  };
  return async (error) => {
    const found = mayHaveArrived(error) && (await findAfter(error, find));
    if (!found) throw error;
    return found;
  };
}

interface FormChange<Body, Saved> {
  /** What the form began with, whatever the store has heard since. */
  readonly before: Body;
  readonly after: Body;
  /** Nothing when it is gone: the service says so when it is sent. */
  readonly read: () => Promise<Saved | undefined>;
  readonly toBody: (saved: Saved) => Body;
  readonly put: (body: Body) => Promise<Saved>;
}

/**
 * Saves a form that waits for the service, which takes the thing whole: only what the parent changed is
 * put on top of what it has by now. Gives what it has then, also when it only says so on being asked again.
 */
export async function changeSurely<Body, Saved>({
  before,
  after,
  read,
  toBody,
  put,
}: FormChange<Body, Saved>): Promise<Saved> {
  const onTopOf = (saved: Saved) => mergeChanges(before, after, toBody(saved));
  const current = await whileOpen(read());
  const body = current ? onTopOf(current) : after;
  return put(body).catch(lookAgain(read, (saved) => sameValue(onTopOf(saved), toBody(saved))));
}
