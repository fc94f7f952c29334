/*
 * Runs the download, activation and refresh of feature flags against a fake service, with
 * attention to what a waiting caller notices when the host is slow, blocked or failing.
 * Downloading fetches the document, activating makes its answers count for the account, and the
 * outcome is then saved among the account's options. The flag client and the download keep state
 * outside the store, so it is cleared before each test. Tests about time use fake timers and move
 * the clock themselves.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { json } from '~/api/testService';
import { reset } from '~/config/flags/flagClient';
import { compile } from '~/config/flags/flagDocument';
import { fetchFeatureFlags } from '~/config/flags/flagDownload';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { tenant } from '~/config/tenant';
import { installReporter } from '~/platform/report';
import { getAccountOptionFlags } from '~/state/account/accountSelectors';
import { receiveAccount } from '~/state/account/accountSlice';
import { createTestStore } from '~/state/core/testStore';
import { activateFeatureFlags, downloadFeatureFlags, refreshFeatureFlags } from './flagsThunks';

const DOCUMENT = 'GET feature-flags/parents-app/flags.dcl';
/**
 * The 7 is the id of the account that `openStore` puts into the state; the two must agree.
 */
const OPTIONS = 'POST v1/accounts/7/options';

/** The co-parent flag is on for the parent of account 7 only. */
function serveFlags(): Response {
  // Compares the account id as text: '7' equals '7' and gives true, and any other id takes the
  // else branch.
  const decisionTree = {
    type: 'ifThenElse',
    condition: {
      type: 'predicate',
      name: 'eq',
      args: [{ type: 'prop', key: 'accountIdAsString' }, '7'],
    },
    // oxlint-disable-next-line unicorn/no-thenable -- the document calls it so
    then: { type: 'const', value: true },
    else: { type: 'const', value: false },
  } as const;
  const name = 'tmpSchoolOnboardingWithCoparent';
  const document = { featureFlags: [{ name, enabled: true, decisionTree }], targetGroups: [] };
  return json(compile(document, tenant.shared.common.feature_flags_platform.passphrase));
}

/**
 * Puts the account in place before any flag thunk runs, as both the decision tree and the address
 * of the options depend on its id.
 */
function openStore(answers: Parameters<typeof createTestStore>[0]) {
  const opened = createTestStore(answers);
  opened.store.dispatch(receiveAccount({ id: 7, uid: 'own' }));
  return opened;
}

const reportError = vi.fn();

beforeEach(() => {
  installReporter({ reportError, addBreadcrumb: vi.fn() });
  reportError.mockClear();
  // The flag client and the download outlive a store. Without these two calls a document fetched
  // in one test could answer the next.
  reset();
  fetchFeatureFlags.invalidate();
  // The test of repeated failures expects a report that says the connection is available, which
  // needs `onLine` to be true.
  vi.stubGlobal('navigator', { onLine: true, language: 'en' });
});

