/*
 * Draws a heading for a group, with an optional help icon beside it that is a link or a button.
 * Both kinds of help share the same id and labels, so that assistive technology names them alike.
 * The ids come from useId, which keeps several headers on one page apart.
 */
import { memo, useId, type ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitLabels } from '~/kit/base/kitLabels';
import { kitTestId } from '~/kit/base/testIds';
import { Link, type LinkProps } from '~/kit/buttons/Link';
import { TransparentButton, type TransparentButtonProps } from '~/kit/buttons/TransparentButton';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconType } from '~/kit/icons/iconType';
import { StyledHeader } from '~/kit/text/StyledHeader';
import './GroupHeader.css';

interface GroupHeaderProps {
  onClickHelp?: TransparentButtonProps['onClick'];
  /** Wins over `onClickHelp`. */
  helpUrl?: string;
  /**
   * Goes to the help link and has no effect on the button.
   */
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
  const titleId = useId();
  const helpId = `${titleId}help`;
  // The control refers to itself first and then to the title, so its name is its own aria-label
  // followed by the heading: for a group "Members", the help label and then "Members". Without its
  // own id in the list, aria-labelledby would replace the aria-label and the word for help would
  // be lost.
  const help = {
    id: helpId,
    'aria-label': kitLabels().help,
    'aria-labelledby': `${helpId} ${titleId}`,
  };
  const helpIcon = <Icon type={IconType.questionCircle} color={IconColor.regular} />;

  return (
    <div
      className={kitClassNames('rck-group-header', className)}
      data-testid={kitTestId('GroupHeader', testId)}
    >
      {/* Stands right below the title of its page or drawer. */}
      <StyledHeader type="h4" renderAs="h2" id={titleId}>
        {children}
      </StyledHeader>
      {(helpUrl || onClickHelp) && (
        <div className="rck-group-header__action-element">
          {helpUrl ? (
            <Link {...help} href={helpUrl} useAsLink={useAsLink}>
              {helpIcon}
            </Link>
          ) : (
            <TransparentButton {...help} onClick={onClickHelp}>
              {helpIcon}
            </TransparentButton>
          )}
        </div>
      )}
    </div>
  );
});
