import { translate } from '~/config/translate';

/** "A", "A and B", "A, B and C". */
export function joinDeviceNames(names: readonly string[]): string {
  const last = names.at(-1) ?? '';
  if (names.length < 2) return last;
  return `${names.slice(0, -1).join(', ')} ${translate('and')} ${last}`;
}
