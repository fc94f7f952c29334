/*
 * Feeds the result of useAccountMenu to AccountMenuDropdown, so callers pass only layout and
 * closeMenu.
 */
import type { AccountMenuOptions } from './accountMenuBinding';
import { AccountMenuDropdown } from './AccountMenuDropdown';
import { useAccountMenu } from './useAccountMenu';

export function AccountMenuDropdownContainer(options: AccountMenuOptions) {
  return <AccountMenuDropdown {...useAccountMenu(options)} />;
}
