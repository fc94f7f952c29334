// Who tries the app should meet a family with a day behind it, whatever the hour. So the demo family
// lives where it is early evening just then.
import { toTimezone } from '~/config/dates/zones';
import { habitsOf } from './family/activity/habits';
import { countedMinutesToday } from './family/activity/screenTime';
import type { Family } from './family/makeFamily';
import { EXTRA_TIME, restrictFromNow, restrictionsOf } from './family/rules/restrictions';
import { HOUR } from './family/times';
import { setRoutine } from './now/setTimeRules';
import type { World } from './world';

/** Homework is done, and the night's restricted time is hours away. */
const EVENING_HOURS = [17, 18, 19];
/** At most three hours apart, in summer and in winter. */
const HOMES = [
  'Europe/Berlin',
  'Europe/London',
  'America/Sao_Paulo',
  'America/New_York',
  'America/Denver',
  'America/Los_Angeles',
  'Pacific/Honolulu',
  'Pacific/Auckland',
  'Australia/Brisbane',
  'Asia/Tokyo',
  'Asia/Bangkok',
  'Asia/Karachi',
  'Europe/Moscow',
];
const LIVELY_MINUTES = 20;
const MAX_SEEDS = 200;
const EXTRA_MINUTES = 15;

const lastVisits = new WeakMap<Family, number>();

function moveIntoEvening({ account }: Family, now: number): void {
  const isEvening = (timezone: string) =>
    EVENING_HOURS.includes(toTimezone(now, { timezone }).hour);
  account.timezone = HOMES.find(isEvening) ?? account.timezone;
}

/** Of the days that chance can make, one on which every child has used some time and has some left. */
function chooseLivelyDay(family: Family, now: number): void {
  const children = family.profiles.filter(({ device_count }) => device_count > 0);
  const countDull = () =>
    children.filter((child) => {
      const minutes = countedMinutesToday(family, child, now);
      return minutes < LIVELY_MINUTES || minutes >= habitsOf(child, now).dailyMinutes;
    }).length;
  let best = { seed: '', dull: Infinity };
  for (let seed = 0; seed < MAX_SEEDS && best.dull > 0; seed += 1) {
    family.seed = String(seed);
    const dull = countDull();
    if (dull < best.dull) best = { seed: family.seed, dull };
  }
  family.seed = best.seed;
}

/** The second child's card tells of a routine, and that of the one at school of time that is left. */
function startRoutine(world: World): void {
  const child = world.family.profiles[1];
  // A family that has just begun has no routines.
  if (child && world.family.routines.has(child.uid))
    setRoutine(world, child, { routine: 'counts' });
}

function giveExtraTime(family: Family, now: number): void {
  const child = family.profiles.find(
    ({ is_corvadelstudent_linked, device_count }) => is_corvadelstudent_linked && device_count > 0,
  );
  if (!child || restrictionsOf(family, child, EXTRA_TIME, now).length > 0) return;
  restrictFromNow(family, child, { type: EXTRA_TIME, minutes: EXTRA_MINUTES, now });
}

/**
 * Sets the day up for a new family, and again when nobody has been here for an hour. That hour is the
 * machine's: who steers the service's clock into the night wants to see the night.
 */
export function keepDemoLively(world: World, visitedAt = Date.now()): void {
  const { family, now } = world;
  const lastVisit = lastVisits.get(family) ?? -Infinity;
  lastVisits.set(family, visitedAt);
  if (visitedAt - lastVisit < HOUR) return;
  moveIntoEvening(family, now());
  chooseLivelyDay(family, now());
  startRoutine(world);
  giveExtraTime(family, now());
}
