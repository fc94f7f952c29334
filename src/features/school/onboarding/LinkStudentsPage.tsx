import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames, PageNames } from '~/observers/names/pages';
import { trackButtonClick } from '~/observers/track';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { getProfileInitial } from '~/state/profiles/profileRecord';
import { getPendingStudents, isLinkingPendingStudents } from '~/state/school/schoolSelectors';
import type { StudentRecord } from '~/state/school/studentRecord';
import { fetchStudents } from '~/state/school/studentsThunks';
import { OnboardingStep } from './OnboardingStep';
import { navigateToSchoolOnboardingWrongInformation } from './onboardingNavigation';
import { linkPendingStudents } from './onboardingThunks';
import { StudentList, StudentListPlaceholder, StudentRow } from './StudentList';

export const load = fetchStudents;

function Student({
  student: { firstName, lastName, school },
}: {
  readonly student: StudentRecord;
}) {
  return (
    <StudentRow
      picture={
        <Avatar size={AvatarSize.small} emptyBackground>
          {getProfileInitial(firstName)}
        </Avatar>
      }
      name={[firstName, lastName].filter(Boolean).join(' ')}
      school={school.name}
    />
  );
}

function LinkStudentsPage() {
  const dispatch = useAppDispatch();
  const students = useSelector(getPendingStudents);
  const isLinking = useSelector(isLinkingPendingStudents);

  const connect = () => {
    trackButtonClick(GenericPageNames.SchoolOnboardingStudentList, ButtonNames.Connect);
    void dispatch(linkPendingStudents());
  };
  const complain = () => {
    trackButtonClick(GenericPageNames.SchoolOnboardingStudentList, ButtonNames.SomethingNotRight);
    dispatch(navigateToSchoolOnboardingWrongInformation());
  };

  return (
    <OnboardingStep
      title={translate("Connect your child's school account")}
      text={translate('This will let you view the activity on their school devices.')}
      buttons={
        <>
          <Button
            block
            loading={isLinking}
            disabled={isLinking || !students}
            testId="link-students-connect"
            onClick={connect}
          >
            {translate('Connect')}
          </Button>
          <Button
            block
            buttonType={ButtonType.plain}
            testId="link-students-help"
            onClick={complain}
          >
            {translate('Something not right?')}
          </Button>
        </>
      }
    >
      <LoadingStatus isWaiting={!students} />
      {!students && <StudentListPlaceholder />}
      {students && students.length > 0 && (
        <StudentList testId="link-students-list">
          {students.map((student) => (
            <Student key={student.id} student={student} />
          ))}
        </StudentList>
      )}
    </OnboardingStep>
  );
}

export const Page = TrackablePage(LinkStudentsPage, PageNames.SchoolOnboardingStudentList);
