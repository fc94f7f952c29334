/*
 * Lays out a title between two optional icon actions in one row. TitleWithActions sets the
 * spacing, the colour class and the heading, and gives each side to ActionLink, which draws a link
 * or nothing. An action is a plain object, so the helpers that build one need to know nothing of
 * this layout.
 */
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { Link } from '~/kit/buttons/Link';
import { FlexLayout } from '~/kit/layout/FlexLayout';
import type { FlexLayoutProps } from '~/kit/layout/FlexLayout';
import { Text, type TextProps } from '~/kit/text/Text';
import './TitleWithActions.css';

export interface TitleAction {
  readonly icon: ReactElement;
  /** What the action is called for those who can't see the icon. */
  readonly label: string;
  readonly onClick?: (() => void) | undefined;
  readonly disabled?: boolean;
  readonly iconSize?: 24 | 40;
  readonly testId?: string;
  readonly className?: string;
}

type TitleColor =
  | 'grey-100'
  | 'grey-200'
  | 'grey-300'
  | 'grey-400'
  | 'grey-500'
  | 'brand'
  | 'error'
  | 'success'
  | 'warning'
  | 'white';

export interface TitleWithActionsProps {
  /** A text becomes the heading of the page. */
  readonly title?: ReactNode;
  readonly leftAction?: TitleAction | null | undefined;
  readonly rightAction?: TitleAction | null | undefined;
  readonly marginTop?: FlexLayoutProps['marginTop'];
  readonly marginBottom?: FlexLayoutProps['marginBottom'];
  readonly color?: TitleColor;
  readonly textVariant?: TextProps['variant'];
  readonly gap?: FlexLayoutProps['gap'];
  readonly className?: string | undefined;
}

interface ActionLinkProps {
  readonly action: TitleAction | null | undefined;
  readonly className: string;
}

function ActionLink({ action, className }: ActionLinkProps) {
  // Null and undefined both leave the side out completely: no empty box keeps its place in the
  // row.
  if (!action) return null;
  // The size only chooses a class name, as 40 gives par-title-with-actions--icon-size-40; the icon
  // element is rendered as it came. A disabled action also loses its onClick below, so its handler
  // is not even handed to the link.
  const { icon, label, onClick, disabled = false, iconSize = 24, testId } = action;
  return (
    <div
      className={kitClassNames(
        className,
        `par-title-with-actions--icon-size-${iconSize}`,
        action.className,
      )}
    >
      <Link
        className="content-title--action"
        ariaLabel={label}
        testId={testId}
        disabled={disabled}
        onClick={disabled ? undefined : onClick}
      >
        {icon}
      </Link>
    </div>
  );
}

export function TitleWithActions({
  title = '',
  leftAction,
  rightAction,
  marginTop = '0',
  marginBottom = '0',
  color = 'grey-500',
  textVariant = 'title-1-semibold',
  gap = '16',
  className,
}: TitleWithActionsProps) {
  // Only a string with some text is wrapped in an h1. An element is rendered as given and has to
  // bring its own heading, and the default '' takes that same branch, which avoids an empty h1.
  return (
    <FlexLayout
      mainaxis="row"
      mainaxisAlignment="space-between"
      crossaxisAlignment="center"
      width="100%"
      gap={gap}
      marginTop={marginTop}
      marginBottom={marginBottom}
      className={kitClassNames(
        'par-title-with-actions',
        `par-title-with-actions--color-${color}`,
        className,
      )}
    >
      <ActionLink action={leftAction} className="par-title-with-actions__left-action" />
      <div className="par-title-with-actions__title">
        {typeof title === 'string' && title ? (
          <Text variant={textVariant} renderAs="h1" noWrap>
            {title}
          </Text>
        ) : (
          title
        )}
      </div>
      <ActionLink action={rightAction} className="par-title-with-actions__right-action" />
    </FlexLayout>
  );
}
