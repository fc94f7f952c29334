/*
 * Builds the rows that both account menus share from the handlers and flags in AccountMenuProps.
 * Rows that lead to a page go through LinkRow, which draws a MenuListItem as a router link. The
 * invitation is drawn as a referral host instead, while help and logout are plain rows with a
 * click handler. The render functions are called directly and not used as components, so they put
 * the keys on the elements themselves.
 */
import type { MouseEventHandler, ReactNode } from 'react';
import {
  ACCOUNT_SECURITY_PATH,
  ACCOUNT_SETTINGS_PATH,
  DEVICES_PATH,
  FAMILY_LOCATOR_PATH,
  PROFILES_LIST_PATH,
} from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { ColorType } from '~/kit/base/colorType';
import { IconType } from '~/kit/icons/iconType';
import { Tag } from '~/kit/icons/Tag';
import { MenuListItem, type MenuListItemProps } from '~/kit/lists/items/MenuListItem';
import { ReferralHostedCta } from '~/shell/referral/ReferralHostedCta';
import type { AccountMenuProps } from './accountMenuBinding';
import { RouterLink } from '~/shell/chrome/RouterLink';

/**
 * onClick and renderAs are left out because LinkRow sets renderAs itself and takes the click as
 * onFollow, which goes on the anchor.
 */
interface LinkRowProps extends Omit<MenuListItemProps, 'onClick' | 'renderAs'> {
  readonly to: string;
  readonly onFollow: MouseEventHandler<HTMLAnchorElement>;
}

/** What the row hands to the element that it is drawn as. */
interface RowBox {
  readonly className: string;
  readonly style: object;
  readonly children: ReactNode;
}

/**
 * MenuListItem supplies the class, style and content, and this row supplies the element they are
 * put on. onFollow receives the anchor's own event, which is how the family locator handler can
 * keep the link from being followed.
 */
function LinkRow({ to, onFollow, ...row }: LinkRowProps) {
  const renderLink = ({ className, style, children }: RowBox) => (
    <RouterLink to={to} className={className} style={style} onClick={onFollow}>
      {children}
    </RouterLink>
  );
  return <MenuListItem {...row} renderAs={renderLink} />;
}

type InviteFriendRowProps = Pick<
  AccountMenuProps,
  'onInviteFriendClick' | 'onMountInviteFriendZone'
>;

/**
 * Hands on just the two handlers by name. The menus spread all their props into InviteFriendRow,
 * so passing on the rest would give the host flags and handlers that aren't meant for it.
 */
function InviteFriendHost({ className, style, children, ...props }: RowBox & InviteFriendRowProps) {
  return (
    <ReferralHostedCta
      className={className}
      style={style}
      testId="invite-friend-extole-host"
      onMountZone={props.onMountInviteFriendZone}
      onClick={props.onInviteFriendClick}
    >
      {children}
    </ReferralHostedCta>
  );
}

export function InviteFriendRow(props: InviteFriendRowProps) {
  // The box is spread last, so its class, style and children win over anything of the same name in
  // the menu's props. InviteFriendHost is declared outside this closure, so its identity stays the
  // same although the closure is new on each render.
  const renderHost = (box: RowBox) => <InviteFriendHost {...props} {...box} />;
  return (
    <MenuListItem
      iconType={IconType.gift}
      title={translate('Invite a friend')}
      testId="invite-friend"
      renderAs={renderHost}
    />
  );
}

/**
 * The tag needs a strict false. Undefined shows none, so a parent isn't told to set up 2FA while
 * it isn't known whether it is on.
 */
function SecurityTitle({ twoFactorAuthEnabled }: Pick<AccountMenuProps, 'twoFactorAuthEnabled'>) {
  return (
    <span className="par-account-more-options__title">
      {translate('Security')}
      {twoFactorAuthEnabled === false && (
        <Tag type={ColorType.warning} variant="squared" text={translate('Set up 2FA')} />
      )}
    </span>
  );
}

/** The rows that lead to the family's settings, in the order of both menus. */
export function renderSettingsRows(menu: AccountMenuProps, accountIcon: IconType) {
  // The rows are an array, so React needs their keys. With the security settings off, their place
  // holds false, which draws nothing, and the other rows keep their identity through their keys.
  return [
    <LinkRow
      key="account"
      iconType={accountIcon}
      title={translate('Your Account')}
      testId="account"
      to={ACCOUNT_SETTINGS_PATH}
      onFollow={menu.onAccountSettingsClick}
    />,
    menu.isSecuritySettingsEnabled && (
      <LinkRow
        key="security"
        iconType={IconType.lock}
        title={<SecurityTitle twoFactorAuthEnabled={menu.twoFactorAuthEnabled} />}
        testId="account-security"
        to={ACCOUNT_SECURITY_PATH}
        onFollow={menu.onSecurityClick}
      />
    ),
    <LinkRow
      key="profiles"
      iconType={IconType.childReaching}
      title={translate('Profiles')}
      testId="profiles"
      to={PROFILES_LIST_PATH}
      onFollow={menu.onProfilesClick}
    />,
    <LinkRow
      key="devices"
      iconType={IconType.phoneLaptop}
      title={translate('Your Devices')}
      testId="devices"
      to={DEVICES_PATH}
      onFollow={menu.onDevicesClick}
    />,
    <LinkRow
      key="family-locator"
      iconType={IconType.mapMarkerAlt}
      title={translate('Family Locator')}
      testId="family-locator"
      to={FAMILY_LOCATOR_PATH}
      onFollow={menu.onFamilyLocatorClick}
    />,
  ];
}

export function renderHelpCenterRow({ onHelpCenterClick }: AccountMenuProps) {
  return (
    <MenuListItem
      key="help-center"
      iconType={IconType.questionCircle}
      title={translate('Help Center')}
      testId="help-center"
      onClick={onHelpCenterClick}
    />
  );
}

/**
 * Both menus draw this row without a condition, so a parent can log out during onboarding too.
 */
export function renderLogoutRow({ onLogoutClick }: AccountMenuProps) {
  return (
    <MenuListItem
      key="logout"
      iconType={IconType.signOut}
      title={translate('Logout')}
      color="red"
      testId="log-out"
      onClick={onLogoutClick}
    />
  );
}
