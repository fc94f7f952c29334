/*
 * Draws a logo and, while `expand` is true, the account's name in a second box that otherwise
 * stays empty. `AccountInfoHeader` hands its whole props object on to `UserInfo`, which decides
 * whether the name is plain or a button with a gift icon. `SideNavigationMenu` sets `expand` by
 * cloning the element it is given.
 */
import { memo, type ReactElement, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './AccountInfoHeader.css';

export interface AccountInfoHeaderProps {
  name: ReactNode;
  logoImage: ReactElement;
  showGift?: boolean;
  onClickGift?: () => void;
  expand?: boolean;
  testId?: string;
  className?: string;
}

function UserInfo({ name, showGift, onClickGift }: AccountInfoHeaderProps) {
  const nameBlock = (
    <div className="rck-account-info-header__user-info__name">
      {showGift && (
        <Icon
          type={IconType.gift}
          size={IconSize.xs}
          color={IconColor.contrastBlue}
          family={IconFamily.solid}
          square
          className="rck-account-info-header__user-info__gift"
        />
      )}
      {name}
    </div>
  );
  // Without the gift the name can't be pressed, so `onClickGift` has no effect unless `showGift`
  // is set too.
  if (!showGift) return nameBlock;
  return <TransparentButton onClick={() => onClickGift?.()}>{nameBlock}</TransparentButton>;
}

/**
 * `memo` compares props shallowly, so a parent that builds a new `logoImage` element on a render
 * makes this render as well.
 */
export const AccountInfoHeader = memo(function AccountInfoHeader(props: AccountInfoHeaderProps) {
  const { logoImage, expand = false, testId, className = '' } = props;
  return (
    <div
      className={kitClassNames(
        'rck-account-info-header',
        expand && 'rck-account-info-header--expanded',
        className,
      )}
      data-testid={kitTestId('AccountInfoHeader', testId)}
    >
      <div className="rck-account-info-header__header">{logoImage}</div>
      <div className="rck-account-info-header__user-info">{expand && <UserInfo {...props} />}</div>
    </div>
  );
});
