import { camelizeKeys, decamelizeKeys } from '~/config/text/keyCase';

type Payload = Record<string, unknown>;

/** `Body` is what the service takes; a record nobody sends needs none. */
export interface RecordOperations<R extends object, Body extends object = Payload> {
  readonly getDefaultFieldValues: () => R;
  /** Fields that are not named take their defaults; a field named `undefined` holds no value. */
  readonly create: (values?: Partial<R> | null) => R;
  readonly fromPayload: {
    (payload: object): R;
    (payload: object | null | undefined): R | null | undefined;
  };
  readonly serialize: {
    (record: R): Body;
    (record: R | null | undefined): Body | undefined;
  };
}

interface NestedOperations {
  readonly create: (values?: never) => object;
  readonly fromPayload: (payload: object) => object;
  readonly serialize: (record: never) => object;
}

export interface RecordDependency<R extends object> {
  readonly field: keyof R & string;
  /** The key on the wire. Needed whenever the field's name is not one lower-case word. */
  readonly payloadField?: string;
  readonly dependencyRecordOperations: NestedOperations;
}

export interface RecordDefinition<R extends object, Body extends object = Payload> {
  readonly defaultFields: R;
  readonly mapIn?: (payload: Payload) => Partial<R>;
  readonly mapOut?: (record: R) => Body;
  readonly afterCreate?: (record: R, values: Partial<R>) => R;
  readonly recordDependencies?: readonly RecordDependency<R>[];
}

export function payloadToFields<R extends object>(payload: object): Partial<R> {
  return camelizeKeys(payload) as Partial<R>;
}

export function recordToPayload<Body extends object = Payload>(record: object): Body {
  return decamelizeKeys(record) as Body;
}

function pickDeclared<R extends object>(defaults: R, values: object): R {
  const fields = { ...defaults } as Payload;
  for (const [name, value] of Object.entries(values)) {
    if (Object.hasOwn(defaults, name)) fields[name] = value;
  }
  return fields as R;
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}

function omit(source: object, key: string): Payload {
  const { [key]: _omitted, ...rest } = source as Payload;
  return rest;
}

/** Gives a type its constructor and its way from and to the service. Records are frozen. */
export function createRecord<R extends object, Body extends object = Payload>(
  definition: RecordDefinition<R, Body>,
): RecordOperations<R, Body> {
  const {
    defaultFields,
    mapIn = payloadToFields<R>,
    mapOut = recordToPayload<Body>,
    afterCreate = (record: R) => record,
    recordDependencies = [],
  } = definition;
  const dependencies = recordDependencies.map((dependency) => ({
    field: dependency.field,
    payloadField: dependency.payloadField ?? dependency.field,
    operations: dependency.dependencyRecordOperations,
  }));
  const made = new WeakSet<object>();

  function withNestedRecords(record: R): R {
    const fields = { ...record } as Payload;
    for (const { field, operations } of dependencies) {
      fields[field] = operations.create(fields[field] as never);
    }
    return fields as R;
  }

  function create(values?: Partial<R> | null): R {
    if (values && made.has(values)) return values as R;
    const given = values ?? {};
    const declared = afterCreate(pickDeclared(defaultFields, given), given);
    const record = Object.freeze(withNestedRecords(declared));
    made.add(record);
    return record;
  }

  function fromPayload(payload: object): R;
  function fromPayload(payload: object | null | undefined): R | null | undefined;
  function fromPayload(payload: object | null | undefined): R | null | undefined {
    if (!payload) return payload;
    const source = payload as Payload;
    const own = dependencies.reduce<Payload>(
      (rest, { payloadField }) => omit(rest, payloadField),
      source,
    );
    const values = { ...mapIn(own) } as Payload;
    for (const { field, payloadField, operations } of dependencies) {
      const nested = source[payloadField] ?? source[field];
      values[field] = isObject(nested) ? operations.fromPayload(nested) : undefined;
    }
    return create(values as Partial<R>);
  }

  function serialize(record: R): Body;
  function serialize(record: R | null | undefined): Body | undefined;
  function serialize(record: R | null | undefined): Body | undefined {
    if (!record) return undefined;
    const own = dependencies.reduce<Payload>((rest, { field }) => omit(rest, field), {
      ...record,
    } as Payload);
    const body = { ...mapOut(own as R) } as Payload;
    for (const { field, payloadField, operations } of dependencies) {
      body[payloadField] = operations.serialize((record as Payload)[field] as never);
    }
    return body as Body;
  }

  return { getDefaultFieldValues: () => defaultFields, create, fromPayload, serialize };
}

type Enumeration = Readonly<Record<string, unknown>>;

export function enumKeyOf<E extends Enumeration>(
  value: unknown,
  enumeration: E,
): (keyof E & string) | null {
  if (value == null) return null;
  return Object.keys(enumeration).find((name) => enumeration[name] === value) ?? null;
}

export function enumValueOf<E extends Enumeration>(
  name: string | null | undefined,
  enumeration: E,
): E[keyof E] | null {
  if (name == null || !Object.hasOwn(enumeration, name)) return null;
  return (enumeration[name] as E[keyof E] | undefined) ?? null;
}
