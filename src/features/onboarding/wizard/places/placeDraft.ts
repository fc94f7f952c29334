import { translate } from '~/config/translate';

/** A place as the parent has it on screen. */
export interface PlaceDraft {
  readonly key: 'Home' | 'School';
  readonly text: string;
  /** Of the suggestion that was chosen; none while the text is only typed. */
  readonly placeId: string | null;
  readonly error: string | null;
  /** The parent wants to go on although no suggestion was chosen. */
  readonly isLeftOut: boolean;
  readonly isSaved: boolean;
}

export const NO_PLACES: readonly PlaceDraft[] = (['Home', 'School'] as const).map((key) => ({
  key,
  text: '',
  placeId: null,
  error: null,
  isLeftOut: false,
  isSaved: false,
}));

export function getPlaceName(key: PlaceDraft['key']): string {
  return key === 'Home' ? translate('Home') : translate('School');
}

export function isAddressOpen({ text, placeId }: PlaceDraft): boolean {
  return text.trim() !== '' && placeId === null;
}

/** The same address can't be two places. The first keeps it. */
export function findRepeatedPlace(drafts: readonly PlaceDraft[]): PlaceDraft | undefined {
  return drafts.find(
    ({ placeId }, index) =>
      placeId !== null && drafts.findIndex((other) => other.placeId === placeId) < index,
  );
}

/** What is said of a place, in the place of its field's help. */
export function getPlaceError(draft: PlaceDraft, drafts: readonly PlaceDraft[]): string | null {
  const repeated = findRepeatedPlace(drafts);
  return repeated && repeated.placeId === draft.placeId
    ? translate('Use a different address for each place.')
    : draft.error;
}
