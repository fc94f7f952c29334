/*
 * Shows the form for a new place, filled in from the event of a place where a child has been, if
 * there is one. It looks up the event by profile and key, shows placeholders while that loads, and
 * then hands the form its first values and the thunk that saves them. The form reads its first
 * values once, so it must not appear before the event has had its chance to arrive.
 */
import { useSelector } from 'react-redux';
import { useAddressedEvent } from '~/features/family/locator/useAddressedEvent';
import { PageNames } from '~/observers/names/pages';
import { TrackablePage } from '~/shell/router/TrackablePage';
import { LoadingStatus } from '~/shell/widgets/loading/LoadingStatus';
import { PlaceholderRows, Placeholders } from '~/shell/widgets/loading/Placeholders';
import { isUsingFeet } from '~/state/account/accountSelectors';
import type { RootState } from '~/state/core/rootState';
import { getPlaceFormValues } from '~/state/places/placeFormSelectors';
import { newPlaceFormValues } from '~/state/places/placeFormValues';
import { saveNewPlace } from '~/state/places/savePlaceThunks';
import { PlaceFormScreen } from './PlaceFormScreen';

interface AddPlaceProps {
  readonly profileId: string;
  /** Of a place where a child has been; its address is known then. */
  readonly eventKey: string;
  readonly historyStepsBack: number;
}

function AddPlace({ profileId, eventKey, historyStepsBack }: AddPlaceProps) {
  const hasFeet = useSelector(isUsingFeet);
  const { event, status } = useAddressedEvent(profileId, eventKey);
  // True once the store holds form values. On the way back from the address search the form then
  // shows at once, even if the event is loading again.
  const isBegun = useSelector((state: RootState) => getPlaceFormValues(state) !== undefined);
  // The address comes with the event. Without one it can be chosen, and what was entered then stays.
  if (status === 'loading' && !isBegun) {
    return (
      <>
        <LoadingStatus />
        <Placeholders>
          <PlaceholderRows discSize={0} />
        </Placeholders>
      </>
    );
  }
  // Undefined when no event was found: the form then starts without a location, and its address
  // can be chosen.
  const location = event?.location;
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
