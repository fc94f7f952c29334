/*
 * Splits isOnboarding from the options, which go to useAccountMenu, and hands it to
 * AccountMenuList beside the result; left undefined, it counts as false there.
 */
import type { AccountMenuOptions } from './accountMenuBinding';
import { AccountMenuList } from './AccountMenuList';
import { useAccountMenu } from './useAccountMenu';

interface AccountMenuListContainerProps extends AccountMenuOptions {
  readonly isOnboarding?: boolean | undefined;
}

export function AccountMenuListContainer({
  isOnboarding,
  ...options
}: AccountMenuListContainerProps) {
  return <AccountMenuList {...useAccountMenu(options)} isOnboarding={isOnboarding} />;
}
