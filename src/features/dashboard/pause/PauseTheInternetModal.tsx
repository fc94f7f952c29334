import { useSelector } from 'react-redux';
import { useModalChild } from '~/shell/hosts/useModalChild';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { isProfilePausedNow } from '~/state/devices/timeRulesNowSelectors';
import { getCalendarRestrictionPauseEnd } from '~/state/now/pause/pauseSelectors';
import { pauseFamilySide } from './oneSidePauseThunks';
import { PauseModal } from './PauseModal';

function FamilySidePause({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const isPaused = useSelector((state: RootState) => isProfilePausedNow(state, profileId));
  const end = useSelector((state: RootState) =>
    getCalendarRestrictionPauseEnd(state, profileId)?.toMillis(),
  );

  return (
    <PauseModal
      profileId={profileId}
      pause={{ isPaused, end }}
      onConfirm={(minutes) => void dispatch(pauseFamilySide(minutes, profileId))}
    />
  );
}

/**
 * Pauses a child for the family's part alone. Its address says whether to add or to edit a pause,
 * but that may have changed since: what holds decides.
 */
export function PauseTheInternetModal({ params }: HostedModalProps) {
  const profile = useModalChild(params);
  return profile && <FamilySidePause key={profile.id} profileId={profile.id} />;
}
