/*
 * Searches the address of one place and offers suggestions below the field. The draft belongs to
 * the parent component and is changed through partial updates, while the suggestions come from a
 * hook. Typing drops the chosen place id and starts a search; choosing a suggestion sets the text
 * and the id together. Leaving the card with suggestions open closes them and, if the address is
 * still open, asks for a choice.
 */
import { type FocusEvent, useRef } from 'react';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { TextField } from '~/kit/inputs/TextField';
import { useOutsidePress } from '~/kit/overlay/dropdown/useOutsidePress';
import { Text } from '~/kit/text/Text';
import type { AddressPrediction } from '~/state/places/placesSlice';
import { getPlaceName, isAddressOpen, type PlaceDraft } from './placeDraft';
import { askForSuggestion, usePlaceSuggestions } from './usePlaceSuggestions';
import './PlaceAddressSearchCard.css';

function formatSuggestion({ main_text, secondary_text }: AddressPrediction): string {
  // Drops an empty part, so no comma is left over: "Main Street 1" and "Springfield" give "Main
  // Street 1, Springfield", and the first alone gives just "Main Street 1".
  return [main_text, secondary_text].filter(Boolean).join(', ');
}

interface PlaceAddressSearchCardProps {
  readonly draft: PlaceDraft;
  readonly errorMessage: string | null;
  /**
   * Takes only the fields that change; the owner has to merge them into the draft.
   */
  readonly onChange: (change: Partial<PlaceDraft>) => void;
}

/** Finds the address of one place. Only one that was chosen among the suggestions can be saved. */
export function PlaceAddressSearchCard({
  draft,
  errorMessage,
  onChange,
}: PlaceAddressSearchCardProps) {
  const { key, text } = draft;
  const fieldId = `search-input-${key}`;
  const card = useRef<HTMLElement>(null);
  const { suggestions, search, clear } = usePlaceSuggestions((error) => onChange({ error }));
  const isOpen = suggestions.length > 0;
  // Being open is what makes a press count. Presses inside the card are let through, or the list
  // would close before a press on a suggestion could choose it.
  const closeOnBlur = useOutsidePress(
    isOpen,
    (target) => target instanceof Node && card.current?.contains(target) === true,
    () => {
      // The list goes in any case, but the error is set only if the address is still open, so a
      // finished one isn't marked.
      clear();
      if (isAddressOpen(draft)) onChange({ error: askForSuggestion() });
    },
  );

  // Who puts the phone's keyboard away wants to see the suggestions.
  const leave = (event: FocusEvent) => {
    // Without a related target the focus went to no other element, as when the phone's keyboard is
    // put away, and the list stays. Moving on to another element, with Tab for instance, is passed
    // on as a possible exit.
    if (isOpen && event.relatedTarget) closeOnBlur(event);
  };
  const choose = (suggestion: AddressPrediction) => {
    clear();
    // Text and id change in one update, so the draft never holds the new text with the id of
    // another place. An earlier error goes with it.
    onChange({ text: formatSuggestion(suggestion), placeId: suggestion.id, error: null });
    // The pressed row goes. In the field, the focus would bring back the phone's keyboard.
    card.current?.focus();
  };

  // The tabIndex of -1 lets the code move the focus to the card after a choice without making the
  // card a stop for the Tab key.
  return (
    <section
      ref={card}
      tabIndex={-1}
      className="par-place-search"
      aria-labelledby={`${fieldId}-title`}
      data-testid={`location-place-alert-${key}`}
    >
      <Text id={`${fieldId}-title`} variant="body-1-semibold" renderAs="h2" color="grey-500">
        {getPlaceName(key)}
      </Text>
      <div onBlur={leave}>
        <TextField
          block
          canBeCleared
          keepErrorLabelArea={false}
          id={fieldId}
          name={fieldId}
          type="text"
          autoComplete="off"
          maxlength={400}
          aria-label={translate('Address')}
          placeholder={translate('Address')}
          value={text}
          error={errorMessage !== null}
          supportTextConfiguration={{ text: errorMessage }}
          onChange={(_event, typed) => {
            // Any edit makes the earlier choice invalid, even a single letter added to a chosen
            // address, so the id is cleared until a suggestion is chosen again. Typing also takes
            // back an earlier decision to leave the place out.
            onChange({ text: typed, placeId: null, error: null, isLeftOut: false });
            search(typed);
          }}
        />
        {isOpen && (
          <ul className="par-place-search__suggestions">
            {suggestions.map((suggestion) => (
              <li key={suggestion.id}>
                <TransparentButton
                  className="par-place-search__suggestion"
                  onClick={() => choose(suggestion)}
                >
                  {formatSuggestion(suggestion)}
                </TransparentButton>
              </li>
            ))}
          </ul>
        )}
      </div>
    </section>
  );
}
