import type { ProfilePayload } from '~/api/payloads/profiles';
import type { NowCardState } from '~/state/now/card/nowCardStates';
import { SCHOOL_UID } from '../family/makeChildren';
import { makeSchoolSide } from '../family/school/schoolSide';
import { settleProfileDevices } from '../family/settleDevices';
import { HOUR } from '../family/times';
import type { World } from '../world';
import { NOW_SCENES, type NowScene } from './nowScenes';
import { setDevices } from './setDevices';
import { setTimeRules } from './setTimeRules';

const PAUSE_MS = HOUR / 2;
const CLASS_MS = 2 * HOUR;

/** Only the school protects a child without own devices, and only then it has a say here. */
function setSchool(
  { family, now }: World,
  profile: ProfilePayload,
  { school, isPaused = false }: NowScene,
): void {
  profile.is_corvadelstudent_linked = school !== undefined;
  profile.school_uid = school ? SCHOOL_UID : null;
  family.schools.delete(profile.uid);
  if (!school) return;
  const start = now() + (school.isInClass ? -CLASS_MS / 2 : CLASS_MS);
  family.schools.set(profile.uid, {
    ...makeSchoolSide(),
    delegatedTo: school.delegatedTo ?? null,
    allowsPause: school.pause !== undefined,
    allowsPauseInClass: school.pause === 'aroundTheClock',
    classes: { start, end: start + CLASS_MS },
    pauseUntil: isPaused ? now() + PAUSE_MS : null,
  });
}

/** Brings a child into a state that the app's card can show, whatever happened before. */
export function setNowState(world: World, profile: ProfilePayload, state: NowCardState): void {
  const scene = NOW_SCENES[state];
  // From here on the family stays as it was put.
  world.turn = undefined;
  setSchool(world, profile, scene);
  setDevices(world, profile, scene);
  settleProfileDevices(world.family);
  setTimeRules(world, profile, scene);
}
