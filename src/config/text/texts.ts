export function zeroPad(value: string | number, width: number): string {
  return String(value).padStart(width, '0');
}

export function capitalize(text: string): string {
  return text.charAt(0).toUpperCase() + text.slice(1);
}

export function isNonEmptyString(value: unknown): value is string {
  return typeof value === 'string' && value !== '';
}

export function firstNonEmptyString(values: readonly unknown[]): string | undefined {
  return values.find(isNonEmptyString);
}

/** The value of a JSON text; one that is none goes to `onError`, and has no value. */
export function tryParseJson(
  text: string,
  onError: (error: unknown, text: string) => void,
): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    onError(error, text);
    return undefined;
  }
}
