/*
 * Shows a wizard page that tells the parent in which hours a school manages the child's device.
 * One selector call gathers the school's name, logo and period from the store as ready-made
 * display values, and the page lays them out inside the shared step frame. What is unknown drops
 * out: no name leads to a general sentence, no period hides the hours, and no usable logo gives
 * way to an icon. Pressing next changes no rules and just confirms the step.
 */
import { useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { formatWeekdayName } from '~/config/dates/dateTexts';
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { formatFamilyTime } from '~/shell/time/untilText';
import { renderStrong } from '~/shell/widgets/renderStrong';
import { RoutineIcon } from '~/shell/icons/RoutineIcon';
import { getAccountLocale, getAccountTimezone } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';
import { getSchoolLogoImage, getSchoolName } from '~/state/school/schoolSelectors';
import { getSchoolPeriod } from '~/state/school/policies/schoolTimeSelectors';
import { confirmRulesWizardStep } from '~/state/wizard/stepThunks';
import { StepFrame, type StepProps } from './StepFrame';
import { StepIntro } from './StepIntro';
import './SchoolHoursStep.css';

/**
 * Builds a new object on each call, so its fields have to stay plain values that can be compared
 * one by one. A nested object or a fresh array in here would make the step draw again after each
 * store change.
 */
function describeSchool(state: RootState, profileId: number) {
  const { schoolUid } = getProfileOrEmpty(state, profileId);
  const { start, end } = getSchoolPeriod(state, profileId);
  // Hours need both ends, so a period with a start and no end gives null. The weekday needs the
  // start alone, but the page draws it within the block that depends on the hours, so the two
  // appear or vanish together.
  const isKnown = start !== undefined && end !== undefined;
  return {
    schoolName: getSchoolName(state, schoolUid) ?? '',
    logo: getSchoolLogoImage(state, schoolUid),
    hours: isKnown ? `${formatFamilyTime(state, start)} - ${formatFamilyTime(state, end)}` : null,
    day: start ? formatWeekdayName(start, getAccountTimezone(state), getAccountLocale(state)) : '',
  };
}

function SchoolLogo({ src }: { readonly src: string | null }) {
  // Keeps the address that failed instead of a mere flag, so another logo gets its own try. If
  // "a.png" fails, the icon takes over; when the address then changes to "b.png", it differs from
  // the broken one and the image is drawn again.
  const [brokenSrc, setBrokenSrc] = useState<string | null>(null);
  return src && src !== brokenSrc ? (
    <img
      className="par-school-hours-step__logo"
      src={src}
      alt=""
      onError={() => setBrokenSrc(src)}
    />
  ) : (
    <RoutineIcon icon={IconType.school} size="xlarge" color="secondary" />
  );
}

/** Tells the parents when not their rules but the school's hold. There is nothing to choose. */
export function SchoolHoursStep({ drawerState, ...frame }: StepProps) {
  const dispatch = useAppDispatch();
  // Without drawer state the lookup runs with profile id 0. The shallow comparison is needed
  // because the selector returns a new object each time.
  const { schoolName, logo, hours, day } = useSelector(
    (state: RootState) => describeSchool(state, drawerState?.profileId ?? 0),
    shallowEqual,
  );
  // There is nothing to save here, so the step's action resolves to true at once. In
  // confirmBlockedItems the same kind of action answers false when loading fails.
  return (
    <StepFrame
      {...frame}
      step="SchoolHours"
      title={translate('School hours')}
      onNext={() => void dispatch(confirmRulesWizardStep('SchoolHours', () => async () => true))}
    >
      <StepIntro picture={<SchoolLogo src={logo} />} title={translate('School hours')}>
        {schoolName
          ? translate(
              "During school hours, {1}{{schoolName}}{/1} manages your child's device to ensure it is learning-ready.",
              { schoolName, 1: renderStrong },
            )
          : translate(
              "During school hours, the school manages your child's device to ensure it is learning-ready.",
            )}
      </StepIntro>
      {hours && (
        <div className="par-school-hours-step__period" data-testid="school-hours">
          <Text variant="body-1-semibold" renderAs="p" color="grey-500">
            {hours}
          </Text>
          <Text variant="body-2-regular" renderAs="p">
            {day}
          </Text>
        </div>
      )}
    </StepFrame>
  );
}
