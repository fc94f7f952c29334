import { changeChild } from './changeChild';
import { MINUTE, serviceTime } from './family/times';
import type { World } from './world';

const TURN_MS = 3 * MINUTE;

function turnOf({ now }: Pick<World, 'now'>): number {
  return Math.floor(now() / TURN_MS);
}

/** From its next turn on, this family's devices go on- and offline by themselves. */
export function startComingAndGoing(world: World): void {
  world.turn = turnOf(world);
}

/** Whatever is online has been seen just now, also after a leap in time. */
export function reportIn({ family, now }: World): void {
  const time = serviceTime(now());
  for (const device of family.devices) {
    const online = device.users.filter(({ is_online }) => is_online);
    if (online.length > 0) device.lastseen = time;
    for (const user of online) user.lastseen = time;
  }
  for (const profile of family.profiles) {
    if (profile.status?.is_online) profile.lastseen = time;
  }
}

/** In each turn, every third child is offline. Who steers a child takes over. */
export function comeAndGo(world: World): void {
  const turn = turnOf(world);
  if (world.turn === undefined || world.turn === turn) return;
  world.turn = turn;
  const reachable = world.family.profiles.filter(({ device_count }) => device_count > 0);
  for (const [index, { name }] of reachable.entries()) {
    changeChild(world, { name, isOnline: (index + turn) % 3 !== 0 });
  }
}
