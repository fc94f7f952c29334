/*
 * Draws the side menu of a child's pages: the name with an edit button, then the list of sections.
 * The sections come from getNavSectionItems without 'more', and each gets its address for the
 * given profile. A click hands the key and the call to onClickMenuOption to usePromptChoice, whose
 * chosenOption decides which entry is marked. The component reads no store itself.
 */
import { getSectionHref, type NavSection } from '~/config/screens/paths';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconType } from '~/kit/icons/iconType';
import { ListV2 } from '~/kit/lists/ListV2';
import { MenuListItem } from '~/kit/lists/items/MenuListItem';
import { Tooltip } from '~/kit/overlay/tooltip/Tooltip';
import { Text } from '~/kit/text/Text';
import { PlaceholderText } from '~/shell/widgets/loading/Placeholders';
import { CircleButton } from '~/shell/chrome/CircleButton';
import { getNavSectionItems } from './navSections';
import { usePromptChoice } from '~/shell/chrome/usePromptChoice';
import './KidSideBar.css';

interface KidSideBarProps {
  /**
   * May be undefined while no child is known; the entries are drawn all the same, with whatever
   * address getSectionHref gives for that.
   */
  readonly profileId: number | undefined;
  /**
   * While it is empty, a placeholder takes its place, the h2 becomes a div so that no heading
   * without a name is announced, and the menu is labelled 'App menu'.
   */
  readonly profileName: string;
  /**
   * Should not be 'more': that entry is filtered out below, so nothing in the list would be marked
   * as selected.
   */
  readonly selectedOption: NavSection;
  readonly onClickEditProfile: () => void;
  readonly onClickMenuOption: (key: NavSection) => void;
  /**
   * Reaches the section entries only; the edit button stays usable.
   */
  readonly disabled?: boolean | undefined;
  readonly className?: string | undefined;
}

export function KidSideBar({
  profileId,
  profileName,
  selectedOption,
  onClickEditProfile,
  onClickMenuOption,
  disabled = false,
  className,
}: KidSideBarProps) {
  const [chosenOption, choose] = usePromptChoice(selectedOption);

  return (
    <nav
      className={kitClassNames('par-kids-sidebar', className)}
      aria-label={
        profileName
          ? translate("{{childName}}'s navigation menu", { childName: profileName })
          : translate('App menu')
      }
    >
      <div className="par-kids-sidebar__profile">
        <Text
          variant="title-1-semibold"
          renderAs={profileName ? 'h2' : 'div'}
          color="neutral-500"
          noWrap
        >
          {profileName || <PlaceholderText type="title" />}
        </Text>
        <Tooltip title={translate('Edit profile')} placement="bottom">
          <CircleButton
            icon={<Icon type={IconType.pen} family={IconFamily.solid} />}
            size="x-small"
            aria-label={translate('Edit profile')}
            onClick={onClickEditProfile}
          />
        </Tooltip>
      </div>
      <ListV2 gap="24" className="par-kids-sidebar__menu">
        {getNavSectionItems()
          .filter(({ key }) => key !== 'more')
          .map(({ key, icon, title }) => (
            <MenuListItem
              key={key}
              iconType={icon}
              title={title}
              disabled={disabled}
              isSelected={key === chosenOption}
              href={getSectionHref(key, profileId)}
              onClick={() => choose(key, () => onClickMenuOption(key))}
            />
          ))}
      </ListV2>
    </nav>
  );
}
