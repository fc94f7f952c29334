/*
 * Lets the parents set a daily limit, either one for every day or one for each weekday. The editor
 * works on a draft held by the step; until the first change the draft is derived from the proposed
 * quotas, and from then on the parents' draft counts. Confirming writes the quotas into the rules
 * as they are at that moment. Where each device has a limit of its own, the editor is hidden and
 * the limits are left alone.
 */
import { useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { shallowEqual, useSelector } from 'react-redux';
import { getWeekdayPluralLabel } from '~/config/dates/dateTexts';
import { MINUTES_PER_HOUR } from '~/config/dates/units';
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { scrollElementIntoView } from '~/shell/scroll/smoothScroll';
import { DaySelector } from '~/shell/time/DaySelector';
import { HourLimitSlider } from '~/shell/time/dial/HourLimitSlider';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { SettingList } from '~/shell/widgets/settings/SettingList';
import { SettingRow } from '~/shell/widgets/settings/SettingRow';
import { getTodayWeekday } from '~/state/account/accountTimeSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getProfileRules } from '~/state/rules/ruleSelectors';
import type { ByWeekday } from '~/state/rules/timeRestrictionsRecord';
import { getAgeForRules, getDefaultDailyQuotas } from '~/state/wizard/proposals/ageDefaults';
import { changeCurrentRules } from '~/state/wizard/currentRulesThunks';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import { getRulesWizardEligibility } from '~/state/wizard/wizardSelectors';
import {
  type DailyLimitDraft,
  getMinutesOf,
  setEveryDay,
  setMinutes,
  toDailyLimitDraft,
} from './dailyLimitDraft';
import { StepFrame, type StepProps } from './StepFrame';
import { StepIntro } from './StepIntro';
import './DailyLimitStep.css';

interface DailyLimitEditorProps {
  readonly draft: DailyLimitDraft;
  /**
   * Receives a whole new draft and not just the part that changed, as the owner replaces its draft
   * with it.
   */
  readonly onChange: (draft: DailyLimitDraft) => void;
}

/**
 * Keeps only the chosen day for itself; the quotas and the every-day switch belong to the draft of
 * the owner.
 */
function DailyLimitEditor({ draft, onChange }: DailyLimitEditorProps) {
  const today = useSelector(getTodayWeekday);
  // Today is just the starting point: should the weekday change while the editor is open, the
  // chosen day stays.
  const [day, setDay] = useState(today);
  const { quotas, isEveryDay } = draft;
  const daysRef = useRef<HTMLDivElement>(null);
  const chooseEveryDay = (isOn: boolean) => {
    // The day selector exists only while the switch is off. Without flushSync it wouldn't be in
    // the page yet when the scroll is worked out, and the new row could stay out of sight.
    flushSync(() => onChange(setEveryDay(draft, day, isOn)));
    // On a small phone the days come up below the edge.
    scrollElementIntoView(daysRef.current, { block: 'nearest' });
  };

  // The slider takes hours but reports minutes: a quota of 90 goes in as 1.5, while its onChange
  // value is passed to setMinutes as it is. The day is its key, so choosing another day mounts a
  // new slider and no half-finished turn carries over to it.
  return (
    <>
      {/* A turn that another day interrupts is over. */}
      <HourLimitSlider
        key={day}
        value={getMinutesOf(quotas, day) / MINUTES_PER_HOUR}
        dayLabel={isEveryDay ? translate('Every day') : getWeekdayPluralLabel(day)}
        onChange={(minutes) => onChange(setMinutes(draft, day, minutes))}
      />
      <div ref={daysRef} className="par-daily-limit-step__days">
        <SettingList showSeparator={false}>
          <SettingRow
            title={translate('Apply every day')}
            isOn={isEveryDay}
            onChange={chooseEveryDay}
            switchTestId="apply-every-day"
          />
        </SettingList>
        {!isEveryDay && (
          <DaySelector selectedDays={{ [day]: 'secondary-solid' }} onSelectDay={setDay} />
        )}
      </div>
    </>
  );
}

/** The limits that hold, once the parents have set some; until then, those for the child's age. */
function getProposedQuotas(state: RootState, profileId: number): ByWeekday<number> {
  const rules = getProfileRules(state, profileId);
  const { eligibleSteps } = getRulesWizardEligibility(state, profileId);
  // The defaults for the age apply when there are no rules or while the step is still among the
  // eligible ones. Otherwise the result is the very quotas object of the rules and not a copy,
  // which the comparison on saving relies on.
  return !rules || eligibleSteps?.includes('DailyTimeLimit')
    ? getDefaultDailyQuotas(getAgeForRules(getProfileOrEmpty(state, profileId)))
    : rules.timeRestrictions.quotas;
}

/** How long the child may use devices on each day. */
export function DailyLimitStep({ drawerState, ...frame }: StepProps) {
  const dispatch = useAppDispatch();
  const profileId = drawerState?.profileId ?? 0;
  // The defaults may come as a new object each time; comparing day by day avoids a render when the
  // numbers are the same.
  const proposedQuotas = useSelector(
    (state: RootState) => getProposedQuotas(state, profileId),
    shallowEqual,
  );
  // Null means that the parents have changed nothing yet, and saving treats that differently from
  // a draft that happens to equal the proposal.
  const [changed, setChanged] = useState<DailyLimitDraft | null>(null);
  // Until the first change the draft follows the store, so limits that arrive meanwhile show up;
  // afterwards they no longer alter what is on screen.
  const draft = changed ?? toDailyLimitDraft(proposedQuotas);
  // Another parent may have set them since the wizard began.
  const hasLimitsPerDevice = useSelector(
    (state: RootState) => getProfileRules(state, profileId)?.timeRestrictions.isMultiDevices,
  );

  const save = () =>
    dispatch(
      confirmRulesWizardStep('DailyTimeLimit', () =>
        changeCurrentRules(profileId, (rules, state) => {
          // Everything below uses the rules and the state given to the callback, as those of the
          // render may be out of date by now.
          const { timeRestrictions } = rules;
          // Limits that have come since hold, unless this parent has chosen others.
          const quotas = changed?.quotas ?? getProposedQuotas(state, profileId);
          // The rules go back as the same object when each device has its own limit, even if a
          // draft exists, or when the quotas are already those in the rules. Otherwise only the
          // quotas are replaced, through copies at both levels, so the other time restrictions
          // survive.
          return timeRestrictions.isMultiDevices || quotas === timeRestrictions.quotas
            ? rules
            : { ...rules, timeRestrictions: { ...timeRestrictions, quotas } };
        }),
      ),
    );

  return (
    <StepFrame
      {...frame}
      step="DailyTimeLimit"
      title={translate('Manage screen time')}
      onNext={() => void save()}
    >
      <StepIntro
        picture={
          <RoutineIcon
            icon={IconType.hourglassHalf}
            size="xlarge"
            color="secondary"
            testId="screen_time_step_icon"
          />
        }
        title={translate('Free screen time')}
      >
        {hasLimitsPerDevice
          ? translate('Each device already has its own limit. You can change them in the rules.')
          : translate("Manage your child's free time on their device with a daily limit.")}
      </StepIntro>
      {!hasLimitsPerDevice && (
        <div className="par-daily-limit-step">
          <DailyLimitEditor draft={draft} onChange={setChanged} />
        </div>
      )}
    </StepFrame>
  );
}
