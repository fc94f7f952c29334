import { toDateLocale } from '~/config/dates/dateLocale';
import { loadTranslations } from '~/config/loadTranslations';
import { getBrowserLocale } from '~/config/translate';
import { reportError } from '~/platform/report';
import type { AppThunk } from '~/state/core/rootState';
import { setLocale } from '~/state/session/appSlice';

let wanted: string | undefined;

/**
 * Speaks a language, or the browser's for none, as soon as its texts are there. If they can't be
 * had, the app keeps the language that it speaks.
 */
export function applyLocale(locale = ''): AppThunk<Promise<void>> {
  return async (dispatch) => {
    wanted = locale;
    const spoken = locale || getBrowserLocale();
    try {
      // The date module is not part of the first screen, but the screens after it need it.
      const [{ setDateLocale }] = await Promise.all([
        import('~/config/dates/zones'),
        loadTranslations(spoken),
      ]);
      if (wanted !== locale) return;
      setDateLocale(spoken);
      if (typeof document === 'object') document.documentElement.lang = toDateLocale(spoken);
      dispatch(setLocale(locale));
    } catch (error) {
      reportError(error);
    }
  };
}
