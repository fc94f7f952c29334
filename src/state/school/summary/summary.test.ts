/*
 * Runs the loading of a student's summary against a sandbox service, from the visit of the child's
 * page to the refusal that parents would see. Each test opens its own store through openStudent,
 * then injects faults or changes what the school shares, and loads again. Together they pin down
 * the difference between a school that refuses and a request that merely fails.
 */
import { expect, it } from 'vitest';
import { createSandboxStore } from '~sandbox/service/testing';
import { DATE_RANGE } from '~/config/codes/events';
import { fetchAccount } from '~/state/account/accountThunks';
import { selectSummaryDateRange } from '~/state/activity/summary/dateRangeThunks';
import { load } from '~/state/childPages/loadChildThunks';
import { routerLocationChanged } from '~/state/navigation/history';
import { getProfiles, isProfileLinkedToSchool } from '~/state/profiles/profileSelectors';
import { fetchProfiles } from '~/state/profiles/profilesThunks';
import { getSchoolRefusal } from '~/state/school/sharingSelectors';
import { fetchStudentSummary } from './summaryThunks';
import { schoolUnlinkedEpic } from './unlinkedFlows';

/**
 * Fixes the sandbox's clock, on which the dates expected below depend.
 */
const NOW = '2026-05-07T15:40:00Z';
/**
 * The wildcards stand for the account and the profile, so a fault can be set without knowing their
 * ids.
 */
const SUMMARY = '/v2/partners/cv-school/brevanta-accounts/*/profile/*/activity/summary/';

/**
 * Signs in to the school account and goes to the page of its first child, but loads no summary
 * yet: a test can set up the service before it calls visit. The account is fetched before the
 * profiles.
 */
async function openStudent() {
  const sandbox = await createSandboxStore({
    account: 'school',
    now: NOW,
    flows: [schoolUnlinkedEpic],
  });
  const { store } = sandbox;
  await store.dispatch(fetchAccount());
  await store.dispatch(fetchProfiles());
  const [profile] = getProfiles(store.getState());
  if (!profile) throw new Error('The family has no child');
  const pathname = `/profiles/${profile.id}`;
  store.dispatch(routerLocationChanged({ pathname, query: {}, key: 'a' } as never));
  return {
    ...sandbox,
    profile,
    visit: () => store.dispatch(load({ profileId: String(profile.id) })),
    // Reads the state anew on each call, so it can be asked before and after a refresh.
    getRefusal: () => getSchoolRefusal(store.getState(), profile.id),
  };
}

it('tells of exactly the days that the family’s summary is about', async () => {
  const { store, profile, requests, visit } = await openStudent();
  await visit();
  const { totalUsageData, signaturesData } = store.getState().studentSummary;
  expect(totalUsageData.at(-1)?.date).toBe('2026-05-07');

  // Remembers how many requests there were, so that those of the visit aren't counted below.
  const asked = requests.length;
  await store.dispatch(selectSummaryDateRange(DATE_RANGE.Days7, profile.id));
  const urls = requests.slice(asked).map(({ url }) => url);
  expect(urls).toHaveLength(2);
  // Seven days with both ends included: the 1st to the 7th of May.
  for (const url of urls) expect(url).toContain('min_date=2026-05-01&max_date=2026-05-07');
  // signaturesData was taken from the state before the range changed, so the week is compared with
  // the earlier, shorter list.
  expect(store.getState().studentSummary.signaturesData.length).toBeGreaterThan(
    signaturesData.length,
  );
});

// Three statuses mean that the child is no longer linked, and 412 that the school doesn't share.
it.each([
  [403, 'unlinked'],
  [410, 'unlinked'],
  [502, 'unlinked'],
  [412, 'notShared'],
])(
  'an answer of %i to one part speaks for the child, until the school answers',
  async (status, refusal) => {
    const { store, service, profile, visit, getRefusal } = await openStudent();
    // Just the categories fail, yet the refusal is expected to count for the child as a whole.
    await service.post('sandbox/faults', { path: `${SUMMARY}categories`, status });
    await visit();
    expect(getRefusal()).toBe(refusal);

    await service.send('DELETE', 'sandbox/faults');
    // A refresh that succeeds must also clear the refusal, not just bring the data.
    await store.dispatch(fetchStudentSummary(profile, { isRefresh: true }));
    expect(getRefusal()).toBeUndefined();
    expect(store.getState().studentSummary.categoriesData).not.toEqual([]);
  },
);

it('a failure is no refusal, and takes nothing away that had come', async () => {
  const { store, service, profile, visit, getRefusal } = await openStudent();
  await visit();
  const before = store.getState().studentSummary;
  // The wildcard makes every part of the summary fail, with a status that is no refusal.
  await service.post('sandbox/faults', { path: `${SUMMARY}*`, status: 500 });
  const refresh = store.dispatch(fetchStudentSummary(profile, { isRefresh: true }));
  await expect(refresh).rejects.toBeDefined();
  // A failed refresh rejects but leaves no trace in the state: neither an error nor a loading
  // flag.
  expect(store.getState().studentSummary).toEqual(before);

  // A visit, unlike a refresh, does record the error. It still isn't a refusal, because
  // getStudentSummaryRefusal passes over UnhandledServerError.
  await expect(visit()).rejects.toBeDefined();
  expect(getRefusal()).toBeUndefined();
  expect(store.getState().studentSummary).toMatchObject({
    isFetchingTotalUsage: false,
    summaryFetchError: 'UnhandledServerError',
  });
});

it('asks for nothing that the school does not share, and asks anew whether it does', async () => {
  const { store, service, profile, requests, visit, getRefusal } = await openStudent();
  await service.post('sandbox/school', { name: profile.name, sharingTime: 'none' });
  await visit();
  expect(getRefusal()).toBe('notShared');
  // The refusal has to come from the policy, as no summary was requested.
  expect(requests.some(({ url }) => url.includes('activity/summary'))).toBe(false);

  await service.post('sandbox/school', { name: profile.name, sharingTime: 'all' });
  // The refresh must ask for the policy again: going by the old 'none', it would request nothing.
  await store.dispatch(fetchStudentSummary(profile, { isRefresh: true }));
  expect(getRefusal()).toBeUndefined();
  expect(store.getState().studentSummary.totalUsageData).not.toEqual([]);
});

it('a child whom the school has let go is no student any more', async () => {
  const { store, service, profile, visit, getRefusal } = await openStudent();
  await service.post('sandbox/school', { name: profile.name, isLinked: false });
  await visit();
  // Polled because the epic unlinks the profile on its own time, which may be after the visit has
  // resolved.
  await expect.poll(() => isProfileLinkedToSchool(store.getState(), profile.id)).toBe(false);
  // The reason outlasts the link: the child is no longer a student, and parents are still told
  // why.
  expect(getRefusal()).toBe('unlinked');
});
