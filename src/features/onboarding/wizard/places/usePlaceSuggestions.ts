/*
 * Turns typed text into address suggestions. A search waits for a pause in typing, then asks with
 * the session token from the store. The latest ref is shared by all requests under way, and an
 * answer whose text no longer matches it is dropped.
 */
import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { announce } from '~/kit/announce';
import { useDelayedCall } from '~/kit/inputs/useDelayedCall';
import {
  describeAddressCount,
  getAddressPredictions,
  reportAddressSearchError,
} from '~/state/places/addressSearch';
import { getPlacesSearchToken } from '~/state/places/placeSelectors';
import type { AddressPrediction } from '~/state/places/placesSlice';

const TYPING_PAUSE_MS = 600;
const NONE: readonly AddressPrediction[] = [];

export function askForSuggestion(): string {
  return translate('Please select an address from the suggestions.');
}

/** Addresses for what is typed, once that pauses. Only the latest text counts. */
export function usePlaceSuggestions(showError: (text: string) => void) {
  const sessionToken = useSelector(getPlacesSearchToken);
  const { schedule, cancel } = useDelayedCall(TYPING_PAUSE_MS);
  const latest = useRef('');
  const [suggestions, setSuggestions] = useState(NONE);

  const tellError = (error: string) => {
    showError(error);
    announce(error);
  };
  const find = async (text: string) => {
    const isLatest = () => latest.current === text;
    try {
      const found = await getAddressPredictions(text, sessionToken);
      if (!isLatest()) return;
      setSuggestions(found);
      const tell = found.length > 0 ? announce : tellError;
      tell(describeAddressCount(found.length));
    } catch (error) {
      reportAddressSearchError(error);
      // Every failure is reported, but the parent hears only of one that concerns the current
      // text.
      if (isLatest()) tellError(translate('Something went wrong. Please try again.'));
    }
  };

  return {
    suggestions,
    clear: () => {
      cancel();
      // Only text that isn't blank is ever looked up, so an empty value makes any answer still
      // under way outdated.
      latest.current = '';
      setSuggestions(NONE);
    },
    search: (text: string) => {
      latest.current = text;
      // Old suggestions go at once, not after the pause, so none can be chosen for text that has
      // changed.
      setSuggestions(NONE);
      if (text.trim()) schedule(() => void find(text));
      else cancel();
    },
  };
}
