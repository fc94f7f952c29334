/*
 * Draws the account menu as one list with separators: the settings rows, then the invitation and
 * the help row if their flags allow them, and logout last. The container turns its options into
 * state and handlers through useAccountMenu, and the rows themselves come from accountMenuRows.
 */
import { IconType } from '~/kit/icons/iconType';
import { ListV2 } from '~/kit/lists/ListV2';
import type { AccountMenuOptions, AccountMenuProps } from './accountMenuBinding';
import {
  InviteFriendRow,
  renderHelpCenterRow,
  renderLogoutRow,
  renderSettingsRows,
} from './accountMenuRows';
import { useAccountMenu } from './useAccountMenu';
import './AccountMenu.css';

/** Support stands beside this menu, in the bar that opens it. */
function AccountMenuDropdown(menu: AccountMenuProps) {
  const { shouldShowAction } = menu;
  return (
    <ListV2 separator className="par-account-more-options">
      {renderSettingsRows(menu, IconType.cog)}
      {shouldShowAction.inviteFriend && <InviteFriendRow {...menu} />}
      {shouldShowAction.helpCenter && renderHelpCenterRow(menu)}
      {renderLogoutRow(menu)}
    </ListV2>
  );
}

export function AccountMenuDropdownContainer(options: AccountMenuOptions) {
  return <AccountMenuDropdown {...useAccountMenu(options)} />;
}
