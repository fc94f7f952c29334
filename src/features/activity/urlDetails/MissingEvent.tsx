import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { LoadFrame } from '~/shell/widgets/loading/LoadFrame';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import type { RootState } from '~/state/core/rootState';
import { getDevicesUsedByProfile } from '~/state/devices/deviceSelectors';
import { getProfileOrEmpty } from '~/state/profiles/profileSelectors';

/** Whether the child's page has just been opened, and its timeline is still to come. */
function isTimelineAwaited(state: RootState, profileId: string | number): boolean {
  const { id, uid } = getProfileOrEmpty(state, profileId);
  const { isFetching, requested } = state.events;
  const isOpen = state.summary.profileUid === uid && getDevicesUsedByProfile(state, id).length > 0;
  return isOpen && (isFetching || requested?.profileUid !== uid);
}

/** For who follows a link to something that the timeline doesn't have. */
export function MissingEvent({ profileId }: { readonly profileId: string | number }) {
  const isAwaited = useSelector((state: RootState) => isTimelineAwaited(state, profileId));
  return (
    <LoadFrame
      size="card"
      status={isAwaited ? 'loading' : 'success'}
      placeholder={<PlaceholderRows discSize={0} />}
      errorText=""
    >
      <EmptyPlaceholder
        centered
        text={translate("This activity isn't in the timeline. It may have been too long ago.")}
      />
    </LoadFrame>
  );
}
