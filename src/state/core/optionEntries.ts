import type { OptionPayload } from '~/api/payloads/options';
import { camelizeKey } from '~/config/text/keyCase';

/** Values by camelCase key. */
export type OptionsMap = Readonly<Record<string, unknown>>;

/** Reads one stored option; its value is JSON inside a text. */
export function readOption({ key, value }: OptionPayload): readonly [key: string, value: unknown] {
  return [camelizeKey(key), JSON.parse(value)];
}

export function readOptions(entries: readonly OptionPayload[]): OptionsMap {
  return Object.fromEntries(entries.map(readOption));
}
