import { redactRoutesInText } from './redactRoute';

const REDACTED = '[redacted]';
const MAX_DEPTH = 12;
const MAX_DECODINGS = 4;

/** Names of what opens something. These parts give a name away wherever they stand in it. */
const SECRET_NAME =
  /token|passw|pass_?(code|phrase)|secret|authori[sz]ation|credential|registration_?id|init_vector/;

const CODE_NAME = /(^|_)(codes?|pin|otp|keys?|cookies?)$/;

/** Codes and keys that say what something is, not such that open it. */
const HARMLESS_CODE_NAME =
  /(^|_)(error|status|reason|type|feature|country|language|locale|currency|event|alert|notification)_(codes?|keys?)$/;

const POSITION_NAME =
  /(^|_)(lat|latitude|lng|lon|longitude|ll|latlng|coords?|coordinates?|positions?|address|address_lines|locality|center|markers?|destination)$/;

/** What people wrote to each other or looked for. Their number may be told. */
const TEXT_NAME =
  /(^|_)(messages?|texts?|sms|body|contents?|conversations?|transcripts?|transcriptions?|search|searches|query|queries|keywords?|terms?|q)$/;

/** What went wrong stays readable; what is private in it goes as in any other text. */
const ERROR_TEXT_NAME = /(^|_)error_message$/;

/** Who somebody is. The plain `name` of a thing says this only in what the service is told. */
const PERSON_NAME =
  /(^|_)(surname|(first|last|full|child|kid|profile)_?name|birth_?da(te|y)|birth_year|e_?mail|(tele)?phone(_number)?|contact)$/;

/** A name and what divides it from its value, in an address, a form, JSON or plain text. */
const NAME_IN_TEXT = /([\w.-]{1,80})(["']?\s{0,2}[:=]\s{0,2})/g;
const VALUE_IN_TEXT = /\[redacted\]|"(?:[^"\\]|\\.)*"?|'(?:[^'\\]|\\.)*'?|[^\s&#,;"'<>)}\]]*/y;
/** After "message: " may stand more than one word. */
const VALUE_IN_PROSE = /"(?:[^"\\]|\\.)*"?|[^\n,;}]*/y;

