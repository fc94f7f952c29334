import { changeChild } from './changeChild';
import { MINUTE } from './family/times';
import type { World } from './world';

const TURN_MS = 3 * MINUTE;

function turnOf({ now }: Pick<World, 'now'>): number {
  return Math.floor(now() / TURN_MS);
}

/** From its next turn on, this family's devices go on- and offline by themselves. */
export function startComingAndGoing(world: World): void {
  world.turn = turnOf(world);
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
