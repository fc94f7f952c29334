/*
 * Renders the desktop navigation bar: a skip link, the logo, and a row of icon actions that ends
 * in the account menu. What shows and what a click does come in through props; the one piece of
 * state is whether the More menu is open. `BarTooltip` gives the actions their tooltip, and
 * `BarLink` builds on it for those that are plain links, while the invitation and the More menu
 * put their own triggers inside it.
 */
import { useCallback, useState, type ReactElement, type ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Link } from '~/kit/buttons/Link';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Tooltip } from '~/kit/overlay/tooltip/Tooltip';
import { ReferralHostedCta } from '~/shell/referral/ReferralHostedCta';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { AccountMenuDropdownContainer } from './accountMenu/AccountMenuDropdown';
import { BrandLogo } from './BrandLogo';
import { getDedicatedSupportName } from './accountMenu/dedicatedSupport';
import { ExperimentalDropdown } from './accountMenu/ExperimentalDropdown';
import { getBellLabel, notificationsBellIcon } from './titles/notificationsTitleAction';
import { SkipNavigation } from './SkipNavigation';
import './ParentsTopBar.css';

export interface ParentsTopBarProps {
  readonly className?: string | undefined;
  /** Marks the menu on the pages that it leads to. */
  readonly accountMenuActive?: boolean | undefined;
  /**
   * Changes both the bell's icon and its spoken label, so the badge isn't told by sight alone.
   */
  readonly shouldShowNotificationBadge: boolean;
  readonly shouldShowGetSupport: boolean;
  /**
   * Not enough by itself: the invitation also needs a screen that `useScreenSize` counts as
   * desktop.
   */
  readonly shouldShowInviteFriend: boolean;
  readonly onLogoClick: () => void;
  readonly onDedicatedSupportClick: () => void;
  readonly onChatBotClick: () => void;
  readonly onInviteFriendClick: () => void;
  /**
   * Handed to `ReferralHostedCta` as its `onMountZone`, apart from the click, which has a handler
   * of its own.
   */
  readonly onMountInviteFriendZone: (element: HTMLElement) => void;
  /**
   * Doubles as the switch for the bell: without a handler the item isn't rendered.
   */
  readonly onNotificationCenterClick?: () => void;
  /**
   * Called when the More menu opens, not when it closes.
   */
  readonly onBurgerMenuClick: () => void;
}

interface BarTooltipProps {
  readonly title: string;
  readonly children: ReactElement;
}

/**
 * The trigger class carries the look of a bar action, so an action placed outside this wrapper
 * would lack it. The logo does so on purpose of layout and uses `Tooltip` directly.
 */
function BarTooltip({ title, children }: BarTooltipProps) {
  return (
    <Tooltip
      title={title}
      placement="bottom"
      className="par-parents-top-bar--tooltip"
      triggerClassName="par-parents-top-bar__action"
    >
      {children}
    </Tooltip>
  );
}

interface BarLinkProps {
  readonly label: string;
  readonly onClick: () => void;
  readonly children: ReactNode;
}

/**
 * The children are just an icon, so the label is used twice: as the tooltip for the eye and as the
 * link's accessible name.
 */
function BarLink({ label, onClick, children }: BarLinkProps) {
  return (
    <BarTooltip title={label}>
      <Link ariaLabel={label} onClick={onClick}>
        {children}
      </Link>
    </BarTooltip>
  );
}

/**
 * Controls the dropdown from here, because it closes in two ways: through the dropdown's own
 * `onOpenChange`, and from inside the menu through `closeMenu`.
 */