const ENCODED_PAIR = /%(25)*3[AD]/i;
const AUTHORIZATION = /\b(?:Bearer|Basic)\s+[\w.~+/=-]+/gi;
const COORDINATES = /-?\d{1,3}\.\d{3,}(\s*,\s*|%2C)-?\d{1,3}\.\d{3,}/gi;
const USER_IN_ADDRESS = /\/\/[^/\s@]{1,200}@/g;
const EMAIL_ADDRESS = /\b[\w.+-]{1,64}(@|%40)([\w-]{1,63}\.){1,8}[a-z]{2,}/gi;
/** Proves who began a sign-in. Outside of an address the word is a harmless one. */
const SIGN_ON_STATE = /([?&]state=)[^&#\s"']+/gi;

function toWords(name: string): string {
  return name
    .replace(/([a-z0-9])([A-Z])/g, '$1_$2')
    .replace(/[^A-Za-z0-9]+/g, '_')
    .toLowerCase();
}

function isPrivate(name: string, value: unknown): boolean {
  if (value == null || typeof value === 'boolean') return false;
  const words = toWords(name);
  if (ERROR_TEXT_NAME.test(words)) return false;
  if (SECRET_NAME.test(words) || POSITION_NAME.test(words)) return true;
  if (CODE_NAME.test(words)) return !HARMLESS_CODE_NAME.test(words);
  return PERSON_NAME.test(words) || (typeof value !== 'number' && TEXT_NAME.test(words));
}

function blankPairs(text: string): string {
  let result = '';
  let done = 0;
  NAME_IN_TEXT.lastIndex = 0;
  for (let found = NAME_IN_TEXT.exec(text); found; found = NAME_IN_TEXT.exec(text)) {
    if (!isPrivate(found[1] ?? '', '')) continue;
    const start = NAME_IN_TEXT.lastIndex;
    const pattern = /\s$/.test(found[2] ?? '') ? VALUE_IN_PROSE : VALUE_IN_TEXT;
    pattern.lastIndex = start;
    const value = pattern.exec(text)?.[0] ?? '';
    result += text.slice(done, start) + (value && REDACTED);
    done = start + value.length;
    NAME_IN_TEXT.lastIndex = done;
  }
  return result + text.slice(done);
}

function decodeOnce(text: string): string {
  return text.replace(/(%[0-9A-F]{2})+/gi, (encoded) => {
    try {
      return decodeURIComponent(encoded);
    } catch {
      return '';
    }
  });
}

/** An address may carry another one, encoded once more. */
function blankNestedPairs(text: string): string {
  let result = blankPairs(redactRoutesInText(text));
  for (let count = 0; ENCODED_PAIR.test(result); count += 1) {
    if (count === MAX_DECODINGS) return REDACTED;
    result = blankPairs(redactRoutesInText(decodeOnce(result)));
  }
  return result;
}

function parseJson(text: string): unknown {
  if (!/^\s*[{[]/.test(text)) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The same text without the private values that it names: an address, a line of a log, JSON. */
export function redactText(text: string): string {
  const parsed = parseJson(text);
  if (parsed !== undefined) return JSON.stringify(redact(parsed));
  return blankNestedPairs(text.replace(AUTHORIZATION, REDACTED))
    .replace(SIGN_ON_STATE, `$1${REDACTED}`)
    .replace(COORDINATES, REDACTED)
    .replace(USER_IN_ADDRESS, '//')
    .replace(EMAIL_ADDRESS, REDACTED);
}

function withoutName(key: string, value: unknown): unknown {
  return key === 'name' && typeof value === 'string' ? REDACTED : value;
}

/**
 * For what the service was told or answered, which is JSON text. There, a name is that of a child,
 * or one that the parent gave. Text of any other kind is blanked whole.
 */
export function redactJsonText(text: string): string {
  const parsed = parseJson(text);
  return parsed === undefined ? REDACTED : JSON.stringify(redact(parsed), withoutName);
}

function redactNamed(name: string, value: unknown, parents: readonly object[]): unknown {
  const isContainer = /(query|body)$/i.test(name);
  if (isContainer && typeof value === 'object') return copy(value, parents);
  if (isContainer && typeof value === 'string' && parseJson(value)) return redactText(value);
  return isPrivate(name, value) ? REDACTED : copy(value, parents);
}

/** In a list of entries the name stands beside its value: {key: "pin", value: "1234"}. */
function findLabel(entries: readonly (readonly [string, unknown])[]): readonly string[] {
  const fields = new Map(entries);
  const label = ['name', 'key', 'field'].find((field) => typeof fields.get(field) === 'string');
  return label && fields.has('value') ? [label, String(fields.get(label))] : [];
}

function copyFields(
  entries: readonly (readonly [string, unknown])[],
  parents: readonly object[],
): object {
  const [label, labelled = ''] = findLabel(entries);
  return Object.fromEntries(
    entries.map(([name, value]) => {
      if (name === label) return [name, copy(value, parents)];
      const isLabelled = label !== undefined && name === 'value';
      return [name, redactNamed(isLabelled ? labelled : name, value, parents)];
    }),
  );
}

function copy(value: unknown, parents: readonly object[]): unknown {
  if (typeof value === 'string') return redactText(value);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (parents.length > MAX_DEPTH || parents.includes(value)) return '[…]';

  const path = [...parents, value];
  if (value instanceof Error) return { name: value.name, error: redactText(value.message) };
  if (Array.isArray(value)) return value.map((entry) => copy(entry, path));
  if (value instanceof Set) return [...value].map((entry) => copy(entry, path));
  if (value instanceof Map) {
    return copyFields(
      [...value].map(([name, entry]) => [String(name), entry]),
      path,
    );
  }
  return copyFields(Object.entries(value), path);
}

/**
 * A copy that may leave the app: passwords, codes, tokens, keys, written texts and positions are
 * blanked wherever their name stands, at any depth.
 */
export function redact(value: unknown): unknown {
  return copy(value, []);
}
