/*
 * Checks that translated texts and formatted dates switch language together when applyLocale is
 * dispatched to a store.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { formatNowInTimezone } from '~/config/dates/dateTexts';
import { setDateLocale } from '~/config/dates/zones';
import { setLocaleReader, translate } from '~/config/translate';
import { createAppStore } from '~/state/core/createAppStore';
import { getAppLocale } from '~/state/session/appSelectors';
import { applyLocale } from './localeThunks';

afterEach(() => {
  vi.unstubAllGlobals();
  // The locale reader and the date locale live in modules and not in the store, so they would
  // carry over into a later test.
  setLocaleReader(() => 'en');
  setDateLocale('en');
});

it('texts and dates change together, to the last language that was asked for', async () => {
  vi.stubGlobal('navigator', { language: 'es-MX' });
  const { dispatch, getState } = createAppStore();
  setLocaleReader(() => getAppLocale(getState()) ?? '');
  const weekday = () => formatNowInTimezone('UTC', 'dddd');

  // The second call marks 'en' as wanted before either load ends, so the Spanish one returns
  // without applying anything, whichever finishes first.
  await Promise.all([dispatch(applyLocale('es')), dispatch(applyLocale('en'))]);
  expect(translate('Try again')).toBe('Try again');
  expect(weekday()).toMatch(/day$/);
  // Without a language of its own, an account has the browser's.
  await dispatch(applyLocale());
  expect(translate('Try again')).toBe('Volver a intentarlo');
  expect(weekday()).not.toMatch(/day$/);
});
