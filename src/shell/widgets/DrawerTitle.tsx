/*
 * Lays out the head of a drawer: the title on the left, icon buttons on the right and, if given, a
 * description below. Each action object becomes one button wrapped in a tooltip. The title carries
 * the id from the drawer's context, so it has to be rendered inside a drawer for that link to
 * hold.
 */
import type { MouseEventHandler, ReactNode } from 'react';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, type IconType } from '~/kit/icons/iconType';
import { FlexLayout, type FlexLayoutProps } from '~/kit/layout/FlexLayout';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import { Tooltip } from '~/kit/overlay/tooltip/Tooltip';
import { Text, type TextProps } from '~/kit/text/Text';
import { usePointerType } from '~/shell/screen/usePointerType';
import './DrawerTitle.css';

interface DrawerTitleAction {
  readonly icon: IconType;
  readonly iconColor?: IconColor;
  readonly onClick?: MouseEventHandler<HTMLButtonElement>;
  readonly disabled?: boolean;
  readonly testId?: string;
  readonly 'aria-label'?: string;
  /**
   * Goes to the tooltip only; the button's accessible name comes from `aria-label`.
   */
  readonly tooltipLabel?: string;
}

function ActionButton({ action }: { readonly action: DrawerTitleAction }) {
  // What is left in `button` is spread onto the button as props, so a new field of an action lands
  // there too unless it is taken out here.
  const { icon, iconColor = IconColor.black, tooltipLabel, ...button } = action;
  const isTouched = usePointerType() !== 'mouse';

  return (
    <Tooltip label={tooltipLabel} placement="top" isMobile={isTouched}>
      <TransparentButton {...button} fillAvailableSpace className="par-drawer-title__action">
        <Icon type={icon} size={IconSize.lg} color={iconColor} />
      </TransparentButton>
    </Tooltip>
  );
}

interface DrawerTitleProps {
  readonly title: ReactNode;
  /**
   * The icon serves as the React key, so no two actions of one title may share an icon.
   */
  readonly actions?: readonly DrawerTitleAction[];
  readonly titleNoWrap?: boolean;
  readonly titleRenderAs?: TextProps['renderAs'];
  /**
   * Counts only without a description. With one, the row keeps '8' below it and the description
   * ends with '24'.
   */
  readonly marginBottom?: FlexLayoutProps['marginBottom'];
  /** Says below the title what the drawer is for. */
  readonly description?: ReactNode;
}

export function DrawerTitle({
  title,
  actions = [],
  titleNoWrap = true,
  titleRenderAs,
  marginBottom = '16',
  description,
}: DrawerTitleProps) {
  const titleId = useDrawerTitleId();
  const row = (
    <FlexLayout
      mainaxis="row"
      mainaxisAlignment="space-between"
      crossaxisAlignment="center"
      gap="16"
      marginBottom={description ? '8' : marginBottom}
      className="par-drawer-title"
    >
      <div className="par-drawer-title__text">
        <Text
          id={titleId}
          variant="title-2-semibold-responsive"
          renderAs={titleRenderAs}
          noWrap={titleNoWrap}
        >
          {title}
        </Text>
      </div>
      {actions.length > 0 && (
        <FlexLayout mainaxis="row" gap="8" flexShrink="0">
          {actions.map((action) => (
            <ActionButton key={action.icon} action={action} />
          ))}
        </FlexLayout>
      )}
    </FlexLayout>
  );
  // Without a description the row is returned alone.
  if (!description) return row;
  return (
    <>
      {row}
      <Text renderAs="p" marginBottom="24">
        {description}
      </Text>
    </>
  );
}
