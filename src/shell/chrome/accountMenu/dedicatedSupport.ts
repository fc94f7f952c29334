import { translate } from '~/config/translate';

/** The family's own line to the people who help, as parents and as the events know it. */
export const DEDICATED_SUPPORT_ITEM = 'family_help';

export function getDedicatedSupportName(): string {
  return translate('Family Help');
}
