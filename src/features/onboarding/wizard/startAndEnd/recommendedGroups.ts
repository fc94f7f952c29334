/*
 * Turns the steps of a wizard run into texts about blocked content, screen time and content
 * alerts. Lines are added just for steps that are present, with the daily limit and bedtime worked
 * out from the child. Groups left without a line are dropped, so steps that match nothing give an
 * empty list.
 */
import { formatLocalTime } from '~/config/dates/dateTexts';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { formatNumber } from '~/config/text/languageForms';
import { getLocale, translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import {
  getAgeForRules,
  getDefaultDailyLimitMinutes,
  getRoutinePresetTimeSlot,
} from '~/state/wizard/proposals/ageDefaults';
import type { RulesWizardStep } from '~/state/wizard/steps';
import type { RuleGroup } from './RuleGroupList';

/**
 * Taken from getAgeForRules, so it follows whatever that function accepts.
 */
type Child = Parameters<typeof getAgeForRules>[0];

function describeDailyLimit(child: Child): string {
  const minutes = getDefaultDailyLimitMinutes(getAgeForRules(child));
  // Up to and including one hour the limit is told in minutes, above it in hours: 60 stays 60
  // minutes, while 90 is passed to formatNumber as 90 / 60 = 1.5.
  return minutes <= MINUTES_PER_HOUR
    ? translate('Daily limits {{minutes}}min per day', { minutes })
    : translate('Daily limits {{hours}}hrs per day', {
        hours: formatNumber(minutes / MINUTES_PER_HOUR),
      });
}

function describeBedtime(child: Child): string {
  const { from, to } = getRoutinePresetTimeSlot('schoolNights', child);
  // Just the time of day counts. The date fills up the timestamp, so 21:00 becomes 2000-01-01
  // 21:00:00, and UTC has no clock change that could shift it.
  const write = (time: string) => formatLocalTime(`2000-01-01 ${time}:00`, 'UTC', getLocale());
  return translate('Bed time between {{startTime}} - {{endTime}}', {
    startTime: write(from),
    endTime: write(to),
  });
}

/** What the steps would set for a child, all at once. */
export function getRecommendedGroups(
  steps: readonly RulesWizardStep[],
  child: Child,
): readonly RuleGroup[] {
  // The order here is the order on screen. The type makes lines required, so the filter below can
  // read their length.
  const groups: readonly (RuleGroup & { readonly lines: readonly string[] })[] = [
    {
      icon: IconType.ban,
      title: translate('Block inappropriate content'),
      lines:
        steps.includes('BlockedApps') || steps.includes('BlockedWebCategories')
          ? [translate("Apps and websites rated above your child's age.")]
          : [],
    },
    {
      icon: IconType.hourglassHalf,
      title: translate('Screen time limits'),
      lines: [
        ...(steps.includes('DailyTimeLimit') ? [describeDailyLimit(child)] : []),
        ...(steps.includes('SleepRoutine') ? [describeBedtime(child)] : []),
      ],
    },
    {
      icon: IconType.bell,
      title: translate('Content alerts'),
      lines: steps.includes('ContentAlerts')
        ? [
            translate(
              "You'll be notified if your child searches or interacts with potentially concerning content.",
            ),
          ]
        : [],
    },
  ];
  // With SleepRoutine as the only step, this leaves the screen time group with its bedtime line.
  return groups.filter(({ lines }) => lines.length > 0);
}
