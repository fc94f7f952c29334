import { answers, type EndpointFactory, takes } from '~/api/endpoint';
import type { SchoolProfileStatusPayload } from '~/api/payloads/profiles';
import type {
  CategoryUsagePayload,
  SchoolInfoPayload,
  SchoolPauseBody,
  SchoolTotalUsagePayload,
  SchoolUsagePayload,
  SignatureDetailsPayload,
  SignatureUsagePayload,
  StudentEventsPayload,
  StudentPayload,
  StudentPolicyPayload,
} from '~/api/payloads/school';

const ACCOUNT = 'v2/partners/cv-school/brevanta-accounts/{accountUid}';
const PROFILE = `${ACCOUNT}/profiles/{profileUid}` as const;
const ACTIVITY = `${ACCOUNT}/profile/{profileUid}/activity` as const;

/** The school's side of children whose school takes part. */
export function createSchoolEndpoints(endpoint: EndpointFactory) {
  return {
    students: endpoint('students', `${ACCOUNT}/students`, { get: answers<StudentPayload[]>() }),
    linkAllPendingStudents: endpoint(
      'linkAllPendingStudents',
      `${ACCOUNT}/students/link-all-pending-students`,
      { post: takes<object | undefined>() },
    ),
    schoolProfileStatuses: endpoint('schoolProfileStatuses', `${ACCOUNT}/profiles-statuses`, {
      get: answers<SchoolProfileStatusPayload[]>(),
    }),
    studentPolicies: endpoint('studentPolicies', `${PROFILE}/policies`, {
      get: answers<StudentPolicyPayload>(),
    }),
    studentPoliciesPause: endpoint('studentPoliciesPause', `${PROFILE}/policies/pause`, {
      post: takes<SchoolPauseBody>(),
      delete: answers<null>(),
    }),
    studentPoliciesDelegate: endpoint('studentPoliciesDelegate', `${PROFILE}/policies/delegate/`, {
      post: takes<object | undefined>(),
      delete: answers<null>(),
    }),
    studentEvents: endpoint('studentEvents', `${PROFILE}/events/`, {
      get: answers<StudentEventsPayload>(),
    }),
    summaryStudentTotalUsage: endpoint(
      'summaryStudentTotalUsage',
      `${ACTIVITY}/summary/total-usage`,
      { get: answers<SchoolTotalUsagePayload>() },
    ),
    summaryStudentSignatures: endpoint(
      'summaryStudentSignatures',
      `${ACTIVITY}/summary/signatures/?min_date={minDate}&max_date={maxDate}`,
      { get: answers<SchoolUsagePayload<SignatureUsagePayload>>() },
    ),
    summaryStudentCategories: endpoint(
      'summaryStudentCategories',
      `${ACTIVITY}/summary/categories/?min_date={minDate}&max_date={maxDate}`,
      { get: answers<SchoolUsagePayload<CategoryUsagePayload>>() },
    ),
    signatureDetails: endpoint('signatureDetails', `${ACTIVITY}/advice/signature/{signatureId}`, {
      get: answers<SignatureDetailsPayload>(),
    }),
    schoolInfo: endpoint('schoolInfo', 'v2/partners/cv-school/schools/{schoolUid}', {
      get: answers<SchoolInfoPayload>(),
    }),
  };
}
