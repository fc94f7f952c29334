/*
 * Lists the minutes that passed under each rule, with an icon, a name and a duration per row. The
 * rules come ready counted from the same selector that feeds the ring, so both views agree; the
 * routines only supply how a row looks and what it is called. Without any rules, a sentence with
 * the child's name takes the place of the list.
 */
import { useSelector } from 'react-redux';
import { DATE_RANGE } from '~/config/codes/events';
import { formatDurationShort } from '~/config/dates/durationTexts';
import { translate } from '~/config/translate';
import { NoScreenTime } from '~/features/dashboard/screenTime/NoScreenTime';
import { getScreenTimeNumbers } from '~/features/dashboard/screenTime/screenTimeSelectors';
import { formatDay, getRuleName } from '~/features/dashboard/screenTime/screenTimeTexts';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import { FadedScroll } from '~/shell/scroll/FadedScroll';
import { getRoutineIconType } from '~/shell/icons/routineIconType';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import {
  getSummaryEffectiveDateRange,
  getSummarySelectedPastDate,
} from '~/state/activity/summary/summarySelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { toRoutineColor } from '~/state/routines/colours';
import type { RoutineRecord } from '~/state/routines/routineRecord';
import { getRoutinesRecords } from '~/state/routines/routinesSelectors';
import './ScreenTimeDetails.css';

/**
 * The default rules have no routine record, so an undefined routine is a normal case: it gets the
 * shield, the secondary colour and no badge. A routine without an icon gets the shield too, but
 * keeps its own colour and its badge if its time counts towards the daily quota.
 */
function RuleIcon({ routine }: { readonly routine: RoutineRecord | undefined }) {
  return (
    <RoutineIcon
      circular
      size="medium"
      icon={routine?.icon ? getRoutineIconType(routine.icon) : IconType.shieldCheck}
      family={IconFamily.solid}
      color={toRoutineColor(routine?.color) ?? 'secondary'}
      showBadge={routine?.policy.countsTowardsDailyTimeQuota ?? false}
    />
  );
}

/** Under which rules the screen time of a day passed. */
export function ScreenTimeDetails({ profileId }: { readonly profileId: number }) {
  const { rules } = useSelector(getScreenTimeNumbers);
  const routines = useSelector(getRoutinesRecords);
  const range = useSelector(getSummaryEffectiveDateRange);
  // Read only for the sentence about a past day; the rules above already belong to the day in
  // view.
  const selectedDate = useSelector(getSummarySelectedPastDate);
  const { name } = useSelector((state: RootState) => getProfileOrEmpty(state, profileId));

  // Any range but today falls to the wording with a date, so this view fits single days and not a
  // span of them.
  if (rules.length === 0) {
    return (
      <NoScreenTime>
        {range === DATE_RANGE.Today
          ? translate("{{name}} hasn't spent any time on devices today.", { name })
          : translate("{{name}} didn't spend any time on devices on {{date}}.", {
              name,
              date: formatDay(selectedDate),
            })}
      </NoScreenTime>
    );
  }
  // Rows keep the order in which the selector gives the rules, and their uid is the key, so a uid
  // may occur only once.
  return (
    <FadedScroll
      label={translate('Screen time details')}
      className="par-screen-time-details"
      fadeHeight={80}
    >
      <ul className="par-screen-time-details__list">
        {rules.map(({ uid, minutes }) => (
          <li key={uid} className="par-screen-time-details__row">
            <RuleIcon routine={routines[uid]} />
            <span className="par-screen-time-details__name">{getRuleName(uid, routines)}</span>
            <span className="par-screen-time-details__time">{formatDurationShort(minutes)}</span>
          </li>
        ))}
      </ul>
    </FadedScroll>
  );
}
