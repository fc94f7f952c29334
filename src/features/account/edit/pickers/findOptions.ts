import { foldText } from '~/config/text/foldText';

export interface PickerOption {
  readonly value: string;
  readonly text: string;
  /** Where a search looks, when not in all of the text. */
  readonly searchText?: string;
}

/** The smaller, the likelier it is what was meant; nothing where the text lacks it. */
function rank(text: string, wanted: string): number | undefined {
  const place = text.indexOf(wanted);
  if (place <= 0) return place === 0 ? 0 : undefined;
  return text.includes(` ${wanted}`) ? 1 : 2;
}

/** What has the searched text in it; first what begins with it, then what has a word that does. */
export function findOptions(
  options: readonly PickerOption[],
  search: string,
): readonly PickerOption[] {
  const wanted = foldText(search.trim());
  return options
    .flatMap((option) => {
      const place = rank(foldText(option.searchText ?? option.text), wanted);
      return place === undefined ? [] : [{ option, place }];
    })
    .sort((one, other) => one.place - other.place)
    .map(({ option }) => option);
}
