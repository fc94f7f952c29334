import { DATA_SHARING_TIMES } from '~/state/school/policies/studentPolicyRecord';
import { findChild } from './changeChild';
import { filledText, flag, listOf, oneOf, partial } from './checks';
import { dayOf } from './family/days';
import { SCHOOL_UID } from './family/makeChildren';
import { makeSchoolSide, SHARED_KINDS, type SchoolSide } from './family/school/schoolSide';
import { DAY, HOUR } from './family/times';
import type { World } from './world';

/** What a child's school does. What isn't named stays; other parents and the school act so too. */
export interface SchoolChange extends Partial<
  Omit<SchoolSide, 'pauseUntil' | 'classes' | 'holidaysFrom'>
> {
  /** Of the child. */
  name: string;
  /** Whether the school knows the child. Without it, every call about its student is refused. */
  isLinked?: boolean;
  /** Classes go on for an hour, begin in two hours or days, or some day. As a timetable: Monday to Friday, 8 to 14. */
  hours?: 'inClass' | 'free' | 'weekend' | 'holidays' | 'timetable';
}

export const isSchoolChange = partial<SchoolChange>({
  name: filledText,
  isLinked: flag,
  hours: oneOf('inClass', 'free', 'weekend', 'holidays', 'timetable'),
  isSwitchedOff: flag,
  allowsPause: flag,
  allowsPauseInClass: flag,
  allowsDelegation: flag,
  allowsEndOfDelegation: flag,
  delegatedTo: oneOf('here', 'elsewhere', null),
  sharingTime: oneOf(...DATA_SHARING_TIMES),
  hides: listOf(oneOf(...SHARED_KINDS)),
});

function getHours({ family, now }: World, hours: SchoolChange['hours']): Partial<SchoolSide> {
  const classesFrom = (start: number) => ({ classes: { start, end: start + 2 * HOUR } });
  const timetable = { classes: null, holidaysFrom: null };
  switch (hours) {
    case undefined:
      return {};
    case 'inClass':
      return { ...timetable, ...classesFrom(now() - HOUR) };
    case 'free':
      return { ...timetable, ...classesFrom(now() + 2 * HOUR) };
    case 'weekend':
      return { ...timetable, ...classesFrom(now() + 2 * DAY) };
    case 'holidays':
      return { ...timetable, holidaysFrom: dayOf(now() - 3 * DAY, family.account.timezone) };
    default:
      return timetable;
  }
}

export function changeSchool(world: World, change: SchoolChange): boolean {
  const { name, isLinked = true, hours, ...rules } = change;
  const { schools } = world.family;
  const profile = findChild(world, name);
  if (!profile) return false;
  profile.is_corvadelstudent_linked = isLinked;
  profile.school_uid = isLinked ? SCHOOL_UID : null;
  if (isLinked) {
    const side = schools.get(profile.uid) ?? makeSchoolSide();
    schools.set(profile.uid, { ...side, ...getHours(world, hours), ...rules });
  } else {
    schools.delete(profile.uid);
  }
  return true;
}
