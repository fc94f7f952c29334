import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { ButtonNames } from '~/observers/names/buttons';
import { GenericPageNames } from '~/observers/names/pages';
import { format, trackButtonClick } from '~/observers/track';
import { ReferralHostedCta } from '~/shell/referral/ReferralHostedCta';
import { createReferralZoneMounter, getReferralZoneName } from '~/shell/referral/referralZones';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { getReferralAdvocate } from '~/state/account/promotions/referralSelectors';
import { linkLike, SeasonalTopBar } from './SeasonalTopBar';

function trackInvitation(): void {
  const options = { context: 'referral_topbar' };
  trackButtonClick(GenericPageNames.MyFamily, ButtonNames.Invite, format({ options }));
}

/** Offers a reward for inviting another family. */
export function ReferralTopBar() {
  const advocate = useSelector(getReferralAdvocate);
  const { isDesktop } = useScreenSize();
  const zoneName = getReferralZoneName({ placement: 'seasonal_campaign', isDesktop });
  return (
    <SeasonalTopBar
      bgColor="#fffacf"
      title={translate('GIVE A DISCOUNT. GET A REWARD.')}
      description={translate(
        'Invite a friend to {{shortName}}. They save, and you earn a reward when they join. - {1}INVITE NOW{/1}',
        { 1: linkLike },
      )}
      icon={IconType.gift}
      testId="referral-top-bar"
      renderHost={(className, content) => (
        <ReferralHostedCta
          key={zoneName}
          className={className}
          testId="referral-top-bar-extole-host"
          onMountZone={createReferralZoneMounter({ advocate, zoneName })}
          onClick={trackInvitation}
        >
          {content}
        </ReferralHostedCta>
      )}
    />
  );
}
