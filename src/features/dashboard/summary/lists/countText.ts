import { translate } from '~/config/translate';

export function getCountText(count: number): string {
  return count === 1 ? translate('1 time') : translate('{{count}} times', { count });
}
