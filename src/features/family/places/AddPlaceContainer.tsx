import { useSelector } from 'react-redux';
import { PageNames } from '~/observers/names/pages';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { isUsingFeet } from '~/state/account/accountSelectors';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import { newPlaceFormValues } from '~/state/places/placeFormValues';
import { saveNewPlace } from '~/state/places/savePlaceThunks';
import { PlaceFormScreen } from './PlaceFormScreen';

interface AddPlaceProps {
  /** Of a place where a child has been; its address is known then. */
  readonly eventKey: string;
  readonly historyStepsBack: number;
}

function AddPlace({ eventKey, historyStepsBack }: AddPlaceProps) {
  const hasFeet = useSelector(isUsingFeet);
  const location = useSelector((state: RootState) => getEventByKey(state, eventKey)?.location);
  return (
    <PlaceFormScreen
      key={eventKey}
      initialValues={newPlaceFormValues(hasFeet, location)}
      hasFixedAddress={Boolean(location?.addressLines[0])}
      save={(values) => saveNewPlace(values, historyStepsBack)}
    />
  );
}

export const AddPlaceContainer = TrackablePage(AddPlace, PageNames.FamilyLocatorAddPlace);
