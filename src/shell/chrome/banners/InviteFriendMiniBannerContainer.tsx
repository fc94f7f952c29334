/*
 * Connects the invitation mini banner to the referral zone named here, mounted for the current
 * advocate, and tracks its clicks.
 */
import { useSelector } from 'react-redux';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { InviteFriendMiniBanner } from '~/shell/referral/InviteFriendMiniBanner';
import { createReferralZoneMounter } from '~/shell/referral/referralZones';
import { getReferralAdvocate } from '~/state/account/promotions/referralSelectors';

const zoneName = 'mobile_first_position_mini_banner';

/**
 * Needs nothing from props or state, so it stands outside the component and remains the same
 * function between renders. The context in the options tells that the click came from this banner.
 */
function trackInvitation(): void {
  const options = { context: 'referral_mini_banner' };
  trackButtonClick(GenericPageNames.ProfileMore, ButtonNames.Invite, format({ options }));
}

export function InviteFriendMiniBannerContainer() {
  const advocate = useSelector(getReferralAdvocate);
  return (
    <InviteFriendMiniBanner
      onMountZone={createReferralZoneMounter({ advocate, zoneName })}
      onClick={trackInvitation}
    />
  );
}
