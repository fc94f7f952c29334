/*
 * Answers two calls about schools with mostly fixed values. One describes the single school known
 * by SCHOOL_UID, the other gives a status for each child of the family marked as linked. That
 * status is the same for all of them, pausable and not paused, and depends on no stored pause.
 */
import { SCHOOL_UID } from '../family/makeChildren';
import { json } from '../http';
import { route, type Route } from '../routes';
import { authorized, notFound } from './authorized';

const SCHOOL = 'v2/partners/cv-school';

export const schoolRoutes: readonly Route[] = [
  route(
    `GET ${SCHOOL}/schools/:schoolUid`,
    authorized((call) =>
      call.params['schoolUid'] === SCHOOL_UID
        ? json({
            uid: SCHOOL_UID,
            name: 'Gymnasium am Wasserturm',
            logo_image: null,
            school_safety_hub_link: null,
          })
        : notFound('The school'),
    ),
  ),
  route(
    `GET ${SCHOOL}/brevanta-accounts/:accountUid/profiles-statuses`,
    authorized((_call, { family }) =>
      json(
        family.profiles
          .filter((profile) => profile.is_corvadelstudent_linked)
          .map(({ id, uid }) => ({
            id,
            uid,
            is_corvadel_pausable: true,
            is_corvadel_paused: false,
          })),
      ),
    ),
  ),
];
