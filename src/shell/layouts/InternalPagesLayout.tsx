import type { ReactNode } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { KidSideBarContainer } from '~/shell/chrome/navigation/KidSideBarContainer';
import { MobileHeader } from '~/shell/chrome/titles/MobileHeader';
import type { TitleAction } from '~/shell/chrome/titles/TitleWithActions';
import { TitleWithBackAction } from '~/shell/chrome/titles/TitleWithBackAction';
import { LayoutVariantChooser } from '~/shell/screen/LayoutVariantChooser';
import { DesktopAreas, MobileAreas, type LayoutProps } from './LayoutAreas';
import { PageDescription } from './PageDescription';

interface InternalPagesLayoutProps extends LayoutProps {
  readonly titleAction?: TitleAction;
  readonly onArrowBackClick?: () => void;
  /** Says what the page is for. */
  readonly descriptionSlot?: ReactNode;
}

function Mobile({
  className,
  title,
  titleAction,
  onArrowBackClick,
  descriptionSlot,
  topBarSlot,
  children,
}: InternalPagesLayoutProps) {
  return (
    <MobileAreas
      title={title}
      className={className}
      header={
        <MobileHeader title={title} rightAction={titleAction} onArrowBackClick={onArrowBackClick} />
      }
      topBarSlot={topBarSlot}
      hasMobileBackground
    >
      <div className="par-layout__innerContent">
        <PageDescription align="left">{descriptionSlot}</PageDescription>
        {children}
      </div>
    </MobileAreas>
  );
}

function Desktop({
  className,
  title,
  titleAction,
  onArrowBackClick,
  descriptionSlot,
  topBarSlot,
  children,
}: InternalPagesLayoutProps) {
  return (
    <DesktopAreas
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
        <div className="par-layout-internal-pages__card-body">{children}</div>
      </div>
    </DesktopAreas>
  );
}

/** For the pages within a section of a child, such as one rule. */
export function InternalPagesLayout({ className, ...props }: InternalPagesLayoutProps) {
  return (
    <LayoutVariantChooser
      {...props}
      className={kitClassNames('par-layout-internal-pages', className)}
      mobile={Mobile}
      desktop={Desktop}
    />
  );
}
