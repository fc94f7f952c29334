/*
 * Shows the quick actions of the card as a dropdown behind a cog button. It gets names only, looks
 * up text and icon for each through getQuickAction, and hands the chosen action back to its
 * parent, which carries it out. On a phone the same list opens as a modal.
 */
import { translate } from '~/config/translate';
import { IconButton } from '~/kit/buttons/IconButton';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Dropdown } from '~/kit/overlay/dropdown/Dropdown';
import { DropdownOption } from '~/kit/overlay/dropdown/DropdownOption';
import { DropdownMenuOrientation } from '~/kit/overlay/dropdown/dropdownTypes';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import type { NowCardQuickActionName } from './nowCardDisplay';
import { getQuickAction, type NowCardQuickAction } from './quickActions';
import './NowCardActionsMenu.css';

interface NowCardActionsMenuProps {
  /**
   * The order of the names is the order of the options.
   */
  readonly actions: readonly NowCardQuickActionName[];
  readonly onChoose: (action: NowCardQuickAction) => void;
}

/** What else can be done about a child's internet now. */
export function NowCardActionsMenu({ actions, onChoose }: NowCardActionsMenuProps) {
  // One flag switches several things together: the list's class, the modal form, and the header
  // and footer. Spreading false adds no props, so on a desktop the header and footer are left out
  // entirely.
  const { isMobile } = useScreenSize();
  const title = translate('Quick actions');
  return (
    <Dropdown
      testId="unified-now-card-action"
      className="par-unified-now-card__actions-dropdown"
      classNameList={`par-unified-now-card__actions-list--${isMobile ? 'mobile' : 'desktop'}`}
      aria-label={title}
      attachedMenuOriention={DropdownMenuOrientation.left}
      minWidth={260}
      maxWidth={320}
      asModal={isMobile}
      {...(isMobile && { header: title, footer: translate('Cancel') })}
      actionElement={
        <IconButton aria-label={title} testId="unified-now-card-action--button">
          <Icon type={IconType.cog} size={IconSize.lg} />
        </IconButton>
      }
    >
      {actions.map((name) => {
        // The name serves as key and value, so a name may stand in the list only once.
        const action = getQuickAction(name);
        return (
          <DropdownOption
            key={name}
            value={name}
            text={action.text}
            icon={<Icon type={action.icon} />}
            onClick={() => onChoose(action)}
          />
        );
      })}
    </Dropdown>
  );
}
