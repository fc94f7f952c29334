/*
 * Answers the calls about a child's school: its policies, pauses, delegation, and what the child
 * did according to the school. The state is the SchoolSide in family.schools, found by the child's
 * uid; the calls for pause and delegation change it in place, and later calls read it. ofStudent
 * guards the calls about one child, and ofSharedActivity adds the school's choice to share
 * nothing. Activity calls then take their events from eventsBetween, so the same dates and sharing
 * times apply to the timeline and to the summaries.
 */
import type { ProfilePayload } from '~/api/payloads/profiles';
import type { SchoolPauseBody, StudentEventPayload } from '~/api/payloads/school';
import { EVENT_ACTION_BLOCKED } from '~/config/codes/events';
import {
  isStudentSearchEvent,
  isStudentVideoEvent,
  isStudentWebEvent,
} from '~/state/school/timeline/studentEventRecord';
import { dayOf, lastDays } from '../../family/days';
import { groupBy } from '../../family/groupBy';
import { SCHOOL_UID } from '../../family/makeChildren';
import { SCHOOL_NAME } from '../../family/school/students';
import {
  categoryUsage,
  schoolEventsOf,
  signatureUsage,
  SIGNATURES,
} from '../../family/school/school';
import {
  isSchoolPausable,
  isSchoolPaused,
  makePolicies,
  type SchoolSide,
} from '../../family/school/schoolSide';
import { makeSignatureReview } from '../../family/school/signatureReview';
import { serviceTime } from '../../family/times';
import { checkedBody, number, shape } from '../../checks';
import { json, noContent, type Call, type Handler } from '../../http';
import { route, type Route } from '../../routes';
import type { World } from '../../world';
import { authorized, notFound, refuse } from '../authorized';
import { ofChild } from '../children/child';

const SCHOOL = 'v2/partners/cv-school';
const ACCOUNT = `${SCHOOL}/brevanta-accounts/:accountUid`;
const POLICIES = `${ACCOUNT}/profiles/:profileUid/policies`;
const ACTIVITY = `${ACCOUNT}/profile/:profileUid/activity`;

/**
 * Used wherever the school has turned something off: its whole side, the sharing of activity or
 * the delegation.
 */
const featureDisabled = () => json({ error: 'FEATURE_DISABLED' }, 412);

/** Answers 410 for a child who is linked to no student, as the school's side does. */
function ofStudent(
  handler: (call: Call, world: World, side: SchoolSide, profile: ProfilePayload) => Response,
): Handler {
  return ofChild((call, world, profile) => {
    const side = world.family.schools.get(profile.uid);
    if (!side) return json({ error: 'not linked' }, 410);
    // Comes before any handler, so a school that is switched off refuses even changes such as
    // ending a pause.
    return side.isSwitchedOff ? featureDisabled() : handler(call, world, side, profile);
  });
}

/** The same for what the child does, of which some schools tell nothing. */
function ofSharedActivity(handler: Parameters<typeof ofStudent>[0]): Handler {
  // Builds on ofStudent, so a missing link or a switched off school is answered first.
  return ofStudent((call, world, side, profile) =>
    side.sharingTime === 'none' ? featureDisabled() : handler(call, world, side, profile),
  );
}

/**
 * The keys are the values that the filter in the query may take.
 */
const EVENT_FILTERS: Readonly<Record<string, (event: StudentEventPayload) => boolean>> = {
  all: () => true,
  web_apps: isStudentWebEvent,
  searches: isStudentSearchEvent,
  videos: isStudentVideoEvent,
  blocked: ({ action }) => action === EVENT_ACTION_BLOCKED,
};

function isShared(
  { sharingTime }: SchoolSide,
  { at_school_hours: isAtSchool }: StudentEventPayload,
) {
  // With school_time only events at school are shared, as true === true. With a value other than
  // all and school_time the comparison turns round, and only events outside school hours pass. The
  // value none is refused earlier, by ofSharedActivity.
  return sharingTime === 'all' || isAtSchool === (sharingTime === 'school_time');
}

function eventsBetween(
  call: Call,
  { family, now }: World,
  side: SchoolSide,
  { uid }: ProfilePayload,
) {
  const { timezone } = family.account;
  // Days are compared as text, so a missing max_date falls back to '9', which sorts after any date
  // whose year starts with 2.
  const [from, to] = [call.query.get('min_date') ?? '', call.query.get('max_date') ?? '9'];
  return schoolEventsOf(uid, side, now(), timezone).filter((event) => {
    // The event's time carries no zone, so the Z makes it count as UTC. The day is then taken in
    // the account's zone: 23:30 UTC belongs to the next day in a zone one hour ahead.
    const day = dayOf(Date.parse(`${event.dt}Z`), timezone);
    return from <= day && day <= to && isShared(side, event);
  });
}

