/*
 * Renders the header of a mobile page as one title row with an optional action on either side.
 * TitleWithActions draws the row, while this component fixes its text style, colour and gap and
 * settles which left action it gets. SkipNavigation stands first in the markup, ahead of the
 * actions.
 */
import type { ReactNode } from 'react';
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import { goBackTitleAction } from './goBackTitleAction';
import { SkipNavigation } from '~/shell/chrome/SkipNavigation';
import { TitleWithActions, type TitleAction } from './TitleWithActions';
import './MobileHeader.css';

export interface MobileHeaderProps {
  /**
   * Left out, it becomes an empty string in TitleWithActions, which then sets no heading.
   */
  readonly title?: ReactNode;
  readonly leftAction?: TitleAction | null | undefined;
  /** A way back takes the place of the left action. */
  readonly onArrowBackClick?: (() => void) | undefined;
  readonly rightAction?: TitleAction | null | undefined;
  readonly className?: string | undefined;
}

export function MobileHeader({
  title,
  leftAction,
  onArrowBackClick,
  rightAction,
  className,
}: MobileHeaderProps) {
  return (
    <header
      className={kitClassNames('par-mobile-header', className)}
      aria-label={translate('Current page')}
    >
      <SkipNavigation />
      <TitleWithActions
        title={title}
        leftAction={onArrowBackClick ? goBackTitleAction({ onArrowBackClick }) : leftAction}
        rightAction={rightAction}
        textVariant="title-3-semibold"
        color="grey-500"
        gap="0"
      />
    </header>
  );
}
