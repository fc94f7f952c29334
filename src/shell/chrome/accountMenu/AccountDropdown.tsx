/*
 * Shows the account's name as the trigger of a dropdown with support, help and logout, and beside
 * it an optional bell for notifications. The props decide which entries show and what they do. The
 * component itself only remembers whether the dropdown is open, to turn the arrow.
 */
import { useState } from 'react';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { DropdownMenuOrientation } from '~/kit/overlay/dropdown/dropdownTypes';
import { Text } from '~/kit/text/Text';
import { getDedicatedSupportName } from './dedicatedSupport';
import {
  getBellLabel,
  notificationsBellIcon,
} from '~/shell/chrome/titles/notificationsTitleAction';
import './AccountDropdown.css';

interface AccountDropdownProps {
  /**
   * While this is empty nothing is rendered, neither the menu nor the bell.
   */
  readonly accountName: string;
  readonly isCurrentProductDedicatedSupport: boolean;
  readonly shouldShowHelpCenter: boolean;
  readonly shouldShowNotifications: boolean;
  /**
   * Matters only together with `shouldShowNotifications`; it changes the bell's icon and label,
   * not whether the bell shows.
   */
  readonly shouldShowNotificationBadge: boolean;
  /**
   * Separate from the local open state, which follows `onActiveChange`.
   */
  readonly onOpen: () => void;
  readonly onClickDedicatedSupport: () => void;
  readonly onClickHelpCenter: () => void;
  readonly onClickLogout: () => void;
  readonly onClickNotificationIcon: () => void;
}

/**
 * Has no click handler of its own: it is passed to `Dropdown` as the `actionElement`, and opening
 * is left to that. `isOpen` only picks the arrow, up while open and down while closed.
 */
function AccountName({ name, isOpen }: { readonly name: string; readonly isOpen: boolean }) {
  return (
    <TransparentButton className="par-account-dropdown__trigger">
      <Text variant="title-3-semibold" renderAs="h4" color="neutral-500">
        {name}
      </Text>
      <Icon
        type={isOpen ? IconType.angleUp : IconType.angleDown}
        size={IconSize.lg}
        color={IconColor.regular}
      />
    </TransparentButton>
  );
}

/** The account's menu while a family is still being set up on a desktop. */
export function AccountDropdown(props: AccountDropdownProps) {
  const { accountName, onClickDedicatedSupport, onClickHelpCenter, onClickLogout } = props;
  // A copy of the dropdown's state, kept in step by `onActiveChange`. It isn't passed back to
  // `Dropdown`, so setting it elsewhere would turn the arrow without opening the menu.
  const [isOpen, setIsOpen] = useState(false);
  // Has to stay below `useState`: React needs the same hooks on each render, and the name may go
  // from empty to filled while this is mounted.
  if (!accountName) return null;

  // The options are actions and not choices, so the selected one isn't shown. Logout has no
  // condition, which means the menu is never empty. The bell stands outside the `Dropdown`, so a
  // click on it doesn't go through the menu.
  return (
    <div className="par-account-dropdown">
      <Dropdown
        actionElement={<AccountName name={accountName} isOpen={isOpen} />}
        attachedMenuOriention={DropdownMenuOrientation.left}
        minWidth={400}
        showSelectedOption={false}
        useSinglePortalHook={false}
        onActiveChange={setIsOpen}
        onOpen={props.onOpen}
      >
        {props.isCurrentProductDedicatedSupport && (
          <DropdownOption
            value="Dedicated-support"
            text={getDedicatedSupportName()}
            icon={<Icon type={IconType.userHeadSet} family={IconFamily.solid} />}
            onClick={onClickDedicatedSupport}
          />
        )}
        {props.shouldShowHelpCenter && (
          <DropdownOption
            value="Help-center"
            text={translate('Help Center')}
            icon={<Icon type={IconType.infoCircle} />}
            onClick={onClickHelpCenter}
          />
        )}
        <DropdownOption
          value="Logout"
          text={translate('Logout')}
          icon={<Icon type={IconType.signOut} />}
          onClick={onClickLogout}
        />
      </Dropdown>
      {props.shouldShowNotifications && (
        <TransparentButton
          className="par-account-dropdown__notifications"
          aria-label={getBellLabel(props.shouldShowNotificationBadge)}
          onClick={props.onClickNotificationIcon}
        >
          {notificationsBellIcon({
            shouldShowNotificationBadge: props.shouldShowNotificationBadge,
            size: IconSize.lg,
          })}
        </TransparentButton>
      )}
    </div>
  );
}
