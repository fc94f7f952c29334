import { translate } from '~/config/translate';
import { AddToPlacesButton } from '~/features/family/places/AddToPlacesButton';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { useAddressedEvent } from './useAddressedEvent';

interface EventOnMapProps {
  readonly profileId: string;
  readonly eventKey: string;
}

/** What goes with the map of one moment of a child. */
export function EventOnMap({ profileId, eventKey }: EventOnMapProps) {
  const { event, status, retry } = useAddressedEvent(profileId, eventKey);
  if (event) return event.location.addressLines[0] && <AddToPlacesButton />;
  return (
    <LoadFrame
      size="card"
      status={status}
      placeholder={<PlaceholderRows count={1} discSize={0} />}
      errorText={translate('Something went wrong. Please try again.')}
      onRetry={retry}
    >
      <EmptyPlaceholder centered text={translate('Information not available')} />
    </LoadFrame>
  );
}