afterEach(() => {
  // Runs after a failed test too, so one that stopped halfway doesn't leave its fake clock to the
  // next.
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

describe('remote flags', () => {
  it('answer for the account once it is known, and the service remembers what', async () => {
    const { store, asked, callsMade } = openStore({ [DOCUMENT]: serveFlags, [OPTIONS]: {} });
    await store.dispatch(downloadFeatureFlags());
    // The document has arrived, yet the flag keeps its default until activation.
    expect(store.getState().featureFlags.tmpSchoolOnboardingWithCoparent).toBe(false);
    expect(callsMade()).toEqual([DOCUMENT]);

    await store.dispatch(activateFeatureFlags());
    expect(store.getState().featureFlags.tmpSchoolOnboardingWithCoparent).toBe(true);
    // Polled for, so the test doesn't depend on activation having waited for the save. A flag that
    // the document doesn't mention is remembered as 'control'.
    await vi.waitFor(() =>
      expect(getAccountOptionFlags(store.getState())).toMatchObject({
        par_feat_flag_tmpSchoolOnboardingWithCoparent: 'true',
        par_feat_flag_useSimplifiedWizard: 'control',
      }),
    );
    expect(callsMade()).toEqual([DOCUMENT, OPTIONS]);
    // What was sent and what the state holds must be the same set of flags.
    expect(asked[1]?.body).toEqual(getAccountOptionFlags(store.getState()));

    await store.dispatch(refreshFeatureFlags());
    // The refresh downloads again but sends no options, because the answers are those already
    // remembered.
    expect(callsMade()).toEqual([DOCUMENT, OPTIONS, DOCUMENT]);
  });

  it('that the service could not remember are sent with the next document', async () => {
    // Read through a closure at each call, so the service can recover halfway through the test.
    let answer = () => json({}, 500);
    const { store, callsMade } = openStore({ [DOCUMENT]: serveFlags, [OPTIONS]: () => answer() });
    await store.dispatch(activateFeatureFlags());
    await vi.waitFor(() => expect(callsMade()).toContain(OPTIONS));
    // The flags enter the state after the service has accepted them. Empty flags here are what
    // lets the refresh below see that they still have to be sent.
    expect(getAccountOptionFlags(store.getState())).toEqual({});

    answer = () => json({});
    await store.dispatch(refreshFeatureFlags());
    await vi.waitFor(() => expect(getAccountOptionFlags(store.getState())).not.toEqual({}));
  });

  it('keep nobody waiting for more than three seconds, and count when they come later', async () => {
    vi.useFakeTimers();
    let arrive = (_response: Response) => {};
    // Hands the resolver out to `arrive`, so the test decides when the document comes.
    const late = new Promise<Response>((resolve) => (arrive = resolve));
    const { store, callsMade } = openStore({ [DOCUMENT]: () => late, [OPTIONS]: {} });
    const activated = vi.fn();
    // Not awaited, since the promise can't settle until the fake clock is moved below.
    void store.dispatch(activateFeatureFlags()).then(activated);
    // 2,999 ms is one short of the limit, and the next single millisecond reaches 3,000.
    await vi.advanceTimersByTimeAsync(2_999);
    expect(activated).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(activated).toHaveBeenCalled();
    // The defaults say nothing about the account.
    expect(callsMade()).toEqual([DOCUMENT]);

    // The rest happens in real time: the document arrives after the wait was given up, and must
    // still switch the flag on and be saved.
    vi.useRealTimers();
    arrive(serveFlags());
    await vi.waitFor(() => expect(callsMade()).toEqual([DOCUMENT, OPTIONS]));
    expect(FEATURE_FLAG_REGISTRY.tmpSchoolOnboardingWithCoparent.isEnabled()).toBe(true);
  });

  it('whose host is blocked keep nobody waiting for a second try', async () => {
    vi.useFakeTimers();
    // A `TypeError` is what `fetch` rejects with when the network fails, as opposed to an answer
    // with an error status.
    const { store } = openStore({ [DOCUMENT]: () => Promise.reject(new TypeError('Blocked')) });
    void store.dispatch(downloadFeatureFlags());
    // Gives the download time to fail first. Activation then has 1 ms to finish, far less than the
    // three seconds it may wait for a document.
    await vi.advanceTimersByTimeAsync(100);
    const activated = vi.fn();
    void store.dispatch(activateFeatureFlags()).then(activated);
    await vi.advanceTimersByTimeAsync(1);
    expect(activated).toHaveBeenCalled();
  });

  it('whose host asks for a rest are asked for again only after it', async () => {
    vi.useFakeTimers();
    // `Retry-After` counts in seconds, so the next try is due after 60,000 ms.
    const refusal = () => new Response(null, { status: 503, headers: { 'Retry-After': '60' } });
    const { store, callsMade } = openStore({ [DOCUMENT]: refusal });
    void store.dispatch(downloadFeatureFlags());
    // Modules loaded on demand don't follow the fake clock. They have to be in before it moves, so
    // that the first request is made at the start of the minute.
    await vi.dynamicImportSettled();
    // At 59,000 ms there is still one call; 2,000 ms more makes 61,000, past the minute, and the
    // second has been made.
    await vi.advanceTimersByTimeAsync(59_000);
    expect(callsMade()).toHaveLength(1);
    await vi.advanceTimersByTimeAsync(2_000);
    expect(callsMade()).toHaveLength(2);
  });

  it('that cannot be had are asked for five times and reported once', async () => {
    vi.useFakeTimers();
    const { store, callsMade } = openStore({ [DOCUMENT]: () => json({}, 503) });
    // The promise is kept and awaited after the clock has moved. Awaiting it at once would hang,
    // as the pauses between tries pass on the fake clock alone.
    const settled = store.dispatch(downloadFeatureFlags());
    await vi.advanceTimersByTimeAsync(60_000);
    await settled;
    expect(callsMade()).toEqual(Array(5).fill(DOCUMENT));
    // Comparing the whole list of messages checks the number of reports along with the text: a
    // second report would add an entry and fail.
    expect(reportError.mock.calls.map(([error]) => (error as Error).message)).toEqual([
      expect.stringMatching(
        /^The internet connection is available, error download feature flags: /,
      ),
    ]);
  });
});
