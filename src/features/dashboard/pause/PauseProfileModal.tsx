import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  getInternetPauseEnd,
  isProfileInternetPaused,
} from '~/state/now/pause/internetPauseSelectors';
import { fetchPauseStatus } from '~/state/now/pause/pauseThunks';
import { schedulePause } from '~/state/now/pause/schedulePauseThunks';
import { isSchoolOnlyProfile } from '~/state/school/policies/policySelectors';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { getPauseInfoText } from './pauseInfoText';
import { PauseModal } from './PauseModal';

function PauseOfChild({ profileId }: { readonly profileId: number }) {
  const dispatch = useAppDispatch();
  const isPaused = useSelector((state: RootState) => isProfileInternetPaused(state, profileId));
  const end = useSelector((state: RootState) => getInternetPauseEnd(state, profileId)?.toMillis());
  const isSchoolOnly = useSelector((state: RootState) => isSchoolOnlyProfile(state, profileId));

  // Another parent may have paused the child since the page was loaded.
  useEffect(() => {
    dispatch(fetchPauseStatus(profileId)).catch(() => undefined);
  }, [dispatch, profileId]);

  return (
    <PauseModal
      profileId={profileId}
      pause={{ isPaused, end }}
      getInfo={(state, minutes) => getPauseInfoText(state, profileId, minutes)}
      overrulesRules={!isSchoolOnly}
      onConfirm={(minutes) => void dispatch(schedulePause(minutes, profileId))}
    />
  );
}

/** Pauses all of a child's devices that can be paused, or changes the pause that holds. */
export function PauseProfileModal({ params }: HostedModalProps) {
  const profile = useModalChild(params);
  return profile && <PauseOfChild key={profile.id} profileId={profile.id} />;
}
