/*
 * Checks that the demo family never looks empty: first its screen time at moments spread over a
 * week, directly on a world, then the now card of three children through the app's store.
 */
import { expect, it } from 'vitest';
import { getNowCardContext } from '~/state/now/card/nowCardContextSelectors';
import { fetchNowCardData } from '~/state/now/card/nowCardThunks';
import { nowCardDecisionTree } from '~/state/now/card/nowCardTree';
import { loadInitialData } from '~/state/session/boot/loadInitialDataThunks';
import { keepDemoLively } from '../demoDay';
import { countedMinutesToday } from '../family/activity/screenTime';
import { HOUR } from '../family/times';
import { createSandboxStore } from '../testing';
import { createWorld } from '../world';

it('has a lively day behind the demo family at every hour and on every day', () => {
  const world = createWorld();
  const dull: string[] = [];
  // Steps of 7 hours through 168 give 24 moments. As 7 and 24 share no factor, each hour of the
  // day comes up once: 0, 7, 14, 21, 4 and so on.
  for (let hour = 0; hour < 7 * 24; hour += 7) {
    const now = Date.parse('2026-03-23T00:10:00Z') + hour * HOUR;
    world.setClock(now);
    keepDemoLively(world, now);
    for (const child of world.family.profiles.filter(({ device_count }) => device_count > 0)) {
      const minutes = countedMinutesToday(world.family, child, now);
      // Collected instead of asserted here, so a failure lists each child and moment below 20
      // minutes.
      if (minutes < 20) dull.push(`${child.name}, ${new Date(now).toISOString()}: ${minutes}`);
    }
  }
  expect(dull).toEqual([]);
}, 30_000);

it('gives each child another answer in the middle of a night in Berlin', async () => {
  // Half past three in Berlin, where winter time still holds.
  const { store } = await createSandboxStore({ now: '2026-03-18T02:30:00Z', isDemo: true });
  await store.dispatch(loadInitialData());
  const answers = [];
  for (const id of [301, 302, 304]) {
    await store.dispatch(fetchNowCardData(id));
    answers.push(nowCardDecisionTree(getNowCardContext(store.getState(), id)));
  }
  expect(answers).toEqual([
    'TAMPERED_SINGLE_DEVICE',
    'ROUTINE_TIME_LIMIT',
    'ACTIVE_TIME_LIMIT_EXTRA',
  ]);
});
