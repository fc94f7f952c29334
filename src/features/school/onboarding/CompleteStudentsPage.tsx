/*
 * Asks for the birth year of each child linked to a school and either saves the choices or
 * finishes the linking without them. The linked profiles come from the store, while new choices
 * stay in local state until the parent continues. A row shows the choice if there is one and
 * otherwise the stored date. Both buttons run through proceed, which tracks the click, marks the
 * step as busy and dispatches the matching thunk. LoadFrame covers the time before the profiles
 * are there and offers a retry after a failure.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { NO_BIRTHDAY } from '~/config/codes/devices';
import { toBirthDateValue } from '~/config/dates/birthDate';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames, PageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { BirthYearSelect } from '~/shell/forms/BirthYearSelect';
import { usePageLoads } from '~/shell/router/pageLoads';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { ProfileAvatar } from '~/shell/pictures/ProfileAvatar';
import { TrackablePage } from '~/shell/router/TrackablePage';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import { isFetchingProfiles } from '~/state/profiles/profileSelectors';
import { getSchoolLinkedProfiles, getSchoolName } from '~/state/school/schoolSelectors';
import { OnboardingStep } from './OnboardingStep';
import {
  finishStudentLinking,
  loadLinkedStudents,
  saveStudentBirthYears,
} from './onboardingThunks';
import { StudentList, StudentListPlaceholder, StudentRow } from './StudentList';
import './CompleteStudentsPage.css';

export const load = loadLinkedStudents;

interface ChildRowProps {
  readonly profile: ProfileRecord;
  /**
   * In the form the select uses, not the raw value of the profile; the parent component has
   * already converted it.
   */
  readonly birthDate: string;
  readonly onChange: (birthDate: string) => void;
}

function ChildRow({ profile, birthDate, onChange }: ChildRowProps) {
  const { uid, name, schoolUid } = profile;
  // Each child may belong to a different school. Having a component for the row lets this hook run
  // once per child, which a hook called inside the list's map could not do safely as the list
  // changes.
  const school = useSelector((state: RootState) => getSchoolName(state, schoolUid));
  return (
    <StudentRow
      picture={<ProfileAvatar profile={profile} size={AvatarSize.small} />}
      name={name}
      school={school}
      testId={`CompleteStudents-row-${uid}`}
    >
      <div className="par-complete-students__year">
        <BirthYearSelect
          label={translate("{{name}}'s birth year", { name })}
          isLabelHidden
          value={birthDate}
          testId={`birthDate-${uid}`}
          onChange={onChange}
        />
      </div>
    </StudentRow>
  );
}

function CompleteStudentsPage() {
  const dispatch = useAppDispatch();
  // The failure and the retry come from the page's loads, the fetching flag from the store;
  // toLoadStatus joins them into the one status that LoadFrame takes.
  const { hasFailed, retry } = usePageLoads();
  const profiles = useSelector(getSchoolLinkedProfiles);
  const isFetching = useSelector(isFetchingProfiles);
  // Keyed by the profile's uid and filled just with what the parent picks here, so stored years
  // are not copied into it.
  const [choices, setChoices] = useState<Readonly<Record<string, string>>>({});
  // Tells which button shows the spinner; undefined means that no save is running. Any value
  // disables both buttons, so the two ways out cannot be started together.
  const [saving, setSaving] = useState<'years' | 'nothing'>();

  // A choice wins over the stored date. For a profile with a stored year and no choice the stored
  // one is shown; once another is picked, the entry in choices takes over although the profile is
  // unchanged.
  const getBirthDate = (profile: ProfileRecord) =>
    choices[profile.uid] ?? toBirthDateValue(profile.birthDate);
  // One known year is enough to continue, be it chosen now or stored before. With no profiles the
  // result is false, so "Continue" is disabled while skipping remains possible.
  const isAnyKnown = profiles.some((profile) => getBirthDate(profile) !== NO_BIRTHDAY.noBirthDayUI);

  const proceed = async (what: typeof saving, button: ButtonNames) => {
    trackButtonClick(GenericPageNames.SchoolOnboardingStudentListAddBirthYear, button);
    // Set before the await, so that the buttons are disabled while the thunk is running.
    setSaving(what);
    // Just 'years' sends the choices, and that may be an empty record if the known years were all
    // stored before. The other way drops what was picked and finishes the linking.
    await dispatch(what === 'years' ? saveStudentBirthYears(choices) : finishStudentLinking());
    setSaving(undefined);
  };

  return (
    <OnboardingStep
      title={translate("Enter your child's birth year")}
      text={translate("You'll get tailored safety insights based on the apps they use.")}
      buttons={
        <>
          <Button
            block
            loading={saving === 'years'}
            disabled={!isAnyKnown || saving !== undefined}
            testId="complete-student-continue"
            onClick={() => void proceed('years', ButtonNames.Connect)}
          >
            {translate('Continue')}
          </Button>
          <Button
            block
            buttonType={ButtonType.plain}
            loading={saving === 'nothing'}
            disabled={saving !== undefined}
            testId="complete-student-skip"
            onClick={() => void proceed('nothing', ButtonNames.PreferNotToSay)}
          >
            {translate('I prefer not to say')}
          </Button>
        </>
      }
    >
      <LoadFrame
        status={toLoadStatus({ isFetching, hasError: hasFailed })}
        hasData={profiles.length > 0}
        size="card"
        placeholder={<StudentListPlaceholder />}
        errorText={translate('Something went wrong')}
        onRetry={retry}
      >
        {profiles.length > 0 && (
          <StudentList>
            {profiles.map((profile) => (
              <ChildRow
                key={profile.uid}
                profile={profile}
                birthDate={getBirthDate(profile)}
                onChange={(birthDate) => setChoices({ ...choices, [profile.uid]: birthDate })}
              />
            ))}
          </StudentList>
        )}
      </LoadFrame>
    </OnboardingStep>
  );
}

export const Page = TrackablePage(
  CompleteStudentsPage,
  PageNames.SchoolOnboardingStudentListAddBirthYear,
);
