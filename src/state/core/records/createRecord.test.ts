import { expect, it } from 'vitest';
import { createRecord, enumKeyOf, enumValueOf } from './createRecord';

interface Pause {
  readonly isEnabled: boolean;
  readonly endDatetime: string | null;
}
interface Policy {
  readonly timezone: string;
  readonly schoolName: string;
  readonly pause247: Pause;
}

const Pause = createRecord<Pause>({ defaultFields: { isEnabled: false, endDatetime: null } });
const Policy = createRecord<Policy>({
  defaultFields: { timezone: 'UTC', schoolName: '', pause247: Pause.create() },
  recordDependencies: [
    { field: 'pause247', payloadField: 'pause_24_7', dependencyRecordOperations: Pause },
  ],
});

it('takes defaults for what is not named, and drops what is not declared', () => {
  const policy = Policy.create({ timezone: 'Europe/Madrid', other: 1 } as Partial<Policy>);
  expect(policy).toEqual({
    timezone: 'Europe/Madrid',
    schoolName: '',
    pause247: { isEnabled: false, endDatetime: null },
  });
  expect(Object.isFrozen(policy)).toBe(true);
  expect(Policy.create(policy)).toBe(policy);
});

it('keeps a field named with no value empty, and out of the body', () => {
  const policy = Policy.create({ schoolName: undefined });
  expect(policy.schoolName).toBeUndefined();
  expect(JSON.parse(JSON.stringify(Policy.serialize(policy)))).not.toHaveProperty('school_name');
});

it('reads and writes nested records under the names of the service', () => {
  const payload = {
    timezone: 'UTC',
    school_name: 'Lakeside',
    pause_24_7: { is_enabled: true, end_datetime: null },
  };
  const policy = Policy.fromPayload(payload);
  expect(policy.pause247).toEqual({ isEnabled: true, endDatetime: null });
  expect(Policy.serialize(policy)).toEqual(payload);
  expect(Policy.fromPayload({})).toEqual(Policy.create());
  expect(Policy.fromPayload(null)).toBeNull();
});

it('finds the name of a value and the value of a name', () => {
  const COLOUR = { red: 0, blue: 1 };
  expect(enumKeyOf(0, COLOUR)).toBe('red');
  expect([enumKeyOf(null, COLOUR), enumKeyOf(9, COLOUR)]).toEqual([null, null]);
  expect(enumValueOf('blue', COLOUR)).toBe(1);
  expect([enumValueOf(undefined, COLOUR), enumValueOf('constructor', COLOUR)]).toEqual([
    null,
    null,
  ]);
});
