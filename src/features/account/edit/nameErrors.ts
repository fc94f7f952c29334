import { MAX_NAME_LENGTH } from '~/config/codes/signOn';
import { translate } from '~/config/translate';
import type { FormErrors } from '~/state/core/form/useForm';

interface NameValues {
  readonly name: string;
  readonly surname: string;
}

function findNameError(name: string): string | undefined {
  if (!name.trim()) return translate('Field required');
  if (name.length <= MAX_NAME_LENGTH) return undefined;
  return translate('Name should not be longer than {{MAX_NAME_LENGTH}} characters', {
    MAX_NAME_LENGTH,
  });
}

export function findNameErrors({ name, surname }: NameValues): FormErrors<NameValues> {
  return {
    name: findNameError(name),
    surname:
      surname.length > MAX_NAME_LENGTH
        ? translate('Last name should not be longer than {{MAX_NAME_LENGTH}} characters', {
            MAX_NAME_LENGTH,
          })
        : undefined,
  };
}
