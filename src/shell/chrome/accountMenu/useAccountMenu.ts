/*
 * Gathers the props of the account menu from the store and its two options: flags from one mapper,
 * handlers from the other, and a mounter for the invitation's zone that depends on the advocate
 * and the layout.
 */
import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { createReferralZoneMounter, getReferralZoneName } from '~/shell/referral/referralZones';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import {
  mapAccountMenuDispatch,
  mapAccountMenuState,
  type AccountMenuOptions,
  type AccountMenuProps,
} from './accountMenuBinding';

/** What both forms of the account menu are drawn from. */
export function useAccountMenu({ layout, closeMenu }: AccountMenuOptions): AccountMenuProps {
  const dispatch = useAppDispatch();
  // The rest pattern leaves the four visibility flags in shouldShowAction, so a field added to
  // mapAccountMenuState lands among them unless it is taken out by name here. shallowEqual is
  // needed because the mapper returns a new object each time.
  const { advocate, twoFactorAuthEnabled, isSecuritySettingsEnabled, ...shouldShowAction } =
    useSelector(mapAccountMenuState, shallowEqual);
  // A caller that passes a new closeMenu on each render gets new handlers each time.
  const handlers = useMemo(
    () => mapAccountMenuDispatch(dispatch, { layout, closeMenu }),
    [dispatch, layout, closeMenu],
  );
  const zoneName = getReferralZoneName({ placement: 'menu', isDesktop: layout === 'desktop' });
  return {
    ...handlers,
    layout,
    shouldShowAction,
    twoFactorAuthEnabled,
    isSecuritySettingsEnabled,
    onMountInviteFriendZone: createReferralZoneMounter({ advocate, zoneName }),
  };
}
