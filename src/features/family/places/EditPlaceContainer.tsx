/*
 * Opens a known place for editing, or sends the parent to the list of places when the store
 * doesn't have it. The outer component finds the place by its uid, and the inner one freezes it as
 * it was at that moment. Both the form's first values and the later save work from this frozen
 * copy, so they agree on what the parent started from.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { PageNames } from '~/observers/names/pages';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { isUsingFeet } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goTo } from '~/state/navigation/navigate';
import { toEditPlaceFormValues } from '~/state/places/placeFormValues';
import type { PlaceRecord } from '~/state/places/placeRecord';
import { getPlaceByUid } from '~/state/places/placeSelectors';
import { savePlaceChanges } from '~/state/places/savePlaceThunks';
import { PlaceFormScreen } from './PlaceFormScreen';

interface EditPlaceProps {
  readonly placeUid: string;
  readonly historyStepsBack: number;
}

/**
 * A component of its own, so that its state is first set when the place exists.
 */
function KnownPlace(props: { readonly place: PlaceRecord; readonly historyStepsBack: number }) {
  const hasFeet = useSelector(isUsingFeet);
  // What another parent changes meanwhile is no change of this one's.
  const [place] = useState(props.place);
  return (
    <PlaceFormScreen
      initialValues={toEditPlaceFormValues(place, hasFeet)}
      save={(values) => savePlaceChanges(place, values, props.historyStepsBack)}
    />
  );
}

function EditPlace({ placeUid, historyStepsBack }: EditPlaceProps) {
  const dispatch = useAppDispatch();
  const place = useSelector((state: RootState) => getPlaceByUid(state, placeUid));

  // An app that was started anew here lacks the places; their list loads them.
  const isMissing = place === undefined;
  // Depends on whether the place is missing and not on the place itself, so changes to a known
  // place don't run it again.
  useEffect(() => {
    if (isMissing) dispatch(goTo('/familyLocator/places', true));
  }, [dispatch, isMissing]);

  // Renders nothing while the place is missing. The key gives another uid a fresh component;
  // without it, the frozen copy of the earlier place would stay in the form.
  return place && <KnownPlace key={placeUid} place={place} historyStepsBack={historyStepsBack} />;
}

export const EditPlaceContainer = TrackablePage(EditPlace, PageNames.FamilyLocatorEditPlace);
