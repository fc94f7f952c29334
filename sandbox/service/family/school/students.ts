import type { StudentPayload } from '~/api/payloads/school';
import { deliver } from '../../messages';
import { uidOf } from '../makeChildren';
import type { Family } from '../makeFamily';
import { takeId } from '../takeId';

export const SCHOOL_NAME = 'Gymnasium am Wasserturm';

/** The last word of the name is the family's. */
export function makeStudent(id: number, name: string, status: string): StudentPayload {
  const words = name.split(' ');
  return {
    id,
    uid: uidOf(23, id),
    first_name: words.slice(0, -1).join(' '),
    last_name: words.at(-1) ?? '',
    school: { name: SCHOOL_NAME },
    status,
  };
}

/** The school has entered the parent for these children, and asks to connect them. */
export function inviteStudents(family: Family, names: readonly string[], now: number): void {
  for (const name of names) {
    family.students.push(makeStudent(takeId(family), name, 'pending'));
  }
  deliver(family, {
    channel: 'email',
    to: family.account.email,
    subject: `${SCHOOL_NAME} invites you`,
    text: 'See what your child does on their school device.',
    link: { text: 'Connect your child', address: '/?flow=school-onboarding' },
    sentAt: now,
  });
}
