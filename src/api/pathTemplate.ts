import { encodeStrictly } from '~/config/text/formEncoding';

export type PathValue = string | number | boolean | null | undefined | readonly (string | number)[];
export type PathParams = Readonly<Record<string, PathValue>>;

type Names<Template extends string> = Template extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Names<Rest>
  : never;

type WithoutOptional<Template extends string> =
  Template extends `${infer Before}[${string}]${infer After}`
    ? `${Before}${WithoutOptional<After>}`
    : Template;

/** The name of the item that a collection's path may end in, written "{name?}". */
export type ItemName<Template extends string> =
  Names<Template> extends infer Name ? (Name extends `${infer Item}?` ? Item : never) : never;

export type RequiredNames<Template extends string> = Exclude<
  Names<WithoutOptional<Template>>,
  `${string}?`
>;

export type OptionalNames<Template extends string> =
  Template extends `${string}[${infer Optional}]${infer After}`
    ? Names<Optional> | OptionalNames<After>
    : never;

function encodeValue(value: PathValue): string {
  const values = Array.isArray(value) ? value : [value ?? ''];
  const text = values.map((item: string | number | boolean) => encodeStrictly(item)).join(',');
  // Both lead to another path, in whatever way they are written.
  if (text === '.' || text === '..') throw new Error(`"${text}" cannot stand in a path`);
  return text;
}

function isGiven(value: PathValue): boolean {
  return Array.isArray(value) ? value.length > 0 : Boolean(value);
}

/** Filled in by the client, which knows no account yet while the session starts. */
const ACCOUNT_NAME = /^(ownA|a)ccount(Id|Uid)$/;

function isId(name: string, value: PathValue): boolean {
  if (value === '') return ACCOUNT_NAME.test(name);
  return value !== undefined && value !== null && !Number.isNaN(value);
}

/**
 * Puts values into a path. "{name}" stands for a value, "{name?}" for one that may be missing, and
 * what stands in square brackets is left out when the value in it is. Without one of its ids a path
 * would lead to something else, such as all children in the place of one.
 */
export function fillPath(template: string, params: PathParams): string {
  return template
    .replace(/\[([^\]]*\{(\w+)\}[^\]]*)\]/g, (_, part: string, name: string) =>
      isGiven(params[name]) ? part : '',
    )
    .replace(/(=?)\{(\w+)(\??)\}/g, (_, equals: string, name: string, optional: string) => {
      const value = params[name];
      const mayBeMissing = equals !== '' || (optional !== '' && value === undefined);
      if (!mayBeMissing && !isId(name, value)) {
        throw new Error(`"${name}" is no id for ${template}: ${String(value)}`);
      }
      return equals + encodeValue(value);
    });
}
