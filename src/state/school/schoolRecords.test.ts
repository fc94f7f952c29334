/*
 * Checks how payloads of the service become records: which values are dropped, rounded, renamed or
 * replaced by defaults when the payload lacks them.
 */
import { expect, it } from 'vitest';
import { StudentPolicyRecord } from '~/state/school/policies/studentPolicyRecord';
import { SignatureUsageRecord } from '~/state/school/summary/usageRecords';
import { StudentEventRecord } from '~/state/school/timeline/studentEventRecord';

it('lists the pages that a student visited, not what they load', () => {
  const read = (urls?: string[]) => StudentEventRecord.fromPayload({ urls }).urls;
  // Of three inputs one is left: the image and the empty string go, and the page gains its scheme.
  expect(read(['a.example/logo.png', 'a.example/lesson', ''])).toEqual([
    'https://a.example/lesson',
  ]);
  expect(read()).toEqual([]);
});

it('rounds shares, and rates nothing by itself', () => {
  const payload = { id: '70', name: 'Class Board', usage_percentage: 42.5 };
  // 42.5 rounds up to 43. The other three fields aren't in the payload, so they show the defaults.
  expect(SignatureUsageRecord.fromPayload(payload)).toMatchObject({
    usagePercentage: 43,
    recommendation: 'NOT_RATED',
    hasReview: false,
    appIdentifiers: [],
  });
});

it('reads what a school says, and assumes nothing of what it does not', () => {
  const policy = StudentPolicyRecord.fromPayload({
    timezone: 'Europe/Berlin',
    pause_24_7: { enabled: true },
    school: { data_sharing_time: 'weekends' },
  });
  // 'weekends' is no known sharing time and reads as null; groups that the payload omits are still
  // there, filled with defaults.
  expect(policy).toMatchObject({
    pause247: { enabled: true },
    school: { dataSharingTime: null },
    schoolTimes: { nextStartDatetime: null },
    delegation: { optedIn: false },
  });
  expect(StudentPolicyRecord.serialize(policy)).toMatchObject({
    pause_24_7: { enabled: true },
    school_times: { next_start_datetime: null },
  });
});
