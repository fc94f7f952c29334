/*
 * Gives the referral zone for sharing an element to mount in, and navigates home when the widget
 * closes or the zone fails. Both signals end in the same callback. The effect runs once per mount;
 * its effect events read the current advocate and dispatch without being dependencies, so a change
 * of advocate does not mount the zone again.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useSelector } from 'react-redux';
import { observeReferralWidgetClose } from '~/shell/referral/observeReferralWidgetClose';
import { createReferralZoneMounter } from '~/shell/referral/referralZones';
import { getReferralAdvocate } from '~/state/account/promotions/referralSelectors';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { navigateHome } from '~/state/navigation/openers/home';

/** Where the referral service opens its page for sharing. When that closes, home is left. */
export function ReferralShareHost() {
  const dispatch = useAppDispatch();
  const advocate = useSelector(getReferralAdvocate);
  const host = useRef<HTMLDivElement>(null);

  const leave = useEffectEvent(() => void dispatch(navigateHome('inner:replace')));
  const mountZone = useEffectEvent((element: HTMLElement, onFailure: () => void) =>
    createReferralZoneMounter({ advocate, zoneName: 'share_experience', onFailure })(element),
  );
  useEffect(() => {
    // The cleanup sets this, so a failure reported after the unmount no longer pulls the parent
    // away from another page.
    let isOver = false;
    const leaveOnce = () => {
      if (!isOver) leave();
    };
    if (host.current) mountZone(host.current, leaveOnce);
    const stopWatching = observeReferralWidgetClose({ onClose: leaveOnce });
    return () => {
      isOver = true;
      stopWatching();
    };
  }, []);

  return <div ref={host} data-testid="referral-extole-host" />;
}
