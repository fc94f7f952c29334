/*
 * Lets the parent type an address and choose one of the suggestions found for it, by pointer or
 * keyboard. The draft belongs to the parent component, and each edit goes there as a partial
 * change, while this card keeps the suggestions and whether they are hidden. Typing clears the
 * chosen place and starts a search; choosing sets text and place id together and clears the
 * suggestions. The focus stays apart from the highlighted option, which is announced through ARIA
 * attributes.
 */
import { type FocusEvent, type KeyboardEvent, useId, useRef, useState } from 'react';
import { translate } from '~/config/translate';
import { TextField } from '~/kit/inputs/TextField';
import { useHighlight } from '~/kit/overlay/dropdown/useHighlight';
import { useOpenLayer } from '~/kit/overlay/openLayers';
import { useTriggerAttributes } from '~/kit/overlay/dropdown/useTriggerAttributes';
import { Text } from '~/kit/text/Text';
import type { AddressPrediction } from '~/state/places/placesSlice';
import { getPlaceName, isAddressOpen, type PlaceDraft } from './placeDraft';
import { formatSuggestion, PlaceSuggestions } from './PlaceSuggestions';
import { askForSuggestion, usePlaceSuggestions } from './usePlaceSuggestions';
import './PlaceAddressSearchCard.css';

interface PlaceAddressSearchCardProps {
  readonly draft: PlaceDraft;
  readonly errorMessage: string | null;
  /**
   * Gets just the fields that change, so the receiver has to merge them into the draft.
   */
  readonly onChange: (change: Partial<PlaceDraft>) => void;
}

/**
 * Finds the address of one place. Only one that was chosen among the suggestions can be saved, so they
 * stay until then. Escape hides them until the field is used again.
 */
export function PlaceAddressSearchCard({
  draft,
  errorMessage,
  onChange,
}: PlaceAddressSearchCardProps) {
  const { key, text } = draft;
  const fieldId = `search-input-${key}`;
  const titleId = `${fieldId}-title`;
  const listId = useId();
  // State and not a ref, because the hook that sets the attributes needs a render in which the
  // element is there.
  const [card, setCard] = useState<HTMLElement | null>(null);
  const list = useRef<HTMLUListElement>(null);
  // A failed search ends up in the draft as its error, next to the errors that this card sets
  // itself.
  const { suggestions, search, clear } = usePlaceSuggestions((error) => onChange({ error }));
  const [isHidden, setIsHidden] = useState(false);
  // Derived on each render, so clearing the suggestions closes the list without another flag to
  // reset.
  const isOpen = suggestions.length > 0 && !isHidden;
  const highlight = useHighlight(list, 0, suggestions.length);
  const highlightId = `${listId}-option`;

  useOpenLayer(isOpen, () => setIsHidden(true));
  // The ids of the list and the highlighted option are given only while these are on the page, as
  // the attributes would otherwise point to nothing.
  useTriggerAttributes(card, true, {
    role: 'combobox',
    'aria-autocomplete': 'list',
    'aria-expanded': String(isOpen),
    'aria-controls': isOpen ? listId : undefined,
    'aria-activedescendant': isOpen && highlight.isShown ? highlightId : undefined,
  });

  const choose = (suggestion: AddressPrediction) => {
    clear();
    // Text and place id have to change in one go, since the id stands for exactly this text. The
    // error goes too, as the demand to choose a suggestion is now met.
    onChange({ text: formatSuggestion(suggestion), placeId: suggestion.id, error: null });
  };
  const pressKey = (event: KeyboardEvent) => {
    const { key: pressed, nativeEvent, target } = event;
    // Key presses from other elements, such as a button within the field, bubble up here as well
    // and are left alone. During text composition, Enter and the arrows belong to the input
    // method, so they must not choose or move anything.
    const isInField = target instanceof HTMLInputElement && !nativeEvent.isComposing;
    if (!isInField || suggestions.length === 0) return;
    if (pressed === 'ArrowDown' || pressed === 'ArrowUp') {
      // Keeps the caret from jumping to the start or end of the text.
      event.preventDefault();
      // If the list was hidden, the first arrow press just brings it back and leaves the highlight
      // where it was. The next press moves it.
      if (isOpen) highlight.move(pressed);
      setIsHidden(false);
    }
    const next = suggestions[highlight.index];
    // Enter chooses only what the parent can see highlighted. With the list hidden or no highlight
    // shown, it does nothing here.
    if (pressed === 'Enter' && isOpen && highlight.isShown && next) choose(next);
  };
  const leave = ({ relatedTarget }: FocusEvent) => {
    // True only if the focus moves to an input outside this card, such as the address of another
    // place. A press on a button, on a suggestion or on empty space raises no error, as no input
    // gets the focus then.
    const goesOn = relatedTarget instanceof HTMLInputElement && !card?.contains(relatedTarget);
    // Asks for a choice only if suggestions are still on screen and the draft's address counts as
    // open.
    if (goesOn && isOpen && isAddressOpen(draft)) onChange({ error: askForSuggestion() });
  };

  return (
    <section
      ref={setCard}
      // A pressed suggestion goes. In the field, the focus would bring back the phone's keyboard.
      tabIndex={-1}
      className="par-place-search"
      aria-labelledby={titleId}
      data-testid={`location-place-alert-${key}`}
    >
      <Text id={titleId} variant="body-1-semibold" renderAs="h2" color="grey-500">
        {getPlaceName(key)}
      </Text>
      <div
        role="presentation"
        onKeyDown={pressKey}
        onFocus={() => setIsHidden(false)}
        onClick={() => setIsHidden(false)}
        onBlur={leave}
      >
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
            // Typed text no longer matches a place chosen earlier, so its id is dropped at once
            // and a new choice is needed. Showing the list again undoes an earlier Escape, and the
            // search then runs for the new text.
            onChange({ text: typed, placeId: null, error: null, isLeftOut: false });
            setIsHidden(false);
            search(typed);
          }}
        />
      </div>
      {isOpen && (
        <PlaceSuggestions
          id={listId}
          titleId={titleId}
          listRef={list}
          suggestions={suggestions}
          highlight={highlight}
          highlightId={highlightId}
          onChoose={choose}
        />
      )}
    </section>
  );
}
