import { memo, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { Link, type LinkProps } from '~/kit/buttons/Link';
import { TransparentButton, type TransparentButtonProps } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import './GroupHeader.css';

export interface GroupHeaderProps {
  onClickHelp?: TransparentButtonProps['onClick'];
  /** Wins over `onClickHelp`. */
  helpUrl?: string;
  useAsLink?: LinkProps['useAsLink'];
  className?: string;
  testId?: string;
  children?: ReactNode;
}

export const GroupHeader = memo(function GroupHeader({
  onClickHelp,
  helpUrl,
  useAsLink,
  className,
  testId,
  children,
}: GroupHeaderProps) {
  const helpIcon = <Icon type={IconType.questionCircle} color={IconColor.regular} />;

  return (
    <div
      className={kitClassNames('rck-group-header', className)}
      data-testid={kitTestId('GroupHeader', testId)}
    >
      {/* Stands right below the title of its page or drawer. */}
      <Text
        variant="title-2-semibold-responsive"
        renderAs="h2"
        className="rck-styled-header"
        parentTestId={kitTestId('StyledHeader')}
      >
        {children}
      </Text>
      {(helpUrl || onClickHelp) && (
        <div className="rck-group-header__action-element">
          {helpUrl ? (
            <Link href={helpUrl} useAsLink={useAsLink} ariaLabel={kitLabels().help}>
              {helpIcon}
            </Link>
          ) : (
            <TransparentButton onClick={onClickHelp} aria-label={kitLabels().help}>
              {helpIcon}
            </TransparentButton>
          )}
        </div>
      )}
    </div>
  );
});
