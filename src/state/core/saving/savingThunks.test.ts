import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { installReporter } from '~/platform/report';
import { createAppStore } from '~/state/core/createAppStore';
import { clearState } from '~/state/core/clearState';
import { startReading } from './readingThunks';
import { commitWaitingChanges } from './saveQueue';
import { createSaving } from './savingThunks';

beforeEach(() => {
  vi.useFakeTimers();
  installReporter({ reportError: vi.fn(), addBreadcrumb: vi.fn() });
});
interface Request {
  readonly child: string;
  readonly rules: string;
  readonly accept: (added?: (rules: string) => string) => void;
  readonly refuse: () => void;
}

let family = 0;
let requests: Request[] = [];

// A request without an answer would hold up whoever waits for all of them.
afterEach(async () => {
  await commitNow();
  vi.useRealTimers();
});

async function commitNow() {
  const through = commitWaitingChanges();
  for (let round = 0; round < 3; round += 1) {
    await pass(0);
    for (const { accept } of requests) accept();
  }
  await through;
}

/** Two children whose rules are a text, and a service that answers when it is told to. */
function openFamily() {
  const { dispatch, getState } = createAppStore();
  // What waits is known by its name, whatever the store.
  family += 1;
  const kept: Record<string, string> = { Mila: '', Jonas: '' };
  requests = [];
  const told: unknown[] = [];

  const receive = (rules: string, child: string) => ({
    type: 'RECEIVE',
    payload: { records: { appIcons: { [child]: rules } } },
  });
  const saving = createSaving<string, string>({
    name: `RULES ${family}`,
    answer: 'rules',
    read: (state, child) => state.records.appIcons[child],
    show: receive,
    send: (rules, child) => () =>
      new Promise((resolve, reject) =>
        requests.push({
          child,
          rules,
          accept: (added) => {
            kept[child] = added ? added(rules) : rules;
            resolve(added);
          },
          refuse: () => reject(new Error('refused')),
        }),
      ),
    tellFailure: (error) => () => void told.push(error),
  });
  for (const child of Object.keys(kept)) dispatch(receive('', child));

  return {
    saving,
    dispatch,
    kept,
    told,
    receive,
    add: (child: string, rule: string, delayMs = 1000) =>
      dispatch(saving.save(child, (rules) => rules + rule, { delayMs })),
    shown: (child = 'Mila') => getState().records.appIcons[child],
    sent: () => requests.map(({ rules }) => rules),
    /** The request that came last. */
    last: () => requests.at(-1) as Request,
    hasUnconfirmed: () => Object.keys(getState().prevState).length > 0,
  };
}

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

describe('what goes out', () => {
  it('is what is shown once the parent pauses, for each child by itself', async () => {
    const { add, shown, sent } = openFamily();
    void add('Mila', 'a');
    await pass(600);
    void add('Jonas', 'x');
    void add('Mila', 'b');
    expect([shown('Mila'), shown('Jonas')]).toEqual(['ab', 'x']);
    await pass(999);
    expect(sent()).toEqual([]);
    await pass(1);
    expect(sent().toSorted()).toEqual(['ab', 'x']);
  });

  it('waits for the answer to what went before', async () => {
    const { add, sent, last } = openFamily();
    void add('Mila', 'a', 0);
    await pass(0);
    void add('Mila', 'b', 0);
    void add('Mila', 'c');
    await pass(5000);
    expect(sent()).toEqual(['a']);
    last().accept();
    await pass(0);
    expect(sent()).toEqual(['a', 'abc']);
  });

  it('goes at once when there may be no later', async () => {
    const { add, sent, last } = openFamily();
    void add('Mila', 'a');
    const through = vi.fn();
    void commitWaitingChanges().then(through);
    await pass(0);
    void add('Mila', 'b');
    void commitWaitingChanges();
    last().accept();
    await pass(0);
    expect(sent()).toEqual(['a', 'ab']);
    expect(through).not.toHaveBeenCalled();
    last().accept();
    await pass(5000);
    expect(through).toHaveBeenCalled();
    expect(sent()).toHaveLength(2);
  });
});

