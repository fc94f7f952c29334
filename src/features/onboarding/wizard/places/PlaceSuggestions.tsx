/* oxlint-disable jsx-a11y/prefer-tag-over-role, jsx-a11y/no-noninteractive-element-to-interactive-role --
   a native list can't follow what is typed */
import type { RefObject } from 'react';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import type { useHighlight } from '~/kit/overlay/dropdown/useHighlight';
import type { AddressPrediction } from '~/state/places/placesSlice';

export function formatSuggestion({ main_text, secondary_text }: AddressPrediction): string {
  return [main_text, secondary_text].filter(Boolean).join(', ');
}

interface PlaceSuggestionsProps {
  readonly id: string;
  readonly titleId: string;
  readonly listRef: RefObject<HTMLUListElement | null>;
  readonly suggestions: readonly AddressPrediction[];
  readonly highlight: ReturnType<typeof useHighlight>;
  /** The id of the suggestion that Enter takes. */
  readonly highlightId: string;
  readonly onChoose: (suggestion: AddressPrediction) => void;
}

/** The addresses under a field, which keeps the focus and leads through them by its keys. */
export function PlaceSuggestions({
  id,
  titleId,
  listRef,
  suggestions,
  highlight,
  highlightId,
  onChoose,
}: PlaceSuggestionsProps) {
  return (
    <ul
      ref={listRef}
      id={id}
      role="listbox"
      className="par-place-search__suggestions"
      aria-labelledby={titleId}
    >
      {suggestions.map((suggestion, index) => {
        const isNext = index === highlight.index;
        return (
          <DropdownOption
            key={suggestion.id}
            {...(isNext && { ref: highlight.optionRef, id: highlightId })}
            value={suggestion.id}
            text={formatSuggestion(suggestion)}
            active={isNext && highlight.isShown}
            onMouseEnter={() => highlight.point(index)}
            onClick={() => onChoose(suggestion)}
          />
        );
      })}
    </ul>
  );
}
