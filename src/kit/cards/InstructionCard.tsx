/*
 * Shows an icon, a title and a description in a centred column, followed by a row with a link when
 * there is an address. The row holds the link's text and an arrow, and a separator closes it. The
 * compact form takes a smaller icon and drops the description.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Link } from '~/kit/buttons/Link';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import { ContentSeparator } from '~/kit/lists/ContentSeparator';
import './InstructionCard.css';

interface InstructionCardProps {
  iconType: IconType;
  iconColor?: IconColor;
  title?: ReactNode;
  description?: ReactNode;
  /** What the link says. */
  instructions?: ReactNode;
  /**
   * Without it the whole row is left out, so instructions and iconAsLink have no effect.
   */
  url?: string;
  /**
   * Makes the arrow a second link to the same address; otherwise it is a mere picture beside the
   * link.
   */
  iconAsLink?: boolean;
  /**
   * Takes the icon from x3 down to x2. The description is not drawn at all, rather than hidden by
   * a style.
   */
  compact?: boolean;
  className?: string;
  testId?: string;
}

export function InstructionCard({
  iconType,
  iconColor,
  title,
  description,
  instructions,
  url,
  iconAsLink = false,
  compact = false,
  className,
  testId,
}: InstructionCardProps) {
  // Made once, because both forms of the row draw the same arrow, with or without a link around
  // it.
  const arrow = <Icon type={IconType.angleRight} color={IconColor.regular} size={IconSize.x2} />;

  return (
    <FlexLayout
      mainaxis="column"
      crossaxisAlignment="center"
      className={kitClassNames(
        'rck-instruction-card',
        compact && 'rck-instruction-card--compact',
        className,
      )}
      data-testid={kitTestId('InstructionCard', testId)}
    >
      <Icon
        type={iconType}
        color={iconColor}
        size={compact ? IconSize.x2 : IconSize.x3}
        className="rck-instruction-card__icon"
      />
      <p className="rck-instruction-card__title">{title}</p>
      {!compact && <p className="rck-instruction-card__description">{description}</p>}
      {url && (
        <>
          <FlexLayout
            mainaxis="row"
            mainaxisAlignment="space-between"
            crossaxisAlignment="center"
            alignSelf="stretch"
            paddingBottom="8"
          >
            <Link href={url} className="rck-instruction-card__link">
              {instructions}
            </Link>
            {iconAsLink ? (
              // The text beside it leads to the same place: one stop for the keyboard is enough.
              <Link href={url} tabIndex={-1} aria-hidden>
                {arrow}
              </Link>
            ) : (
              arrow
            )}
          </FlexLayout>
          <ContentSeparator />
        </>
      )}
    </FlexLayout>
  );
}
