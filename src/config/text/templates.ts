type Values = Readonly<Record<string, unknown>>;

/** Puts values into "{{name}}"; a name without a value stays as it is, braces included. */
export function fillDoubleBracePlaceholders(text: string, values: Values): string {
  const byName = new Map(Object.entries(values));
  return text.replace(/\{\{([^{}]+)\}\}/g, (placeholder, name: string) =>
    byName.has(name) ? String(byName.get(name)) : placeholder,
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
