/*
 * Frames a page within a section as a card that holds the description and the content. On mobile
 * the title, action and arrow back stand in the header outside the card; on a desktop they open
 * the card itself, next to the child's side bar.
 */
import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { KidSideBarContainer } from '~/shell/chrome/navigation/KidSideBarContainer';
import { MobileHeader } from '~/shell/chrome/titles/MobileHeader';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { TitleWithBackAction } from '~/shell/chrome/titles/TitleWithBackAction';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import { LayoutAreas, type LayoutProps } from './LayoutAreas';
import { PageDescription } from './PageDescription';

interface InternalPagesLayoutProps extends LayoutProps {
  readonly titleAction?: TitleAction;
  readonly onArrowBackClick?: () => void;
  /** Says what the page is for. */
  readonly descriptionSlot?: ReactNode;
}

function renderMobile({
  className,
  title,
  titleAction,
  onArrowBackClick,
  descriptionSlot,
  topBarSlot,
  children,
}: InternalPagesLayoutProps) {
  // The background is set for each such page on mobile, so the props offer no choice of it. The
  // key "body" must match the one in renderDesktop: the content is the second child of the card
  // here and the third there, and the key lets React pair the two when the width changes. Without
  // it the position would count, and what was entered could be lost.
  return (
    <LayoutAreas
      title={title}
      className={className}
      header={
        <MobileHeader title={title} rightAction={titleAction} onArrowBackClick={onArrowBackClick} />
      }
      topBarSlot={topBarSlot}
      hasMobileBackground
    >
      <div className="par-layout-internal-pages__card">
        <PageDescription align="left">{descriptionSlot}</PageDescription>
        <div key="body">{children}</div>
      </div>
    </LayoutAreas>
  );
}

function renderDesktop({
  className,
  title,
  titleAction,
  onArrowBackClick,
  descriptionSlot,
  topBarSlot,
  children,
}: InternalPagesLayoutProps) {
  // No heading is given to LayoutAreas, because the title stands inside the card; the title prop
  // still goes to MainContent.
  return (
    <LayoutAreas
      isDesktop
      title={title}
      className={className}
      sideBar={<KidSideBarContainer />}
      topBarSlot={topBarSlot}
    >
      <div className="par-layout-internal-pages__card">
        <TitleWithBackAction
          title={title}
          rightAction={titleAction}
          onArrowBackClick={onArrowBackClick}
          marginBottom="16"
        />
        <PageDescription>{descriptionSlot}</PageDescription>
        <div key="body" className="par-layout-internal-pages__card-body">
          {children}
        </div>
      </div>
    </LayoutAreas>
  );
}

/** For the pages within a section of a child, such as one rule. */
export function InternalPagesLayout({ className, ...props }: InternalPagesLayoutProps) {
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-internal-pages', className)}
      mobile={renderMobile}
      desktop={renderDesktop}
    />
  );
}
