import { useState } from 'react';
import { useSelector } from 'react-redux';
import { announce } from '~/kit/announce';
import { isUsingFeet } from '~/state/account/accountSelectors';
import type { AppThunk } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { useForm } from '~/state/core/form/useForm';
import { describeTooClosePlace } from '~/state/places/createPlaceThunks';
import { PLACE_FORM, type PlaceFormValues } from '~/state/places/placeFormSelectors';
import { getPlaceRadiusRange } from '~/state/places/placeFormValues';
import { getPlaces } from '~/state/places/placeSelectors';
import type { PlaceSaving } from '~/state/places/savePlaceThunks';
import { findPlaceErrors } from './findPlaceErrors';
import { PlaceForm } from './PlaceForm';
import { openAddressSearch } from './placeNavigationThunks';
import { useResetPlaceForms } from './useResetPlaceForms';

interface PlaceFormScreenProps {
  readonly initialValues: PlaceFormValues;
  readonly hasFixedAddress?: boolean;
  readonly save: (values: PlaceFormValues) => AppThunk<Promise<PlaceSaving>>;
}

function isSameArea(one: PlaceFormValues, other: PlaceFormValues | undefined): boolean {
  return one.address === other?.address && one.radius === other.radius;
}

/** A place that is new or being changed. It stays until the service has it. */
export function PlaceFormScreen({ save, ...place }: PlaceFormScreenProps) {
  const dispatch = useAppDispatch();
  const places = useSelector(getPlaces);
  const hasFeet = useSelector(isUsingFeet);
  // The place may change in the list meanwhile, and where a child has been may be told late: neither
  // must undo what the parent enters.
  const [{ initialValues, hasFixedAddress }] = useState(place);
  const [isSaving, setIsSaving] = useState(false);
  const [refused, setRefused] = useState<PlaceFormValues>();
  useResetPlaceForms();

  const findErrors = (values: PlaceFormValues) => {
    // The list may have the place before this screen goes: it is no double of itself.
    if (isSaving) return {};
    const errors = findPlaceErrors(values, places);
    const refusal = isSameArea(values, refused) ? describeTooClosePlace() : undefined;
    return { ...errors, address: errors.address ?? refusal };
  };
  const form = useForm(PLACE_FORM, {
    initialValues,
    keepsValues: true,
    validate: findErrors,
    onSubmit: async (values) => {
      if (isSaving) return;
      setIsSaving(true);
      const outcome = await dispatch(save(values));
      if (outcome === 'saved') return;
      setIsSaving(false);
      if (outcome === 'tooClose') {
        setRefused(values);
        announce(describeTooClosePlace());
      }
    },
  });

  // Where a child has been is not to be chosen, unless the service asks for another address.
  const isFixed = hasFixedAddress && !refused && form.values.address === initialValues.address;

  return (
    <PlaceForm
      form={form}
      isSaving={isSaving}
      radiusRange={getPlaceRadiusRange(hasFeet)}
      onOpenAddress={isFixed ? undefined : () => dispatch(openAddressSearch())}
    />
  );
}
