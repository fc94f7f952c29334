import { whileOpen } from '~/platform/whileOpen';
import { sameValue } from '~/state/core/sameValue';
import { mayHaveArrived } from './createSurely';
import { mergeChanges } from './mergeChanges';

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
  try {
    return await put(body);
  } catch (error) {
    const saved = mayHaveArrived(error) ? await read().catch(() => undefined) : undefined;
    if (!saved || !sameValue(onTopOf(saved), toBody(saved))) throw error;
    return saved;
  }
}
