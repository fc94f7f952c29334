/*
 * Draws the account menu as a list in groups: settings with the invitation, help, support chat,
 * and then logout. A separator ends each group before logout and goes away with it. The container
 * splits isOnboarding from the options, and useAccountMenu turns the rest into the state and
 * handlers that the rows share. Onboarding drops the settings and support chat groups, so only
 * help and logout can remain.
 */
import { translate } from '~/config/translate';
import { IconType } from '~/kit/icons/iconType';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import { ListV2 } from '~/kit/lists/ListV2';
import { MenuListItem } from '~/kit/lists/items/MenuListItem';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import type { AccountMenuOptions, AccountMenuProps } from './accountMenuBinding';
import {
  InviteFriendRow,
  renderHelpCenterRow,
  renderLogoutRow,
  renderSettingsRows,
} from './accountMenuRows';
import { getDedicatedSupportName } from './dedicatedSupport';
import { useAccountMenu } from './useAccountMenu';
import { InviteFriendMiniBannerContainer } from '~/shell/chrome/banners/InviteFriendMiniBannerContainer';
import './AccountMenu.css';

interface OnboardingOption {
  /** Leaves only what a parent can use before the family is set up. */
  readonly isOnboarding?: boolean | undefined;
}

function GroupEnd() {
  return <ContentSeparator renderAs="li" color="light" spacing="24" />;
}

function HelpMenuGroup(menu: AccountMenuProps) {
  const { dedicatedSupport, helpCenter } = menu.shouldShowAction;
  // Without this return, a menu with neither row would still get the separator of an empty group.
  if (!dedicatedSupport && !helpCenter) return null;
  return (
    <>
      {dedicatedSupport && (
        <MenuListItem
          iconType={IconType.userHeadSet}
          title={getDedicatedSupportName()}
          onClick={menu.onDedicatedSupportClick}
        />
      )}
      {helpCenter && renderHelpCenterRow(menu)}
      <GroupEnd />
    </>
  );
}

function AccountMenuList({ isOnboarding = false, ...menu }: AccountMenuProps & OnboardingOption) {
  // The layout also keys the invitation row: when it changes, React drops the row and mounts a new
  // one, so the referral zone is mounted afresh for the new layout.
  const { layout, shouldShowAction } = menu;
  const { isScreenSizeResolved } = useScreenSize();
  // The banner and the row both wait for the screen size, so no referral zone is mounted before it
  // is resolved.
  const canInvite = isScreenSizeResolved && shouldShowAction.inviteFriend;

  return (
    <ListV2 className="par-account-more-options">
      {!isOnboarding && (
        <>
          {canInvite && layout === 'mobile' && <InviteFriendMiniBannerContainer />}
          {renderSettingsRows(menu, IconType.circleUser)}
          {canInvite && <InviteFriendRow key={layout} {...menu} />}
          <GroupEnd />
        </>
      )}
      <HelpMenuGroup {...menu} />
      {shouldShowAction.getSupport && !isOnboarding && (
        <>
          <MenuListItem
            iconType={IconType.messageQuestion}
            title={translate('Get support')}
            testId="chat-bot"
            onClick={menu.onGetSupportClick}
          />
          <GroupEnd />
        </>
      )}
      {renderLogoutRow(menu)}
    </ListV2>
  );
}

export function AccountMenuListContainer({
  isOnboarding,
  ...options
}: AccountMenuOptions & OnboardingOption) {
  return <AccountMenuList {...useAccountMenu(options)} isOnboarding={isOnboarding} />;
}
