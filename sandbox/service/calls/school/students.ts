/*
 * Lists the family's students and links those still pending. Linking turns each pending student
 * into a child's profile with a school side of its own, which the calls about the school look up
 * by the profile's uid.
 */
import { NO_BIRTHDAY } from '~/config/codes/devices';
import { SCHOOL_UID } from '../../family/makeChildren';
import type { Family } from '../../family/makeFamily';
import { makeSchoolSide } from '../../family/school/schoolSide';
import { json, noContent } from '../../http';
import { route, type Route } from '../../routes';
import { authorized } from '../authorized';
import { addProfile } from '../children/profiles';

const STUDENTS = 'v2/partners/cv-school/brevanta-accounts/:accountUid/students';

function connectStudents(family: Family, now: number): void {
  // Only pending students are taken, and each is marked as linked at the end of its turn. A second
  // call therefore adds no second profile for the same student.
  for (const student of family.students.filter(({ status }) => status === 'pending')) {
    const profile = addProfile(
      family,
      {
        name: `${student.first_name} ${student.last_name}`.trim(),
        birth_date: NO_BIRTHDAY.noBirthDayServerResponse,
        gender: 'UNSPECIFIED',
        picture_url: null,
      },
      now,
    );
    Object.assign(profile, { is_corvadelstudent_linked: true, school_uid: SCHOOL_UID });
    family.schools.set(profile.uid, makeSchoolSide());
    student.status = 'linked';
  }
  // Set even when no student was pending, so the account counts as linked after any such call.
  family.account.school_linked_status = 'linked';
}

export const studentRoutes: readonly Route[] = [
  route(
    `GET ${STUDENTS}`,
    authorized((_call, { family }) => json(family.students)),
  ),
  route(
    `POST ${STUDENTS}/link-all-pending-students`,
    authorized((_call, { family, now }) => {
      connectStudents(family, now());
      return noContent();
    }),
  ),
];
