import { translate } from '~/config/translate';

/** What a phone reports in place of a name or a number that was withheld. */
const HIDDEN_CALLER = '<hidden>';

export function isHiddenCaller(name: string, number: string): boolean {
  return name === HIDDEN_CALLER || number === HIDDEN_CALLER;
}

/** With whom a call or a text message was, as a parent reads it. */
export function nameCaller(name: string, number: string, contactName = ''): string {
  return isHiddenCaller(name, number) ? translate('Hidden Number') : contactName || name || number;
}
