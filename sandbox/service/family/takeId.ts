import type { Family } from './makeFamily';

/** The id of something new, which nothing else in the family has. */
export function takeId(family: Pick<Family, 'nextId'>): number {
  family.nextId += 1;
  return family.nextId;
}
