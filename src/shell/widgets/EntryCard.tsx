/*
 * Draws a card that is one large button or link, with an icon, a title and optional lines below
 * it. The colour, the size and the lead flag become class names on the outer element, while the
 * colour, the size and the family of the icon are worked out from the same props. The focus mark
 * sits on the inner card instead.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { TransparentButton, type TransparentButtonProps } from '~/kit/buttons/TransparentButton';
import { Card, type CardProps } from '~/kit/cards/Card';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, type IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import './EntryCard.css';

type EntryCardColor = 'blue' | 'green' | 'neutral';

interface EntryCardProps extends Pick<TransparentButtonProps, 'href' | 'onClick'> {
  readonly title: ReactNode;
  /** Only on wide cards. */
  readonly subtitle?: ReactNode;
  readonly icon: IconType;
  /**
   * Wins over `isLead`. Without it a lead card gets the solid family and other cards the regular
   * one.
   */
  readonly iconFamily?: IconFamily;
  readonly color?: EntryCardColor;
  readonly footer?: ReactNode;
  readonly disabled?: boolean;
  readonly focused?: boolean;
  /**
   * Takes the smaller icon, x2 instead of x3, and leaves out the subtitle even when one is given;
   * the footer stays.
   */
  readonly compact?: boolean;
  /** The one among several that matters most. */
  readonly isLead?: boolean;
  readonly width?: CardProps['width'];
  readonly className?: string;
  readonly testId?: string;
}

/**
 * The record type makes the compiler ask for an icon colour whenever a card colour is added. The
 * stylesheet needs a matching class as well.
 */
const ICON_COLORS: Record<EntryCardColor, IconColor> = {
  blue: IconColor.secondary,
  green: IconColor.primary,
  neutral: IconColor.neutral,
};

/** Something that can be entered: a shortcut, a rule. */
export function EntryCard({
  title,
  subtitle,
  icon,
  iconFamily,
  color = 'blue',
  footer,
  disabled = false,
  focused = false,
  compact = false,
  isLead = false,
  width,
  className,
  testId,
  href,
  onClick,
}: EntryCardProps) {
  // A green compact card, for example, gets `par-entry-card--status-color-green` and
  // `par-entry-card--size-compact`, and its icon takes `IconColor.primary`. The caller's class
  // comes last in the list.
  return (
    <div
      className={kitClassNames(
        'par-entry-card',
        `par-entry-card--status-color-${color}`,
        `par-entry-card--size-${compact ? 'compact' : 'wide'}`,
        isLead && 'par-entry-card--lead',
        className,
      )}
      data-testid={testId}
    >
      <TransparentButton
        fillAvailableSpace
        href={href}
        onClick={onClick}
        disabled={disabled}
        testId={testId}
      >
        <Card
          className={kitClassNames(
            'par-entry-card__container',
            focused && 'par-entry-card__container--focused',
          )}
          width={width}
        >
          <Icon
            type={icon}
            family={iconFamily ?? (isLead ? IconFamily.solid : IconFamily.regular)}
            size={compact ? IconSize.x2 : IconSize.x3}
            color={ICON_COLORS[color]}
            square
          />
          <span className="par-entry-card__texts">
            <Text variant="body-1-semibold" renderAs="span" className="par-entry-card__title">
              {title}
            </Text>
            {subtitle && !compact && <Text renderAs="span">{subtitle}</Text>}
            {footer && <span className="par-entry-card__footer">{footer}</span>}
          </span>
        </Card>
      </TransparentButton>
    </div>
  );
}