function MoreMenu({ accountMenuActive, onBurgerMenuClick }: MoreMenuProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Kept the same function between renders. It sets the state directly and so bypasses `change`,
  // which has nothing to report on closing.
  const closeMenu = useCallback(() => setIsOpen(false), []);
  const label = translate('More');
  // Opening calls `onBurgerMenuClick` first and then sets the state; closing only sets the state.
  // One open and close thus gives one call.
  const change = (willBeOpen: boolean) => {
    if (willBeOpen) onBurgerMenuClick();
    setIsOpen(willBeOpen);
  };

  // The icon turns solid and changes colour on the pages that the menu leads to, whether or not
  // the menu is open. The trigger and the dialog share one label, so both are announced by the
  // same name.
  return (
    <ExperimentalDropdown isOpen={isOpen} onOpenChange={change}>
      <BarTooltip title={label}>
        <ExperimentalDropdown.Trigger aria-label={label}>
          <Icon
            type={IconType.bars}
            size={IconSize.lg}
            color={accountMenuActive ? IconColor.regular : IconColor.black}
            family={accountMenuActive ? IconFamily.solid : IconFamily.regular}
          />
        </ExperimentalDropdown.Trigger>
      </BarTooltip>
      <ExperimentalDropdown.Dialog
        aria-label={label}
        placement="bottom-end"
        offset={12}
        crossOffset={-12}
        minWidth="280"
        padding="16"
      >
        <AccountMenuDropdownContainer layout="desktop" closeMenu={closeMenu} />
      </ExperimentalDropdown.Dialog>
    </ExperimentalDropdown>
  );
}

/**
 * Picked from the bar's props, so a change to either type there reaches the menu too.
 */
type MoreMenuProps = Pick<ParentsTopBarProps, 'accountMenuActive' | 'onBurgerMenuClick'>;

/**
 * Uses `ReferralHostedCta` in place of `BarLink`, since the invitation needs an element to mount a
 * zone in as well as a click handler.
 */
function InviteFriend(props: ParentsTopBarProps) {
  const label = translate('Invite a friend');
  return (
    <BarTooltip title={label}>
      <ReferralHostedCta
        className="par-parents-top-bar__invite-friend"
        testId="invite-friend-topbar-extole-host"
        aria-label={label}
        onMountZone={props.onMountInviteFriendZone}
        onClick={props.onInviteFriendClick}
      >
        <Icon type={IconType.gift} size={IconSize.lg} color={IconColor.black} />
      </ReferralHostedCta>
    </BarTooltip>
  );
}

/**
 * The items stand in the order of the list, which is also the order for the keyboard; the skip
 * link has to stay first to spare the reader the rest. The empty `left` item is hidden from
 * assistive technology, as it holds nothing to announce.
 */
export function ParentsTopBar(props: ParentsTopBarProps) {
  const { accountMenuActive = false, shouldShowNotificationBadge } = props;
  const { isDesktop } = useScreenSize();
  const homepage = translate('{{shortName}} homepage');

  return (
    <nav
      className={kitClassNames('par-parents-top-bar', props.className)}
      aria-label={translate('Main navigation menu')}
    >
      <ul className="par-parents-top-bar__list">
        <li className="par-parents-top-bar__skip">
          <SkipNavigation />
        </li>
        <li className="par-parents-top-bar--logo">
          <Tooltip title={homepage} placement="bottom" className="par-parents-top-bar--tooltip">
            <Link ariaLabel={homepage} onClick={props.onLogoClick}>
              <BrandLogo />
            </Link>
          </Tooltip>
        </li>
        <li className="left" aria-hidden />
        <li>
          <BarLink label={getDedicatedSupportName()} onClick={props.onDedicatedSupportClick}>
            <Icon type={IconType.userHeadSet} size={IconSize.lg} color={IconColor.black} />
          </BarLink>
        </li>
        {props.shouldShowGetSupport && (
          <li>
            <BarLink label={translate('Get support')} onClick={props.onChatBotClick}>
              <Icon type={IconType.messageQuestion} size={IconSize.lg} color={IconColor.black} />
            </BarLink>
          </li>
        )}
        {props.shouldShowInviteFriend && isDesktop && (
          <li>
            <InviteFriend {...props} />
          </li>
        )}
        {props.onNotificationCenterClick && (
          <li>
            <BarLink
              label={getBellLabel(shouldShowNotificationBadge)}
              onClick={props.onNotificationCenterClick}
            >
              {notificationsBellIcon({
                shouldShowNotificationBadge,
                size: IconSize.lg,
                badgeClassName: 'par-parents-top-bar--notification-badge',
              })}
            </BarLink>
          </li>
        )}
        <li>
          <MoreMenu
            accountMenuActive={accountMenuActive}
            onBurgerMenuClick={props.onBurgerMenuClick}
          />
        </li>
      </ul>
    </nav>
  );
}
