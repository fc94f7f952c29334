import { translate } from '~/config/translate';

const MAX_NAME_LENGTH = 40;

/** `names` are those of all devices, this one included. */
export function getNameError(
  name: string,
  currentName: string,
  names: readonly string[],
): string | undefined {
  if (!name.trim()) return translate('Field required');
  if (name.length > MAX_NAME_LENGTH) {
    return translate('This name is too long (40 characters max.)');
  }
  const isTaken = names.some(
    (other) => other !== currentName && other.toLowerCase() === name.toLowerCase(),
  );
  return isTaken ? translate('A device with the same name already exists') : undefined;
}
