/*
 * Finds what is wrong with the address and the name of a place, each on its own, so both errors
 * can show at once. Undefined means that the field is in order.
 */
import { translate } from '~/config/translate';
import type { FormErrors } from '~/state/core/form/useForm';
import type { PlaceFormValues } from '~/state/places/placeFormSelectors';
import type { PlaceRecord } from '~/state/places/placeRecord';

/** The same place may keep its address and its name. */
export function findPlaceErrors(
  { uid, address, name }: PlaceFormValues,
  places: readonly PlaceRecord[],
): FormErrors<PlaceFormValues> {
  // Leaves out the place being edited, which would otherwise count as its own double.
  const others = places.filter((place) => place.uid !== uid);
  const findAddressError = () => {
    if (!address) return translate('Please enter an address');
    return others.some((other) => other.address === address)
      ? translate('This address already exists in your places')
      : undefined;
  };
  const findNameError = () => {
    // A name of nothing but spaces counts as missing.
    if (!name.trim()) return translate('Please enter a name');
    // The match is exact: 'home' may stand beside 'Home'.
    return others.some((other) => other.name === name)
      ? translate('This name already exists in your places')
      : undefined;
  };
  return { address: findAddressError(), name: findNameError() };
}
