/*
 * Connects the extra time modal to the store: it finds the child, learns whether time can be given
 * now, and hands the view this answer and its handlers. Granting and denying first close the modal
 * and then send the decision, without waiting for the outcome. The status check, both decisions
 * and the closing share the origin read at mount.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useModalChild } from '~/shell/hosts/useModalChild';
import { useOnce } from '~/features/dashboard/useOnce';
import type { HostedModalProps } from '~/shell/hosts/modalRegistry';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { isKidRequestOrigin } from '~/state/now/extraTime/extraTimeOrigins';
import { denyExtraTime, grantExtraTime } from '~/state/now/extraTime/grantExtraTimeThunks';
import type { ProfileRecord } from '~/state/profiles/profileRecord';
import {
  closeExtraTimeModal,
  dismissExtraTimeModal,
  getExtraTimeOrigin,
} from './extraTimeModalThunks';
import { ExtraTimeModalView } from './ExtraTimeModalView';
import { useExtraTimeRequest } from './useExtraTimeRequest';

function ExtraTimeOfChild({ profile }: { readonly profile: ProfileRecord }) {
  const dispatch = useAppDispatch();
  const currentOrigin = useSelector(getExtraTimeOrigin);
  // The address changes before the modal has gone.
  const [origin] = useState(currentOrigin);
  const answer = useExtraTimeRequest(profile.uid, origin);

  // A second press would give the time twice.
  const grant = useOnce((minutes: number) => {
    dispatch(closeExtraTimeModal(origin));
    void dispatch(grantExtraTime({ minutes, profileId: profile.id, origin }));
  });
  const deny = useOnce(() => {
    dispatch(closeExtraTimeModal(origin));
    void dispatch(denyExtraTime({ profileId: profile.id, origin }));
  });

  return (
    <ExtraTimeModalView
      childName={profile.name}
      isRequest={isKidRequestOrigin(origin)}
      answer={answer}
      onGrant={grant}
      onDeny={deny}
      onClose={() => dispatch(dismissExtraTimeModal(origin))}
    />
  );
}

/** Opened by a parent who wants to give extra time, or by a child's request for it. */
export function ExtraTimeModal({ params }: HostedModalProps) {
  const profile = useModalChild(params);
  // The key mounts a new component for another child, so the origin kept in state is read anew.
  // Without a profile nothing is drawn.
  return profile && <ExtraTimeOfChild key={profile.id} profile={profile} />;
}
