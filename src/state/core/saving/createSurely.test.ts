import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { APITimeoutRequestError } from '~/api/errors';
import { lookAgain } from './changeSurely';
import { createSurely } from './createSurely';

/** A service that takes a while for what it is sent, whose answer nobody hears. */
function createDeafService(takesMs: number) {
  const taken: { uid: string }[] = [];
  const post = vi.fn(async (): Promise<{ uid: string }> => {
    setTimeout(() => taken.push({ uid: 'new' }), takesMs);
    throw new APITimeoutRequestError('', 'places', 'POST');
  });
  return { post, find: async () => taken[0] };
}

type Service = ReturnType<typeof createDeafService>;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ['is created', (service: Service) => createSurely({ subject: ['late'], ...service })],
  ['is changed', ({ post, find }: Service) => post().catch(lookAgain(find, () => true))],
])(
  'what %s is found although it arrives a moment after its request was given up',
  async (_, save) => {
    const { post, find } = createDeafService(1000);
    // The line is bad: the first look fails too.
    const findLater = vi.fn(find).mockRejectedValueOnce(new TypeError('Failed to fetch'));
    const saving = save({ post, find: findLater });
    await vi.advanceTimersByTimeAsync(60_000);
    expect(await saving).toEqual({ uid: 'new' });
  },
);

it('a second try takes what has arrived since the first, and sends nothing again', async () => {
  const service = createDeafService(50_000);
  const create = () => createSurely({ subject: ['later'], ...service });
  const first = expect(create()).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(60_000);
  await first;
  expect(await create()).toEqual({ uid: 'new' });
  expect(service.post).toHaveBeenCalledTimes(1);
});
