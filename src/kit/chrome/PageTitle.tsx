/*
 * Lays out a page's title, subtitle, profile header and actions in an arrangement that depends on
 * `size`. `sortActions` first splits the actions into back, menu and the rest; the pieces are then
 * built once and placed by one of two layouts. Pieces that aren't given come out as empty values,
 * which React skips.
 */
import type { ReactElement, ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { sortActions, type PageTitleAction } from './pageTitleAction';
import { PageTitleActionButton } from './PageTitleActionButton';
import './PageTitle.css';

interface PageTitleProps {
  title?: ReactNode;
  subtitle?: ReactNode;
  subtitleEllipsis?: boolean;
  size?: 'regular' | 'medium' | 'small';
  centered?: boolean;
  profileInfoHeader?: ReactElement;
  /**
   * The names of the actions besides back and menu serve as React keys, so they must differ from
   * one another.
   */
  actions?: readonly PageTitleAction[];
  testId?: string;
  className?: string;
}

export function PageTitle({
  title,
  subtitle,
  subtitleEllipsis = false,
  size = 'regular',
  centered = false,
  profileInfoHeader,
  actions = [],
  testId,
  className = '',
}: PageTitleProps) {
  // For the names "back", "edit", "back" and "", the first "back" is used and `others` holds just
  // "edit": repeated back or menu actions and unnamed ones are dropped.
  const { back, menu, others } = sortActions(actions);

  const backAction = back && <PageTitleActionButton action={back} testId={testId} />;
  const menuAction = menu && <PageTitleActionButton action={menu} testId={testId} />;
  // The comparison matters, since a bare `others.length` of 0 would be drawn as the text "0".
  const otherActions = others.length > 0 && (
    <div className="rck-page-title--right">
      {others.map((action) => (
        <PageTitleActionButton key={action.actionName} action={action} isRight testId={testId} />
      ))}
    </div>
  );
  const headerInfo = profileInfoHeader && (
    <div className="rck-page-title__header-info">{profileInfoHeader}</div>
  );
  const shownTitle = title && (
    <div
      className={kitClassNames(
        'rck-page-title__title',
        back && 'rck-page-title__title--level-2',
        centered && 'rck-page-title__title--centered',
      )}
    >
      {title}
    </div>
  );
  const shownSubtitle = subtitle && (
    <div
      className={kitClassNames(
        'rck-page-title__subtitle',
        centered && 'rck-page-title__subtitle--centered',
        subtitleEllipsis && 'rck-page-title__subtitle--ellipsis',
      )}
    >
      {subtitle}
    </div>
  );

  // With "medium" the actions sit beside the title and the subtitle follows below the whole row.
  // The other sizes put back and menu in front of the profile header and the remaining actions on
  // the far side. A subtitle passed with "small" is not drawn.
  return (
    <div
      className={kitClassNames('rck-page-title', `rck-page-title--${size}`, className)}
      data-testid={kitTestId('PageTitle', testId)}
    >
      {size === 'medium' ? (
        <>
          <div className="rck-page-title--left">
            {headerInfo}
            <div className="rck-page-title__title-wrapper">
              {backAction}
              {shownTitle}
              {menuAction}
              {otherActions}
            </div>
          </div>
          {shownSubtitle}
        </>
      ) : (
        <>
          <div className="rck-page-title--left">
            {backAction}
            {menuAction}
            {headerInfo}
            <div className="rck-page-title__title-wrapper">
              {shownTitle}
              {size === 'regular' && shownSubtitle}
            </div>
          </div>
          {otherActions}
        </>
      )}
    </div>
  );
}
