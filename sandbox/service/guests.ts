import { makeGuestAccount } from './family/makeAccount';
import { uidOf } from './family/makeChildren';
import type { Family } from './family/makeFamily';
import { takeId } from './family/takeId';
import { createSessions, type Sessions } from './sessions';
import type { World } from './world';

/** A parent who was invited into the family, with what is theirs alone. */
export interface Guest extends Pick<Family, 'account' | 'password' | 'verifications'> {
  sessions: Sessions;
}

interface Newcomer {
  name: string;
  email: string;
  password: string;
}

export function addGuest(family: Family, newcomer: Newcomer, now: () => number): Guest {
  const { name, email, password } = newcomer;
  const id = takeId(family);
  const guest: Guest = {
    account: { ...makeGuestAccount(now()), id, uid: uidOf(20, id), name, surname: '', email },
    password,
    verifications: new Map(),
    sessions: createSessions(now),
  };
  family.guests.push(guest);
  return guest;
}

/** The family itself, but for what this parent has of their own. */
function seeFamily(family: Family, guest: Guest): Family {
  const ownerOf = (key: PropertyKey) => (key in guest ? guest : family);
  return new Proxy(family, {
    get: (_family, key) => Reflect.get(ownerOf(key), key) as unknown,
    set: (_family, key, value) => Reflect.set(ownerOf(key), key, value),
  });
}

/** The service as each parent of the family sees it. */
export function viewsOf(world: World): readonly World[] {
  const { family } = world;
  return [
    world,
    ...family.guests.map((guest) => ({
      ...world,
      family: seeFamily(family, guest),
      sessions: guest.sessions,
    })),
  ];
}

/** Whom an address and a password sign in. An account that was closed has no password. */
export function findParent(world: World, email: string, password: string): World | undefined {
  const address = email.trim().toLowerCase();
  return viewsOf(world).find(
    ({ family }) =>
      password !== '' && family.account.email === address && family.password === password,
  );
}
