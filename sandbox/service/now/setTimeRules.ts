import type { ProfilePayload } from '~/api/payloads/profiles';
import type { TimeRestrictionsPayload } from '~/api/payloads/rules';
import type { RoutinePolicyPayload } from '~/api/payloads/routines';
import { API_WEEKDAY_KEYS, FULL_DAY_QUOTA_MINUTES } from '~/config/codes/rules';
import { getWeekday } from '~/config/dates/weekTime';
import { toTimezone } from '~/config/dates/zones';
import { ROUTINE_COLOR_VALUES } from '~/state/routines/colours';
import { ROUTINE_ICON } from '~/state/routines/routineRecord';
import { ROUTINE_WEEKDAYS } from '~/state/routines/scheduleRecord';
import { APPS } from '../family/apps';
import { dayOf, startOfDay } from '../family/days';
import { uidOf } from '../family/makeChildren';
import { EXTRA_TIME, PAUSE, restrictFromNow } from '../family/rules/restrictions';
import { findRunningRoutine, type Routine } from '../family/rules/routines';
import { limitsOf, rulesOf } from '../family/rules/rules';
import { countedMinutesToday } from '../family/activity/screenTime';
import { devicesOf } from '../family/settleDevices';
import { HOUR, MINUTE } from '../family/times';
import type { World } from '../world';
import type { NowScene } from './nowScenes';

const PAUSE_MINUTES = 30;
const MINUTES_LEFT = 90;
/** How long a restricted time or a routine goes on, in hours. */
const HOURS_LEFT = 3;

const ROUTINES: Readonly<
  Record<NonNullable<NowScene['routine']>, { name: string; policy: RoutinePolicyPayload }>
> = {
  blocks: { name: 'Quiet time', policy: { counts_towards_daily_time_quota: false, block_type: 2 } },
  givesTime: {
    name: 'Free play',
    policy: { counts_towards_daily_time_quota: false, block_type: 0 },
  },
  counts: { name: 'Study time', policy: { counts_towards_daily_time_quota: true, block_type: 0 } },
};

function makeRoutine(
  profile: ProfilePayload,
  kind: NonNullable<NowScene['routine']>,
  start: { weekday: number; hour: number },
): Routine {
  const { name, policy } = ROUTINES[kind];
  const isBlocking = kind === 'blocks';
  return {
    routine: {
      uid: uidOf(17, profile.id),
      name,
      description: null,
      icon: isBlocking ? ROUTINE_ICON.moon : ROUTINE_ICON.books,
      color: isBlocking ? ROUTINE_COLOR_VALUES.marine : ROUTINE_COLOR_VALUES.green,
      type: isBlocking ? 1 : 0,
      paused: false,
      enabled: true,
      policy: {
        ...policy,
        app_rules: { default_action: null, app_rules_list: [] },
        web_rules: { default_action: null, web_rules_list: [] },
      },
    },
    schedules: [
      {
        uid: uidOf(18, profile.id),
        weekdays: ROUTINE_WEEKDAYS.slice(start.weekday, start.weekday + 1),
        overrides: false,
        start_time: `${String(start.hour).padStart(2, '0')}:00`,
        duration_minutes: HOURS_LEFT * 60,
        from_date: null,
        to_date: null,
      },
    ],
  };
}

/** The scene's routine runs, and no other. */
export function setRoutine(
  { family, now }: World,
  profile: ProfilePayload,
  { routine }: Pick<NowScene, 'routine'>,
): void {
  const { timezone } = family.account;
  const others = (family.routines.get(profile.uid) ?? []).filter(
    (known) => known.routine.uid !== uidOf(17, profile.id),
  );
  for (const known of others) {
    if (findRunningRoutine([known], now(), timezone)) known.routine.paused = true;
  }
  const { hour } = toTimezone(now(), { timezone });
  const weekday = getWeekday(now(), timezone);
  const made = routine ? [makeRoutine(profile, routine, { weekday, hour })] : [];
  family.routines.set(profile.uid, [...others, ...made]);
}

/** Early in the day, a child who has used up the limit must have used a device at all. */
function recordUse({ family, now }: World, profile: ProfilePayload): void {
  const { timezone } = family.account;
  const midnight = startOfDay(dayOf(now(), timezone), timezone);
  const time = now() - (now() % HOUR) - HOUR + 5 * MINUTE;
  const [device] = devicesOf(profile, family.devices);
  const app = APPS.find(({ name }) => name === 'YouTube');
  if (!device || !app || time < midnight) return;
  const key = `${profile.id}|use|${time / 1000}`;
  family.deeds.set(profile.uid, [{ kind: 'app', app, minutes: 45, key, time, device }]);
}

function getQuota(world: World, profile: ProfilePayload, limit: NowScene['dailyLimit']): number {
  if (!limit) return FULL_DAY_QUOTA_MINUTES;
  const countUsed = () => countedMinutesToday(world.family, profile, world.now());
  if (limit === 'running') return countUsed() + MINUTES_LEFT;
  if (countUsed() === 0) recordUse(world, profile);
  return countUsed();
}

/** The rules of today make the scene; those of other days stay. */
export function setTimeRules(world: World, profile: ProfilePayload, scene: NowScene): void {
  const { family, now } = world;
  const { timezone } = family.account;
  family.restrictions = family.restrictions.filter(
    ({ profile_uid }) => profile_uid !== profile.uid,
  );
  family.deeds.delete(profile.uid);
  setRoutine(world, profile, scene);

  const day = API_WEEKDAY_KEYS[getWeekday(now(), timezone)];
  const { hour } = toTimezone(now(), { timezone });
  const restricted = (((1 << HOURS_LEFT) - 1) << hour) & 0xffffff;
  const quota = getQuota(world, profile, scene.dailyLimit);
  const rules = rulesOf(family, profile, now());
  const isMultiDevices = profile.device_ids.length > 1;
  const change = (limits: TimeRestrictionsPayload): TimeRestrictionsPayload => ({
    ...limits,
    time_ranges: { ...limits.time_ranges, [day]: scene.isTimeRestricted ? restricted : 0 },
    quotas: { ...limits.quotas, [day]: quota },
    is_multi_devices: isMultiDevices,
    is_daily_limit: true,
    is_lock_navigation: scene.locks ?? false,
    is_lock_computer: scene.locks ?? false,
    is_report_alerts: true,
  });
  family.rules.set(profile.id, { ...rules, time_restrictions: change(rules.time_restrictions) });
  for (const id of profile.device_ids) {
    family.timeLimits.set(id, change(limitsOf(family, profile, id, now())));
  }

  if (scene.isPaused && (scene.devices > 0 || scene.school?.delegatedTo === 'here')) {
    restrictFromNow(family, profile, { type: PAUSE, minutes: PAUSE_MINUTES, now: now() });
  }
  if (scene.extraMinutes) {
    const minutes = scene.extraMinutes;
    restrictFromNow(family, profile, { type: EXTRA_TIME, minutes, now: now() });
  }
}
