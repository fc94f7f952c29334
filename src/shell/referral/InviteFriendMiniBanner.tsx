/*
 * Draws the small "Invite a friend" entry as a list item, so it belongs inside a list. The whole
 * entry is one `ReferralHostedCta`, which hands its element to `onMountZone` after mounting and
 * turns Enter and Space into clicks.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import { ReferralHostedCta, type ReferralHostedCtaProps } from './ReferralHostedCta';
import './InviteFriendMiniBanner.css';

/**
 * Callers choose only what happens on mounting and on a click. The class and test id are set after
 * the spread, and stay the banner's own.
 */
type InviteFriendMiniBannerProps = Pick<ReferralHostedCtaProps, 'onMountZone' | 'onClick'>;

export function InviteFriendMiniBanner(props: InviteFriendMiniBannerProps) {
  return (
    <li className="par-invite-friend-mini-banner__item">
      <ReferralHostedCta
        {...props}
        className="par-invite-friend-mini-banner"
        testId="invite-friend-mini-banner-extole-host"
      >
        <Icon type={IconType.gift} size={IconSize.x2} color={IconColor.secondary} circle />
        <span className="par-invite-friend-mini-banner__texts">
          <Text variant="body-2-semibold" renderAs="span" color="neutral-500">
            {translate('Get a reward now!')}
          </Text>
          <Text variant="body-2-semibold" renderAs="span">
            {translate('Invite a friend')}
          </Text>
        </span>
        <Icon type={IconType.arrowRight} family={IconFamily.solid} color={IconColor.secondary} />
      </ReferralHostedCta>
    </li>
  );
}
