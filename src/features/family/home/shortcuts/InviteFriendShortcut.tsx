import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { Card } from '~/kit/cards/Card';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { Text } from '~/kit/text/Text';
import { ReferralHostedCta } from '~/shell/referral/ReferralHostedCta';
import { createReferralZoneMounter, getReferralZoneName } from '~/shell/referral/referralZones';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { getReferralAdvocate } from '~/state/account/promotions/referralSelectors';

interface InviteFriendShortcutProps {
  readonly onClick: () => void;
}

/** Looks like the other shortcuts; where it leads is the referral service's part. */
export function InviteFriendShortcut({ onClick }: InviteFriendShortcutProps) {
  const advocate = useSelector(getReferralAdvocate);
  const { isDesktop } = useScreenSize();
  const zoneName = getReferralZoneName({ placement: 'second_position', isDesktop });
  return (
    <ReferralHostedCta
      key={zoneName}
      className="par-entry-card par-entry-card--status-color-blue par-entry-card--size-compact par-invite-friend-shortcut"
      testId="invite-friend-shortcut-extole-host"
      aria-label={translate('Invite a friend')}
      onMountZone={createReferralZoneMounter({ advocate, zoneName })}
      onClick={onClick}
    >
      <Card className="par-entry-card__container par-invite-friend-shortcut__card" width="100%">
        <Icon type={IconType.gift} size={IconSize.x2} color={IconColor.secondary} square />
        <Text variant="body-1-semibold" renderAs="span" className="par-entry-card__title">
          {translate('Invite a friend')}
        </Text>
        <Tag variant="rounded" type={ColorType.booster} text={translate('Earn a reward')} />
      </Card>
    </ReferralHostedCta>
  );
}