describe('a refusal', () => {
  const refused = { status: 'rejected' };
  const saved = { status: 'fulfilled' };

  it('takes back all changes that it concerns, tells once, and leaves other children alone', async () => {
    const { add, shown, last, told, hasUnconfirmed } = openFamily();
    const outcomes = Promise.allSettled([add('Mila', 'a'), add('Mila', 'b')]);
    await pass(1000);
    void add('Jonas', 'x');
    last().refuse();
    expect(await outcomes).toMatchObject([refused, refused]);
    expect([shown('Mila'), shown('Jonas')]).toEqual(['', 'x']);
    expect(told).toHaveLength(1);
    await pass(1000);
    last().accept();
    await pass(0);
    expect(hasUnconfirmed()).toBe(false);
  });

  it('brings back what the service confirmed meanwhile', async () => {
    const { add, shown, last } = openFamily();
    const first = add('Mila', 'a', 0);
    await pass(0);
    const second = add('Mila', 'b', 0);
    last().accept();
    await first;
    await pass(0);
    last().refuse();
    await expect(second).rejects.toThrow('refused');
    expect(shown()).toBe('a');
  });

  it.each([
    ['accept', saved, 'ab', 0],
    ['refuse', refused, '', 1],
  ] as const)(
    'is left to a newer change that waits: %s',
    async (answer, outcome, rules, failures) => {
      const { add, shown, last, told } = openFamily();
      const first = add('Mila', 'a', 0);
      await pass(0);
      const outcomes = Promise.allSettled([first, add('Mila', 'b')]);
      last().refuse();
      await pass(500);
      expect([shown(), told]).toEqual(['ab', []]);
      await pass(500);
      last()[answer]();
      expect(await outcomes).toMatchObject([outcome, outcome]);
      expect([shown(), told.length]).toEqual([rules, failures]);
    },
  );

  it('comes at once for what is not loaded or can’t be changed', async () => {
    const { saving, dispatch, add, told, shown, hasUnconfirmed } = openFamily();
    const fail = () => {
      throw new Error('impossible');
    };
    await expect(add('nobody', 'a')).rejects.toThrow('not loaded');
    await expect(dispatch(saving.save('Mila', fail))).rejects.toThrow('impossible');
    await expect(dispatch(saving.save('Mila', fail, { isQuiet: true }))).rejects.toThrow();
    expect(told).toHaveLength(2);
    expect([shown(), hasUnconfirmed()]).toEqual(['', false]);
  });
});

describe('what the service says meanwhile', () => {
  it('is added to what is shown by then, and stays when that is refused', async () => {
    const { add, shown, last } = openFamily();
    void add('Mila', 'a', 0);
    await pass(0);
    void add('Mila', 'b', 0);
    last().accept((rules) => rules.replace('a', 'a1'));
    await pass(0);
    expect([shown(), last().rules]).toEqual(['a1b', 'a1b']);
    last().refuse();
    await pass(0);
    expect(shown()).toBe('a1');
  });

  it.each(['before the change', 'during the save'])(
    'never undoes a change when it was asked for %s',
    async (when) => {
      const { dispatch, receive, add, shown, last } = openFamily();
      const early = startReading('rules');
      void add('Mila', 'a', 0);
      await pass(0);
      const keepChanges = when === 'before the change' ? early : startReading('rules');
      dispatch(keepChanges(receive('', 'Mila')));
      expect(shown()).toBe('a');
      last().accept();
      await pass(0);
      dispatch(keepChanges(receive('', 'Mila')));
      expect(shown()).toBe('a');
      dispatch(startReading('rules')(receive('new', 'Mila')));
      expect(shown()).toBe('new');
    },
  );
});

it('nothing is sent, shown or told for a parent who has signed out', async () => {
  const { dispatch, add, shown, sent, told, last, receive } = openFamily();
  void add('Mila', 'a', 0);
  await pass(0);
  void add('Jonas', 'x');
  dispatch(clearState({}));
  dispatch(receive('another family', 'Mila'));
  dispatch(receive('another family', 'Jonas'));
  last().refuse();
  await pass(1000);
  expect(sent()).toEqual(['a']);
  expect([shown('Mila'), shown('Jonas')]).toEqual(['another family', 'another family']);
  expect(told).toEqual([]);
});

it('whatever the order of changes, answers and failures, the app ends up showing what the service keeps', async () => {
  let seed = 1;
  const pick = (count: number) => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % count;
  };
  for (let run = 0; run < 150; run += 1) {
    const { dispatch, receive, kept, add, shown, last, sent, hasUnconfirmed } = openFamily();
    const log: string[] = [];
    let answered = 0;
    let read = () => {};
    const answer = () => {
      if (sent().length === answered) return;
      answered += 1;
      if (pick(3) === 0) last().refuse();
      else last().accept();
    };
    const steps = [
      () => void add('Mila', String.fromCharCode(97 + pick(26)), pick(2) * 1000),
      answer,
      () => {
        const keepChanges = startReading('rules');
        const rules = kept['Mila'] ?? '';
        read = () => dispatch(keepChanges(receive(rules, 'Mila')));
      },
      () => read(),
      () => void commitWaitingChanges(),
    ];
    for (let count = 0; count < 25; count += 1) {
      const step = pick(steps.length);
      log.push(String(step));
      steps[step]?.();
      await pass(pick(3) * 400);
      // One request at a time.
      expect(sent().length - answered).toBeLessThanOrEqual(1);
    }
    while (hasUnconfirmed()) {
      await pass(1000);
      answer();
      await pass(0);
    }
    expect(shown(), log.join()).toBe(kept['Mila']);
  }
});