export const schoolRoutes: readonly Route[] = [
  route(
    `GET ${SCHOOL}/schools/:schoolUid`,
    authorized((call) =>
      call.params['schoolUid'] === SCHOOL_UID
        ? json({
            uid: SCHOOL_UID,
            name: SCHOOL_NAME,
            logo_image: null,
            school_safety_hub_link: null,
          })
        : notFound('The school'),
    ),
  ),
  route(
    `GET ${ACCOUNT}/profiles-statuses`,
    authorized((_call, { family, now }) =>
      json(
        family.profiles.flatMap(({ id, uid }) => {
          const side = family.schools.get(uid);
          // An empty array makes flatMap drop the child, so only children with a school side are
          // listed.
          if (!side) return [];
          const { timezone } = family.account;
          return {
            id,
            uid,
            is_corvadel_pausable: isSchoolPausable(side, now(), timezone),
            is_corvadel_paused: isSchoolPaused(side, now(), timezone),
          };
        }),
      ),
    ),
  ),
  route(
    `GET ${POLICIES}`,
    ofStudent((_call, { family, now }, side) =>
      json(makePolicies(side, now(), family.account.timezone)),
    ),
  ),
  route(
    `POST ${POLICIES}/pause`,
    ofStudent((call, { now }, side) => {
      const { end_timestamp } = checkedBody<SchoolPauseBody>(
        call,
        shape<SchoolPauseBody>({ end_timestamp: number }),
      );
      // The school's own ban is answered first, then a delegation to another parent, and only then
      // is the time looked at.
      if (!side.allowsPause) return refuse('The school allows no pause');
      if (side.delegatedTo === 'elsewhere') return refuse('Another parent sets the rules');
      // The body gives seconds while now() gives milliseconds, hence the factor: 1700000000
      // becomes 1700000000000. An end equal to the present moment already counts as over.
      if (end_timestamp * 1000 <= now()) return json({ end_timestamp: ['is over'] }, 400);
      side.pauseUntil = end_timestamp * 1000;
      return noContent();
    }),
  ),
  route(
    `DELETE ${POLICIES}/pause`,
    ofStudent((_call, _world, side) => {
      // Succeeds without a running pause too, and asks for neither allowsPause nor the delegation.
      side.pauseUntil = null;
      return noContent();
    }),
  ),
  ...(['POST', 'DELETE'] as const).map((method) =>
    route(
      `${method} ${POLICIES}/delegate`,
      ofStudent((_call, _world, side) => {
        if (!side.allowsDelegation) return featureDisabled();
        if (side.delegatedTo === 'elsewhere')
          return refuse('STUDENT_DELEGATED_TO_ANOTHER_GUARDIAN');
        // Only ending is limited by this; a school may allow taking the delegation while
        // forbidding to give it back.
        if (method === 'DELETE' && !side.allowsEndOfDelegation) {
          return json({ error: 'GUARDIAN_NOT_PERMITTED_TO_DISABLE_DELEGATION' }, 403);
        }
        // Repeating either call changes nothing further, since the value is set and not toggled.
        side.delegatedTo = method === 'POST' ? 'here' : null;
        return noContent();
      }),
    ),
  ),
  route(
    `GET ${ACCOUNT}/profiles/:profileUid/events`,
    ofSharedActivity((call, world, side, profile) => {
      const name = call.query.get('filter') || 'all';
      // The name comes from the query, so only own keys count. A plain lookup of toString would
      // find the inherited function and use it as a filter.
      const filter = Object.hasOwn(EVENT_FILTERS, name) ? EVENT_FILTERS[name] : undefined;
      if (!filter) return json({ filter: ['unknown'] }, 400);
      const found = eventsBetween(call, world, side, profile).filter(filter);
      const pageId = call.query.get('page_id');
      // The page_id is the key of the last event the caller already has, so the page starts right
      // after it. If that event is at index 14, start is 15, and with the default limit the page
      // covers 15 to 29. A key that isn't found gives -1 + 1, the first page.
      const start = pageId ? found.findIndex(({ key }) => key === pageId) + 1 : 0;
      return json({
        events: found.slice(start, start + Number(call.query.get('limit') || 15)),
        last_updated: serviceTime(world.now()),
        timeline_search_enabled: !side.hides.includes('searches'),
        timeline_video_enabled: !side.hides.includes('videos'),
        timeline_blocked_enabled: !side.hides.includes('blocked'),
        timeline_allowed_enabled: !side.hides.includes('allowed'),
      });
    }),
  ),
  route(
    `GET ${ACTIVITY}/summary/total-usage`,
    ofSharedActivity((call, world, side, profile) => {
      const { timezone } = world.family.account;
      // Groups by the day in the account's zone, which has to match the days that lastDays gives
      // for the lookup below.
      const byDay = groupBy(eventsBetween(call, world, side, profile), ({ dt }) =>
        dayOf(Date.parse(`${dt}Z`), timezone),
      );
      // The list has the last 14 days whatever dates were asked for; days without events, or
      // outside the asked range, show 0 hits.
      return json({
        last_updated: serviceTime(world.now()),
        total_usage: lastDays(14, world.now(), timezone).map((date) => ({
          date,
          hits: byDay.get(date)?.length ?? 0,
        })),
      });
    }),
  ),
  route(
    `GET ${ACTIVITY}/summary/signatures`,
    ofSharedActivity((call, world, side, profile) =>
      json({ usage: signatureUsage(eventsBetween(call, world, side, profile)) }),
    ),
  ),
  route(
    `GET ${ACTIVITY}/summary/categories`,
    ofSharedActivity((call, world, side, profile) =>
      json({ usage: categoryUsage(eventsBetween(call, world, side, profile)) }),
    ),
  ),
  route(
    `GET ${ACTIVITY}/advice/signature/:signatureId`,
    ofStudent((call, { now }) => {
      // This call uses ofStudent alone, so reviews can be read even when the school shares no
      // activity.
      const found = SIGNATURES.find(({ id }) => id === call.params['signatureId']);
      // An unknown id and a signature that isn't an app get the same answer.
      return found?.isApp ? json(makeSignatureReview(found, now())) : notFound('The review');
    }),
  ),
];
