import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { AddToPlacesButton } from '~/features/family/places/AddToPlacesButton';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { usePageLoads } from '~/shell/router/pageLoads';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { getEventByKey } from '~/state/activity/timeline/eventsSelectors';
import type { RootState } from '~/state/core/rootState';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

interface EventOnMapProps {
  readonly profileId: string;
  readonly eventKey: string;
}

/** What goes with the map of one moment of a child. */
export function EventOnMap({ profileId, eventKey }: EventOnMapProps) {
  const loads = usePageLoads();
  const event = useSelector((state: RootState) => getEventByKey(state, eventKey));
  const isAwaited = useSelector((state: RootState) => {
    const { uid } = getProfileOrEmpty(state, profileId);
    return Boolean(uid) && !state.events.resultById[uid]?.locations.isLoaded;
  });
  if (event) return event.location.addressLines[0] && <AddToPlacesButton />;

  const getLoadStatus = () => {
    if (!isAwaited) return 'success';
    return loads.hasFailed ? 'error' : 'loading';
  };
  return (
    <LoadFrame
      size="card"
      status={getLoadStatus()}
      placeholder={<PlaceholderRows count={1} discSize={0} />}
      errorText={translate('Something went wrong. Please try again.')}
      onRetry={loads.retry}
    >
      <EmptyPlaceholder centered text={translate('Information not available')} />
    </LoadFrame>
  );
}
