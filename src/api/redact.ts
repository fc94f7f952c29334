const REDACTED = '[redacted]';

const SECRET_KEY =
  /token|password|passcode|secret|authorization|credential|registration_?id|(^|[a-z]_)code$|verification_?code|^pin$/i;

/** Codes that say what went wrong, not codes that open something. */
const HARMLESS_KEY = /^(error|status|country|language|feature|type|reason)_?code$/i;

function isSecretKey(key: string): boolean {
  return SECRET_KEY.test(key) && !HARMLESS_KEY.test(key);
}

/** A copy of a JSON value in which whatever a secret's name stands for is blanked, at any depth. */
export function redact(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(redact);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => [key, isSecretKey(key) ? REDACTED : redact(entry)]),
  );
}

/** The same for a request body, which is JSON text. Text of any other kind is blanked whole. */
export function redactJsonText(text: string): string {
  try {
    return JSON.stringify(redact(JSON.parse(text)));
  } catch {
    return REDACTED;
  }
}
