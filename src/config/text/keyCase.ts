type JsonObject = Readonly<Record<string, unknown>>;

function mapKeys(value: unknown, mapKey: (key: string) => string): unknown {
  if (Array.isArray(value)) return value.map((entry) => mapKeys(entry, mapKey));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => [mapKey(key), mapKeys(entry, mapKey)]),
  );
}

// Answers hold thousands of entries with the same few keys.
const MAX_KNOWN_KEYS = 5000;
const camelCaseKeys = new Map<string, string>();

function toCamelCase(key: string): string {
  return key.replace(/(?!^)[_.-](?:([A-Za-z0-9_])|$)/g, (_, next: string | undefined) =>
    (next ?? '').toUpperCase(),
  );
}

/** "restriction_type" to "restrictionType". A separator in front, as in "_id", stays. */
export function camelizeKey(key: string): string {
  const known = camelCaseKeys.get(key);
  if (known !== undefined) return known;
  const name = toCamelCase(key);
  if (camelCaseKeys.size < MAX_KNOWN_KEYS) camelCaseKeys.set(key, name);
  return name;
}

/** "restrictionType" to "restriction_type". */
export function toSnakeCase(name: string): string {
  return name.replace(/([a-z])([A-Z])/g, '$1_$2').toLowerCase();
}

/** A copy with every key in camelCase, at every depth. Take out maps whose keys are data first. */
export function camelizeKeys(value: JsonObject): Record<string, unknown>;
export function camelizeKeys(value: unknown): unknown;
export function camelizeKeys(value: unknown): unknown {
  return mapKeys(value, camelizeKey);
}

/** A copy with every key in snake_case, at every depth. Take out maps whose keys are data first. */
export function decamelizeKeys(value: object): Record<string, unknown> {
  return mapKeys(value, toSnakeCase) as Record<string, unknown>;
}
