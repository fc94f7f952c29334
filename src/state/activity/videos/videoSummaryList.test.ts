import { expect, it } from 'vitest';
import { json } from '~/api/testService';
import { DATE_RANGE } from '~/config/codes/events';
import { changeDateRange, resetSummary } from '~/state/activity/summary/summarySlice';
import { updateProfileRecord } from '~/state/core/records/recordStore';
import { createTestStore } from '~/state/core/testStore';
import { ProfileRecord } from '~/state/profiles/profileRecord';
import { fetchMoreYoutubeLastVideos, fetchYoutubeLastVideos } from './videoSummaryListThunks';

const VIDEOS = 'GET v2/accounts/own/profiles/mia/summary/videos/last-videos';
const NEW = 'v|new|300';
const OLD = 'v|old|200';
const OLDEST = 'v|oldest|100';

type Page = readonly string[] | 'fails' | Promise<Response>;

const toAnswer = (keys: readonly string[]) => json(keys.map((key) => ({ key })));

function openVideos(...pages: Page[]) {
  const { store, callsMade } = createTestStore({
    [VIDEOS]: () => {
      const page = pages.shift() ?? [];
      if (page === 'fails') return json({}, 500);
      return page instanceof Promise ? page : toAnswer(page);
    },
  });
  store.dispatch(updateProfileRecord(ProfileRecord.create({ id: 5, uid: 'mia' })));
  store.dispatch(resetSummary({ profileUid: 'mia' }));
  return {
    store,
    callsMade,
    readKeys: () => store.getState().youtubeSummary.lastVideos.map(({ key }) => key),
    readState: () => store.getState().youtubeSummary,
  };
}

it('goes on to the oldest video, also where the service repeats the last one', async () => {
  const { store, callsMade, readKeys, readState } = openVideos([NEW, OLD], [OLD, OLDEST], [OLDEST]);
  await store.dispatch(fetchMoreYoutubeLastVideos(5));
  expect(callsMade()).toEqual([]);

  await store.dispatch(fetchYoutubeLastVideos('mia'));
  await store.dispatch(fetchMoreYoutubeLastVideos(5));
  expect(readKeys()).toEqual([NEW, OLD, OLDEST]);
  expect(readState().hasMoreLastVideosToLoad).toBe(true);
  await store.dispatch(fetchMoreYoutubeLastVideos(5));
  expect(readKeys()).toEqual([NEW, OLD, OLDEST]);
  expect(readState().hasMoreLastVideosToLoad).toBe(false);
});

it('keeps the videos when the next ones fail, and lets the parent try again', async () => {
  const { store, readKeys, readState } = openVideos([NEW], 'fails');
  await store.dispatch(fetchYoutubeLastVideos('mia'));
  await store.dispatch(fetchMoreYoutubeLastVideos(5));
  expect(readKeys()).toEqual([NEW]);
  expect(readState()).toMatchObject({ isLoadingLastVideos: false, hasMoreLastVideosToLoad: true });
});

it('adds nothing to a list that began anew, nor to that of other days', async () => {
  let answer: (response: Response) => void = () => undefined;
  const late = new Promise<Response>((resolve) => {
    answer = resolve;
  });
  const { store, readKeys } = openVideos([NEW, OLD], late, [NEW]);
  await store.dispatch(fetchYoutubeLastVideos('mia'));
  const more = store.dispatch(fetchMoreYoutubeLastVideos(5));
  await store.dispatch(fetchYoutubeLastVideos('mia'));
  answer(toAnswer([OLDEST]));
  await more;
  expect(readKeys()).toEqual([NEW]);

  store.dispatch(changeDateRange(DATE_RANGE.Days7));
  expect(readKeys()).toEqual([]);
});
