/*
 * Loads the guidance texts for the current locale and builds the content of one category from
 * them. A failure is kept in local state, and clearing it is what makes a retry.
 */
import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { getLocale } from '~/config/translate';
import { useLoaded } from '~/shell/hosts/useLoaded';
import type { LoadStatus } from '~/shell/widgets/loading/loadStatus';
import { getAccountLocale } from '~/state/account/accountSelectors';
import type { GuidanceCategory } from '~/state/alerts/guidanceCategories';
import { buildAlertResourceContent, type AlertResourceContent } from './alertResourceContent';
import { findGuidanceTextsLoader } from './guidanceTexts';

interface LoadedContent {
  /**
   * Either 'error' or 'loading', even once the texts have come, so callers tell success by the
   * content being defined.
   */
  readonly status: LoadStatus;
  readonly content: AlertResourceContent | undefined;
  readonly retry: () => void;
}

/** The guidance for a category, in the language that the app now speaks. */
export function useAlertResourceContent(category: GuidanceCategory): LoadedContent {
  // The audio follows the account's locale, whereas the texts follow the app's. Without an account
  // locale the audio is 'en'.
  const audioLanguage = useSelector(getAccountLocale) || 'en';
  const [hasFailed, setHasFailed] = useState(false);
  const load = findGuidanceTextsLoader(getLocale());
  // After a failure no loader is passed. A retry clears the flag, and the loader comes back as a
  // changed argument.
  const { value: texts } = useLoaded(hasFailed ? undefined : load, () => setHasFailed(true));
  const content = useMemo(
    () => texts && buildAlertResourceContent(texts, category, audioLanguage),
    [texts, category, audioLanguage],
  );
  return {
    status: hasFailed ? 'error' : 'loading',
    content,
    retry: () => setHasFailed(false),
  };
}
