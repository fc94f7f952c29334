type FormValue = string | number | boolean | null | undefined;
export type FormFields = Readonly<Record<string, FormValue | readonly FormValue[]>>;

/** Percent-encodes all but letters, digits and "-", ".", "_", "~". */
export function encodeStrictly(value: string | number | boolean): string {
  return encodeURIComponent(value).replace(
    /[!'()*]/g,
    (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

function encodePair(key: string, value: FormValue): string[] {
  if (value === undefined) return [];
  return [value === null ? encodeStrictly(key) : `${encodeStrictly(key)}=${encodeStrictly(value)}`];
}

/**
 * Writes a query or a form body: keys in order, a list as one pair for each of its values, a null
 * as its name alone, nothing for what has no value.
 */
export function encodeForm(fields: FormFields): string {
  return Object.entries(fields)
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .flatMap(([key, value]) =>
      Array.isArray(value)
        ? value.flatMap((item: FormValue) => encodePair(key, item))
        : encodePair(key, value as FormValue),
    )
    .join('&');
}
