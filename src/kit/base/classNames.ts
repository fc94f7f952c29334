/**
 * Joins class names with spaces, skipping empty, false, zero and missing parts.
 */
type ClassPart = string | number | false | null | undefined;

export function kitClassNames(...parts: readonly ClassPart[]): string {
  return parts.filter(Boolean).join(' ').trim();
}
