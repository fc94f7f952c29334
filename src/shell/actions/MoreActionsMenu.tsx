import type { ReactElement, SyntheticEvent } from 'react';
import { translate } from '~/config/translate';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { DropdownMenuOrientation } from '~/kit/overlay/dropdown/dropdownTypes';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import './MoreActionsMenu.css';

export interface MoreActionsOption {
  /** Tells the options of a menu apart. */
  readonly index: string;
  readonly icon: ReactElement;
  readonly label: string;
  readonly onClick: () => void;
}

interface MoreActionsMenuProps {
  readonly options: readonly MoreActionsOption[];
  /** What the menu is about. */
  readonly title: string;
  /** Turning true opens the menu. */
  readonly active?: boolean;
  readonly disabled?: boolean;
  readonly minWidth?: number;
  readonly onOpen?: () => void;
  readonly onClose?: () => void;
}

function keepFromRow(event: SyntheticEvent): void {
  event.stopPropagation();
}

/** What can be done about one thing of a list: a sheet on phones and tablets, else a menu. */
export function MoreActionsMenu({
  options,
  title,
  disabled = false,
  minWidth = 240,
  ...openState
}: MoreActionsMenuProps) {
  const { isDesktop } = useScreenSize();
  return (
    // Also hears what is pressed in the open menu: the row around it has a click of its own.
    <span role="presentation" className="par-more-actions" onClick={keepFromRow}>
      <Dropdown
        {...openState}
        asModal={!isDesktop}
        disabled={disabled}
        minWidth={minWidth}
        attachedMenuOriention={DropdownMenuOrientation.left}
        showSelectedOption={false}
        useSinglePortalHook
        classNameList="par-more-actions__menu"
        testId="dropdown-actions"
        header={isDesktop ? undefined : title}
        footer={isDesktop ? undefined : translate('Cancel')}
        actionElement={
          <TransparentButton
            className="par-more-actions__trigger"
            aria-label={translate('More actions: {{name}}', { name: title })}
            disabled={disabled}
            testId="more-actions-button"
          >
            <Icon type={IconType.ellipsisHoriz} color={IconColor.secondary} size={IconSize.x2} />
          </TransparentButton>
        }
      >
        {options.map(({ index, icon, label, onClick }) => (
          <DropdownOption key={index} value={index} icon={icon} text={label} onClick={onClick} />
        ))}
      </Dropdown>
    </span>
  );
}
