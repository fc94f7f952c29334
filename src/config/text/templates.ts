type Values = Readonly<Record<string, unknown>>;

const DIRECTION_CONTROLS = /[\u202a-\u202e\u2066-\u2069]/g;
const RIGHT_TO_LEFT = /[\u0590-\u08ff\u200f\ufb1d-\ufdff\ufe70-\ufefc]/;

/** Others choose the names, and none may change the direction of the words around it. */
function isolate(value: string): string {
  const text = value.replace(DIRECTION_CONTROLS, '');
  return RIGHT_TO_LEFT.test(text) ? `\u2068${text}\u2069` : text;
}

/** Puts values into "{{name}}"; a name without a value stays as it is, braces included. */
export function fillDoubleBracePlaceholders(text: string, values: Values): string {
  const byName = new Map(Object.entries(values));
  return text.replace(/\{\{([^{}]+)\}\}/g, (placeholder, name: string) =>
    byName.has(name) ? isolate(String(byName.get(name))) : placeholder,
  );
}

/** Puts values into "{name}", written in any case; what is left in braces becomes the fallback. */
export function fillBracePlaceholders(template: string, values: Values, fallback = ''): string {
  const byName = new Map(
    Object.entries(values).map(([name, value]) => [name.toLowerCase(), String(value)]),
  );
  return template.replace(/\{(.*?)\}/g, (_, name: string) => {
    return byName.get(name.toLowerCase()) ?? fallback;
  });
}
